#pragma once

#include "engine/stage/Node.h"

/// Anything on a map that lives by the ground's `update`. Points are in units of the map.
class MapEntity : public engine::Node {
public:
    /// Its time is over.
    virtual void finish() { m_isFinished = true; }
    /// Whether the point is within its reach.
    [[nodiscard]] virtual bool hitTest(engine::Point /*point*/) const { return false; }
    virtual void onClick() {}

    [[nodiscard]] bool getIsFinished() const { return m_isFinished; }
    /// What is not active does not move.
    [[nodiscard]] bool getIsActive() const { return m_isActive; }
    void setIsActive(bool active) { m_isActive = active; }
    /// What is not enabled can neither be tapped nor stop the hero.
    [[nodiscard]] bool getIsEnable() const { return m_isEnabled; }
    void setIsEnable(bool enabled) { m_isEnabled = enabled; }

private:
    bool m_isFinished = false;
    bool m_isActive = true;
    bool m_isEnabled = true;
};
