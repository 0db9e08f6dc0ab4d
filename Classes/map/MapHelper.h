#pragma once

#include "engine/base/Geometry.h"

#include <string>

class ClassType;

/// Small helpers of the map's screen.
class MapHelper {
public:
    MapHelper() = delete;

    /// The landscape that the first ten lines of a map's file name; empty when they do not. For what has to
    /// be known before the map is loaded.
    [[nodiscard]] static std::string getSkinFromMapFile(const std::string& path);
    /// The width of so many tiles of the loaded map.
    [[nodiscard]] static float getMapTileGridSize(float tiles);
    /// How large a soldier or a hero is drawn on a map.
    [[nodiscard]] static float getMapSkeletonScale(const ClassType& type);
    /// True also when they only touch.
    [[nodiscard]] static bool fastIntersects(const engine::Rect& a, const engine::Rect& b) {
        return a.maxX() >= b.minX() && b.maxX() >= a.minX() && a.maxY() >= b.minY() && a.minY() <= b.maxY();
    }

    /// Goes to the fight that lies on the board, with a flash from this point of the world.
    static void switch2FightAt(int creepId, engine::Point point);
};
