#pragma once

#include "Classes/map/units/MapFigure.h"

/// The arrow that bobs over the hero, and over the enemy who has to be beaten.
class MapItemArrow {
public:
    /// `place` is in the host's space.
    MapItemArrow(engine::Node& host, engine::Point place);

    /// It is at first; else it is red.
    void setIsBlue(bool blue);
    void update(float seconds) { m_arrow.advance(seconds); }

private:
    MapFigure m_arrow;
};
