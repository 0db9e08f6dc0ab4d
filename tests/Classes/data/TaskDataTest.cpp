/*
 * Checks how TaskData follows the task lists of the server: which tasks are newly done, how they
 * are found, and what the daily score and the achievements amount to. The fixture loads the task
 * tables first, since TaskData looks up ids, scores and chest limits there. Tests then pass
 * replies to read(), and a section missing from a reply leaves that section as it was.
 */
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/data/TaskData.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class TaskDataTest : public PlayerTest {
protected:
    TaskDataTest() {
        // Task 5 belongs to map 31. The chests below open at scores of 20, 30 and 50.
        TaskConfigs::Instance()->loadTasks(json(R"([{"id": 5, "type": 0, "x_id": 31, "x_num": 1}])"));
        DailyTaskConfig::sharedConfigs()->fromJson(
            json(R"({"task_l": [{"id": 1, "max_num": 3, "score": 10}, {"id": 2, "max_num": 1, "score": 20}],
                     "rew_l": [{"score": 20}, {"score": 30}, {"score": 50}]})"));
    }
    void read(const std::string& text) { tasks.fromJson(json(text), nullptr); }

    TaskData tasks;
};

TEST_F(TaskDataTest, AnnouncesATaskOnceWhenItIsDone) {
    read(
        R"({"list": [{"id": 1, "done": true}, {"id": 2}], "maps": [{"id": 5, "done": true}, {"id": 6, "done": true}]})");
    EXPECT_THAT(tasks.getNewlyDone(), ElementsAre(1, 5)) << "nobody knows task 6";
    tasks.clearNewlyDone();
    // Task 1 was done before and is not announced again. The reply "[]" further down is no object
    // and leaves both tasks.
    read(R"({"list": [{"id": 1, "done": true}, {"id": 2, "done": true}]})");
    EXPECT_THAT(tasks.getNewlyDone(), ElementsAre(2));
    read("[]");
    EXPECT_EQ(tasks.getTasks().size(), 2U);
}

TEST_F(TaskDataTest, FindsTasksByIdAndByMap) {
    read(R"({"list": [{"id": 1, "cur": {"20": 3, "0": 9}}, {"id": 2}], "maps": [{"id": 5, "done": true}]})");
    const TaskData::Task first = tasks.getIdTask(1);
    EXPECT_EQ(first->getCurCount(20), 3);
    EXPECT_EQ(first->getCurCount(0), 9);
    EXPECT_EQ(tasks.getIdTask(2)->getCurCount(20), 0);
    EXPECT_EQ(tasks.getIdTaskByMap(31), tasks.getIdTask(5));
    EXPECT_FALSE(tasks.isDone(5)) << "tasks on maps are not in the list";
    // The empty list drops task 1, whose handle stays valid but is no longer current. "maps" is
    // missing, so task 5 remains.
    read(R"({"list": []})");
    EXPECT_FALSE(first->isCurrent());
    EXPECT_TRUE(tasks.getIdTask(5)->isCurrent());
}

TEST_F(TaskDataTest, OpensChestsByTheScoreOfTheDay) {
    // One round of task 1 and one of task 2 make 10 + 20 = 30. Task 3 is not in the table and adds
    // nothing.
    read(R"({"daily": {"v": {"1": 1, "2": 1, "3": 4}, "rew": [1, 0]}})");
    EXPECT_EQ(tasks.getCurDailyScore(), 30);
    EXPECT_EQ(tasks.getMaxDailyScore(), 50);
    // 2 is a chest already taken, 1 one that is reached and waiting, 0 one out of reach. The index
    // 3 lies behind the last chest and gives 0 as well.
    const int states[] = {2, 1, 0, 0};
    for (int i = 0; i < 4; ++i)
        EXPECT_EQ(tasks.getTreasureBoxState(i), states[i]) << i;
    EXPECT_EQ(tasks.getDailyRewardCount(), 1);
}

TEST_F(TaskDataTest, CountsWhatHasBeenAchieved) {
    // Task 5 is not done and the id -1 is not counted, which leaves one.
    read(
        R"({"achievement": [{"id": 4, "done": true, "cur": 3, "max": 3}, {"id": 5}, {"id": -1, "done": true}]})");
    EXPECT_EQ(tasks.getAchieveCountHaveDone(), 1);
}

}  // namespace
