#pragma once

#include "Classes/configs/TaskConfig.h"

#include <list>
#include <map>

/// The tasks of "task.conf". A task stays valid until the process ends, even when the file has been replaced:
/// screens keep pointers to the one that they show.
class TaskConfigs {
public:
    [[nodiscard]] static TaskConfigs* Instance();

    /// Replaces the tasks.
    void loadTasks(const Json::Value& rows);

    /// By their ids.
    [[nodiscard]] const std::map<int, const TaskConfig*>& getTasks() const { return m_tasks; }
    /// Null when there is none.
    [[nodiscard]] const TaskConfig* getTask(int id) const;
    /// The task to be done on a map, or null.
    [[nodiscard]] const TaskConfig* getTaskByMap(int jointId) const;

private:
    std::list<TaskConfig> m_rows;  ///< every task ever read
    std::map<int, const TaskConfig*> m_tasks;
    std::map<int, const TaskConfig*> m_tasksOfMaps;
};
