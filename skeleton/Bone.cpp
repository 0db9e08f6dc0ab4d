/*
 * Turns a bone's pose into a place in the skeleton's space and draws its picture there. Animations
 * change `m_pose`, `updateTransform` makes `m_world` from it and from the parent, and `draw`
 * chains `m_corners`, `m_world` and the batch's transform into the four corners of the quad.
 * Choosing a picture ends in `showFrame`, which works out `m_corners`, so that costs nothing per
 * frame.
 */
#include "skeleton/Bone.h"

#include "skeleton/Skeleton.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

std::uint8_t toByte(float channel) {
    // Clamping comes first because converting a float outside the byte's range is undefined. The
    // rest is cut off, not rounded: 0.5 gives 127.
    return static_cast<std::uint8_t>(std::clamp(channel, 0.0F, 1.0F) * 255);
}

}  // namespace

Bone::Bone(const BoneData& setup, const Bone* parent, const Skeleton& skeleton)
    : m_setup(setup), m_parent(parent), m_skeleton(skeleton) {
    setToBindPose();
}

void Bone::setToBindPose() {
    m_pose = m_setup.pose;
    if (!m_setup.attachments.empty()) setColor(m_setup.alpha);
}

void Bone::updateTransform() {
    engine::Point position = m_pose.position;
    m_worldRotation = m_pose.rotation;
    m_worldScaleX = m_pose.scaleX;
    m_worldScaleY = m_pose.scaleY;
    if (m_parent) {
        // Only the position goes through the parent's matrix. Angles are added and scales
        // multiplied on their own, so a child of an unevenly stretched parent is not skewed.
        position = m_parent->m_world.apply(position);
        m_worldRotation += m_parent->m_worldRotation;
        m_worldScaleX *= m_parent->m_worldScaleX;
        m_worldScaleY *= m_parent->m_worldScaleY;
    }
    const auto angle = static_cast<float>(m_worldRotation * std::numbers::pi / 180);
    const float cosine = std::cos(angle);
    const float sine = std::sin(angle);
    // The mirroring goes into the matrix alone and not into the world angle or scales. Children
    // inherit those unmirrored and apply the signs once themselves; otherwise they would be
    // mirrored twice.
    const float mirrorX = m_skeleton.getFlipX() && !m_setup.noFlip ? -1 : 1;
    const float mirrorY = m_skeleton.getFlipY() ? -1 : 1;
    m_world = {mirrorX * cosine * m_worldScaleX,
               mirrorY * sine * m_worldScaleX,
               mirrorX * -(sine * m_worldScaleY),
               mirrorY * cosine * m_worldScaleY,
               position.x,
               position.y};
}

engine::Point Bone::getWorldPosition() const {
    return m_skeleton.toBatch().apply({m_world.tx, m_world.ty});
}

void Bone::setAttachIndex(int index) {
    const std::vector<AttachmentData>& attachments = m_setup.attachments;
    // Hiding leaves `m_lastAttach` alone, so `restoreLastAttach` can bring the picture back.
    if (index == -1 || attachments.empty()) {
        m_attachment = nullptr;
        m_frameName.clear();
        return;
    }
    // In a list of three, index 7 becomes 0, and 0 is also what is remembered.
    if (index < 0 || index >= static_cast<int>(attachments.size())) index = 0;
    m_lastAttach = index;
    const AttachmentData& attachment = attachments[index];
    const std::string& name =
        m_setup.mark && !m_skeleton.getFlipX() ? attachment.secondFrame : attachment.frame;
    if (m_frameName == name) return;
    m_attachment = &attachment;
    showFrame(name);
}

void Bone::setAttachName(const std::string& name) {
    const std::vector<AttachmentData>& attachments = m_setup.attachments;
    const auto found = std::find_if(attachments.begin(), attachments.end(),
                                    [&](const AttachmentData& each) { return each.frame == name; });
    if (found == attachments.end()) {
        showFrame(name);
    } else {
        setAttachIndex(static_cast<int>(found - attachments.begin()));
    }
}

void Bone::showFrame(const std::string& name) {
    m_frameName = name;
    setSpriteFrame(name);
    if (!getSpriteFrame()) return;
    const engine::Size size = getSpriteFrame()->getSize();
    // Centres the picture on the origin: for 40 by 20, (0, 0) goes to (-20, -10) and (1, 1) to
    // (20, 10). The attachment's own transform follows.
    const engine::Affine square{size.width, 0, 0, size.height, -size.width / 2, -size.height / 2};
    m_corners = engine::Affine::concat(square, m_attachment ? m_attachment->transform : engine::Affine());
}

void Bone::draw(engine::Renderer& renderer, SpineBatch& batch, const engine::Affine& toBatch,
                const Color4F& tint) {
    if (!m_enable || m_frameName.empty()) return;
    // The picture is a parallelogram: one corner and two sides.
    const engine::Affine place = engine::Affine::concat(engine::Affine::concat(m_corners, m_world), toBatch);
    engine::Quad& quad = getQuad();
    quad.bottomLeft.x = place.tx;
    quad.bottomLeft.y = place.ty;
    quad.bottomRight.x = place.tx + place.a;
    quad.bottomRight.y = place.ty + place.b;
    quad.topLeft.x = place.tx + place.c;
    quad.topLeft.y = place.ty + place.d;
    quad.topRight.x = place.tx + place.a + place.c;
    quad.topRight.y = place.ty + place.b + place.d;
    // A default `Color4F` is all ones, so special bones keep their own colour unless they are told
    // to follow the skeleton's.
    const Color4F& by = m_setup.special && !m_skeleton.getSpBoneColorEnable() ? Color4F{} : tint;
    quad.setColor({toByte(m_color.r * by.r), toByte(m_color.g * by.g), toByte(m_color.b * by.b),
                   toByte(m_color.a * by.a)});
    SpriteBatchItem::draw(renderer, batch);
}
