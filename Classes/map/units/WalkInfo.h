#pragma once

#include "Classes/map/WalkControler.h"
#include "engine/base/Object.h"

class MapItemForHeroAction;
class MapObstacleItem;

/// The hero's walk, with what it is for and what it runs into.
struct WalkInfo : WalkControler {
    using WalkControler::WalkControler;

    /// Forgets those, too.
    void clear() {
        WalkControler::clear();
        target = enemy = nullptr;
        obstacle = nullptr;
    }

    engine::Point tapped;
    /// What was tapped, as long as he is going to get there.
    engine::WeakRef<MapItemForHeroAction> target;
    /// Who stops him.
    engine::WeakRef<MapItemForHeroAction> enemy;
    /// The door or road block at which the walk ends; it may be open.
    engine::WeakRef<MapObstacleItem> obstacle;
};
