#pragma once

#include "engine/base/Geometry.h"

class ImageData;

/// The part of a board, a field or a frame that may be stretched, so that its edges keep their shape. A
/// picture without a row in `Insets.cpp` is stretched at its very middle.
[[nodiscard]] engine::Rect insetsOf(const ImageData& picture);
