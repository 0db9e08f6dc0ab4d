#pragma once

#include "engine/base/Geometry.h"

class TouchAbleManager;

/// Wants to hear where the player taps next. Its owner removes it from its manager before it goes.
class TouchAble {
public:
    virtual ~TouchAble() = default;

    void setTouchManager(TouchAbleManager* manager) { m_manager = manager; }
    [[nodiscard]] bool isActive() const { return m_isActive; }

    /// Asks for taps. Switched off, it gets one more, and none after that.
    virtual void activeTouch(bool on);
    virtual void touchDown(const engine::Point& point) = 0;
    void removeFromTouchManager();

private:
    TouchAbleManager* m_manager = nullptr;
    bool m_isActive = false;
};
