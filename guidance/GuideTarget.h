#pragma once

#include "engine/base/Geometry.h"

namespace engine {
class Layer;
class Node;
}  // namespace engine

// How the tutorial and the task guides find what they point at.

/// What the node covers of the screen, whatever its anchor and the scales above it.
[[nodiscard]] engine::Rect worldRectOf(const engine::Node& node);
[[nodiscard]] inline engine::Point middleOf(const engine::Rect& rect) {
    return {rect.midX(), rect.midY()};
}

/// Who is to hear a touch on the node: the node itself when it is a layer, else the nearest layer above it
/// that takes touches, or null.
[[nodiscard]] engine::Layer* touchLayerOf(engine::Node& node);

/// What a guide shows the player at this moment, in world coordinates.
struct GuideGesture {
    enum Kind { kNone, kRead, kTap, kDrag };
    Kind kind = kNone;
    engine::Point from;  ///< for `kRead` a place at which a tap shows the next line
    engine::Point to;    ///< the same as `from`, unless it is a drag

    /// A tap, unless `end` is on the screen.
    [[nodiscard]] static GuideGesture touch(engine::Point start, engine::Point end) {
        return end.x >= 0 && end.y >= 0 ? GuideGesture{kDrag, start, end} : GuideGesture{kTap, start, start};
    }
};
