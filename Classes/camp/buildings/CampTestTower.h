/*
 * Declares a tower that cannot be touched while the tutorial leads the player.
 */
#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The way into the mystery land.
class CampTestTower : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    bool hitTest(engine::Point point) override { return !isPlayerLed() && CampBuilding::hitTest(point); }

private:
    void open() override;
};
