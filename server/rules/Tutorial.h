#pragma once

class Body;
struct Player;

[[nodiscard]] bool isInTutorial(const Player& player);
/// Whether he may still have what a lesson gives for free. A client can name any checkpoint, so not when he
/// has once been through the tutorial.
[[nodiscard]] bool awaitsLesson(const Player& player, int checkpoint);
/// The id of a checkpoint in a request.
[[nodiscard]] int readCheckpoint(const Body& body, const char* key);

/// The most experience that a fight may give: what is left to the end of the last level. Until the first
/// map's task is claimed, the lessons wait for the level that a claim brings.
[[nodiscard]] int spareExp(const Player& player);

/// Fills up what the next lessons take: the tutorial cannot be left, and repeats a refused step for ever.
/// Comes at the login and whenever checkpoint or level change. At its end the first rival attacks.
void supplyTutorial(Player& player);
