#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"
#include "net/Requests.h"

/// A skill of the hero: learnt, put into one of his slots, taken out again, or sold.
class SkillItemUIEx : public MyItemUIEx {
public:
    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
    [[nodiscard]] std::optional<Price> getBuyItemPrice() const override;
    [[nodiscard]] std::optional<Price> getSellItemPrice() const override;
    /// For learning its first level.
    [[nodiscard]] std::optional<Price> getUpgradeSkillPrice() const override;

    /// Whether the hero has a free slot.
    [[nodiscard]] bool loadCheck() override { return findFreePlace() >= 0; }
    [[nodiscard]] engine::Sprite* createUISprite() override;

protected:
    [[nodiscard]] RequestNumbers getRequests() const override {
        return {.sell = Requests::kSellSkill, .load = Requests::kPlaceSkill, .unload = Requests::kPlaceSkill};
    }
    [[nodiscard]] Json::Value packageBuyData(int payKind, int count) const override;
    [[nodiscard]] Json::Value packageLoadData() const override;
    [[nodiscard]] Json::Value packageUnloadData() const override;
    void loadCallback(NetResponse* /*reply*/) override { updateGroups(); }
    void unloadCallback(NetResponse* /*reply*/) override { updateGroups(false); }
};
