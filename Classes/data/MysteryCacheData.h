#pragma once

#include "Classes/data/PlayerFile.h"

#include <json/value.h>

/// The enemies of the mystery land that the player has seen: they stay the same until he begins anew.
class MysteryCacheData {
public:
    static MysteryCacheData _instance;

    /// Takes up the player's file.
    void loadFromFile(unsigned uid) { m_nodes = m_file.load(uid); }
    /// Forgets all enemies, in the file too.
    void reset();

    /// Keeps the server's answer about a node.
    void fromJson(int nodeId, const Json::Value& answer);
    /// That answer, or null.
    [[nodiscard]] const Json::Value& getJsonData(int nodeId) const;

private:
    PlayerFile m_file{"mystery_cache.json"};
    Json::Value m_nodes;
};
