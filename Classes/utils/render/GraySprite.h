#pragma once

#include "engine/sprites/Sprite.h"

/// A picture file in shades of grey, without transparency. No screen shows one yet; what is
/// disabled is drawn grey by `UIHelper`.
class GraySprite : public engine::Sprite {
public:
    /// Null when the file is missing or broken.
    [[nodiscard]] static GraySprite* create(const std::string& file);

    bool init(engine::Texture* texture);
};
