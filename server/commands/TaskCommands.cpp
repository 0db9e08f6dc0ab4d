#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Fights.h"
#include "server/rules/Progress.h"
#include "server/rules/TaskChain.h"
#include "server/rules/Tutorial.h"

namespace {

/// The client has the armies of these in its tables, and tells only of a victory.
bool isDrill(const TaskRecord& task) {
    return TaskKind{task.type} == TaskKind::DrillFight || (task.type >= 112 && task.type <= 120);
}

const TaskRecord& readTask(Request& request) {
    return found(findTask(request.player, request.body.id()));
}

const TaskRecord& readFightTask(Request& request) {
    const TaskRecord& task = readTask(request);
    require(TaskKind{task.type} == TaskKind::Fight && !task.isDone, Error::NotNow);
    return task;
}

/// 901: the reward of a task that is done.
Reply claimReward(Request& request) {
    claimTask(request.player, request.body.id());
    return {};
}

/// 902: the army of a task.
Reply showEnemy(Request& request) {
    if (isDrill(readTask(request))) return {};
    const Player& player = request.player;
    return describeFight(makeArmy({.level = player.base.level,
                                   .seed = readFightTask(request).id,
                                   .percent = isInTutorial(player) ? 60 : 90}));
}

/// 903: its fight begins.
Reply startFight(Request& request) {
    openFight(request.player, FightKind::Task, request.body, readFightTask(request).id);
    return {};
}

/// 904: its fight has ended.
Reply endFight(Request& request) {
    Player& player = request.player;
    const FightEnd end = closeFight(player, FightKind::Task, request.body);
    if (!end.isWon) return rewardFight(player, end);
    report(player, Deed::WinTaskFight, 1, end.target);
    // The dialog shows no rewards for the tutorial's fight.
    return rewardFight(player, end, isInTutorial(player) ? Rewards() : spoilsOf(player, player.base.level));
}

/// 342: a drill is won. It costs and brings nothing.
Reply winDrill(Request& request) {
    const TaskRecord& task = readTask(request);
    require(isDrill(task), Error::NotNow);
    report(request.player, Deed::WinTaskFight, 1, task.id);
    return rewardFight(request.player, {.isWon = true, .stars = 3});
}

constexpr Command kCommands[] = {
    {342, winDrill}, {901, claimReward}, {902, showEnemy}, {903, startFight}, {904, endFight},
};

}  // namespace

std::span<const Command> taskCommands() {
    return kCommands;
}
