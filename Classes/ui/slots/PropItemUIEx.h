#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"
#include "net/Requests.h"

/// A prop, a material or a piece of something: bought and sold by the shop's table.
class PropItemUIEx : public MyItemUIEx {
public:
    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
    [[nodiscard]] std::optional<Price> getBuyItemPrice() const override;
    [[nodiscard]] std::optional<Price> getSellItemPrice() const override;

    /// How long a shield card protects; 0 for anything else.
    [[nodiscard]] static int shieldHours(int itemId);

protected:
    [[nodiscard]] RequestNumbers getRequests() const override {
        return {.buy = Requests::kBuyItems, .sell = Requests::kSellItems};
    }
    /// The id under which the shop sells it and the bag counts it.
    [[nodiscard]] int getPropId() const;
    [[nodiscard]] Json::Value packageBuyData(int payKind, int count) const override;
};
