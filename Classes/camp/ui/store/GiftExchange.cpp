/*
 * Lets the player type a gift code and sends it to be redeemed. getBtnCallback answers an empty
 * field with a toast and otherwise sends the request, whose reply leads to getedCallback. That one
 * confirms the claim and leaves the dialog.
 */
#include "Classes/camp/ui/store/GiftExchange.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr float kFieldMargins = 20;

}  // namespace

void openGiftExchange() {
    openDialog<GiftExchange>();
}

bool GiftExchange::init() {
    if (!CloseButtonDialog::init("gift_exchange.json")) return false;
    setBackground("backbg", image_ui_savelineup_board);
    addLabel("title", LOC_STR("str_gift_exchange"), 20);
    setBackground("backfg", image_ui_forge_showbaord);
    addCodeField();
    addTextButton("get", "str_determine", {this, &GiftExchange::getBtnCallback});
    return true;
}

void GiftExchange::addCodeField() {
    const engine::Size frame = setBackground("inputarea", image_search_inputbox)->getContentSize();
    // The field is 20 smaller than its frame in both directions, so a frame of 300 by 60 gives a
    // field of 280 by 40.
    m_code = MyTextField::textFieldWithPlaceHolder(
        LOC_STR("str_exchange_code"), {frame.width - kFieldMargins, frame.height - kFieldMargins},
        UIHelper::createNineSlice(image_inputBoard));
    m_code->setPlaceholderFontColor(Colors::kPlaceholder);
    m_code->setInputFlag(MyTextField::InputFlag::Sensitive);
    m_code->setInputMode(MyTextField::InputMode::SingleLine);
    m_code->setReturnType(MyTextField::ReturnType::Done);
    put("inputarea", m_code);
}

void GiftExchange::getBtnCallback() {
    // Returning here keeps an empty code from being sent.
    if (m_code->isEmpty()) return ToastBox::show(LOC_STR("str_code_empty"));
    Json::Value body;
    // A new Json::Value is null and becomes an object with its first key. Whatever the player
    // types stays a plain string value, and quotes in it are escaped when the body is written out.
    body["code"] = m_code->getText();
    request(Requests::kRedeemCode, body, &GiftExchange::getedCallback);
}

// Does not read the reply. As the dialog leaves after the toast, another code means opening it
// again.
void GiftExchange::getedCallback(NetResponse* /*reply*/) {
    ToastBox::show(LOC_STR("str_toast_claim_success"));
    leaveNow();
}
