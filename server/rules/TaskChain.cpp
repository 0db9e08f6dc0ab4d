/*
 * Moves tasks through a player's life: a due task joins his open list, and a claim pays its
 * reward, takes it off the list and notes its id as claimed. The open list and the claimed set
 * together keep a task from being handed out twice, so a task that leaves the one must enter the
 * other.
 */
#include "server/rules/TaskChain.h"

#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"

#include <algorithm>

void handOutTasks(Player& player) {
    const std::set<int>& claimed = player.hidden.claimedTasks;
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks()) {
        if (claimed.contains(id) || findTask(player, id)) continue;
        // A task of a map is due while its map is open; for the rest the config decides by hero
        // class, level and earlier claims.
        const bool isDue = task->isOnMap() ? player.maps.normal.open.contains(task->getXID())
                                           : task->isDue(player.hero.type, player.base.level, claimed);
        if (isDue) player.tasks.open.push_back({.id = id, .type = task->getTaskType()});
    }
}

// The pointer leads into the open list itself, so it must not be kept across a call that adds or
// removes tasks.
TaskRecord* findTask(Player& player, int id) {
    const auto task = std::ranges::find(player.tasks.open, id, &TaskRecord::id);
    return task == player.tasks.open.end() ? nullptr : &*task;
}

void claimTask(Player& player, int id) {
    require(found(findTask(player, id)).isDone, Error::NotNow);
    give(player, found(TaskConfigs::Instance()->getTask(id)).getRewards());
    std::erase_if(player.tasks.open, [id](const TaskRecord& task) { return task.id == id; });
    player.hidden.claimedTasks.insert(id);
}

bool isBeingCollected(const Player& player, int item) {
    return std::ranges::any_of(player.tasks.open, [item](const TaskRecord& task) {
        const TaskConfig* config = TaskConfigs::Instance()->getTask(task.id);
        return config && config->isOnMap() && !task.isDone && task.type == TaskKind::HoldItems &&
               std::ranges::count(config->getTargets(), item, &Reward::getType) > 0;
    });
}
