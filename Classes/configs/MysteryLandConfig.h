#pragma once

#include <json/value.h>
#include <string>
#include <vector>

/// One place of the mystery land.
class MysteryLandNodeConfig {
public:
    explicit MysteryLandNodeConfig(const Json::Value& row);

    [[nodiscard]] int getId() const { return m_id; }
    /// The place that comes before it, or -1.
    [[nodiscard]] int getParentId() const { return m_parentId; }
    [[nodiscard]] int getX() const { return m_x; }
    [[nodiscard]] int getY() const { return m_y; }
    /// The landscape of the fight.
    [[nodiscard]] const std::string& getWarSkin() const { return m_warSkin; }
    [[nodiscard]] bool getIsWar() const { return m_isWar; }

private:
    int m_id;
    int m_parentId;
    int m_x;
    int m_y;
    std::string m_warSkin;
    bool m_isWar;
};

/// The mystery land: a way from place to place, and how often one may fail on it.
class MysteryLandConfig {
public:
    static MysteryLandConfig _instance;

    void fromJson(const Json::Value& document);

    int openLevel = 0;                         ///< the player's level that opens it
    int failMax = 5;                           ///< failures allowed
    int failReset = 10;                        ///< zeus that wipes them out
    std::vector<MysteryLandNodeConfig> nodes;  ///< a node's id is its place here
};
