/*
 * Holds the player's tasks, map tasks, achievements and daily progress, and replaces just those
 * parts that an update contains. While reading, it compares with the state before and collects the
 * ids of tasks that have become done. Daily progress is kept as counts by task id, from which the
 * score is worked out afresh on each request; the state of a chest follows from that score and
 * from the list of emptied chests.
 */
#include "Classes/data/TaskData.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>
#include <set>

void TaskData::fromJson(const Json::Value& json, Json::Value* mirror) {
    // The server sends an empty list for a section without news.
    if (!json.isObject()) return;
    // Gathered from both lists before either is cleared, since afterwards nothing would tell which
    // tasks were done already.
    std::set<int> doneBefore;
    for (const Task& task : m_tasks) {
        if (task->getIsDone()) doneBefore.insert(task->getID());
    }
    for (const auto& [map, task] : m_mapTasks) {
        if (task->getIsDone()) doneBefore.insert(task->getID());
    }
    const auto read = [&](const Json::Value& element, const DataRecord::Period& period) {
        auto task = std::make_shared<TaskDatasubSet>(element);
        task->belongTo(period);
        // A task that was done before is no news, even if it is sent again; ids add up here over
        // several updates.
        if (task->getIsDone() && !doneBefore.contains(task->getID())) m_newlyDone.push_back(task->getID());
        return task;
    };

    if (const Json::Value* list = JsonUtil::find(json, "list")) {
        m_tasks.clear();
        m_taskPeriod.renew();
        for (const Json::Value& element : *list)
            m_tasks.push_back(read(element, m_taskPeriod));
    }
    if (const Json::Value* list = JsonUtil::find(json, "maps")) {
        m_mapTasks.clear();
        m_mapTaskPeriod.renew();
        for (const Json::Value& element : *list) {
            const TaskConfig* config =
                TaskConfigs::Instance()->getTask(JsonUtil::GetWithDefault(element, "id", 0));
            // The map id comes from the configuration, so a task without a row there is left out.
            // Of two tasks for one map the later one stays.
            if (config) m_mapTasks[config->getXID()] = read(element, m_mapTaskPeriod);
        }
    }
    if (const Json::Value* list = JsonUtil::find(json, "achievement")) {
        m_achievements.clear();
        m_achievementPeriod.renew();
        for (const Json::Value& element : *list) {
            auto achievement = std::make_shared<AchieveDatasubSet>(element);
            achievement->belongTo(m_achievementPeriod);
            m_achievements.push_back(std::move(achievement));
        }
    }
    // A missing "daily" keeps the earlier counts, while one that is there replaces counts and
    // chests together.
    if (const Json::Value* daily = JsonUtil::find(json, "daily")) readDaily(*daily);
    copyToMirror(json, mirror, "task");
    // Comes last, so that whoever reacts to it finds all parts up to date.
    EventUtil::postEvent(MyProtocal::kTaskDataUpdated);
}

void TaskData::readDaily(const Json::Value& json) {
    m_dailyCounts.clear();
    const Json::Value& counts = JsonUtil::member(json, "v");
    if (counts.isObject()) {
        // The keys are task ids as text: {"5": 2} means that task 5 was done twice. A negative or
        // absurd count becomes 0.
        for (auto count = counts.begin(); count != counts.end(); ++count)
            m_dailyCounts[HString(count.name()).to<int>()] = countOf(*count);
    }
    m_dailyBoxes = JsonUtil::AsVector<int>(JsonUtil::member(json, "rew"));
}

bool TaskData::isDone(int id) const {
    return std::any_of(m_tasks.begin(), m_tasks.end(),
                       [id](const Task& task) { return task->getID() == id && task->getIsDone(); });
}

TaskData::Task TaskData::getIdTask(int id) const {
    // The ordinary list is searched first and so wins if an id stands in both.
    for (const Task& task : m_tasks) {
        if (task->getID() == id) return task;
    }
    for (const auto& [map, task] : m_mapTasks) {
        if (task->getID() == id) return task;
    }
    return nullptr;
}

TaskData::Task TaskData::getIdTaskByMap(int mapId) const {
    const auto found = m_mapTasks.find(mapId);
    return found == m_mapTasks.end() ? nullptr : found->second;
}

int TaskData::getAchieveCountHaveDone() const {
    return static_cast<int>(
        std::count_if(m_achievements.begin(), m_achievements.end(), [](const Achievement& achievement) {
            // Entries with the id -1 stay in the list but are not counted.
            return achievement->getIsDone() && achievement->getID() != -1;
        }));
}

int TaskData::getDailyCount(int taskId) const {
    const auto found = m_dailyCounts.find(taskId);
    return found == m_dailyCounts.end() ? 0 : found->second;
}

int TaskData::getMaxDailyScore() const {
    std::int64_t score = 0;
    // Three times 10 points and once 20 give 50. The product is formed in 64 bits, and the sum is
    // clamped to an int at the end.
    for (const DailyTaskConfig::TaskItem& task : DailyTaskConfig::sharedConfigs()->getTasks())
        score += std::int64_t{task.maxNum} * task.score;
    return toInt(score);
}

int TaskData::getCurDailyScore() const {
    return DailyTaskConfig::sharedConfigs()->scoreOf(m_dailyCounts);
}

int TaskData::getTreasureBoxState(int index) const {
    // Gives 2 for an emptied chest, 1 for one that can be opened, and 0 for one whose score is not
    // reached or that has no row. Emptied is tested first, because the score usually still
    // suffices after the chest was taken.
    const int* emptied = rowAt(m_dailyBoxes, index);
    if (emptied && *emptied != 0) return 2;
    const DailyTaskConfig::RewItem* chest = rowAt(DailyTaskConfig::sharedConfigs()->getRewards(), index);
    // Reaching the score exactly is enough: a chest at 40 is closed at 39 and ready at 40.
    return chest && getCurDailyScore() >= chest->score ? 1 : 0;
}

int TaskData::getDailyRewardCount() const {
    int count = 0;
    const auto chests = static_cast<int>(DailyTaskConfig::sharedConfigs()->getRewards().size());
    // Only state 1 counts, so emptied chests drop out of the number.
    for (int i = 0; i < chests; ++i)
        count += getTreasureBoxState(i) == 1;
    return count;
}
