#pragma once

#include "Classes/configs/MapType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"

/// How far the player has come on the maps of a mode.
[[nodiscard]] inline const PveMapsIdInfo& progressOf(const MapType* mode) {
    const MapsIdInfo& maps = DataManager::SharedManager().getMapIdInfo();
    return mode == &MapType::elite ? maps.getPveX() : maps.getPve();
}
