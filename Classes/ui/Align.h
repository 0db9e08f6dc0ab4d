#pragma once

#include "engine/base/Geometry.h"

/// Where something lies in a box.
enum class Align { LeftBottom, Bottom, RightBottom, Left, Center, Right, LeftTop, Top, RightTop };

/// The same as shares of the width and the height, as an anchor point is given.
[[nodiscard]] constexpr engine::Point toAnchor(Align align) {
    const int place = static_cast<int>(align);
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}
