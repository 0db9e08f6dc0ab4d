#pragma once

#include "Classes/map/units/MapFigure.h"
#include "engine/stage/Node.h"

/// The ring under a hero, whose colour tells his side. Its owner calls `update`.
class MapItemHalo : public engine::Node {
public:
    /// `other` is for a friend who is not the player's own hero.
    [[nodiscard]] static MapItemHalo* create(bool friendly, bool other) {
        return engine::make<MapItemHalo>(friendly, other);
    }
    bool init(bool friendly, bool other);
    void update(float seconds) override { m_ring.advance(seconds); }

private:
    MapFigure m_ring;
};
