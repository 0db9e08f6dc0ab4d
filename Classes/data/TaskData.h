#pragma once

#include "Classes/data/AchieveDatasubSet.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/data/TaskDatasubSet.h"

#include <map>
#include <memory>
#include <utility>
#include <vector>

/// The player's tasks, those on maps among them, his achievements, and his score of the day.
class TaskData : public JsonSerializable {
public:
    using Task = std::shared_ptr<const TaskDatasubSet>;
    using Achievement = std::shared_ptr<const AchieveDatasubSet>;

    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    /// Without those on maps.
    [[nodiscard]] const std::vector<Task>& getTasks() const { return m_tasks; }
    [[nodiscard]] const std::vector<Achievement>& getAchievements() const { return m_achievements; }
    /// Whether a task of that list is done.
    [[nodiscard]] bool isDone(int id) const;
    /// Any task, or null.
    [[nodiscard]] Task getIdTask(int id) const;
    /// The task on a map, or null.
    [[nodiscard]] Task getIdTaskByMap(int mapId) const;
    [[nodiscard]] int getAchieveCountHaveDone() const;

    /// The tasks, also of maps, that the latest update has brought as done: for those who hear `kTaskDone`.
    [[nodiscard]] const std::vector<int>& getNewlyDone() const { return m_newlyDone; }
    void clearNewlyDone() { m_newlyDone.clear(); }

    // --- Daily tasks: each time counts points, and points open chests ---

    /// How often the player has done a daily task today.
    [[nodiscard]] int getDailyCount(int taskId) const;
    [[nodiscard]] int getMaxDailyScore() const;
    [[nodiscard]] int getCurDailyScore() const;
    /// 2: the chest has been emptied, 1: it can be opened, 0: more points are needed.
    [[nodiscard]] int getTreasureBoxState(int index) const;
    /// How many chests can be opened.
    [[nodiscard]] int getDailyRewardCount() const;

private:
    void readDaily(const Json::Value& json);

    std::vector<int> m_newlyDone;
    std::vector<Task> m_tasks;
    std::map<int, Task> m_mapTasks;  ///< by map
    DataRecord::Period m_taskPeriod;
    DataRecord::Period m_mapTaskPeriod;
    std::vector<Achievement> m_achievements;
    DataRecord::Period m_achievementPeriod;
    std::map<int, int> m_dailyCounts;
    std::vector<int> m_dailyBoxes;  ///< by chest; other than 0 when it has been emptied
};
