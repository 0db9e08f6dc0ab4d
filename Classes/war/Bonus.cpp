/*
 * Adds an army's totems to the stats of one unit. The set passes the same stats to its bonuses in
 * turn, so a percentage is taken of what the earlier ones have already raised.
 */
#include "Classes/war/Bonus.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/UnitBattleData.h"

#include <utility>

void Bonus::affect(ClassType* type, UnitBattleData* data) const {
    const ClassType* totem = m_info->getClassType();
    const GlobalType* kind = totem->toUnitType();
    const auto value = static_cast<float>(m_info->getValue());
    // Wall totems raise the life of walls only, and walls gain nothing from the other kinds.
    if (kind == &GlobalType::wall_totem) {
        if (type->isWall()) data->hp += value;
        return;
    }
    if (type->isWall()) return;

    static constexpr std::pair<GlobalType*, float UnitBattleData::*> kStats[] = {
        {&GlobalType::at_totem, &UnitBattleData::at},
        {&GlobalType::df_totem, &UnitBattleData::ar},
        {&GlobalType::hp_totem, &UnitBattleData::hp},
    };
    // With 100 life, plus 50 and then 10 percent gives 165; the other way round gives 160.
    const bool inPercent = totem == &ClassType::at_totem_10 || totem == &ClassType::df_totem_10 ||
                           totem == &ClassType::hp_totem_10;
    for (const auto& [raises, stat] : kStats) {
        if (raises == kind) data->*stat += inPercent ? value * data->*stat / 100 : value;
    }
}

void BonusSet::affect(ClassType* type, UnitBattleData* data) const {
    for (const auto& bonus : m_bonuses) {
        if (bonus) bonus->affect(type, data);
    }
}
