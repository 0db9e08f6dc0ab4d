#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/configs/TaskKind.h"

#include <set>
#include <string>

/// A task: what it asks for and what it gives.
class TaskConfig {
public:
    explicit TaskConfig(const Json::Value& row);

    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] const std::vector<Reward>& getRewards() const { return m_rewards; }
    [[nodiscard]] const std::vector<Reward>& getTargets() const { return m_targets; }
    [[nodiscard]] int getTaskType() const { return m_taskType; }
    /// What the type is about: for tasks on a map, the map.
    [[nodiscard]] int getXID() const { return m_xId; }
    /// How much of it.
    [[nodiscard]] int getXNUM() const { return m_xNum; }
    /// The name of the technology that is to be studied; empty for other tasks.
    [[nodiscard]] const std::string& getTech() const { return m_tech; }
    /// The task's page has a button that shows the way.
    [[nodiscard]] bool getGuide() const { return m_guide; }

    /// The task is done on the map `getXID`.
    [[nodiscard]] bool isOnMap() const;
    /// Whether the server owes this task to a player who has claimed the rewards of the tasks `claimed`.
    /// Never for one on a map: that comes when its map opens.
    [[nodiscard]] bool isDue(int heroType, int level, const std::set<int>& claimed) const;

    [[nodiscard]] static bool isBattle(int t) { return t == TaskKind::Fight; }
    [[nodiscard]] static bool isBattleT(int t) { return t == TaskKind::DrillFight; }

private:
    int m_id;
    std::vector<Reward> m_rewards;
    std::vector<Reward> m_targets;
    int m_taskType;
    int m_xId;
    int m_xNum;
    std::string m_tech;
    bool m_guide;
    int m_openLevel;
    std::vector<int> m_after;   ///< one of them must have been claimed; empty for a first task
    std::vector<int> m_heroes;  ///< empty: all
};
