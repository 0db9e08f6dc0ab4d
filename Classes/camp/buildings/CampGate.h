#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The right end of the camp, where the player arranges the units that guard it.
class CampGate : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    [[nodiscard]] engine::Rect getBlockRect() const override { return getFootprint(); }

private:
    void open() override;
};
