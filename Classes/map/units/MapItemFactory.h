#pragma once

class MapItemForHeroAction;
struct TmxObjInfo;

/// Knows the class of each kind of object that a map's file can have.
class MapItemFactory {
public:
    MapItemFactory() = delete;

    /// Null for a kind that is never placed, and for what is gone from the map.
    [[nodiscard]] static MapItemForHeroAction* createMapItem(const TmxObjInfo& object);
};
