/*
 * Holds the bones of a figure and goes through them to pose, colour and draw it. Players made here
 * change the poses and then call `updateTransform`; drawing follows the data's draw order. With a
 * shared batch `visit` hands the pictures over directly, while with its own batch `draw` does so
 * and flushes it; of `setSpineBatch` and `setOwnDraw`, the later call counts.
 */
#include "skeleton/Skeleton.h"

#include "skeleton/AnimationPlayer.h"
#include "skeleton/SpineBatch.h"

#include <algorithm>
#include <cstdlib>

namespace {

constexpr int kOwnBatchCount = 64;

// Stands in for null data, so that `m_data` can be used everywhere without a check.
const SkeletonData kNoData;

}  // namespace

Skeleton::Skeleton(const SkeletonData* data, bool flipX) : m_data(data ? data : &kNoData), m_flipX(flipX) {
    // Growing the vector later would move the bones and leave those pointers dangling. A parent
    // must also come before its children in the data, since its address is taken here.
    m_bones.reserve(m_data->bones.size());  // bones point at their parents
    for (const BoneData& setup : m_data->bones)
        m_bones.emplace_back(setup, setup.parent < 0 ? nullptr : &m_bones[setup.parent], *this);
    Skeleton::updateTransform();
    autorelease();
}

Skeleton::~Skeleton() = default;

// --- Drawing ---

void Skeleton::setSpineBatch(SpineBatch* batch) {
    m_batch = batch;
    m_ownDraw = false;
}

void Skeleton::setOwnDraw() {
    m_batch = new SpineBatch(kOwnBatchCount);
    m_ownDraw = true;
}

SpineBatch* Skeleton::getSpineBatch() const {
    return m_batch;
}

engine::Affine Skeleton::toBatch() const {
    // A batch of its own gets corners in the skeleton's space. A shared one draws in the parent's,
    // so the node's transform has to be worked into the corners.
    return m_ownDraw ? engine::Affine() : nodeToParent();
}

void Skeleton::visit(engine::Renderer& renderer) {
    if (m_ownDraw) {
        Node::visit(renderer);
    } else if (m_batch && isVisible()) {
        // This way goes past `Node::visit`, hence the check for visibility above. Flushing is left
        // to the batch's users.
        drawBones(renderer);
    }
}

void Skeleton::draw(engine::Renderer& renderer) {
    if (!m_ownDraw) return;
    m_batch->setProgram(getProgram());
    drawBones(renderer);
    m_batch->flush(renderer);
}

void Skeleton::drawBones(engine::Renderer& renderer) {
    const engine::Affine place = toBatch();
    for (const int index : m_data->drawOrder)
        m_bones[index].draw(renderer, *m_batch, place, m_color);
}

// --- Pose ---

void Skeleton::setFlipX(bool flip) {
    m_flipX = flip;
    updateTransform();
}

void Skeleton::setFlipY(bool flip) {
    m_flipY = flip;
    updateTransform();
}

void Skeleton::updateTransform() {
    // Parents come first in the list, so each child finds its parent's matrix up to date.
    for (Bone& bone : m_bones)
        bone.updateTransform();
}

void Skeleton::setToBindPose() {
    for (Bone& bone : m_bones)
        bone.setToBindPose();
}

// --- Colour ---

void Skeleton::setOpacity(int opacity) {
    Node::setOpacity(opacity);
    // Opacity becomes a factor for all four channels: 51 gives 0.2.
    setColor(static_cast<float>(getDisplayedOpacity()) / 255);
}

void Skeleton::updateDisplayedOpacity(int parentOpacity) {
    Node::updateDisplayedOpacity(parentOpacity);
    setColor(static_cast<float>(getDisplayedOpacity()) / 255);
}

// --- Bones ---

Bone* Skeleton::findBone(const std::string& name) {
    const int index = findBoneIndex(name);
    return index < 0 ? nullptr : &m_bones[index];
}

void Skeleton::activeAllBones(bool active) {
    for (Bone& bone : m_bones) {
        // Activating must come before enabling, which an inactive bone ignores; the other way
        // round, a new skeleton would stay unseen.
        bone.setActive(active);
        bone.setEnable(active);
        bone.setAttachIndex(0);
    }
    m_activeAll = active;
}

void Skeleton::resetSkin() {
    for (Bone& bone : m_bones) {
        if (!bone.getSetup().skinSlot) continue;
        bone.setEnable(false);
        bone.setAttachIndex(-1);
    }
}

void Skeleton::disableSpBones() {
    for (Bone& bone : m_bones) {
        // A player calls this at the start of a round and then enables the bones of its own
        // animation, so special bones of the previous one do not linger.
        if (bone.getSetup().special) bone.setEnable(false);
    }
}

void Skeleton::enableSpBones(const AnimationData& animation) {
    for (const int index : animation.bones) {
        if (index != m_data->shadow && !m_bones[index].getSetup().skinSlot) m_bones[index].setEnable(true);
    }
}

void Skeleton::enableShadowBone(bool enable) {
    if (m_data->shadow >= 0) m_bones[m_data->shadow].setEnable(enable);
}

// --- Measures ---

engine::Size Skeleton::getSize() const {
    return {static_cast<float>(m_data->width) * getScaleX(),
            static_cast<float>(m_data->height) * getScaleY()};
}

bool Skeleton::hitTest(engine::Point point, float width, float height) const {
    const engine::Point feet = getPosition();
    // The position is the middle of the bottom edge: 40 by 80 at (100, 50) covers x from 80 to 120
    // and y from 50 to 130.
    return engine::Rect(feet.x - width / 2, feet.y, width, height).contains(point);
}

bool Skeleton::hitTest(engine::Point point) const {
    return hitTest(point, static_cast<float>(m_data->width), static_cast<float>(m_data->height));
}

engine::Point Skeleton::getCenterPoint() const {
    // A fixed share of the unscaled height: 20 above the feet for a height of 100.
    return getPosition() + engine::Point{0, static_cast<float>(m_data->height) * 0.2F};
}

engine::Point Skeleton::getTopPoint() const {
    return getPosition() + engine::Point{0, static_cast<float>(m_data->height) * 0.6F};
}

engine::Point Skeleton::getEffectPoint() const {
    const std::vector<int>& bones = m_data->effectBones;
    // This also keeps the remainder below from dividing by zero.
    if (bones.empty()) return {};
    return m_bones[bones[lrand48() % bones.size()]].getWorldPosition();
}

engine::Point Skeleton::getGpPoint() const {
    const int index = findBoneIndex("gp");
    return index < 0 ? engine::Point() : m_bones[index].pose().position;
}

AnimationPlayer* Skeleton::createAnimationPlayer(const std::string& name, bool loop) {
    const auto found = m_data->animations.find(name);
    if (found == m_data->animations.end()) return nullptr;
    // Every call adds another player, even for the same name, and it stays until the skeleton
    // goes. Each is allocated on its own, so pointers handed out earlier stay valid when the
    // vector grows.
    m_players.push_back(std::make_unique<AnimationPlayer>(found->second, *this));
    m_players.back()->setLoop(loop);
    return m_players.back().get();
}
