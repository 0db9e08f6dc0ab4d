#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The laboratory's page of technologies; before they open, it tells when they do.
class UnitlabTechLayer : public MyWidgetLayer {
public:
    bool init();
};
