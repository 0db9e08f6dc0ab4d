#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// Three places, with a star in as many of them as the player has won from a creep.
class RateStars : public MyWidgetLayer {
public:
    [[nodiscard]] static RateStars* create() { return engine::make<RateStars>(); }
    bool init();
    void setData(int stars);
};
