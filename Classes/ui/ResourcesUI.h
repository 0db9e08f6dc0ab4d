#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>
#include <optional>

class HeroAvatarUI;
class RollingSubTitles;

namespace engine {
class ProgressTimer;
}

/// The bar across the top of the main screens: the hero with his level, and what the player owns. A touch on
/// the hero opens his profile, one on a count offers more of it.
///
/// It is part of `MainUI`, which hands it touches and frames.
class ResourcesUI : public MyWidgetLayer {
public:
    enum ResourceType { kCoin = 0, kZeus = 1, kRuby = 2 };
    enum class TouchType { None, Avatar, Coin, Ruby, Zeus, Population, Energy };

    ResourcesUI();
    ~ResourcesUI() override;
    [[nodiscard]] static ResourcesUI* create() { return engine::make<ResourcesUI>(); }
    bool init();

    /// Shows the player's data, unless `MyProtocal::kResUISyncData` is false on the board.
    void syncData();
    void refresh() override { syncData(); }
    /// Shows this until the next `syncData`.
    void setResourceCount(ResourceType type, int count);
    /// Lets the hero move and the timers run.
    void update(float seconds) override;
    void startRollingSubTitles();

    // --- Each asks the player first, or tells him why there is no more ---
    void addCoin();
    void addEnergy();
    void addpopulation();
    /// For screens that have asked him themselves.
    void requestAddPopu(int payKind, void* count);

    [[nodiscard]] WidgetLayout* getZeusWidget() { return widget("zeus_bg"); }
    [[nodiscard]] WidgetLayout* getAvatarWidget() { return widget("avartUI"); }
    [[nodiscard]] RollingSubTitles* getRollingSubTitles() const { return m_subTitles; }

    /// What lies at a point of the world.
    [[nodiscard]] TouchType getTouchType(engine::Point point);
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void addHero();
    void addNamePlate();
    void addShield();
    MyNumber* addCount(const std::string& name, const ImageData& icon);

    void showName();
    void showCoinSign();
    void showPopulation();
    void showEnergy();
    void setXpScale();
    void setVip();
    void updatePvpShiledInfo();
    void updateEnergyCountdown(std::int64_t seconds);

    void startDepot();
    void showFriendProfile();
    void addCoinCallback(int payKind, void* count);
    void addCoinConfirm(int button, void* value);
    void addEnergyRequest(int payKind, void* count);
    /// The reply to `addEnergyRequest`.
    void addPopuRequestCallback(NetResponse* reply);
    void requestAddPopuCallback(NetResponse* reply);

    engine::Ref<HeroAvatarUI> m_avatar;
    engine::ProgressTimer* m_experience = nullptr;
    MyLabel* m_level = nullptr;
    MyLabel* m_name = nullptr;
    engine::NineSlice* m_namePlate = nullptr;
    engine::NineSlice* m_nameBack = nullptr;
    MyLabel* m_shieldTime = nullptr;
    MyNumber* m_coin = nullptr;
    MyNumber* m_zeus = nullptr;
    MyNumber* m_ruby = nullptr;
    MyNumber* m_population = nullptr;
    MyNumber* m_energy = nullptr;
    MyLabel* m_energyWait = nullptr;
    engine::Sprite* m_coinSign = nullptr;
    RollingSubTitles* m_subTitles = nullptr;

    TouchType m_touchType = TouchType::None;
    std::optional<std::int64_t> m_shownEnergyWait;
};
