/*
 * Asks the player about a price and then runs the caller's success or cancel call. `ask` leaves
 * the price and both calls on the shared value board and shows the box, and the answer's callback
 * takes them off again, so the board serves one question at a time. After OK, a purchase either
 * goes back to the screen through `askAgain`, to be checked against the price just agreed, or
 * straight to `purchase`. That runs the success call, offers to pay the coins in zeus, or points
 * to the store.
 */
#include "Classes/ui/PurchaseDialogHelper.h"

#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

namespace {

SharedMapManager& board() {
    return SharedMapManager::sharedManager();
}

// Takes the call off the board; an empty one comes back when the key isn't there.
CallObj takeCall(const char* key) {
    return board().getAndRemoveValue(key, CallObj()).value<CallObj>();
}

/// What a price comes to when its coins are paid in zeus too.
long long allInZeus(int coin, int zeus) {
    // `0LL` makes the sum a long long, since two large ints could overflow. Coins worth 35 zeus
    // and a price of 20 zeus come to 55.
    return 0LL + zeus + ItemConfigs::convertToZeus(coin);
}

// One currency that has risen is enough: 100 coins and 5 zeus are dearer than 200 coins and 4
// zeus.
bool isDearer(const MessageData& price, const MessageData& than) {
    return price.coin > than.coin || price.ruby > than.ruby || price.zeus > than.zeus;
}

}  // namespace

PurchaseDialogHelper* PurchaseDialogHelper::SharedManager() {
    static PurchaseDialogHelper only;
    return &only;
}

// --- Questions ---

void PurchaseDialogHelper::ask(const std::string& title, const MessageData& price, engine::Node* content,
                               const CallObj& success, const CallObj& cancel, Answer answer) {
    // The box that is shown must not come to confirm something else.
    if (MyMessageBoxIcon::isShown()) return;
    // The callbacks read the price from the board and not from `price`, because OK puts the price
    // of the chosen count there.
    board().putValue(SPara::kCoin, price.coin);
    board().putValue(SPara::kZeus, price.zeus);
    board().putValue(SPara::kRuby, price.ruby);
    board().putValue(MyProtocal::kSuccess, success);
    board().putValue(MyProtocal::kCancel, cancel);
    MyMessageBoxIcon::showConfirm(title, price, content, {this, answer});
}

void PurchaseDialogHelper::showCostDialog(int coin, int ruby, int zeus, const std::string& title,
                                          const CallObj& success, const CallObj& cancel, bool paying,
                                          int itemId, bool withCount, int maxCount) {
    showCostDialog(coin, ruby, zeus, title, nullptr, success, cancel, paying, itemId, withCount, maxCount);
}

void PurchaseDialogHelper::showCostDialog(int coin, int ruby, int zeus, const std::string& title,
                                          engine::Node* content, const CallObj& success,
                                          const CallObj& cancel, bool paying, int itemId, bool withCount,
                                          int maxCount) {
    const MessageData price{withCount, maxCount, paying, itemId, coin, ruby, zeus};
    // An agreement serves for one question only; a second one during the same `askAgain` shows its
    // box again.
    const MessageData* agreed = std::exchange(m_agreed, nullptr);
    if (paying && agreed && !isDearer(price, *agreed)) {
        CallObj paid = success;
        // No box is shown on this way, so the count that the success call reads is supplied here.
        paid.dataParam = BoxAnswer::fromCount(1);
        return purchase(coin, ruby, zeus, paid, cancel);
    }
    ask(title, price, content, success, cancel,
        paying ? &PurchaseDialogHelper::confirmToBuyCallback : &PurchaseDialogHelper::confirmToSellCallback);
}

void PurchaseDialogHelper::showUpgradeSpell(int coin, int ruby, int zeus, const std::string& title,
                                            engine::Node* content, const CallObj& success,
                                            const CallObj& cancel) {
    showCostDialog(coin, ruby, zeus, title, content, success, cancel);
}

void PurchaseDialogHelper::showCostTypeDialog(int itemId, int count, const std::string& title,
                                              const CallObj& success, const CallObj& cancel) {
    // Without an item the count itself is the third amount: item 0 and count 30 pass 0, 0, 30.
    // Item 12 and count 3 pass 0, 0, 0 and leave the rest to the item.
    const std::string price = UIHelper::getPurchaseMessageIcon(0, 0, itemId == 0 ? count : 0, itemId, count);
    showCommonDialog(title,
                     MyMessageBoxIcon::createContent(UIHelper::getString(LOC_STR("str_cost_tpl"), price)),
                     success, cancel);
}

