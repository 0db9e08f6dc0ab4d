#pragma once

#include "engine/base/Geometry.h"

class MapItemType;
class MapPickUpItem;

/// Knows what each kind of pickup gives.
class MapPickupFactory {
public:
    MapPickupFactory() = delete;

    /// Null when the player has taken it already.
    [[nodiscard]] static MapPickUpItem* creatMapPickupItem(const MapItemType& type, const engine::Rect& rect,
                                                           int id);
};
