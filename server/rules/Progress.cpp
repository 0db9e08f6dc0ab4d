/*
 * Keeps count of open tasks, daily tasks and achievements. Deeds come in through report, which
 * looks up in kTallies where they count and adds them there; goals that are states are read afresh
 * from the player by checkGoals. Neither path reopens a task once it is done. Of each kind of
 * achievement the player has one goal at a time; claimAchievement pays for it and moves on to the
 * next.
 */
#include "server/rules/Progress.h"

#include "Classes/configs/AchieveConfig.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/configs/TechType.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Camp.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Purse.h"

#include <algorithm>

namespace {

/// Where a deed counts.
struct Tally {
    Deed deed;
    std::optional<int> task{};
    int dailyTask = 0;
    // -1 stands for none here, because 0 is a real kind: fights won.
    int achievementKind = -1;
};

// Every deed except WinTaskFight needs a row, since report uses what it finds without checking. A
// deed may count in several places: Recruit moves a task and an achievement at once.
constexpr Tally kTallies[] = {
    {.deed = Deed::WinFight, .achievementKind = 0},
    {.deed = Deed::WinOnMap, .dailyTask = 1},
    {.deed = Deed::GainStars, .achievementKind = 2},
    {.deed = Deed::Kill, .task = TaskKind::Kill},
    {.deed = Deed::BeatChief, .task = TaskKind::BeatChief},
    {.deed = Deed::Recruit, .task = TaskKind::Recruit, .achievementKind = 1},
    {.deed = Deed::Help, .task = TaskKind::Help, .dailyTask = 2},
    {.deed = Deed::SetGuard, .task = TaskKind::SetGuard},
    {.deed = Deed::Forge, .task = TaskKind::Forge, .dailyTask = 3},
    {.deed = Deed::EmptyMine, .task = TaskKind::EmptyMine},
    {.deed = Deed::FightInArena, .dailyTask = 4},
    {.deed = Deed::WinInArena, .task = TaskKind::WinInArena},
};

/// The table of achievements has only their rewards.
struct Goal {
    int id;
    int kind;
    int count;
};

// Goals of one kind stand together, with rising ids and counts. beginAchievements takes the first
// of each run, and setNextGoal the next higher id, so a new goal must keep this order.
constexpr Goal kGoals[] = {
    {1, 0, 10}, {2, 0, 50},  {3, 0, 200},   // fights won
    {4, 1, 20}, {5, 1, 200}, {6, 1, 1000},  // soldiers recruited
    {7, 2, 15}, {8, 2, 90},  {9, 2, 300},   // stars
};

// The count carries over, so the next goal can be reached at once: with 60 fights won, claiming
// goal 1 sets goal 2, which asks for 50 and is done already. After the last goal the id becomes
// -1, while the old goal number and isDone stay; whoever reads isDone must look at the id too.
void setNextGoal(AchievementRecord& achievement) {
    const auto* next = std::ranges::find_if(
        kGoals, [&](const Goal& goal) { return goal.kind == achievement.kind && goal.id > achievement.id; });
    achievement.id = next == std::end(kGoals) ? -1 : next->id;
    if (next != std::end(kGoals)) achievement.goal = next->count;
    achievement.isDone = achievement.count >= achievement.goal;
}

// At least 1, or a state goal with no number would be done before the player had done anything.
int goalOf(const TaskConfig& config) {
    return std::max(config.getXNUM(), 1);
}

// Looking up a count that is not there yet adds it as 0, so afterwards the task has an entry for
// the targets that were looked at.
bool hasAllTargets(TaskRecord& task, const TaskConfig& config) {
    return std::ranges::all_of(config.getTargets(), [&task](const Reward& target) {
        return task.counts[target.getType()] >= target.getCount();
    });
}

void countForTask(TaskRecord& task, int kind, int count, int subject, int map) {
    const TaskConfig* config = TaskConfigs::Instance()->getTask(task.id);
    if (task.isDone || !config) return;
    // A task bound to a map counts deeds on that map alone; a deed reported without a map comes
    // with -1.
    if (config->isOnMap() && config->getXID() != map) return;
    // A hunt without a list is one for the chief.
    int wanted = task.type;
    if (wanted == TaskKind::Kill && config->getTargets().empty()) wanted = TaskKind::BeatChief;
    if (kind != wanted) return;
    // For recruits the config's XID is the class wanted, so other classes do not count.
    if (kind == TaskKind::Recruit && subject != config->getXID()) return;

    if (kind != TaskKind::Kill) {
        task.counts[0] = std::min(task.counts[0] + count, goalOf(*config));
        // One chief is enough, whatever number the config gives; other kinds must reach the goal.
        task.isDone = kind == TaskKind::BeatChief || task.counts[0] == goalOf(*config);
        return;
    }
    // A hunt counts each class apart and stops at its target: 8 of 10 killed and 5 more make 10,
    // not 13. It is done when every class on the list has its number.
    for (const Reward& target : config->getTargets()) {
        if (target.getType() == subject)
            task.counts[subject] = std::min(task.counts[subject] + count, target.getCount());
    }
    task.isDone = hasAllTargets(task, *config);
}

/// How far the player is with a goal that is one number; none when it is no state.
std::optional<int> measure(const Player& player, const TaskConfig& config) {
    const int subject = config.getXID();
    // A state that holds is worth the whole goal, so it finishes the task even where the config
    // asks for more than 1.
    const auto reached = [&config](bool holds) { return holds ? goalOf(config) : 0; };
    switch (config.getTaskType()) {
        case TaskKind::UpgradeUnit:
            return unitLevel(player, subject);
        case TaskKind::Study: {
            const TechType* tech = TechType::Get(config.getTech());
            return tech ? techLevel(player, *tech) : 0;
        }
        case TaskKind::Wear:
            return static_cast<int>(player.hero.worn.size());
        case TaskKind::SetTotem:
            // Counts the slots that are filled: {7, 0, 0} gives 3 - 2 = 1.
            return static_cast<int>(std::ssize(player.army.totems) -
                                    std::ranges::count(player.army.totems, 0));
        case TaskKind::BindAccount:
            return reached(!player.base.email.empty());
        case TaskKind::SetMotto:
            return reached(!player.base.motto.empty());
        case TaskKind::ClearMap:
            return reached(player.maps.normal.done.contains(subject));
        case TaskKind::JoinUnion:
            return reached(player.base.unionId != 0);
        default:
            return std::nullopt;
    }
}

// Overwrites the progress instead of adding to it, so until the task is done its count can also
// fall, say when items are spent. Tasks that count deeds match no branch and stay as they are.
void checkGoal(const Player& player, TaskRecord& task, const TaskConfig& config) {
    if (const std::optional<int> count = measure(player, config)) {
        task.counts[0] = std::min(*count, goalOf(config));
        task.isDone = *count >= goalOf(config);
    } else if (task.type == TaskKind::HaveFriends) {
        // Built anew each time, so that a friend who has been lost drops out. The uid is the key,
        // and the number of entries is the progress; the service, a friend from the start, does
        // not count.
        task.counts.clear();
        for (const int uid : player.social.friends) {
            if (uid != kServiceUid && std::ssize(task.counts) < goalOf(config)) task.counts[uid] = 1;
        }
        task.isDone = std::ssize(task.counts) >= goalOf(config);
    } else if (task.type == TaskKind::HoldItems) {
        for (const Reward& target : config.getTargets())
            task.counts[target.getType()] = std::min(itemCount(player, target.getType()), target.getCount());
        task.isDone = hasAllTargets(task, config);
    }
}

}  // namespace

