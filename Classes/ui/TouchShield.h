#pragma once

#include "engine/stage/Layer.h"

/// Takes every touch, wherever it lands, from all that is drawn before it. Shows nothing.
class TouchShield : public engine::Layer {
public:
    TouchShield() {
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }

    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return true; }
};
