#pragma once

#include "Classes/map/units/MapTrigger.h"
#include "Classes/map/WalkControler.h"

/// What stops the hero for as long as it is closed. Every object of the kind `MapItemType::obstacle` is one.
class MapObstacleItem : public MapTrigger {
public:
    /// Whether a step of somebody who stands right before it would lead him through.
    [[nodiscard]] virtual bool isTryCross(WalkStep::Direction /*direction*/, engine::Point from,
                                          engine::Point to) const {
        return to.distance(getPosition()) < from.distance(getPosition());
    }
};
