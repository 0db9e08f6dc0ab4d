#pragma once

#include "engine/base/Geometry.h"

/// The colours of texts that many screens share. On dark boards texts are white.
namespace Colors {

inline constexpr engine::Color3B kInk{58, 41, 26};      ///< on light boards
inline constexpr engine::Color3B kCaption{81, 40, 0};   ///< the captions and titles there
inline constexpr engine::Color3B kSoftInk{75, 55, 37};  ///< in a player's profile, and for names in lists
inline constexpr engine::Color3B kPlaceholder{170, 150, 130};  ///< in an empty field for text

}  // namespace Colors
