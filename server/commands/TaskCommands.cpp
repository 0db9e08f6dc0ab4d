#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskKind.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Fights.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/TaskChain.h"
#include "server/rules/Tutorial.h"

#include <utility>

namespace {

/// The client has the armies of these in its tables, and tells only of a victory.
bool isDrill(const TaskRecord& task) {
    return task.type == TaskKind::DrillFight || (task.type >= 112 && task.type <= 120);
}

const TaskRecord& readTask(Request& request) {
    return found(findTask(request.player, request.body.id()));
}

const TaskRecord& readFightTask(Request& request) {
    const TaskRecord& task = readTask(request);
    require(task.type == TaskKind::Fight && !task.isDone, Error::NotNow);
    return task;
}

/// The reward of a task that is done.
Reply claimReward(Request& request) {
    claimTask(request.player, request.body.id());
    return {};
}

/// The army of a task.
Reply showEnemy(Request& request) {
    if (isDrill(readTask(request))) return {};
    const Player& player = request.player;
    // Among the client's names for bosses
    constexpr int kRobberChief = 0;
    constexpr int kWitchsCaptain = 6;
    Reply reply = describeFight(makeArmy({.level = player.base.level,
                                          .seed = readFightTask(request).id,
                                          .percent = isInTutorial(player) ? 60 : 90}));
    reply.body["boss"] = jsonObject(
        {{"lv", player.base.level}, {"idx", isInTutorial(player) ? kRobberChief : kWitchsCaptain}});
    return reply;
}

/// Its fight begins.
Reply startFight(Request& request) {
    openFight(request, FightKind::Task, readFightTask(request).id);
    return {};
}

/// Its fight has ended.
Reply endFight(Request& request) {
    Player& player = request.player;
    const FightEnd end = closeFight(player, FightKind::Task, request.body);
    if (!end.isWon) return rewardFight(player, end);
    report(player, Deed::WinTaskFight, 1, end.target);
    // The dialog shows no rewards for the tutorial's fight.
    return rewardFight(player, end, isInTutorial(player) ? Rewards() : spoilsOf(player, player.base.level));
}

/// A drill is won. It costs and brings nothing.
Reply winDrill(Request& request) {
    const TaskRecord& task = readTask(request);
    require(isDrill(task) && !task.isDone, Error::NotNow);
    report(request.player, Deed::WinTaskFight, 1, task.id);
    report(request.player, Deed::WinFight);
    return rewardFight(request.player, {.isWon = true, .stars = 3});
}

/// The day's reward for logging in. Never refused: its dialog cannot be closed.
Reply claimLoginReward(Request& request) {
    Player& player = request.player;
    if (!std::exchange(player.base.hasLoginReward, false)) return {};
    const Rewards& week = player.base.loginRewards;
    giveInFull(player, {week.at(static_cast<std::size_t>(player.base.loginDays - 1) % week.size())});
    if (player.hidden.today.wasVip)
        giveInFull(player, Reward::getRewardsfromString(ParamsConfig::vip_login_rew));
    return {};
}

/// The reward of an achievement.
Reply claimGoal(Request& request) {
    claimAchievement(request.player, request.body.id("t"));
    return {};
}

/// A chest of the daily tasks.
Reply openDailyChest(Request& request) {
    DailyTasks& daily = request.player.tasks.daily;
    const DailyTaskConfig& table = *DailyTaskConfig::sharedConfigs();
    const DailyTaskConfig::RewItem& chest = request.body.element("idx", table.getRewards());
    require(table.scoreOf(daily.counts) >= chest.score, Error::NotNow);
    require(std::exchange(request.body.element("idx", daily.boxes), 1) == 0, Error::NotNow);
    require(give(request.player, chest.rewards) == 0, Error::StoreFull);
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kClaimLoginReward, claimLoginReward},
    {Requests::kWinDrill, winDrill},
    {Requests::kClaimAchievement, claimGoal},
    {Requests::kOpenDailyChest, openDailyChest},
    {Requests::kClaimTask, claimReward},
    {Requests::kShowTaskEnemy, showEnemy},
    {Requests::kStartTaskFight, startFight},
    {Requests::kEndTaskFight, endFight},
};

}  // namespace

std::span<const Command> taskCommands() {
    return kCommands;
}
