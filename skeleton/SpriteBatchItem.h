#pragma once

#include "engine/draw/Quad.h"
#include "engine/sprites/SpriteFrame.h"

#include <string>

class SpineBatch;

/// A picture that is drawn through a `SpineBatch`, without being a node.
class SpriteBatchItem {
public:
    /// The frame of that name in the frame cache, which is held; without one, nothing is drawn.
    void setSpriteFrame(const std::string& name);

    void setVisible(bool visible) { m_visible = visible; }
    [[nodiscard]] bool getVisible() const { return m_visible; }
    /// Draws its outline too.
    void setDebug(bool debug) { m_debug = debug; }
    [[nodiscard]] bool getDebug() const { return m_debug; }

    /// Its corners, in the space in which the batch draws.
    [[nodiscard]] engine::Quad& getQuad() { return m_quad; }
    void draw(engine::Renderer& renderer, SpineBatch& batch) const;

protected:
    [[nodiscard]] const engine::SpriteFrame* getSpriteFrame() const { return m_frame; }

private:
    engine::Quad m_quad;
    engine::Ref<engine::SpriteFrame> m_frame;
    bool m_visible = true;
    bool m_debug = false;
};
