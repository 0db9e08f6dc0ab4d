#pragma once

#include "engine/sprites/GradientLayer.h"

/// A gradient that takes on the opacity of its parent and leaves its own children as they are.
class MyLayerGradient : public engine::GradientLayer {
public:
    /// `direction` points from the first colour to the second.
    [[nodiscard]] static MyLayerGradient* create(engine::Color4B start, engine::Color4B end,
                                                 engine::Point direction) {
        return engine::make<MyLayerGradient>(start, end, direction);
    }

    void updateDisplayedOpacity(int parentOpacity) override {
        setCascadeOpacity(false);
        setOpacity(parentOpacity);
        GradientLayer::updateDisplayedOpacity(255);  // or the parent's would count twice
    }
};
