#pragma once

#include "server/player/Records.h"

class Body;
struct GiftPack;
struct Player;

// Taking and giving. What cannot be paid refuses the request, which undoes whatever was taken before.

struct Cost {
    int coin = 0;
    int ruby = 0;
    int zeus = 0;
    int energy = 0;
    Rewards items{};
};

/// How the coins of a cost are paid.
enum class PayIn { Coins, Zeus };
/// "t" of a request: "coin" or "zeus".
[[nodiscard]] PayIn readPayIn(const Body& body);

void pay(Player& player, const Cost& cost, PayIn means = PayIn::Coins);

/// Gives zeus, coins, medals (also fewer), experience, energy, rubies, reputation, pieces of equipment (by
/// their look) and props. Returns the coins that the storehouse had no room for; they are lost.
int give(Player& player, const Rewards& rewards);
/// As `give`; returns what has come, for a reply that the player reads.
[[nodiscard]] Rewards giveWhatFits(Player& player, Rewards rewards);
/// As `give`, but coins pile up past the limit: for what comes whole, with nobody asking the player first.
void giveInFull(Player& player, const Rewards& rewards);
/// Packs of the same id pile up.
void giveGiftPack(Player& player, const GiftPack& pack);

[[nodiscard]] int itemCount(const Player& player, int id);
/// How many more coins the storehouse takes.
[[nodiscard]] int coinRoom(const Player& player);
/// The highest level that anybody reaches.
[[nodiscard]] int lastLevel();
/// The experience, since the very start, with which a level begins.
[[nodiscard]] int expOfLevel(int level);
/// The rank in a union that this much reputation brings.
[[nodiscard]] int unionLevelOf(int reputation);
