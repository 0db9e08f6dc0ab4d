#pragma once

#include <json/forwards.h>
#include <memory>
#include <vector>

class ClassType;
class UserAccount;

/// Units of one class in an enemy's army.
struct stUnitsInfo {
    ClassType* type = nullptr;  ///< never null in a list
    int level = 0;              ///< counted from 0
    int count = 0;
};

/// Somebody who bars the player's way on a map or in the mystery land.
class EnemyItemData {
public:
    /// `id` is his id on the map.
    explicit EnemyItemData(int id);
    void fromJson(const Json::Value& json);

    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] const std::shared_ptr<UserAccount>& getUser() const { return m_user; }
    /// Heroes first.
    [[nodiscard]] const std::vector<stUnitsInfo>& getUnitsInfo() const { return m_units; }
    /// Item ids of what he may leave behind.
    [[nodiscard]] const std::vector<int>& getDrops() const { return m_drops; }
    /// What a fight costs the hero.
    [[nodiscard]] int getCostEnergy() const { return m_costEnergy; }
    /// Today's fights, how many there may be, and what it costs to have more.
    [[nodiscard]] int getFightedNum() const { return m_fighted; }
    void setFightedNum(int fighted) { m_fighted = fighted; }
    [[nodiscard]] int getFightMax() const { return m_fightMax; }
    [[nodiscard]] int getRecoverCost() const { return m_recoverCost; }
    /// Nobody gets to the end of the map without beating him.
    [[nodiscard]] bool getIsCritical() const { return m_isCritical; }
    /// He is a hero of the story, not a creep.
    [[nodiscard]] bool getIsNPC() const { return m_isNpc; }
    void setIsNPC(bool isNpc) { m_isNpc = isNpc; }

private:
    void readUnits(const Json::Value& units);

    int m_id;
    std::shared_ptr<UserAccount> m_user;
    std::vector<stUnitsInfo> m_units;
    std::vector<int> m_drops;
    int m_costEnergy = 0;
    int m_fighted = 0;
    int m_fightMax = 0;
    int m_recoverCost = 0;
    bool m_isCritical = false;
    bool m_isNpc = false;
};

/// What keeps the player from fighting an enemy, the first of these that does.
enum class FightObstacle { None, NoChances, NoEnergy };
[[nodiscard]] FightObstacle findObstacle(const EnemyItemData& enemy);
