#pragma once

#include "engine/input/Touch.h"

/// Things in a `MyWidgetLayer` that get their touches from it.
class TouchGroup {
public:
    virtual ~TouchGroup() = default;

    /// True claims the finger: the other three then follow for it.
    virtual bool ccTouchBegan(engine::Touch* touch, engine::Event* event) = 0;
    virtual void ccTouchMoved(engine::Touch* touch, engine::Event* event) = 0;
    virtual void ccTouchEnded(engine::Touch* touch, engine::Event* event) = 0;
    virtual void ccTouchCancelled(engine::Touch* touch, engine::Event* event) = 0;

    /// Those that have it are asked first, after `MyWidgetLayer::sortTouchGroup`.
    [[nodiscard]] bool getTouchPriority() const { return m_priority; }
    void setTouchPriority(bool priority) { m_priority = priority; }

private:
    bool m_priority = false;
};
