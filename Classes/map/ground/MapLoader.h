#pragma once

#include <string>

class MapGround;
class TmxResourceUnit;
struct TmxObjInfo;

/// Fills a ground from a map's file, and tells `MapPvEData` where one can walk.
class MapLoader {
public:
    explicit MapLoader(MapGround& ground) : m_ground(ground) {}

    /// The resources must have the file. False when they have not, or when the hero could walk nowhere.
    bool loadFromFile(const std::string& path);

private:
    /// False without such a layer, or when none of its tiles can be walked on.
    bool initPathinfo(const std::string& layerName);
    void initObjectLayer(const TmxResourceUnit& unit);
    void loadSpiteFromGid(const TmxObjInfo& object);

    MapGround& m_ground;
};