void report(Player& player, Deed deed, int count, int subject, int map) {
    // This deed finishes the one task named by the subject and touches nothing else. If that task
    // is no longer open, nothing happens.
    if (deed == Deed::WinTaskFight) {
        const auto task = std::ranges::find(player.tasks.open, subject, &TaskRecord::id);
        if (task == player.tasks.open.end()) return;
        task->counts[0] = 1;
        task->isDone = true;
        return;
    }
    const Tally& tally = *std::ranges::find(kTallies, deed, &Tally::deed);
    for (TaskRecord& task : player.tasks.open) {
        if (tally.task) countForTask(task, *tally.task, count, subject, map);
    }
    for (AchievementRecord& achievement : player.tasks.achievements) {
        if (achievement.kind != tally.achievementKind || achievement.id == -1) continue;
        // Not cut off at the goal, since what goes beyond it counts towards the next one.
        achievement.count += count;
        achievement.isDone = achievement.count >= achievement.goal;
    }
    for (const DailyTaskConfig::TaskItem& daily : DailyTaskConfig::sharedConfigs()->getTasks()) {
        if (daily.id != tally.dailyTask) continue;
        int& today = player.tasks.daily.counts[daily.id];
        today = std::min(today + count, daily.maxNum);
    }
}

void checkGoals(Player& player) {
    for (TaskRecord& task : player.tasks.open) {
        const TaskConfig* config = TaskConfigs::Instance()->getTask(task.id);
        if (!config || task.isDone) continue;
        task.type = config->getTaskType();  // the table may have changed since he got it
        checkGoal(player, task, *config);
    }
}

void beginAchievements(Player& player) {
    auto& achievements = player.tasks.achievements;
    for (const Goal& goal : kGoals) {
        // Adds a goal only where the kind changes from the last one added, which on an empty list
        // gives goals 1, 4 and 7.
        if (achievements.empty() || achievements.back().kind != goal.kind)
            achievements.push_back({.id = goal.id, .kind = goal.kind, .goal = goal.count});
    }
}

void claimAchievement(Player& player, int kind) {
    const auto achievement = std::ranges::find(player.tasks.achievements, kind, &AchievementRecord::kind);
    require(achievement != player.tasks.achievements.end(), Error::NotFound);
    // After the last goal isDone can still be true, so the id of -1 is what stops a second claim.
    require(achievement->isDone && achievement->id != -1, Error::NotNow);
    const auto& rewards = AchieveConfig::sharedConfigs()->getRewards();
    if (rewards.contains(achievement->id))
        require(give(player, rewards.at(achievement->id)) == 0, Error::StoreFull);
    setNextGoal(*achievement);
}
