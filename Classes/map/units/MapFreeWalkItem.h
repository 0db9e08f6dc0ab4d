#pragma once

#include "Classes/map/units/MapFigure.h"

#include <vector>

/// A soldier who stands and strolls about an area as chance has it.
class MapFreeWalkItem {
public:
    /// He begins in the middle of the area, which is in the host's space.
    MapFreeWalkItem(engine::Node& host, ClassType& type, const engine::Rect& area);

    /// Something that he does: an animation on the spot for so many seconds, or on his way to another place.
    /// He begins with the first. False when he has no such animation.
    bool addState(const std::string& animation, float seconds, bool walks);
    void updateState(float seconds);

private:
    struct State {
        std::string animation;
        float seconds;
        bool walks;
    };

    void toNextState();
    void toState(std::size_t index);
    void updateOrientation(float towardsX);

    MapFigure m_figure;
    engine::Rect m_area;
    std::vector<State> m_states;
    std::size_t m_current = 0;
    float m_elapsed = 0;
    engine::Point m_target;
};
