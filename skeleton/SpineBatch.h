#pragma once

#include "engine/sprites/TextureAtlas.h"
#include "engine/stage/Node.h"

#include <vector>

/// Draws the pictures of skeletons, in runs of the same texture.
///
/// A skeleton has a batch of its own, or shares one with many. A shared one must be drawn after all of them,
/// as a sibling with a higher z: it then sends out what is still waiting. The pictures lie in the space of
/// the node whose children are being drawn; the batch has no place of its own.
class SpineBatch : public engine::Node {
public:
    /// One draw call takes one picture less than `batchCount`. Autoreleased.
    explicit SpineBatch(int batchCount);

    void batchDraw(engine::Renderer& renderer, engine::Texture& texture, const engine::Quad& quad);
    void flush(engine::Renderer& renderer);
    void visit(engine::Renderer& renderer) override { flush(renderer); }

private:
    int m_batchCount;
    std::vector<engine::Ref<engine::TextureAtlas>> m_atlases;  // one for each texture met
    engine::TextureAtlas* m_current = nullptr;                 // the one being filled
    int m_waiting = 0;                                         // pictures in it
};
