#pragma once

#include "engine/stage/Layer.h"

#include <optional>

/// A layer that can keep what it shows within a rectangle; unless told otherwise, within its own.
class ClipableLayer : public engine::Layer {
public:
    [[nodiscard]] static ClipableLayer* create() { return engine::make<ClipableLayer>(); }

    /// Off at first.
    void setClipAble(bool clips) { m_clips = clips; }
    /// In the layer's own space.
    void setClipRect(float x, float y, float width, float height);
    void setClipSize(float width, float height) { m_clipSize = engine::Size{width, height}; }

    void visit(engine::Renderer& renderer) override;

private:
    engine::Point m_clipOrigin;
    std::optional<engine::Size> m_clipSize;
    bool m_clips = false;
};
