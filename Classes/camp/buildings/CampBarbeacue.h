#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The roast over the fire. It is only to be looked at.
class CampBarbeacue : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
};
