#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"
#include "engine/sprites/Sprite.h"
#include "net/Requests.h"

class HeroEquipItem;
class QualityType;

/// A piece of the hero's equipment: in the bag, worn or for sale.
class EquipItemUIEx : public MyItemUIEx {
public:
    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
    [[nodiscard]] bool achieveLevel() const override;
    [[nodiscard]] std::optional<Price> getBuyItemPrice() const override;
    [[nodiscard]] std::optional<Price> getSellItemPrice() const override;

    void buyItem() override;
    /// Tells the player why he cannot wear it.
    [[nodiscard]] bool loadCheck() override;
    void refreshData() override;
    void restore() override;

    // --- How all screens show qualities ---
    /// White for an unknown one, or null.
    [[nodiscard]] static engine::Color3B getQuailityColor(const QualityType* quality);
    /// The coloured square behind the icon; null for an unknown one.
    [[nodiscard]] static engine::Sprite* createQualityFrame(const QualityType* quality);
    /// Each of the three may be null. For an unknown quality only the colour is written.
    static void setEquipQualityInfo(const QualityType* quality, std::string* name, engine::Color3B* color,
                                    engine::Sprite* frame);

protected:
    [[nodiscard]] RequestNumbers getRequests() const override {
        return {.buy = Requests::kBuyEquipment,
                .sell = Requests::kSellItems,
                .load = Requests::kPutOn,
                .unload = Requests::kTakeOff};
    }
    [[nodiscard]] Json::Value packageBuyData(int payKind, int count) const override;
    [[nodiscard]] Json::Value packageLoadData() const override;
    [[nodiscard]] Json::Value packageUnloadData() const override;
    void buyItemNetCallback(NetResponse* reply) override;
    void loadCallback(NetResponse* reply) override;
    void unloadCallback(NetResponse* reply) override;

private:
    /// Null for an item that has only the look of equipment.
    [[nodiscard]] const HeroEquipItem* getEquipment() const;
    /// How requests name its place on the hero; `wornIndex` tells the two ornaments apart.
    [[nodiscard]] std::string placeName(int wornIndex) const;
    void showNewOutfit();

    engine::WeakRef<engine::Sprite> m_qualityFrame;
};
