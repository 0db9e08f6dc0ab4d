#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The laboratory. It works while a class of units is being improved.
class CampUnitlab : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;

private:
    void open() override;
};
