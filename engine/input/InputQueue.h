#pragma once

#include "engine/base/Geometry.h"

#include <string>
#include <vector>

namespace engine {

class KeyDispatcher;
class TouchDispatcher;

/// What the host has heard from the player since the last frame. The next one delivers it in order of
/// arrival.
///
/// Places are world points. The left mouse button is finger 0.
class InputQueue {
public:
    void fingerDown(int finger, Point place) { add({Kind::Down, finger, place, {}}); }
    /// Moves that follow one another are delivered together, one for each finger.
    void fingerMoved(int finger, Point place) { add({Kind::Move, finger, place, {}}); }
    void fingerUp(int finger, Point place) { add({Kind::Up, finger, place, {}}); }
    void back() { add({Kind::Back, 0, {}, {}}); }
    /// UTF-8.
    void text(std::string typed) { add({Kind::Text, 0, {}, std::move(typed)}); }
    void backspace() { add({Kind::Backspace, 0, {}, {}}); }
    void returnKey() { add({Kind::Return, 0, {}, {}}); }

    void deliver(TouchDispatcher& touches, KeyDispatcher& keys);
    /// Forgets what has not been delivered: when the application goes to the background.
    void clear() { m_events.clear(); }

private:
    enum class Kind { Down, Move, Up, Back, Text, Backspace, Return };
    struct Input {
        Kind kind;
        int finger;
        Point place;
        std::string text;
    };
    void add(Input event) { m_events.push_back(std::move(event)); }

    std::vector<Input> m_events;
};

}  // namespace engine
