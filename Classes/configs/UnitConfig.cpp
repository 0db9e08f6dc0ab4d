/*
 * Finds a class among the configurations of a unit kind by comparing addresses, and tells whether
 * the kind is the wall.
 */
#include "Classes/configs/UnitConfig.h"

#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/GlobalType.h"

const ClassConfig* UnitConfig::getClassConfig(const ClassType* type) const {
    for (const ClassConfig* config : classes) {
        if (config->classType == type) return config;
    }
    return nullptr;
}

bool UnitConfig::isWall() const {
    return unitType == &GlobalType::armywall;
}
