/*
 * Runs two clocks: a stagger over a stun or thunder leaves the main kind in place, while any other
 * accepted kind replaces everything.
 */
#include "Classes/war/UnitSuspend.h"

bool UnitSuspend::toSupendState(int kind, float seconds) {
    const bool stunned = m_mainKind == kStun || m_mainKind == kThunder;
    if (stunned && kind == kStagger) {
        m_secondaryKind = kind;
        m_secondaryTime = seconds;
        return true;
    }
    if (m_mainKind != kNone && m_mainKind >= kind) return false;
    reset();
    m_mainKind = kind;
    m_mainTime = seconds;
    return true;
}

bool UnitSuspend::update(float dt) {
    // Runs under a stagger too, so a stagger does not prolong the stun beneath it.
    m_mainTime -= dt;
    if (m_secondaryKind != kNone) {
        m_secondaryTime -= dt;
        if (m_secondaryTime > 0) return true;
        m_secondaryKind = kNone;
    }
    if (m_mainTime > 0) return true;
    reset();
    return false;
}
