/*
 * Stretches the quad across the window just before the base class draws it, leaving its heights
 * untouched.
 */
#include "Classes/ui/controls/BackgroundSprite.h"

#include "engine/stage/Director.h"

void BackgroundSprite::draw(engine::Renderer& renderer) {
    engine::Quad& quad = getQuad();
    for (engine::Vertex* left : {&quad.bottomLeft, &quad.topLeft}) {
        left->x = 0;
        left->u = 0;
    }
    for (engine::Vertex* right : {&quad.bottomRight, &quad.topRight}) {
        // Asked on every draw, so a new window size is followed.
        right->x = engine::Director::shared().getWindowSize().width;
        right->u = 1;
    }
    Sprite::draw(renderer);
}
