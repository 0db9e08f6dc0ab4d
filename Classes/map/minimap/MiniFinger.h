#pragma once

#include "Classes/map/units/MapFigure.h"
#include "engine/stage/Node.h"

/// The finger that shows the player once where he is on the mini-map. Its owner calls `update`.
class MiniFinger : public engine::Node {
public:
    bool init();
    /// At a point of its parent.
    void show(engine::Point point);
    void update(float seconds) override;

private:
    MapFigure m_finger;
};
