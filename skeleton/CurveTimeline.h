#pragma once

#include "engine/base/Geometry.h"
#include "skeleton/Timeline.h"

#include <array>

/// A property that glides from key to key.
class CurveTimeline : public Timeline {
public:
    CurveTimeline(int bone, int keys) : Timeline(bone, keys), m_values(keys), m_curves(keys) {}

    /// An angle or a brightness is x alone.
    void setKeyframe(int key, float time, float x, float y = 0);

    // How the property gets from a key to the next one: evenly, unless one of these is called.

    /// Stays as it is until the next key.
    void setStepped(int key);
    /// Along the Bezier curve from (0, 0) to (1, 1) with these control points; x is the share of the time.
    void setCurve(int key, float cx1, float cy1, float cx2, float cy2);
    /// The share of the change at a share of the time.
    [[nodiscard]] float getCurvePercent(int key, float percent) const;

protected:
    [[nodiscard]] engine::Point getValue(int key) const { return m_values[key]; }
    [[nodiscard]] engine::Point getValueBetween(int next, float share) const {
        return m_values[next - 1] + (m_values[next] - m_values[next - 1]) * share;
    }

private:
    void showBetween(Bone& bone, int next, float time, float weight) const final;
    /// `share` is how far the value has come from the key before `next`.
    virtual void glide(Bone& bone, int next, float share, float weight) const = 0;

    /// The first step of the curve in x and y, and how much the steps change, and that change. A first number
    /// of 0 means evenly, -1 stepped.
    using Curve = std::array<float, 6>;

    std::vector<engine::Point> m_values;
    std::vector<Curve> m_curves;
};
