#pragma once

#include "skeleton/Timeline.h"

#include <memory>
#include <vector>

/// One animation: what happens to which bone.
struct AnimationData {
    float duration = 0;  ///< seconds
    std::vector<std::unique_ptr<const Timeline>> timelines;
    std::vector<int> bones;  ///< those that it is about, also when it does not change them
    bool mixed = false;      ///< lies over another animation, and fades out
};
