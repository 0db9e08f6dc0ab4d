/*
 * Writes keyed values into a bone's pose, colour or picture. `showKey` takes the value of one key,
 * `glide` one between two keys; where the weight counts, the bone goes that share of the way from
 * its present state to the target, so 1 sets it and less blends it in.
 */
#include "skeleton/BoneTimelines.h"

#include "skeleton/Bone.h"

#include <cmath>

namespace {

/// The same angle from -180 to 180.
float shortestTurn(float degrees) {
    // 350 becomes -10, and 190 becomes -170.
    return degrees >= -180 && degrees <= 180 ? degrees : std::remainder(degrees, 360.0F);
}

void moveTowards(Bone& bone, engine::Point offset, float weight) {
    engine::Point& position = bone.pose().position;
    // At rest at 10 with an offset of 5 the target is 15; from 11, a weight of 0.5 leads to 13.
    position += (bone.getSetup().pose.position + offset - position) * weight;
}

void scaleTowards(Bone& bone, engine::Point scale, float weight) {
    const BonePose& rest = bone.getSetup().pose;
    BonePose& pose = bone.pose();
    // The key's difference from 1 is added, not multiplied: a rest scale of 2 and a key of 1.5 aim
    // at 2.5.
    pose.scaleX += (rest.scaleX - 1 + scale.x - pose.scaleX) * weight;
    pose.scaleY += (rest.scaleY - 1 + scale.y - pose.scaleY) * weight;
}

}  // namespace

void RotateTimeline::showKey(Bone& bone, int key, float /*weight*/) const {
    bone.pose().rotation = bone.getSetup().pose.rotation + getValue(key).x;
}

void RotateTimeline::glide(Bone& bone, int next, float share, float weight) const {
    const float from = getValue(next - 1).x;
    // From 170 to -170 is a turn of 20, not of -340; half of it gives 180.
    const float turn = shortestTurn(getValue(next).x - from) * share;
    float& rotation = bone.pose().rotation;
    rotation += shortestTurn(bone.getSetup().pose.rotation + from + turn - rotation) * weight;
}

void TranslateTimeline::showKey(Bone& bone, int key, float weight) const {
    moveTowards(bone, getValue(key), weight);
}

void TranslateTimeline::glide(Bone& bone, int next, float share, float weight) const {
    moveTowards(bone, getValueBetween(next, share), weight);
}

void ScaleTimeline::showKey(Bone& bone, int key, float /*weight*/) const {
    scaleTowards(bone, getValue(key), 1);
}

void ScaleTimeline::glide(Bone& bone, int next, float share, float weight) const {
    scaleTowards(bone, getValueBetween(next, share), weight);
}

void ColorTimeline::showKey(Bone& bone, int key, float /*weight*/) const {
    bone.setColor(getValue(key).x);
}

void ColorTimeline::glide(Bone& bone, int next, float share, float weight) const {
    const float value = getValueBetween(next, share).x;
    const float alpha = bone.getColor().a;
    // Full brightness is set at once, whatever the weight. Below it, alpha stands for all four
    // channels: from 1 towards 0.5 with a weight of 0.5 gives 0.75.
    bone.setColor(value < 1 ? alpha + (value - alpha) * weight : value);
}

void AttachmentTimeline::setKeyframe(int key, float time, int attachment) {
    setTime(key, time);
    m_attachments[key] = attachment;
}

void AttachmentTimeline::showKey(Bone& bone, int key, float /*weight*/) const {
    const int attachment = m_attachments[key];
    // For such a slot the key only decides between shown and hidden; which picture appears is the
    // last one chosen by index, or none if there was no choice yet.
    if (bone.getSetup().equipSlot && attachment != -1) {
        bone.restoreLastAttach();
    } else {
        bone.setAttachIndex(attachment);
    }
}

void AttachmentTimeline::showBetween(Bone& bone, int next, float /*time*/, float weight) const {
    // Pictures cannot blend, so the earlier key holds until the next one's time.
    showKey(bone, next - 1, weight);
}
