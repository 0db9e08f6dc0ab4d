/*
 * Follows a quadratic Bézier curve by elapsed time; `prepare` sets the course and starts the time
 * again.
 */
#include "Classes/utils/TrickBezier.h"

void TrickBezier::prepare(engine::Point start, engine::Point control, engine::Point end, float duration,
                          bool cubic) {
    *this = TrickBezier();
    current = previous = m_start = start;
    m_control = control;
    m_end = end;
    m_duration = duration;
    m_cubic = cubic;
}

bool TrickBezier::update(float dt) {
    m_elapsed += dt;
    const bool running = m_elapsed < m_duration;
    if (!running) m_elapsed = m_duration;
    // Passing exactly 1 lands on the end point and avoids dividing by a duration of 0.
    if (!m_cubic) updateBezierTwo(running ? m_elapsed / m_duration : 1);
    return running;
}

void TrickBezier::updateBezierTwo(float t) {
    const float u = 1 - t;
    previous = current;
    // The weights add up to 1: at t = 0.5 they are 0.25, 0.5 and 0.25.
    current = m_start * (u * u) + m_control * (2 * t * u) + m_end * (t * t);
}
