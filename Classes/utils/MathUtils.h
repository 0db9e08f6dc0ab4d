#pragma once

#include <algorithm>
#include <cstdlib>

/// A number from `a` up to, but not including, `b`. For what is only to be seen or heard: battles have their
/// own generator.
[[nodiscard]] inline float randomFloat(float a, float b) {
    return a + std::min(static_cast<float>(lrand48()) / 2147483648.0f, 0.999f) * (b - a);
}

/// Any index into so many things, for the same purposes.
[[nodiscard]] inline int randomIndex(std::size_t count) {
    return static_cast<int>(randomFloat(0, static_cast<float>(count)));
}

/// True so often, from 0 to 1.
[[nodiscard]] inline bool byChance(float probability) {
    return randomFloat(0, 1) < probability;
}
