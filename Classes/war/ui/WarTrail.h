#pragma once

#include "engine/sprites/ParticleSystem.h"

class ImageData;

/// The smoke, fire or sparks behind something that flies.
class WarTrail : public engine::ParticleSystem {
public:
    enum Kind { kSparks, kSmoke, kFire };

    bool init(Kind kind);
    /// Begins anew, with particles of this picture.
    void show(engine::Node& parent, const ImageData& particle);
};