void PurchaseDialogHelper::showCommonDialog(const std::string& title, engine::Node* content,
                                            const CallObj& success, const CallObj& cancel) {
    // The empty price makes no demand; the content alone tells the player what he agrees to.
    ask(title, {}, content, success, cancel, &PurchaseDialogHelper::confirmCommonCallback);
}

void PurchaseDialogHelper::createBuyZeusDialog() {
    MyMessageBox::showConfirm(LOC_STR("str_confirm_to_buy_diamond"), "");
}

// --- Payment ---

bool PurchaseDialogHelper::canPurchase(const Price& price) {
    // The same two tests as in `purchase`, which have to change together. Rubies are not looked at
    // here.
    const DataManager& player = DataManager::SharedManager();
    return player.isAffordable(price.getCoin(), price.getZeus()) ||
           allInZeus(price.getCoin(), price.getZeus()) <= player.getZeus();
}

void PurchaseDialogHelper::purchase(int coin, int ruby, int zeus, CallObj success, const CallObj& cancel) {
    const DataManager& player = DataManager::SharedManager();
    // Rubies are checked first, since zeus can stand in for coins but not for them.
    if (player.getRuby() < ruby) {
        MyMessageBox::showMessage(LOC_STR("str_not_enough_ruby"), "");
        executeCallObj(cancel);
    } else if (player.isAffordable(coin, zeus)) {
        // `intParam` 1 tells the success call that zeus are spent, unless the caller has kept that
        // field for its own use.
        if (zeus > 0 && !success.keepIntParam) success.intParam = 1;
        executeCallObj(success);
    } else if (const long long need = allInZeus(coin, zeus); need <= player.getZeus()) {
        success.intParam = 1;
        // Otherwise OK in the next box would send the player back to the screen to ask for the old
        // price, instead of paying.
        success.askAgain = nullptr;
        // The new price is zeus alone. With 500 coins worth 8 zeus and 10 zeus besides, the answer
        // calls `purchase` with 0 coins and 18 zeus.
        ask(LOC_STR("str_want_use_diamond_instead"), {.zeus = static_cast<int>(need)}, nullptr, success,
            cancel, &PurchaseDialogHelper::confirmToPayZeusCallback);
    } else {
        MyMessageBox::showConfirm(
            LOC_STR(zeus > 0 ? "str_confirm_to_buy_diamond" : "str_confirm_to_buy_diamond2"), "",
            {this, &PurchaseDialogHelper::confirmToBuyZeusCallback});
    }
}

// --- Answers ---

void PurchaseDialogHelper::confirmToBuyCallback(int button, void* count) {
    // All five values leave the board before the button is looked at, so a refusal leaves nothing
    // behind for the next question.
    const int coin = board().getAndRemoveValue<int>(SPara::kCoin);
    const int zeus = board().getAndRemoveValue<int>(SPara::kZeus);
    const int ruby = board().getAndRemoveValue<int>(SPara::kRuby);
    CallObj success = takeCall(MyProtocal::kSuccess);
    const CallObj cancel = takeCall(MyProtocal::kCancel);
    if (button != BoxAnswer::kOk) {
        executeCallObj(cancel);
        return;
    }
    // A lesson repeats what it has asked for, whatever has become of that.
    if (!Tutorial::isInLesson() && !UIHelper::hasLeftStage(success.askAgain.getTarget())) {
        const MessageData agreed{.coin = coin, .ruby = ruby, .zeus = zeus};
        // Points at a local, so it must be null again before this method returns, even if
        // `askAgain` asked nothing.
        m_agreed = &agreed;
        success.askAgain();
        m_agreed = nullptr;
        return;
    }
    success.dataParam = count;
    purchase(coin, ruby, zeus, success, cancel);
}

// Only reads the success call, because `confirmToBuyCallback` still has to take it off the board.
// The count of this second box is ignored.
void PurchaseDialogHelper::confirmToPayZeusCallback(int button, void*) {
    // The zeus are for all the pieces that were chosen in the box before.
    confirmToBuyCallback(button,
                         board().getValue(MyProtocal::kSuccess, CallObj()).value<CallObj>().dataParam);
}

void PurchaseDialogHelper::confirmCommonCallback(int button, void* count) {
    // The price isn't needed here and is only cleared away; whatever is to be paid or gained is
    // left to the success call.
    for (const char* key : {SPara::kCoin, SPara::kZeus, SPara::kRuby})
        board().getAndRemoveValue<int>(key);
    CallObj success = takeCall(MyProtocal::kSuccess);
    const CallObj cancel = takeCall(MyProtocal::kCancel);
    success.dataParam = count;
    executeCallObj(button == BoxAnswer::kOk ? success : cancel);
}

void PurchaseDialogHelper::confirmToBuyZeusCallback(int button, void*) {
    if (button == BoxAnswer::kOk) openStoreDiamondDiag();
}
