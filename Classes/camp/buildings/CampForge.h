#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// Where equipment is made. The smith hammers, and now and then the chimney smokes.
class CampForge : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    [[nodiscard]] engine::Rect getBlockRect() const override { return getFootprint(); }
    void onOver(const std::string& state) override;

private:
    void open() override;
};
