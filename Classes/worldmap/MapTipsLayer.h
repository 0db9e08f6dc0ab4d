#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// One piece of advice about maps, drawn by chance.
class MapTipsLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static MapTipsLayer* create() { return engine::make<MapTipsLayer>(); }
    bool init();
};
