#pragma once

#include "engine/base/Geometry.h"

#include <string_view>

namespace engine {
class Node;
class TouchSet;
}  // namespace engine

// Small helpers of the map and battle screens.

/// By how much two fingers have stretched the picture since their last move, and the point around which.
/// 1, with `centre` unchanged, when one of them has only landed now.
[[nodiscard]] float touchesScaleChange(const engine::TouchSet& touches, engine::Point& centre);

/// "#rrggbb" or "rrggbb"; black when it is too short.
[[nodiscard]] engine::Color3B hex2Color3B(std::string_view text);
/// The same with "aa" behind. Without it alpha is 1, which is nearly invisible.
[[nodiscard]] engine::Color4B hex2Color4B(std::string_view text);

/// Makes a node cover the whole screen.
void setFullSceenNode(engine::Node* node);

/// The point at these fractions of the width and height.
[[nodiscard]] engine::Point pointInRect(const engine::Rect& rect, float fx, float fy);
[[nodiscard]] engine::Point pointInSize(const engine::Size& size, float fx, float fy);
