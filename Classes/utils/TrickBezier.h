#pragma once

#include "engine/base/Geometry.h"

/// Moves a point along a curve with one control point, step by step.
class TrickBezier {
public:
    /// `duration` in seconds. There is no cubic curve yet: with `cubic` only the time passes.
    void prepare(engine::Point start, engine::Point control, engine::Point end, float duration, bool cubic);
    /// False from the step on that reaches the end.
    bool update(float dt);

    engine::Point current;
    engine::Point previous;  ///< before the last step: gives the direction

private:
    void updateBezierTwo(float t);

    engine::Point m_start;
    engine::Point m_control;
    engine::Point m_end;
    float m_duration = 0;
    float m_elapsed = 0;
    bool m_cubic = false;
};
