#pragma once

#include "Classes/war/PickItem.h"

class Unit;
struct HeroRedBlueConfig;

/// A potion that a dying enemy has dropped. Taken, it flies to the left hero and heals when it arrives.
class RedBluePickItem : public PickItem {
public:
    static constexpr int kItemID = 0;

    void start(const HeroRedBlueConfig& config, Unit* dropper);
    void update(float dt) override;
    void execute() override;

    [[nodiscard]] bool isHpItem() const;
    /// Not taken and not vanished.
    [[nodiscard]] bool isLying() const { return !m_taken && !isFinished(); }
    /// 1 when it has just fallen, 0 when it vanishes.
    [[nodiscard]] float getLifePercent() const;
    /// Seconds until it reaches the hero.
    [[nodiscard]] float getFlyTime() const { return m_flyTime; }
    [[nodiscard]] Unit* getDropper() const { return m_dropper; }

private:
    using PickItem::start;

    const HeroRedBlueConfig* m_config = nullptr;
    Unit* m_dropper = nullptr;
    float m_x = 0;
    float m_elapsed = 0;
    float m_flyTime = 0;
    bool m_taken = false;
};
