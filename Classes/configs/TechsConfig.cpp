/*
 * Sends each question about a camp technology to the table that holds its levels. `getLevelData`
 * picks the row and `getMaxTechLevel` the highest level for a hero, while cost and needed level
 * are read from the row that `getLevelData` finds. A technology with a new table has to be added
 * to both chains of tests.
 */
#include "Classes/configs/TechsConfig.h"

#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/EngMaxConfig.h"
#include "Classes/configs/MineConfig.h"
#include "Classes/configs/RecrLvConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/WallConfig.h"

// Technologies are compared by address, so `tech` must point to one of the static `TechType`
// objects; a copy would match nothing and give null.
const TechLevelData* TechsConfig::getLevelData(const TechType* tech, int lv, int heroType) {
    if (tech == &TechType::arms) return BarrackConfig::sharedConfigs()->getInfoByBarrackLv(heroType, lv);
    if (tech == &TechType::popu) return DepotConfig::sharedConfigs()->getInfoByDepotLv(lv);
    if (tech == &TechType::store) return StoreConfig::sharedConfigs()->getInfoByStoreLv(lv);
    if (tech == &TechType::wall) return WallConfig::sharedConfigs()->getInfoByWallLv(lv);
    if (tech == &TechType::mine) return MineConfig::sharedConfigs()->getInfoByMineLv(lv);
    if (tech == &TechType::eng_max) return EngMaxConfig::sharedConfigs()->getInfoByEngMaxLv(lv);
    if (tech == &TechType::recr) return RecrLvConfig::sharedConfigs()->getInfoByRecrLv(lv);
    // `lab` and `fdefault` end here, as does a null `tech`.
    return nullptr;
}

// What a hero below the first level gets is up to each table: the store answers 0, for example.
int TechsConfig::getMaxTechLevel(const TechType* tech, int heroLv, int heroType) {
    if (tech == &TechType::arms)
        return BarrackConfig::sharedConfigs()->getBarrackLvByHeroLv(heroType, heroLv);
    if (tech == &TechType::popu) return DepotConfig::sharedConfigs()->getDepotLvByHeroLv(heroLv);
    if (tech == &TechType::store) return StoreConfig::sharedConfigs()->getStoreLvByHeroLv(heroLv);
    if (tech == &TechType::wall) return WallConfig::sharedConfigs()->getWallLvByHeroLv(heroLv);
    if (tech == &TechType::mine) return MineConfig::sharedConfigs()->getMineLvByHeroLv(heroLv);
    if (tech == &TechType::eng_max) return EngMaxConfig::sharedConfigs()->getEngMaxLvByHeroLv(heroLv);
    if (tech == &TechType::recr) return RecrLvConfig::sharedConfigs()->getRecrLvByHeroLv(heroLv);
    return 0;
}

// A result of 0 can mean a level that costs nothing or a row that does not exist; ask
// `getLevelData` where the difference matters.
int TechsConfig::getTechStudyCost(const TechType* tech, int lv, int heroType) {
    const TechLevelData* row = getLevelData(tech, lv, heroType);
    return row ? row->cost : 0;
}

int TechsConfig::getStudyNeedLv(const TechType* tech, int lv, int heroType) {
    const TechLevelData* row = getLevelData(tech, lv, heroType);
    return row ? row->herolv : 0;
}
