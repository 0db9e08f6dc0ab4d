/*
 * Turns the rows of a formation into an army with the player's present levels. `initiate` rebuilds
 * the rows and passes them to `ArmyInfo`, then `updateHeroInfo` fills in the hero. The hero gets
 * copies, so `updateHeroInfo` has to run again when equipment, skills, potions or the icon change.
 */
#include "Classes/data/LayoutInfo.h"

#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/war/HeroInfo.h"

void LayoutInfo::initiate(const std::vector<std::vector<int>>& rows, int version) {
    clearUnits();
    std::vector<std::vector<int>> units;
    for (const std::vector<int>& row : rows) {
        ClassType* type = row.empty() ? nullptr : ClassType::Get(row[0]);
        // The level goes in second place: [7, 2, 5] for a unit at level 4 becomes [7, 4, 2, 5].
        if (type && type->isUnit() && row.size() >= 3) {
            const int level = DataManager::SharedManager().getOwnData().getArmyData().getUnitLevel(type);
            units.push_back({type->id, level, row[1], row[2]});
        } else if (type && type->isWall()) {
            // Walls keep their row unchanged; a row that fits neither case is dropped.
            units.push_back(row);
        }
    }
    ArmyInfo::initiate(units, version);
    updateHeroInfo();
}

void LayoutInfo::updateHeroInfo() {
    const auto hero = getHeroInfo();
    if (!hero) return;
    const BasicData& player = DataManager::SharedManager().getOwnData();
    const FinanceData& finance = player.getFinanceData();
    hero->setEquipData(player.getHeroData().getEquipReplayData());
    hero->setSpells(player.getHeroData().getSpellReplayData());
    hero->setItemCounts(finance.getPropCount(ClassType::heroitem_red.id),
                        finance.getPropCount(ClassType::heroitem_blue.id));
    hero->setIconIndex(player.getUserAccount().getIconIndex());
}
