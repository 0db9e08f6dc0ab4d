#pragma once

#include "engine/base/Geometry.h"

#include <vector>

class ClassType;

/// What a class throws or shoots.
struct ThrownConfig {
    float speed = 0;                 ///< grid cells a second; it may be 0, so test before you divide
    ClassType* classType = nullptr;  ///< the thrower
    /// Where it leaves the thrower, one for each of the thrower's attack timings; may be shorter or empty.
    std::vector<engine::Point> offsets;
};
