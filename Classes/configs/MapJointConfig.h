#pragma once

#include <json/value.h>
#include <memory>
#include <string>

class MapConfig;

/// A place on the world map where the player can enter a map.
class MapJointConfig {
public:
    explicit MapJointConfig(const std::shared_ptr<const MapConfig>& owner) : m_owner(owner) {}

    void fromJson(const Json::Value& row);

    [[nodiscard]] int getId() const { return m_id; }
    /// The joint that comes before it, or -1.
    [[nodiscard]] int getParentId() const { return m_parentId; }
    /// The player's level that opens it.
    [[nodiscard]] int getOpenLevel() const { return m_openLevel; }
    [[nodiscard]] int getX() const { return m_x; }
    [[nodiscard]] int getY() const { return m_y; }
    [[nodiscard]] const std::string& getInsid() const { return m_insid; }
    [[nodiscard]] const std::string& getMapId() const { return m_mapId; }
    /// The map's own file, without its folder.
    [[nodiscard]] const std::string& getMapFile() const { return m_mapFile; }
    /// The set that holds the joint; null once that is gone.
    [[nodiscard]] std::shared_ptr<const MapConfig> getMapConfig() const { return m_owner.lock(); }

private:
    std::weak_ptr<const MapConfig> m_owner;
    int m_id = 0;
    int m_parentId = -1;
    int m_openLevel = 1;
    int m_x = 0;
    int m_y = 0;
    std::string m_insid;
    std::string m_mapId;
    std::string m_mapFile;
};
