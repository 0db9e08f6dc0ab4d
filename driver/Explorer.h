#pragma once

#include <string>

class Driver;
struct GuideGesture;

/// The tap or drag that brings the hero nearer to the nearest thing that is left to do; none without either.
[[nodiscard]] GuideGesture findNextOnMap();

// A player on a map. All of these throw `StepError` when they cannot be done.

/// Enters an open map without the way there: "3", or "3,elite". Maps count from 0.
void enterMap(Driver& driver, const std::string& map);

/// Reads the guides that are shown and taps their arrows away, and so the news of a new level.
void readMapGuides(Driver& driver);

/// Drags and taps the map until the hero has walked to an object and it has had its say: "door",
/// "pickup_key", or "creep#2" for the second that is still there, by their numbers. An enemy is only tapped
/// from nearby, which opens his board. The way there must be free.
void visitMapObject(Driver& driver, const std::string& object);

/// On the enemy's board: fights him with the whole army, picks a chest, replaces the fallen and returns to
/// the map, whoever has won.
void fightMapEnemy(Driver& driver);

/// Always goes to the nearest thing that is left to do, through gates where he must, until all enemies are
/// beaten, all ways open and all things taken. A lost fight is an error.
void clearMap(Driver& driver);
