#include "engine/actions/Action.h"

namespace engine {
namespace {

// Sums of frame times miss round numbers by a little: ten steps of 0.1 s are to end an action of 1 s.
constexpr double kTolerance = 1e-6;

}  // namespace

Action* Action::copy() const {
    Action* fresh = clone();
    if (fresh) fresh->m_tag = m_tag;
    return fresh;
}

void Action::startWithTarget(Node* target) {
    m_target = target;
    m_elapsed = 0;
    m_done = false;
    ++m_run;
}

void Action::stop() {
    m_target = nullptr;
    ++m_run;
}

float Action::step(float seconds) {
    m_elapsed += seconds;
    if (m_elapsed < m_duration - kTolerance) {
        update(static_cast<float>(m_elapsed / m_duration));
        return -1;
    }
    finish();
    update(1);
    return m_elapsed > m_duration ? static_cast<float>(m_elapsed - m_duration) : 0;
}

}  // namespace engine
