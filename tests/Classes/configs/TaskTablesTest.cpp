/*
 * Checks the tables of tasks, achievements, daily tasks and login rewards. Except for
 * LoginRewConfig they are shared objects that keep their content from one test to the next, so
 * each test loads its own rows before it looks anything up.
 */
#include "Classes/configs/AchieveConfig.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/LoginRewConfig.h"
#include "Classes/configs/TaskConfigs.h"

#include <gtest/gtest.h>

namespace {

using Rewards = std::vector<Reward>;

void loadTasks(const char* rows) {
    TaskConfigs::Instance()->loadTasks(JsonUtil::GetJsonFromString(rows));
}

}  // namespace

TEST(TaskConfigs, FindsATaskByIdAndByItsMap) {
    // Both tasks carry an x_id, but of the two types only 14 is found by its map; the 5 at the end
    // is no object and is passed over.
    loadTasks(R"([
        {"id": 7, "rew": [101, 500, 100, 5], "items": [{"id": 1000, "count": 3}], "taskType": 14, "x_id": 1002,
         "x_num": 1, "guild": true},
        {"id": 8, "taskType": 3, "x_id": 1003}, 5])");
    const TaskConfig* task = TaskConfigs::Instance()->getTask(7);
    ASSERT_NE(task, nullptr);
    EXPECT_EQ(TaskConfigs::Instance()->getTaskByMap(1002), task);
    EXPECT_EQ(task->getRewards(), Rewards({{101, 500}, {100, 5}}));
    EXPECT_EQ(task->getTargets(), Rewards({{1000, 3}}));
    // getGuide answers from the member "guild" of the file.
    EXPECT_TRUE(task->getGuide());
    EXPECT_EQ(TaskConfigs::Instance()->getTaskByMap(1003), nullptr) << "only some types lie on a map";
    EXPECT_EQ(TaskConfigs::Instance()->getTask(9), nullptr);
}

TEST(TaskConfigs, KeepsATaskOnTheScreenAliveWhenTheFileIsReplaced) {
    loadTasks(R"([{"id": 7, "x_num": 3}])");
    const TaskConfig* shown = TaskConfigs::Instance()->getTask(7);
    loadTasks(R"([{"id": 7, "x_num": 4}])");
    // The pointer is a plain one and keeps nothing alive by itself, so TaskConfigs has to hold on
    // to the old task after the second load.
    EXPECT_EQ(shown->getXNUM(), 3);
    EXPECT_EQ(TaskConfigs::Instance()->getTask(7)->getXNUM(), 4);
}

TEST(AchieveConfig, TakesTheFirstRowOfAnId) {
    AchieveConfig* achievements = AchieveConfig::sharedConfigs();
    achievements->fromJson(
        JsonUtil::GetJsonFromString(R"([{"id": 5, "rew": [101, 1]}, {"id": 5, "rew": [101, 2]}])"));
    EXPECT_EQ(achievements->getRewards().at(5), Rewards({{101, 1}}));
    achievements->fromJson(Json::Value());
    // A null document leaves the old rows in place here, unlike in the tables that it empties.
    EXPECT_EQ(achievements->getRewards().size(), 1u);
}

TEST(DailyTaskConfig, ReadsTasksAndChests) {
    DailyTaskConfig* daily = DailyTaskConfig::sharedConfigs();
    daily->fromJson(JsonUtil::GetJsonFromString(
        R"({"task_l": [{"id": 1, "max_num": 3, "score": 10}], "rew_l": [{"rew": [101, 100], "score": 20}, null]})"));
    ASSERT_EQ(daily->getTasks().size(), 1u);
    EXPECT_EQ(daily->getTasks()[0].maxNum, 3);
    // The null row still counts, as a chest without rewards and with score 0, so the chests after
    // such a row would keep their index.
    ASSERT_EQ(daily->getRewards().size(), 2u);
    EXPECT_EQ(daily->getRewards()[0].rewards, Rewards({{101, 100}}));
    EXPECT_EQ(daily->getRewards()[1].score, 0);
}

TEST(LoginRewConfig, RepeatsTheLastDay) {
    LoginRewConfig rewards;
    EXPECT_EQ(rewards.getByLoginDays(1), nullptr);
    rewards.fromJson(
        JsonUtil::GetJsonFromString(R"([{"t": 101, "num": 1}, {"t": 101, "num": 2}, {"t": 100, "num": 3}])"));
    // Days count from 1. Anything below gives the first reward, and day 9 gives the third because
    // there are just three rows.
    for (const auto& [days, num] : {std::pair{-1, 1}, {0, 1}, {1, 1}, {3, 3}, {9, 3}}) {
        EXPECT_EQ(rewards.getByLoginDays(days)->num, num) << days;
    }
}
