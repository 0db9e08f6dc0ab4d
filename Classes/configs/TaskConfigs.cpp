/*
 * Loads the task table and finds tasks by id or by map. Both maps hold pointers into one list,
 * which grows with each load.
 */
#include "Classes/configs/TaskConfigs.h"

namespace {

const TaskConfig* find(const std::map<int, const TaskConfig*>& tasks, int key) {
    const auto found = tasks.find(key);
    return found == tasks.end() ? nullptr : found->second;
}

}  // namespace

TaskConfigs* TaskConfigs::Instance() {
    static TaskConfigs instance;
    return &instance;
}

void TaskConfigs::loadTasks(const Json::Value& rows) {
    m_tasks.clear();
    m_tasksOfMaps.clear();
    for (const Json::Value& row : rows) {
        // Growing a list never moves its elements, so pointers handed out before a reload stay
        // valid.
        const TaskConfig& task = m_rows.emplace_back(row);
        m_tasks[task.getID()] = &task;
        // Of two tasks for one map, the later row wins.
        if (task.isOnMap()) m_tasksOfMaps[task.getXID()] = &task;
    }
}

const TaskConfig* TaskConfigs::getTask(int id) const {
    return find(m_tasks, id);
}

const TaskConfig* TaskConfigs::getTaskByMap(int jointId) const {
    return find(m_tasksOfMaps, jointId);
}
