#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The registrar of the fight against the world boss. His badge counts down to it; while it lasts, a sign
/// hangs over him.
class CampWorldBossNpc : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;
    [[nodiscard]] engine::Rect getBlockRect() const override { return getFootprint(); }
    void selected() override;
    void unselected() override;
    void onOver(const std::string& state) override;

private:
    void open() override;
    void addReadySign();
    void updateReadySign(float seconds);
    void showCrusadeState();

    engine::Ref<AnimItem> m_ready;
};
