#pragma once

#include "engine/stage/Node.h"
#include "skeleton/Bone.h"
#include "skeleton/Color4F.h"

#include <memory>
#include <string>
#include <vector>

class AnimationPlayer;
class SpineBatch;

/// A figure made of bones, in the pose that its animations give it.
///
/// `SkeletonFactory` makes skeletons that can be seen; a bare one shows nothing, since all its bones are
/// inactive and it has no batch. It stands on its position, so its own space has its feet at (0, 0).
///
///     SkeletonFactory* factory = SkeletonFactory::sharedManager();
///     Skeleton* skeleton = factory->createSkeleton(spine_map_pickup, false, true, true);
///     AnimationPlayer* player = skeleton->createAnimationPlayer(SkeletonFactory::kStandAni, true);
///     player->play();
///     parent->addChild(skeleton);
///     ...
///     player->update(seconds);  // every frame
class Skeleton : public engine::Node {
public:
    /// Autoreleased. The data must outlive it; null gives a skeleton without bones.
    explicit Skeleton(const SkeletonData* data, bool flipX = false);
    ~Skeleton() override;

    [[nodiscard]] const SkeletonData& getData() const { return *m_data; }

    // --- Drawing ---
    /// Draws through a batch that it shares with others, see there.
    void setSpineBatch(SpineBatch* batch);
    /// Draws through a batch of its own, with the skeleton's program.
    void setOwnDraw();
    [[nodiscard]] SpineBatch* getSpineBatch() const;
    void visit(engine::Renderer& renderer) override;
    void draw(engine::Renderer& renderer) override;
    /// From the skeleton's space to the one its batch draws in.
    [[nodiscard]] engine::Affine toBatch() const;

    // --- Pose ---
    /// Mirrors it. Marked bones take the picture of the other side when it is next chosen.
    void setFlipX(bool flip);
    void setFlipY(bool flip);
    [[nodiscard]] bool getFlipX() const { return m_flipX; }
    [[nodiscard]] bool getFlipY() const { return m_flipY; }
    /// Places all bones by their poses. Players do this themselves.
    void updateTransform() override;
    /// All bones back to rest.
    void setToBindPose();

    // --- Colour: multiplied into every picture; from 0 to 1 ---
    using Node::setColor;
    void setColor(const Color4F& color) { m_color = color; }
    void setColor(float r, float g, float b, float a) { m_color = {r, g, b, a}; }
    /// All four channels: fades it.
    void setColor(float value) { m_color = {value, value, value, value}; }
    void restoreColor() { m_color = {}; }
    [[nodiscard]] const Color4F& getColor() const { return m_color; }
    /// Both replace the colour.
    void setOpacity(int opacity) override;
    void updateDisplayedOpacity(int parentOpacity) override;
    /// Whether special bones take on the skeleton's colour too; off at first.
    void setSpBoneColorEnable(bool enable) { m_spBoneColor = enable; }
    [[nodiscard]] bool getSpBoneColorEnable() const { return m_spBoneColor; }

    // --- Bones ---
    /// As in the data, the root first.
    [[nodiscard]] std::vector<Bone>& getBones() { return m_bones; }
    /// The first of that name, or null.
    [[nodiscard]] Bone* findBone(const std::string& name);
    /// -1 when there is none.
    [[nodiscard]] int findBoneIndex(const std::string& name) const { return m_data->findBoneIndex(name); }
    /// Null when there is none.
    [[nodiscard]] Bone* getRootBone() { return m_bones.empty() ? nullptr : &m_bones[0]; }
    /// Shows every bone's first picture. Special bones then stay on. False makes all bones inactive.
    void activeAllBones(bool active);
    [[nodiscard]] bool getActiveAll() const { return m_activeAll; }
    /// Takes off everything that skins have put on.
    void resetSkin();
    void disableSpBones();
    /// Shows the bones that an animation is about, but neither shadow nor skins.
    void enableSpBones(const AnimationData& animation);
    void enableShadowBone(bool enable);

    // --- Measures. Points are in the parent's space unless it says otherwise ---
    [[nodiscard]] engine::Size getSize() const;
    /// Whether the point is in the box that stands on the skeleton's position; its scale does not count.
    [[nodiscard]] bool hitTest(engine::Point point, float width, float height) const;
    [[nodiscard]] bool hitTest(engine::Point point) const;
    [[nodiscard]] engine::Point getCenterPoint() const;
    [[nodiscard]] engine::Point getTopPoint() const;
    /// `Bone::getWorldPosition` of one of the effect bones, by chance; (0, 0) without any.
    [[nodiscard]] engine::Point getEffectPoint() const;
    /// The place of the bone "gp" in its parent bone's space; (0, 0) without one.
    [[nodiscard]] engine::Point getGpPoint() const;

    /// A player for one animation, at rest, which lives as long as the skeleton; null when there is no such
    /// animation.
    AnimationPlayer* createAnimationPlayer(const std::string& name, bool loop);

private:
    void drawBones(engine::Renderer& renderer);

    const SkeletonData* m_data;
    std::vector<Bone> m_bones;
    std::vector<std::unique_ptr<AnimationPlayer>> m_players;
    engine::Ref<SpineBatch> m_batch;
    Color4F m_color;
    bool m_flipX;
    bool m_flipY = false;
    bool m_ownDraw = false;
    bool m_activeAll = false;
    bool m_spBoneColor = false;
};
