/*
 * Collects a name and a logo for a new union and asks the server to found it. The logo strip
 * reports each choice through `setLogo`, which keeps `m_logo` and the large sign in step. The
 * founding button checks the input and the player's balance before it sends, and a good reply
 * opens `UnionCreateConfirmLayer`. `m_request` outlasts the reply, so that `hasFoundedUnheard` can
 * look at how the request ended.
 */
#include "Classes/camp/ui/union/UnionCreateLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionCreateConfirmLayer.h"
#include "Classes/camp/ui/union/UnionLogoChoice.h"
#include "Classes/camp/ui/union/UnionNameField.h"
#include "Classes/camp/ui/union/UnionSign.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/Error.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr char kLayout[] = "create_union_layer";
// Taken once from the whole width, not once for each side: a board 400 wide gets a strip of 380.
constexpr float kStripMargins = 20;

}  // namespace

bool UnionCreateLayer::init() {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    addCaption("create_name_title", "str_union_name");
    m_name = addUnionNameField(widget("create_name_input"), LOC_STR("str_unionname_hint"));
    addLogos();
    addCost();
    addTextButton("create_btn", "str_create", {this, &UnionCreateLayer::createUnionCallback},
                  RectTextButton::kLarge);
    return true;
}

void UnionCreateLayer::addCaption(const std::string& name, const std::string& key) {
    addLabel(name, LOC_STR(key), 24, Align::Left)->setColor(Colors::kCaption);
}

void UnionCreateLayer::addLogos() {
    addCaption("union_logo", "str_union_logo");
    setBackground("logo_show", image_ui_forge_showbaord);
    // Starts with logo 0, the same one that `UnionLogoChoice::create` marks as selected. The two
    // starting values must agree, or the page would show one logo and mark another.
    m_sign = put("logo_show", UnionSign::create(m_logo));

    setBackground("logo_choice", image_ui_forge_showbaord);
    put("logo_choice", UnionLogoChoice::create(widget("logo_choice")->getWidth() - kStripMargins, this));
}

void UnionCreateLayer::addCost() {
    addCaption("create_cost_title", "str_create_cost");
    setBackground("cost_board", image_ui_forge_showbaord);
    addPicture("icon", image_ui_item_100);
    put("cost_num", MyLabel::create(std::to_string(ParamsConfig::alia_create_cost), 24, true));
}

void UnionCreateLayer::setLogo(int logo) {
    // `m_logo` is what the request sends, and the sign is what the player sees, so both change
    // together.
    m_logo = logo;
    m_sign->setLogo(logo);
}

// --- Founding ---

void UnionCreateLayer::createUnionCallback() {
    // A second tap while the first request is open must not ask for another union.
    if (m_request.isOpen()) return;
    // The checks run in this order, and the first that fails gives its message and sends nothing:
    // an empty name, too small a balance, then a name that `checkUserName` refuses. With a cost of
    // 500, a balance of 499 leads to the offer to buy more, while exactly 500 goes on to the name
    // check.
    if (m_name->isEmpty()) {
        ToastBox::show(LOC_STR("str_input_union_name"));
    } else if (DataManager::SharedManager().getZeus() < ParamsConfig::alia_create_cost) {
        MyMessageBox::showConfirm(
            LOC_STR("str_confirm_to_buy_diamond"), "",
            {PurchaseDialogHelper::SharedManager(), &PurchaseDialogHelper::confirmToBuyZeusCallback});
    } else if (!UIHelper::checkUserName(m_name->getText())) {
        MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_ERR_322"));
    } else {
        // Only the name and the logo are sent. The cost is used for the check above and is not
        // part of the request.
        Json::Value body;
        body["name"] = m_name->getText();
        body["logo"] = m_logo;
        m_request = request(Requests::kFoundUnion, body, &UnionCreateLayer::createUnionNetCallback);
    }
}

void UnionCreateLayer::createUnionNetCallback(NetResponse* /*reply*/) {
    UnionCreateConfirmLayer::create(m_logo, m_name->getText())->open();
}

bool UnionCreateLayer::hasFoundedUnheard() const {
    // Without a result, as before the first request, this reads as 0.
    const int result = m_request.getResult().value_or(0);
    // Both halves are needed. A lost or abandoned reply does not tell whether the server acted,
    // but having a union of one's own does. After an ordinary reply the first half is false, so
    // the dialog does not close under the confirmation and waits for its event instead.
    return (Error::isFaultOfTheLine(result) || result == Error::Abandoned) && ownUnionId() != 0;
}
