#pragma once

struct Player;
struct TaskRecord;

/// Gives the player the tasks that have become due, each once in his life. Comes after every handler.
void handOutTasks(Player& player);
/// Null when he does not have it.
[[nodiscard]] TaskRecord* findTask(Player& player, int id);
/// Gives the reward of a task and removes it; refuses when it is not done.
void claimTask(Player& player, int id);
/// Whether the task of a map still waits for more of this item.
[[nodiscard]] bool isBeingCollected(const Player& player, int item);
