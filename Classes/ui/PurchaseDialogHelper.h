#pragma once

#include "Classes/ui/CallObj.h"

class Price;
struct MessageData;

/// Leads from the question about a price to its payment, or to what the player can do when he is short.
///
/// One question at a time: while its box is shown, the two calls lie on the value board and further questions
/// are dropped. Nothing is paid here; the success call sends the request that does.
class PurchaseDialogHelper : public engine::Object {
public:
    [[nodiscard]] static PurchaseDialogHelper* SharedManager();

    /// Asks about a price per piece that the player is to pay, or else to get. `withCount` lets him choose up
    /// to `maxCount` pieces.
    void showCostDialog(int coin, int ruby, int zeus, const std::string& title, const CallObj& success,
                        const CallObj& cancel = {}, bool paying = true, int itemId = 0,
                        bool withCount = false, int maxCount = 1);
    /// The same with a content in place of the price text.
    void showCostDialog(int coin, int ruby, int zeus, const std::string& title, engine::Node* content,
                        const CallObj& success, const CallObj& cancel = {}, bool paying = true,
                        int itemId = 0, bool withCount = false, int maxCount = 1);
    void showUpgradeSpell(int coin, int ruby, int zeus, const std::string& title, engine::Node* content,
                          const CallObj& success, const CallObj& cancel = {});
    /// These two only ask, and do not look into the purse. Item 0 is zeus.
    void showCostTypeDialog(int itemId, int count, const std::string& title, const CallObj& success,
                            const CallObj& cancel = {});
    void showCommonDialog(const std::string& title, engine::Node* content, const CallObj& success,
                          const CallObj& cancel = {});

    /// Whether the player has the price, or enough zeus to pay its coins in zeus too.
    [[nodiscard]] static bool canPurchase(const Price& price);
    /// Runs the success call when the player has the price. Short of rubies he is told so and the cancel call
    /// runs; short of coins he is offered to pay in zeus; short of those he is invited to the store, and
    /// neither call runs.
    void purchase(int coin, int ruby, int zeus, CallObj success, const CallObj& cancel = {});
    static void createBuyZeusDialog();
    static void executeCallObj(const CallObj& call) { call.callback(call.intParam, call.dataParam); }

    /// OK opens the store's top-up.
    void confirmToBuyZeusCallback(int button, void* data);

private:
    using Answer = void (PurchaseDialogHelper::*)(int, void*);

    PurchaseDialogHelper() = default;
    void ask(const std::string& title, const MessageData& price, engine::Node* content,
             const CallObj& success, const CallObj& cancel, Answer answer);
    void confirmToBuyCallback(int button, void* count);
    void confirmToPayZeusCallback(int button, void* count);
    void confirmToSellCallback(int button, void* count) { confirmCommonCallback(button, count); }
    void confirmCommonCallback(int button, void* count);

    const MessageData* m_agreed = nullptr;  ///< what the player has just agreed to, while that is asked again
};
