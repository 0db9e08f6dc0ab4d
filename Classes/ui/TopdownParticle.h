#pragma once

#include "engine/stage/Layer.h"

/// Petals that fall over the whole screen, for as long as it is there: something has been won.
class TopdownParticle : public engine::Layer {
public:
    [[nodiscard]] static TopdownParticle* create() { return engine::make<TopdownParticle>(); }
    bool init();
};
