#pragma once

#include "engine/base/Geometry.h"
#include "skeleton/AnimationData.h"

#include <map>
#include <string>
#include <vector>

/// One picture that a bone can show.
struct AttachmentData {
    std::string frame;        ///< name of the sprite frame
    std::string secondFrame;  ///< what marked bones show instead
    engine::Affine transform;

    /// Places the picture's middle in the bone's space; degrees counter-clockwise.
    void load(float x, float y, float rotation, float scaleX, float scaleY);
};

/// Where a bone is in its parent's space. Angles are degrees, and turn counter-clockwise unlike those of
/// nodes.
struct BonePose {
    engine::Point position;
    float rotation = 0;
    float scaleX = 1;
    float scaleY = 1;
};

/// A bone as the file has it.
struct BoneData {
    std::string name;
    int parent = -1;  ///< its index, always smaller than the bone's own; -1 for the root
    BonePose pose;    ///< at rest
    std::vector<AttachmentData> attachments;
    float alpha = 1;       ///< of all four channels of its colour
    bool noFlip = false;   ///< keeps its picture when the skeleton is mirrored from left to right
    bool special = false;  ///< shown only while an animation moves it
    bool mark = false;     ///< shows the second frame unless the skeleton is mirrored: the colour of its side
    bool skinSlot = false;   ///< "skin_" in its name: only skins switch it
    bool equipSlot = false;  ///< "_2b" in its name: animations hide its picture, but do not change it
};

/// What a skeleton file says, shared by all skeletons made of it. All indices are good.
struct SkeletonData {
    std::vector<BoneData> bones;  ///< the root first
    int shadow = -1;              ///< the shadow's bone; -1 for none
    std::vector<int> drawOrder;   ///< the first is drawn first; a bone may stand here more than once
    std::vector<int> effectBones;
    int width = 0;  ///< in points, as the body that can be hit
    int height = 0;
    std::map<std::string, AnimationData> animations;

    /// The first of that name; null or -1 when there is none.
    [[nodiscard]] const BoneData* findBone(const std::string& name) const;
    [[nodiscard]] int findBoneIndex(const std::string& name) const;
};
