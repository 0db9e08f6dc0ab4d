#pragma once

#include <string>

class ClassType;
class TechType;

/// What the player reads about the technologies of the camp. Levels count from 0; a level that the table
/// lacks gives an empty text.
namespace TechnologyTexts {

[[nodiscard]] std::string nameKey(const TechType& tech);
/// What it is good for, and below that what the present level gives, or the next. For the barracks the last
/// line ends with the name of the `openedClass`, whose picture follows.
[[nodiscard]] std::string describe(const TechType& tech, int level, bool next);
/// Rich text: what the level after this one adds.
[[nodiscard]] std::string gain(const TechType& tech, int level);
/// The class that this level of the barracks opens; null for none.
[[nodiscard]] ClassType* openedClass(int level);

}  // namespace TechnologyTexts
