/*
 * Keeps a finger's start, previous and current place; the first one gives no delta.
 */
#include "engine/input/Touch.h"

namespace engine {

Point Touch::getDelta() const {
    return m_moves > 1 ? m_current - m_previous : Point();
}

void Touch::moveTo(Point location) {
    if (m_moves == 0) m_start = location;
    m_previous = m_current;
    m_current = location;
    ++m_moves;
}

}  // namespace engine
