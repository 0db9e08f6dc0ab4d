#pragma once

#include "engine/base/Geometry.h"

namespace engine {
class Node;
}

/// Places nodes on the part of the screen that can be seen.
class ScreenLayout {
public:
    enum LayoutPosition { kLeftBottom = 0, kRightBottom = 1, kLeftTop = 2, kRightTop = 3 };
    /// The way in which things line up from a corner.
    enum LayoutDirection { kHorizontal = 0, kVertical = 1 };

    [[nodiscard]] static engine::Rect getVisibleRect();
    [[nodiscard]] static engine::Point getVisibleCenter();

    /// `anchoredAtCentre` is false for a node whose position is its lower left corner.
    static void putCenter(engine::Node* node, bool anchoredAtCentre);

    /// Puts a node `inset` units into a corner: with `halfSize` one that is anchored at its centre.
    static void putCorner(engine::Node* node, int corner, bool halfSize, float inset);
    static void putLeftBottom(engine::Node* node, bool halfSize, float inset);
    static void putRightBottom(engine::Node* node, bool halfSize, float inset);
    static void putLeftTop(engine::Node* node, bool halfSize, float inset);
    static void putRightTop(engine::Node* node, bool halfSize, float inset);
};
