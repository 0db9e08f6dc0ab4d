#pragma once

#include "engine/base/Geometry.h"

/// What the player says is yellow; others have a pink name and blue words.
namespace ChatColors {

inline constexpr engine::Color3B kOwnName{255, 253, 57};
inline constexpr engine::Color3B kOwnText{255, 254, 92};
inline constexpr engine::Color3B kOtherName{255, 118, 230};
inline constexpr engine::Color3B kOtherText{138, 226, 255};

}  // namespace ChatColors
