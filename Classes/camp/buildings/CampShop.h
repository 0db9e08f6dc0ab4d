/*
 * Declares a building that opens the store and blocks walkers only with its footprint.
 */
#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The store.
class CampShop : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    [[nodiscard]] engine::Rect getBlockRect() const override { return getFootprint(); }

private:
    void open() override;
};
