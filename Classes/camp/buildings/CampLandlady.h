/*
 * Declares a camp figure that answers touches only while the tutorial does not lead the player.
 */
#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// She exchanges codes for gifts.
class CampLandlady : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    // While the player is led, the base test is skipped and the touch flag keeps its old value.
    bool hitTest(engine::Point point) override { return !isPlayerLed() && CampBuilding::hitTest(point); }
    void onOver(const std::string& state) override;

private:
    void open() override;
};
