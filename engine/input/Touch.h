#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <vector>

namespace engine {

/// Handed to touch handlers beside the touch; always null at present.
class Event;

/// One finger, the same object from its landing until it is lifted. Points are in world space.
class Touch : public Object {
public:
    explicit Touch(int id = 0) : m_id(id) {}

    [[nodiscard]] int getId() const { return m_id; }
    [[nodiscard]] Point getStartLocation() const { return m_start; }
    /// (0, 0) while "began" is delivered.
    [[nodiscard]] Point getPreviousLocation() const { return m_previous; }
    [[nodiscard]] Point getLocation() const { return m_current; }
    /// How far the last move went; (0, 0) at first.
    [[nodiscard]] Point getDelta() const;
    [[nodiscard]] bool isDown() const { return m_down; }

    /// Makes the current place the previous one; the first call also sets the start.
    void moveTo(Point location);
    void lift() { m_down = false; }

private:
    int m_id;
    Point m_start;
    Point m_previous;
    Point m_current;
    int m_moves = 0;
    bool m_down = true;
};

/// The fingers of one call, in order of landing.
class TouchSet : public Object {
public:
    bool init() { return true; }
    void add(Touch* touch) { m_touches.emplace_back(touch); }
    [[nodiscard]] std::size_t count() const { return m_touches.size(); }
    /// The first one, or null.
    [[nodiscard]] Touch* any() const { return m_touches.empty() ? nullptr : m_touches.front().get(); }
    [[nodiscard]] auto begin() const { return m_touches.begin(); }
    [[nodiscard]] auto end() const { return m_touches.end(); }

private:
    std::vector<Ref<Touch>> m_touches;
};

}  // namespace engine
