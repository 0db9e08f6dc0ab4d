/*
 * Raises the battle stats of normal units by the levels of an army's technologies. `affect` finds
 * the level's row for each technology and applies the entries of `kEffects` that match both the
 * technology and the unit's attack or defence type. The data is multiplied in place, so it must be
 * called once for each fresh set of stats; a second call would raise them again.
 */
#include "Classes/war/ArmTechs.h"

#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/AttackType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/war/UnitBattleData.h"

namespace {

/// What a technology raises, and for whom: null is everybody.
struct Effect {
    const ArmTechType* tech;
    // A pointer to a member, so that one loop can raise `hp`, `at` or `ar`, whichever the table
    // entry names.
    float UnitBattleData::*stat;
    const AttackType* attack = nullptr;
    const DefenceType* defence = nullptr;
};

constexpr Effect kEffects[] = {
    {&ArmTechType::life_value, &UnitBattleData::hp},
    {&ArmTechType::at_normal, &UnitBattleData::at, &AttackType::at_normal},
    {&ArmTechType::at_sting, &UnitBattleData::at, &AttackType::at_sting},
    {&ArmTechType::at_magic, &UnitBattleData::at, &AttackType::at_magic},
    {&ArmTechType::dt_none, &UnitBattleData::ar, nullptr, &DefenceType::dt_none},
    {&ArmTechType::dt_light, &UnitBattleData::ar, nullptr, &DefenceType::dt_light},
    {&ArmTechType::dt_heavy, &UnitBattleData::ar, nullptr, &DefenceType::dt_heavy},
};

}  // namespace

void ArmTechs::affect(ClassType* type, UnitBattleData* data) const {
    const ClassConfig* config = BattleConfigs::sharedConfigs()->getClassConfig(type);
    if (!type->isNormalUnit() || !config) return;
    for (const auto& [tech, level] : m_levels) {
        if (level < 1) continue;
        // Rows count from 0 and levels from 1: level 1 reads row 0, and level 0 has no row.
        const TechLevelData* row = ArmTechConfig::sharedConfigs()->getLevelData(tech, level - 1);
        if (!row) continue;
        for (const Effect& effect : kEffects) {
            if (effect.tech->id != tech) continue;
            if (effect.attack && effect.attack != config->attackType) continue;
            if (effect.defence && effect.defence != config->defenceType) continue;
            // `v` is a percentage on top: with 15, 200 hp become 200 * 115 / 100 = 230.
            data->*effect.stat *= static_cast<float>(row->v + 100) / 100;
        }
    }
}
