#pragma once

#include "Classes/data/PlayerFile.h"

#include <json/forwards.h>
#include <map>
#include <memory>
#include <string>
#include <vector>

/// What can be found on one map.
class MapDescItem {
public:
    explicit MapDescItem(const Json::Value& json);
    /// Item ids; 0 is a treasure box.
    [[nodiscard]] const std::vector<int>& getDropItems() const { return m_dropItems; }

private:
    std::vector<int> m_dropItems;
};

/// What can be found where, as the world map tells it.
///
/// The server sends the table only when it differs from the one that this device has kept for the player.
class DropData {
public:
    static DropData _instance;

    /// Takes up the player's file.
    void loadFromFile(unsigned uid);
    /// Forgets the player: the login board opens.
    void reset();
    /// Takes the server's answer, and keeps it when it is a new table.
    void fromNet(const Json::Value& json);

    /// The hero for whom the table was asked, by index; -1 when it was not asked since the login.
    [[nodiscard]] int getHeroType() const { return m_heroType; }
    void setHeroType(int type) { m_heroType = type; }
    /// By this the server knows which table we have; empty when that cannot be told.
    [[nodiscard]] const std::string& getMD5() const { return m_md5; }

    /// A normal map, or null.
    [[nodiscard]] std::shared_ptr<const MapDescItem> getItemByID(int mapId) const;
    /// An elite map, or null.
    [[nodiscard]] std::shared_ptr<const MapDescItem> getItemByIDEx(int mapId) const;

private:
    using Items = std::map<int, std::shared_ptr<const MapDescItem>>;
    static Items readItems(const Json::Value& json);
    void fromJson(const Json::Value& json);

    PlayerFile m_file{"drop_data.json"};
    int m_heroType = -1;
    std::string m_md5;
    Items m_items;
    Items m_itemsEx;
};
