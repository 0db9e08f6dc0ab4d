/*
 * Picks the class of a unit from the run-time type of its record. A wall gets a record made from
 * its life and then takes the same path, ending as a plain unit.
 */
#include "Classes/war/UnitCreator.h"

#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/WallInfo.h"

std::unique_ptr<Unit> UnitCreator::createUnit(const std::shared_ptr<UnitInfo>& info, bool isLeft,
                                              BattleManager& battle) {
    if (const auto hero = std::dynamic_pointer_cast<HeroInfo>(info)) {
        return std::make_unique<Hero>(hero, isLeft, battle);
    }
    // The last argument marks the unit as not summoned.
    return std::make_unique<Unit>(info, isLeft, battle, false);
}

std::unique_ptr<Unit> UnitCreator::createWall(int life, bool isLeft, BattleManager& battle) {
    return createUnit(WallInfo::create(life), isLeft, battle);
}
