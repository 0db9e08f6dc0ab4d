#pragma once

#include "server/player/Records.h"

class Body;
struct Player;

/// Brings the player up to a moment: recruits, studies, energy, the mine and the day. Nothing runs by itself;
/// this comes before every handler. The client ends the same timers by itself, and must reckon alike.
void runTimers(Player& player, Seconds now);

/// Adds soldiers to the end of the queue. Asks for neither price nor room.
void queueRecruits(Player& player, int unit, int count);
/// Takes soldiers out of the queue; refuses for the one who is being trained. Returns the coins to pay back
/// for each: what he has cost, or costs today if that is less.
[[nodiscard]] int cancelRecruits(Player& player, int unit, int count);

enum class Timer { Recruiting, UnitUpgrade, CampStudy, ArmyStudy };
/// 0 when it does not run.
[[nodiscard]] Seconds timeLeft(const Player& player, Timer timer);

enum class SpeedUpWith { Zeus, Items };
/// "t" of a request: 0 or 1.
[[nodiscard]] SpeedUpWith readSpeedUp(const Body& body);
/// Pays for the rest of the wait and ends it; too few items only shorten it. Beginners pay nothing but for
/// the laboratory's studies. A timer that does not run is no error.
void speedUp(Player& player, Timer timer, SpeedUpWith means);
