#pragma once

#include <cstdint>
#include <string>
#include <vector>

class ClassType;
struct CallObj;

/// What the barracks, the town center and the laboratory all want to know of the player's soldiers.
namespace OwnArmy {

/// The classes of his hero, in the order in which the barracks open them. None is null.
[[nodiscard]] std::vector<ClassType*> classes();
[[nodiscard]] bool isOpen(const ClassType* type);
/// Counted from 0.
[[nodiscard]] int levelOf(ClassType* type);
/// How many stand in the camp, and how many on guard.
[[nodiscard]] int countInCamp(ClassType* type);
[[nodiscard]] int countOnGuard(ClassType* type);
/// The line that tells how much room the guard takes.
[[nodiscard]] std::string guardText();

/// Whether he is still a beginner, who need not wait for recruits, upgrades and the camp's studies.
[[nodiscard]] bool speedsUpForFree();
/// Has `send` called with the kind of payment: at once when it is free, else when he has agreed to the price.
/// Without any time left there is no price, and nothing is asked.
void offerSpeedUp(std::int64_t secondsLeft, bool isFree, const CallObj& send);

}  // namespace OwnArmy
