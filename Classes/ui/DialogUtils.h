#pragma once

#include "Classes/ui/CallObj.h"

/// The questions before the player spends anything. Screens never look into his purse themselves: they send
/// their request from the success call.
///
///     DialogUtils::confirmToPurchase(coin, 0, 0, DialogUtils::kUpgrade, {this, &Lab::upgrade});
///
/// Prices are those of one piece; `withCount` lets the player choose up to `maxCount` pieces.
class DialogUtils {
public:
    /// Chooses the title.
    enum PurchaseType { kPurchase = 0, kUpgrade = 1, kStrengthen = 2, kRefresh = 3, kPutOutFire = 4 };

    static void confirmToPurchase(int coin, int ruby, int zeus, PurchaseType type, const CallObj& success,
                                  const CallObj& cancel = {}, bool withCount = false, int maxCount = 1);
    static void confirmToPurchase(int coin, PurchaseType type, const CallObj& success,
                                  const CallObj& cancel = {}, bool withCount = false, int maxCount = 1);
    static void confirmToPurchase(int coin, int ruby, int zeus, const std::string& title,
                                  const CallObj& success, const CallObj& cancel = {}, bool withCount = false,
                                  int maxCount = 1);
    static void confirmToPurchase(int coin, const std::string& title, const CallObj& success,
                                  const CallObj& cancel = {}, bool withCount = false, int maxCount = 1);
    /// With a content in place of the price text, as are the next three.
    static void confirmToPurchase(int coin, int ruby, int zeus, const std::string& title,
                                  engine::Node* content, const CallObj& success, const CallObj& cancel = {},
                                  bool withCount = false, int maxCount = 1);
    static void confirmToUpgradeSpell(int coin, int ruby, int zeus, engine::Node* content,
                                      const CallObj& success, const CallObj& cancel = {});
    static void confirmToForge(int coin, int ruby, int zeus, engine::Node* content, const CallObj& success,
                               const CallObj& cancel = {});
    /// Without `upgrade` the title speaks of speeding it up.
    static void confirmToStudyTech(int coin, int ruby, int zeus, const std::string& name,
                                   engine::Node* content, const CallObj& success, const CallObj& cancel,
                                   bool upgrade);

    static void confirmToSell(int coin, int zeus, const CallObj& success, const CallObj& cancel = {},
                              int itemId = 0, bool withCount = false, int maxCount = 1);
    /// Here the success call gets 1 when speed-up items are used, which may be too few to end the wait, and 0
    /// when zeus is paid.
    static void confirmToSpeedUp(float seconds, CallObj success, const CallObj& cancel = {});
};
