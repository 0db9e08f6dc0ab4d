#pragma once

#include "server/player/Records.h"

struct Player;

// Each sets the time and the id, and drops the oldest of a list that has grown long.

/// `kind` is "req", "acc" or "rej".
void sendFriendMail(Player& player, const std::string& kind, int fromUid);
/// With a reward, the player has it to fetch.
void sendLetter(Player& player, const std::string& title, const std::string& content,
                const Rewards& reward = {});

/// Returns the reward that it brought, if any. One that is not there is no error.
Rewards removeLetter(Player& player, const std::string& id);

enum class Side { Attack, Defence };
/// Keeps the replay for as long as the report.
void fileReport(Player& player, Side side, FightReport report, Json::Value replay);
