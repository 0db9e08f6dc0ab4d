/*
 * Prices a single recruit and finds level rows by index; the costs of opening a recruitment level
 * are left out of the price.
 */
#include "Classes/configs/ClassConfig.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"

Price RecruitLevelConfig::getCost() const {
    Price cost;
    cost.set(&ClassType::coin, recruitCoin);
    cost.set(&ClassType::p, population);
    cost.set(&ClassType::time, recruitTime);
    return cost;
}

const ClassLevelConfig* ClassConfig::getClassLevelConfig(int level) const {
    return rowAt(levels, level);
}

const RecruitLevelConfig* ClassConfig::getRecruitLevelConfig(int level) const {
    return rowAt(recruitLevels, level);
}
