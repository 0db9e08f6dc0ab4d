/*
 * Builds a fighter's stats from its record, adds abilities to them and compares two sets of stats.
 * Both tables hold pointers to members, so one loop can treat all the listed stats alike. A new
 * stat has to be entered in the tables as well as in the struct, or the loops pass over it.
 */
#include "Classes/war/UnitBattleData.h"

#include "Classes/configs/Ability.h"
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/war/UnitInfo.h"

#include <utility>

namespace {

using Stat = float UnitBattleData::*;

// Every float stat but miss. As delta starts from a copy whose miss is 0, subtracting it would
// give a negative chance. A stat forgotten here would keep the full value of `to` in a difference.
constexpr Stat kStats[] = {
    &UnitBattleData::hp,  &UnitBattleData::mp,   &UnitBattleData::ar,   &UnitBattleData::at,
    &UnitBattleData::crt, &UnitBattleData::aspd, &UnitBattleData::mspd, &UnitBattleData::ahp,
    &UnitBattleData::amp, &UnitBattleData::athp, &UnitBattleData::atmp, &UnitBattleData::slow,
    &UnitBattleData::fr,  &UnitBattleData::stun, &UnitBattleData::fire, &UnitBattleData::poi,
    &UnitBattleData::cd,  &UnitBattleData::ret,  &UnitBattleData::rhm,  &UnitBattleData::ext,
    &UnitBattleData::erg, &UnitBattleData::range};

// Abilities are matched by the address of their type object, not by an id.
constexpr std::pair<const AbilityType*, Stat> kStatsOfAbilities[] = {
    {&AbilityType::hp, &UnitBattleData::hp},     {&AbilityType::mp, &UnitBattleData::mp},
    {&AbilityType::ar, &UnitBattleData::ar},     {&AbilityType::at, &UnitBattleData::at},
    {&AbilityType::aspd, &UnitBattleData::aspd}, {&AbilityType::mspd, &UnitBattleData::mspd},
    {&AbilityType::crt, &UnitBattleData::crt},   {&AbilityType::ahp, &UnitBattleData::ahp},
    {&AbilityType::amp, &UnitBattleData::amp},   {&AbilityType::athp, &UnitBattleData::athp},
    {&AbilityType::atmp, &UnitBattleData::atmp}, {&AbilityType::slow, &UnitBattleData::slow},
    {&AbilityType::fr, &UnitBattleData::fr},     {&AbilityType::stun, &UnitBattleData::stun},
    {&AbilityType::fire, &UnitBattleData::fire}, {&AbilityType::poi, &UnitBattleData::poi},
    {&AbilityType::cd, &UnitBattleData::cd},     {&AbilityType::miss, &UnitBattleData::miss},
    {&AbilityType::ret, &UnitBattleData::ret}};

}  // namespace

UnitBattleData UnitBattleData::createData(const UnitInfo& info) {
    UnitBattleData data;
    data.hp = info.getHp();
    data.at = info.getAttack();
    data.ar = info.getDefence();
    // Without a level configuration the mana, critical chance and both speeds stay 0.
    if (const ClassLevelConfig* level = info.getClassLevelConfig()) {
        data.mp = static_cast<float>(level->mp);
        data.crt = level->crt;
        data.mspd = level->mspd;
        data.aspd = level->aspd;
        // For others range stays 0 here.
        if (info.isHero()) data.range = level->rangeX;
    }
    if (const ClassConfig* config = info.getClassConfig()) {
        data.attackType = config->attackType;
        data.defenceType = config->defenceType;
    }
    return data;
}

void UnitBattleData::updateData(const Ability& ability) {
    for (const auto& [type, stat] : kStatsOfAbilities) {
        // Values add up: attack abilities of 5 and 3 raise at by 8, and a negative value lowers
        // it.
        if (ability.type == type) this->*stat += ability.getValue();
    }
}

UnitBattleData UnitBattleData::getCopy() const {
    UnitBattleData copy = *this;
    copy.miss = 0;
    return copy;
}

// With at 40 in `from` and 55 in `to` the result has 15; a stat that is lower in `to` comes out
// negative.
UnitBattleData UnitBattleData::delta(const UnitBattleData& from, const UnitBattleData& to) {
    UnitBattleData difference = to.getCopy();
    for (const Stat stat : kStats)
        difference.*stat -= from.*stat;
    return difference;
}
