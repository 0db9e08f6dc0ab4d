/*
 * Turns an attachment's place into a matrix once, when it is loaded, and finds bones by name with
 * a linear search.
 */
#include "skeleton/SkeletonData.h"

#include <cmath>

void AttachmentData::load(float x, float y, float rotation, float scaleX, float scaleY) {
    const float angle = rotation * 0.017453292F;
    const float cosine = std::cos(angle);
    const float sine = std::sin(angle);
    // Scale comes before rotation: at 90 degrees with scaleX 2, the picture's x axis becomes (0,
    // 2).
    transform = {cosine * scaleX, sine * scaleX, -(sine * scaleY), cosine * scaleY, x, y};
}

const BoneData* SkeletonData::findBone(const std::string& name) const {
    const int index = findBoneIndex(name);
    return index < 0 ? nullptr : &bones[index];
}

int SkeletonData::findBoneIndex(const std::string& name) const {
    for (std::size_t i = 0; i < bones.size(); ++i) {
        if (bones[i].name == name) return static_cast<int>(i);
    }
    return -1;
}
