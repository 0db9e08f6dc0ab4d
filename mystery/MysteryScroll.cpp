#include "mystery/MysteryScroll.h"

#include <algorithm>

namespace {

/// It glides on for so many times the finger's last move.
constexpr float kGlide = 6;

/// A land that is too narrow for the screen keeps to the left.
float keepInside(const MysteryScroll& scroll, float position, float margin) {
    return std::min(std::max(position, scroll.screenWidth - scroll.landWidth + margin), -margin);
}

}  // namespace

float MysteryScroll::showing(float x) const {
    return keepInside(*this, screenWidth / 2 - x, kMargin);
}

float MysteryScroll::dragged(float position, float move) const {
    return keepInside(*this, position + move, 0);
}

float MysteryScroll::glided(float position, float lastMove) const {
    const bool isInMargin = keepInside(*this, position, kMargin) != position;
    return keepInside(*this, isInMargin ? position : position + kGlide * lastMove, kMargin);
}
