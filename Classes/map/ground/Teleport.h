#pragma once

#include "Classes/map/units/MapFigure.h"
#include "Classes/ui/TouchHold.h"
#include "engine/stage/Node.h"

/// The flash in which the hero vanishes or appears. It removes itself. Points are of the current map.
class Teleport : public engine::Node {
public:
    /// Takes the hero from one place to the other; nothing can be touched meanwhile.
    static void showTeleport(engine::Point from, engine::Point to);
    /// Takes him back to the camp.
    static void showGoHome(engine::Point from);

    /// Adds itself to the map.
    bool init(engine::Point place);
    void update(float seconds) override;
    void onExit() override;

protected:
    /// The flash is at its brightest.
    virtual void onKeyPoint() {}
    /// It has left the map.
    virtual void onOver() {}

    TouchHold m_touchHold;

private:
    MapFigure m_flash;
    float m_elapsed = 0;
};
