/*
 * Adds to the common fight screen what a fight against another player needs: a board with the
 * coins and the item at stake, and the bodies of the start and end requests. The stakes and the
 * opponent are read from the fight info through `fight()`. `setUILayout` lets the base lay out its
 * widgets first, then builds the board and puts back the last layout; `onMsg_WarStart` stores the
 * layout again for the next time.
 */
#include "Classes/war/ui/PvpFightController.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/PrepareUI.h"

namespace {

constexpr float kFontSize = 24;
constexpr float kTechButtonGap = 10;

}  // namespace

// The fight info must be there and of the PvP kind: the cast is to a reference, so another kind
// throws `std::bad_cast` instead of giving null.
const PvpFightInfoData& PvpFightController::fight() const {
    return dynamic_cast<const PvpFightInfoData&>(*getFightInfoData());
}

void PvpFightController::setUILayout() {
    FightController::setUILayout();
    addRobberyBoard();
    restoreLayout(LastLayoutData::_instance.getLastPvpLayout());
}

void PvpFightController::addRobberyBoard() {
    PrepareUI& screen = *getPrepareUI();
    screen.setBackground("robbery_board", image_ui_resource_bg);
    addLoot("robbery_coin", image_ui_gold_bag, ClassType::coin.id);
    screen.addLabel("robbery_num", HString::format("+%d", fight()._robCoin), kFontSize);
    // Id 0 stands for no item. Then, or when no picture is found, neither the icon nor the count
    // is added.
    const int item = fight()._robItemId;
    if (const ImageData* icon = item == 0 ? nullptr : ResourceDataHelper::getItemUIImageData(item)) {
        addLoot("material_icon", *icon, item);
        screen.addLabel("material_num", HString::format("x%d", fight()._robItemCount), kFontSize,
                        Align::Left);
    }

    // The board and the button of the technologies share the middle of the upper edge.
    WidgetLayout* board = screen.widget("robbery_board");
    const engine::Rect visible = ScreenLayout::getVisibleRect();
    const float button = m_warTechButton->getContentSize().width;
    // Both are centred as one group. With a board of 200 and a button of 60 the group is 270 wide:
    // the board runs from 135 left of the middle to 65 right of it, and the button's centre lies
    // at 65 + 10 + 30 = 105.
    board->setPosition({visible.midX() - (board->getWidth() + kTechButtonGap + button) / 2,
                        visible.maxY() - board->getHeight()});
    const engine::Rect box = board->getBoundingBox();
    m_warTechButton->setPosition({box.maxX() + kTechButtonGap + button / 2, box.midY()});
}

void PvpFightController::addLoot(const char* iconWidget, const ImageData& icon, int itemId) {
    CCScaleButton* button =
        getPrepareUI()->addButton(iconWidget, icon, [itemId] { UIHelper::showItemToast(itemId); });
    UIHelper::shrinkToFit(button, button->getParent()->getContentSize());
}

void PvpFightController::onMsg_WarStart() {
    // A friendly fight overrides `requestWarStart` but not this method, so its layout is
    // remembered here too.
    requestWarStart();
    rememberLayout(&LastLayoutData::setLastPvpLayout);
}

void PvpFightController::onMsg_WarQuit() {
    const bool hasStarted = getBattleManager()->getEverFighted() || getPrepareUI()->getLayoutLocked();
    askToQuit("str_confirm_quit_war", hasStarted ? LOC_STR("str_exit_loss") : "");
}

Json::Value PvpFightController::packageWarStart() {
    return JsonBuilder()
        .set("pear_uid", fight()._targetAccount->getUid())
        .setObject("replay", packageArmies(true))
        .set("srcid", fight()._srcId)
        .build();
}

Json::Value PvpFightController::packageWarEnd() {
    Json::Value body = packageOutcome();
    body["pear_uid"] = fight()._targetAccount->getUid();
    return body;
}
