#pragma once

#include "Classes/configs/Price.h"

#include <vector>

class AttackType;
class ClassType;
class DefenceType;

/// What a unit of one class and level can do. Distances are in grid cells.
struct ClassLevelConfig {
    int hp = 0;
    int mp = 0;
    int ap = 0;  ///< attack points
    int dp = 0;  ///< defence points
    float rangeX = 0;
    float rangeY = 0;
    float crt = 0;   ///< chance of a critical blow, 0 to 1
    float mspd = 0;  ///< factor of the move speed
    float aspd = 0;  ///< factor of the attack speed
};

/// What opening one recruitment level of a class costs, and then each of its units.
struct RecruitLevelConfig {
    int openCoin = 0;
    int openTime = 0;
    int openRuby = 0;
    int population = 0;   ///< room that one unit takes
    int recruitCoin = 0;  ///< coin for one unit
    int recruitTime = 0;  ///< seconds for one unit
    ClassType* classType = nullptr;

    /// Coin, time and population of one unit.
    [[nodiscard]] Price getCost() const;
};

/// One class of a unit kind, such as the pikeman with a shield.
struct ClassConfig {
    AttackType* attackType = nullptr;    ///< null when the file names none
    DefenceType* defenceType = nullptr;  ///< null when the file names none
    std::vector<ClassLevelConfig> levels;
    std::vector<RecruitLevelConfig> recruitLevels;
    ClassType* classType = nullptr;

    /// The row of a unit level, counted from 0. Null outside the list: levels come from other players.
    [[nodiscard]] const ClassLevelConfig* getClassLevelConfig(int level) const;
    /// The row of a recruitment level, counted from 0, or null.
    [[nodiscard]] const RecruitLevelConfig* getRecruitLevelConfig(int level) const;
};
