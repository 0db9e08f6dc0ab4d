#pragma once

#include "skeleton/Color4F.h"
#include "skeleton/SkeletonData.h"
#include "skeleton/SpriteBatchItem.h"

class Skeleton;

/// One bone of a skeleton, with the picture it shows.
///
/// A new bone is inactive and disabled. Inactive bones do not take part: they cannot be enabled. Disabled
/// ones are not shown and not animated, but carry their children all the same.
class Bone : public SpriteBatchItem {
public:
    /// All three outlive the bone.
    Bone(const BoneData& setup, const Bone* parent, const Skeleton& skeleton);

    [[nodiscard]] const BoneData& getSetup() const { return m_setup; }
    /// Where it is in its parent's space; what animations change.
    [[nodiscard]] BonePose& pose() { return m_pose; }
    [[nodiscard]] const BonePose& pose() const { return m_pose; }
    /// Back to rest, and to its own colour.
    void setToBindPose();
    /// Places it by its pose and its parent, which must be in place already.
    void updateTransform();
    /// Its place in the space in which the skeleton's pictures are drawn: the skeleton's own or, with a
    /// shared batch, that of the skeleton's parent.
    [[nodiscard]] engine::Point getWorldPosition() const;

    // --- The picture ---
    /// -1 hides it; what lies outside the bone's list shows the first one. A picture that is shown already
    /// stays as it is placed.
    void setAttachIndex(int index);
    /// Any frame, placed like the current picture when it is not in the bone's list.
    void setAttachName(const std::string& name);
    /// Shows the one that was last chosen by its index.
    void restoreLastAttach() { setAttachIndex(m_lastAttach); }
    /// The name of the frame; empty when it shows nothing.
    [[nodiscard]] const std::string& getFrameName() const { return m_frameName; }

    void setColor(const Color4F& color) { m_color = color; }
    void setColor(float value) { m_color = {value, value, value, value}; }
    [[nodiscard]] const Color4F& getColor() const { return m_color; }

    void setActive(bool active) { m_active = active; }
    [[nodiscard]] bool getActive() const { return m_active; }
    /// Ignored while the bone is inactive.
    void setEnable(bool enable) {
        if (m_active) m_enable = enable;
    }
    [[nodiscard]] bool getEnable() const { return m_enable; }

    /// `toBatch` leads from the skeleton's space to that in which the batch draws.
    void draw(engine::Renderer& renderer, SpineBatch& batch, const engine::Affine& toBatch,
              const Color4F& tint);

private:
    void showFrame(const std::string& name);

    const BoneData& m_setup;
    const Bone* m_parent;
    const Skeleton& m_skeleton;
    BonePose m_pose;
    engine::Affine m_world;  // from the bone's to the skeleton's space
    float m_worldRotation = 0;
    float m_worldScaleX = 1;
    float m_worldScaleY = 1;
    Color4F m_color;
    engine::Affine m_corners;  // takes a square from 0 to 1 to the picture's place
    const AttachmentData* m_attachment = nullptr;
    std::string m_frameName;
    int m_lastAttach = -1;
    bool m_active = false;
    bool m_enable = false;
};
