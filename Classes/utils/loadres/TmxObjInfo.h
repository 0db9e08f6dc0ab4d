#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>
#include <string>

/// An object of a map file: a thing that the player can meet, or a plain tile.
struct TmxObjInfo {
    engine::Rect rect;  ///< in map pixels, y up; as large as its tile when it has one
    std::string name;
    std::uint32_t gid = 0;  ///< its tile, with the bits that flip it; 0 for none
    std::string unitType;   ///< a `MapItemType` or a row of `MapManualConfigs`
    int type = 0;           ///< the object's id
    bool isFacingLeft = false;
    int creepObjId = 0;
};
