#pragma once

#include "engine/sprites/Sprite.h"

/// A picture file that is drawn from its left edge to the width of the screen, however wide it is itself.
/// No screen has one yet.
class BackgroundSprite : public engine::Sprite {
public:
    /// Shows nothing until it gets a picture.
    [[nodiscard]] static BackgroundSprite* create() { return engine::make<BackgroundSprite>(); }

    void draw(engine::Renderer& renderer) override;
};
