/*
 * Turns each kind of spending or selling into a call of `PurchaseDialogHelper`, which shows the
 * question. The overloads of `confirmToPurchase` fill in what is left out, zeros for ruby and zeus
 * and a title for the type, and end in one of two calls, with or without a content. Spells,
 * forging and techs share another call, and differ in their titles. Only speeding up decides
 * something itself: it compares the speed-up items owned with the cost and picks one of three
 * dialogs.
 */
#include "Classes/ui/DialogUtils.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <cmath>

namespace {

/// By `DialogUtils::PurchaseType`.
constexpr const char* kTitles[] = {"str_confirm_to_purchase", "str_confirm_to_upgrade",
                                   "str_confirm_to_strengthen", "str_confirm_to_refresh",
                                   "str_put_out_the_fire"};

// The type is the index into `kTitles`, so both must keep the same order. A type outside the table
// gives an empty title; a negative one becomes a huge number by the cast and is caught by the same
// test.
std::string titleOf(DialogUtils::PurchaseType type) {
    return static_cast<std::size_t>(type) < std::size(kTitles) ? LOC_STR(kTitles[type]) : "";
}

PurchaseDialogHelper& helper() {
    return *PurchaseDialogHelper::SharedManager();
}

}  // namespace

void DialogUtils::confirmToPurchase(int coin, int ruby, int zeus, PurchaseType type, const CallObj& success,
                                    const CallObj& cancel, bool withCount, int maxCount) {
    confirmToPurchase(coin, ruby, zeus, titleOf(type), success, cancel, withCount, maxCount);
}

void DialogUtils::confirmToPurchase(int coin, PurchaseType type, const CallObj& success,
                                    const CallObj& cancel, bool withCount, int maxCount) {
    confirmToPurchase(coin, 0, 0, type, success, cancel, withCount, maxCount);
}

void DialogUtils::confirmToPurchase(int coin, int ruby, int zeus, const std::string& title,
                                    const CallObj& success, const CallObj& cancel, bool withCount,
                                    int maxCount) {
    // The `true` and the 0 are the same for every purchase; `confirmToSell` passes `false` and an
    // item's id in their places.
    helper().showCostDialog(coin, ruby, zeus, title, success, cancel, true, 0, withCount, maxCount);
}

void DialogUtils::confirmToPurchase(int coin, const std::string& title, const CallObj& success,
                                    const CallObj& cancel, bool withCount, int maxCount) {
    confirmToPurchase(coin, 0, 0, title, success, cancel, withCount, maxCount);
}

void DialogUtils::confirmToPurchase(int coin, int ruby, int zeus, const std::string& title,
                                    engine::Node* content, const CallObj& success, const CallObj& cancel,
                                    bool withCount, int maxCount) {
    helper().showCostDialog(coin, ruby, zeus, title, content, success, cancel, true, 0, withCount, maxCount);
}

void DialogUtils::confirmToUpgradeSpell(int coin, int ruby, int zeus, engine::Node* content,
                                        const CallObj& success, const CallObj& cancel) {
    // The title is that of an ordinary upgrade, and there is no count to choose, as in the next
    // two.
    helper().showUpgradeSpell(coin, ruby, zeus, titleOf(kUpgrade), content, success, cancel);
}

void DialogUtils::confirmToForge(int coin, int ruby, int zeus, engine::Node* content, const CallObj& success,
                                 const CallObj& cancel) {
    helper().showUpgradeSpell(coin, ruby, zeus, LOC_STR("str_confirm_the_forging"), content, success, cancel);
}

void DialogUtils::confirmToStudyTech(int coin, int ruby, int zeus, const std::string& name,
                                     engine::Node* content, const CallObj& success, const CallObj& cancel,
                                     bool upgrade) {
    // Both texts are formats that take the name of the tech.
    const std::string title =
        HString::format(LOC_STR(upgrade ? "str_confirm_to_upgrade_sth" : "str_confirm_to_boost_sth"), name);
    helper().showUpgradeSpell(coin, ruby, zeus, title, content, success, cancel);
}

void DialogUtils::confirmToSell(int coin, int zeus, const CallObj& success, const CallObj& cancel, int itemId,
                                bool withCount, int maxCount) {
    // Ruby is always 0 here, since a sale has only coin and zeus.
    helper().showCostDialog(coin, 0, zeus, LOC_STR("str_confirm_to_sell"), success, cancel, false, itemId,
                            withCount, maxCount);
}

// `success` is taken by value because its parameter is set here; the caller's own object keeps
// what it had.
void DialogUtils::confirmToSpeedUp(float seconds, CallObj success, const CallObj& cancel) {
    const std::string title = LOC_STR("str_confirm_to_speedup");
    // A started second is paid in full: 10.2 seconds count as 11. `ceil` does the rounding,
    // `llround` only makes an integer of it.
    const int cost = Prices::ofSpeedUp(std::llround(std::ceil(seconds)));
    const int owned = DataManager::SharedManager().getPropCount(ClassType::item_speedup.id);
    success.keepIntParam = true;
    // Tells the success call whether items are used. With a cost of 5, owning 8 or 3 gives 1, and
    // owning none gives 0. The first half matters when the cost is 0 and nothing is owned: the
    // branch for items is taken then, and the flag has to agree with it.
    success.intParam = owned >= cost || owned > 0;
    if (owned >= cost) {
        helper().showCostTypeDialog(ClassType::item_speedup.id, cost, title, success, cancel);
    } else if (owned <= 0) {
        // Without any items the same number is asked for in zeus.
        helper().showCostDialog(0, 0, cost, title, success, cancel);
    } else {
        // Some items, but too few: the text tells how much time all of them take off. With 3 items
        // and a `speedup_time` of 60 that is 180. `1LL` makes the product 64 bits wide, so that
        // many items do not overflow an `int`.
        const std::string text =
            HString::format(LOC_STR("str_use_speedup_limited"), 1LL * owned * ParamsConfig::speedup_time);
        helper().showCommonDialog(title, MyMessageBoxIcon::createContent(text), success, cancel);
    }
}
