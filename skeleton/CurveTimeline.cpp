/*
 * Turns a time between two keys into a share of the change between their values. `showBetween`
 * finds the share of the time, `getCurvePercent` bends it by the curve stored with the earlier
 * key, and the derived class applies the result in `glide`. Curves start as zeros, which means
 * evenly.
 */
#include "skeleton/CurveTimeline.h"

#include <algorithm>

namespace {

constexpr float kStepped = -1;
constexpr int kSteps = 10;  // pieces of a curve

}  // namespace

void CurveTimeline::setKeyframe(int key, float time, float x, float y) {
    setTime(key, time);
    m_values[key] = {x, y};
}

void CurveTimeline::setStepped(int key) {
    m_curves[key][0] = kStepped;
}

void CurveTimeline::setCurve(int key, float cx1, float cy1, float cx2, float cy2) {
    // Forward differences: the curve's points then come by additions alone.
    const float tx = -2 * cx1 + cx2;
    const float ty = -2 * cy1 + cy2;
    const float ux = 3 * (cx1 - cx2) + 1;
    const float uy = 3 * (cy1 - cy2) + 1;
    // In steps of 0.1, these are each axis's first step, the change of that step, and the constant
    // change of the change.
    m_curves[key] = {tx * 0.03F + cx1 * 0.3F + ux * 0.001F,
                     ty * 0.03F + cy1 * 0.3F + uy * 0.001F,
                     ux * 0.006F + tx * 0.06F,
                     uy * 0.006F + ty * 0.06F,
                     ux * 0.006F,
                     uy * 0.006F};
}

float CurveTimeline::getCurvePercent(int key, float percent) const {
    auto [stepX, stepY, changeX, changeY, bendX, bendY] = m_curves[key];
    if (stepX == 0) return percent;
    if (stepX == kStepped) return 0;
    engine::Point last;
    for (int i = 1; i < kSteps; ++i) {
        const engine::Point point = last + engine::Point{stepX, stepY};
        if (point.x >= percent) {
            // Between two points the curve is taken as a straight line.
            return last.y + (point.y - last.y) * (percent - last.x) / (point.x - last.x);
        }
        last = point;
        stepX += changeX;
        stepY += changeY;
        changeX += bendX;
        changeY += bendY;
    }
    // The last piece ends at (1, 1) itself, not at a sum that has gathered rounding errors.
    return last.y + (1 - last.y) * (percent - last.x) / (1 - last.x);
}

void CurveTimeline::showBetween(Bone& bone, int next, float time, float weight) const {
    const float start = getTime(next - 1);
    // Clamping keeps times outside the two keys from running past their values.
    const float percent = std::clamp((time - start) / (getTime(next) - start), 0.0F, 1.0F);
    glide(bone, next, getCurvePercent(next - 1, percent), weight);
}
