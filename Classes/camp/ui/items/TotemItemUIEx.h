#pragma once

#include "Classes/ui/slots/PropItemUIEx.h"
#include "net/Requests.h"

/// A totem: bought and sold like a prop, and set up in one of the army's three places.
class TotemItemUIEx : public PropItemUIEx {
public:
    [[nodiscard]] bool achieveLevel() const override;
    /// Tells the player when there is no room.
    void load() override;
    /// Whether the army has a free place.
    [[nodiscard]] bool loadCheck() override { return findFreePlace() >= 0; }

protected:
    [[nodiscard]] RequestNumbers getRequests() const override {
        return {.buy = Requests::kBuyItems,
                .sell = Requests::kSellItems,
                .load = Requests::kSetTotem,
                .unload = Requests::kRemoveTotem};
    }
    [[nodiscard]] Json::Value packageLoadData() const override;
    [[nodiscard]] Json::Value packageUnloadData() const override;
    void loadCallback(NetResponse* reply) override;
    void unloadCallback(NetResponse* reply) override;

private:
    [[nodiscard]] Json::Value atPlace(int index) const;
};
