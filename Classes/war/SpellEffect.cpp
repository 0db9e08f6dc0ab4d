/*
 * Carries out the effects of spells, each found by its id through `SpellEffect::find`.
 * `SpellEntity` runs the optional prelude during the cast and the attack at its end, both with the
 * same `SpellCast`. The functions keep no state of their own: they read the cast and pass hits,
 * heals, stuns and buffs on to the skill manager, weapons to the thrown manager and helpers to the
 * army. Some search the field for targets when they run, through `targetsAt`; others use
 * `cast.units`, which was settled when the cast was made.
 */
#include "Classes/war/SpellEffect.h"

#include "Classes/war/BattleListener.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/SpellHelper.h"
#include "Classes/war/ThrownManager.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitEffect.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>

namespace {

SkillActionManager& skillsOf(const SpellCast& cast) {
    return cast.caster.getSkillManager();
}

// Without points the result is (-1, -1). For most tapped spells `getSpellTargets` puts the
// caster's place there instead; for a dragged one it would be taken as it is.
SpellPoint pointOf(const SpellCast& cast) {
    return cast.points.empty() ? SpellPoint{-1, -1} : cast.points.front();
}

/// Whom the spell reaches from there; those that are cast without aiming take the caster's own place.
std::vector<Unit*> targetsAt(const SpellCast& cast, SpellPoint point) {
    return SpellHelper::getSpellTargets(&cast.caster, cast.config.getId(), cast.level, point.x, point.y);
}

void hurt(const SpellCast& cast, Unit* unit, float damage, int kind, float delay = 0) {
    skillsOf(cast).startDamageSingleAction(&cast.caster, unit, damage, kind, delay, 0);
}

void shakeField(const SpellCast& cast, float strength) {
    constexpr int kShake = 1;
    // A battle can run without a listener; then only the shaking is missing.
    if (BattleListener* listener = cast.caster.getBattle().getListener()) {
        listener->onBattle_RenderEvent(kShake, strength);
    }
}

/// Equipment lets the hero's spells hold their targets for longer.
float holdingTime(const SpellCast& cast) {
    // A negative `ext` counts as 0 and so never shortens the hold: a duration of 3 with `ext` 0.5
    // gives 3.5 seconds, with -1 still 3.
    return cast.numbers.duration + std::max(cast.caster.getCurrentData().ext, 0.0f);
}

/// Suspends what still lives of the units that the spell is aimed at, and does something more to each.
template <class Then>
void hold(const SpellCast& cast, UnitSuspend::Kind kind, float seconds, Then then) {
    for (Unit* unit : cast.units) {
        // The units were chosen when the cast was made and may have died while it ran. The test
        // reads the unit itself, so a dead one must still exist as an object until the cast is
        // over.
        if (!unit->isAlive()) continue;
        skillsOf(cast).startSuspendAction(unit, kind, seconds, 0, 0);
        then(unit);
    }
}

// --- For every hero ---

void strikeAt(const SpellCast& cast, SpellPoint point, float delay = 0) {
    for (Unit* unit : targetsAt(cast, point))
        hurt(cast, unit, cast.numbers.value, SkillActionManager::kSpell, delay);
}

void strike(const SpellCast& cast) {
    strikeAt(cast, pointOf(cast));
}

/// One point after the other, but whom they hit is settled at once.
void strikeSeveral(const SpellCast& cast) {
    // Three points strike after 0, 0.5 and 1 second. Each point gathers its own targets, so a unit
    // within reach of two of them is hit twice.
    for (std::size_t i = 0; i < cast.points.size(); ++i)
        strikeAt(cast, cast.points[i], 0.5f * static_cast<float>(i));
}

void thunderWrath(const SpellCast& cast) {
    // The blow is a `kBlow` and may therefore be critical, unlike the `kSpell` hits of `strikeAt`.
    hold(cast, UnitSuspend::kThunder, cast.numbers.duration,
         [&cast](Unit* unit) { hurt(cast, unit, cast.numbers.value, SkillActionManager::kBlow); });
}

void airStrikes(const SpellCast& cast) {
    for (std::size_t i = 0; i < cast.points.size(); ++i) {
        // The delay grows by 0.3 seconds a point: 0, 0.3, 0.6. Whom a strike hits is left to the
        // thrown manager, which gets the place and the damage but no units.
        cast.caster.getThrownManager().startAirStrikes(&cast.caster, cast.config.getId(), cast.level,
                                                       cast.numbers.value, cast.points[i].x, cast.points[i].y,
                                                       0.3f * static_cast<float>(i));
    }
}

/// One helper in each row, behind the wall.
void summonGhost(const SpellCast& cast) {
    constexpr int kRows = 6;
    constexpr int kColumn = 7;
    ClassType* const type = cast.config.getSummonedClass();
    UnitArmy* const army = cast.caster.getArmy();
    if (army->getState() != UnitArmy::kFighting) return;  // the spell outlives the fight
    // A spell whose config names no class to summon never enters the loop.
    for (int row = 0; type && row < kRows; ++row) {
        const auto info = UnitInfo::create(type, cast.numbers.summonLevel, kColumn, row);
        // Type and level are the same in each row, so if there is no config for one row there is
        // none for the others either.
        if (!info->getClassLevelConfig()) return;
        Unit* const unit =
            army->addUnit(std::make_unique<Unit>(info, cast.caster.isLeft(), cast.caster.getBattle(), true));
        // The army takes ownership of the unit and answers null when it does not take it in; the
        // other rows are still tried.
        if (!unit) continue;
        unit->setSummonLife(cast.numbers.value);
        unit->startFight();
    }
}

// --- Soulblade ---

void fireSmash(const SpellCast& cast) {
    for (Unit* unit : targetsAt(cast, {})) {
        // Uses the attack noted when the cast began, so buffs that start or end during the cast
        // change nothing. An attack of 100 with a value of 1.5 makes 150.
        hurt(cast, unit, cast.attack * cast.numbers.value, SkillActionManager::kSpell);
        skillsOf(cast).startDamageRepeatAction(&cast.caster, unit, cast.numbers.attach, cast.numbers.duration,
                                               UnitEffect::kBurning);
    }
    // The field shakes even if nobody was reached.
    shakeField(cast, 3.5f);
}

void swordWind(const SpellCast& cast) {
    const std::vector<Unit*> targets = targetsAt(cast, pointOf(cast));
    // How far the wind flies: range 5, `erg` 1 and half widths of 0.5 and 1 make 7.5. With no
    // target the half widths are left out, which leaves 6. A negative `erg` counts as 0.
    float reach = cast.numbers.range + std::max(cast.caster.getCurrentData().erg, 0.0f);
    if (!targets.empty()) reach += cast.caster.getHalfWidth() + targets.back()->getHalfWidth();
    cast.caster.getThrownManager().startSoulbladeNone(
        &cast.caster, targets, cast.numbers.value * cast.caster.getExternalAttack(), reach);
}

// --- Orcthunder ---

void shout(const SpellCast& cast) {
    // The empty point has no influence: `getSpellTargets` measures this spell from the caster.
    for (Unit* unit : targetsAt(cast, {})) {
        skillsOf(cast).startAttackAction(&cast.caster, unit, cast.numbers.value, cast.numbers.duration,
                                         UnitEffect::kEncouraged);
    }
}

void greatHammer(const SpellCast& cast) {
    // Reads the attack when the hammer falls, not the one noted in the cast: 200 times 1.5 plus 50
    // makes 350, the same for each target.
    const float damage = cast.caster.getExternalAttack() * cast.numbers.value + cast.numbers.attach;
    for (Unit* unit : targetsAt(cast, {}))
        hurt(cast, unit, damage, SkillActionManager::kSpell);
    shakeField(cast, 5.0f);
}

// The prelude of `greatHammer`. Both look for their targets anew, so a unit that comes into reach
// between them is struck without having been stunned.
void stunByHammer(const SpellCast& cast) {
    for (Unit* unit : targetsAt(cast, {}))
        skillsOf(cast).startSuspendAction(unit, UnitSuspend::kStun, cast.numbers.duration, 0, 0);
    shakeField(cast, 3.5f);
}

/// One part at once, then one a second.
void givenBody(const SpellCast& cast) {
    // At least one part, so that a duration below 1 neither divides by zero nor heals more than
    // the whole. With 1000 life, a value of 0.3 and a duration of 5, a part is 60: one at once and
    // four more over 4 seconds, 300 in all.
    const float parts = std::max(cast.numbers.duration, 1.0f);
    const float part = cast.caster.getMaxData().hp * (cast.numbers.value / parts);
    skillsOf(cast).startHealthSingleAction(&cast.caster, true, part, 0, 0);
    if (parts > 1) skillsOf(cast).startHealthRepeatAction(&cast.caster, true, part, parts - 1, 0);
}

// --- Magister ---

void sweetSheep(const SpellCast& cast) {
    // One number for both actions, so that the lowered defence lasts as long as the sheep's shape.
    const float seconds = holdingTime(cast);
    hold(cast, UnitSuspend::kSheep, seconds, [&cast, seconds](Unit* unit) {
        skillsOf(cast).startDefenceAction(&cast.caster, unit, -cast.numbers.value, seconds, 0);
    });
}

void naturalCure(const SpellCast& cast) {
    // The value is a share of each unit's own full life: 0.2 heals a unit of 1000 by 200.
    for (Unit* unit : cast.units)
        skillsOf(cast).startHealthSingleAction(unit, true, cast.numbers.value * unit->getMaxData().hp, 0, 0);
}

void iceFrozen(const SpellCast& cast) {
    // Counts the caster's full mana, not what is left after paying for the spell: 300 plus 500
    // times 0.4 makes 500.
    const float damage = cast.numbers.value + cast.caster.getMaxData().mp * cast.numbers.attach;
    hold(cast, UnitSuspend::kFreeze, holdingTime(cast),
         [&cast, damage](Unit* unit) { hurt(cast, unit, damage, SkillActionManager::kBlow); });
}

// --- The ram ---

void ramsDash(const SpellCast& cast) {
    for (Unit* unit : targetsAt(cast, {}))
        hurt(cast, unit, cast.numbers.value, SkillActionManager::kBlow);
}

void ramsClawAttack(const SpellCast& cast) {
    strike(cast);
    shakeField(cast, 3.5f);
}

// These live as long as the program, which `SpellEntity` relies on: it keeps a reference to the
// one that `find` returns. Fields that are not named keep their defaults, that is, no prelude.
constexpr SpellEffect SkyRockSpell{.attack = strike};
constexpr SpellEffect TripleSkyRockSpell{.attack = strikeSeveral};
constexpr SpellEffect ThunderWrathSpell{.attack = thunderWrath};
constexpr SpellEffect AirStrikesSpell{.attack = airStrikes};
constexpr SpellEffect SummonGhostSpell{.attack = summonGhost};
constexpr SpellEffect Rams_Dash{.attack = ramsDash};
constexpr SpellEffect Rams_ClawAttack{.attack = ramsClawAttack};
constexpr SpellEffect Soulblade_FireSmash{.attack = fireSmash};
constexpr SpellEffect Soulblade_SwordRise{.attack = strike};
constexpr SpellEffect Soulblade_SwordWind{.attack = swordWind};
constexpr SpellEffect Orcthunder_Shout{.attack = shout};
// The stun comes when the cast's clock passes 1.26 seconds, the blow on a later update. The
// spell's timing has to be longer than that, or the cast may end before the stun.
constexpr SpellEffect Orcthunder_GreatHammer{
    .attack = greatHammer, .prelude = stunByHammer, .preludeTime = 1.26f};
constexpr SpellEffect Orcthunder_GivenBody{.attack = givenBody};
constexpr SpellEffect SweetSheepSpell{.attack = sweetSheep};
constexpr SpellEffect NaturalCureSpell{.attack = naturalCure};
constexpr SpellEffect IceFrozenSpell{.attack = iceFrozen};

struct Spells {
    int firstId;
    int lastId;
    const SpellEffect* effect;
};
// Both ends of a range belong to it, and the first matching row wins, so ranges must not overlap.
// Spells that share a row differ only by their config, such as the class that 1003 to 1009 summon.
constexpr Spells kSpells[] = {
    {1000, 1000, &SkyRockSpell},
    {1001, 1001, &ThunderWrathSpell},
    {1002, 1002, &AirStrikesSpell},
    {1003, 1009, &SummonGhostSpell},
    {1021, 1022, &SkyRockSpell},
    {1023, 1025, &TripleSkyRockSpell},
    {1101, 1101, &Rams_Dash},
    {1102, 1102, &Rams_ClawAttack},
    {1500, 1500, &Soulblade_FireSmash},
    {1501, 1501, &Soulblade_SwordRise},
    {1502, 1502, &Soulblade_SwordWind},
    {1600, 1600, &Orcthunder_Shout},
    {1601, 1601, &Orcthunder_GreatHammer},
    {1602, 1602, &Orcthunder_GivenBody},
    {1700, 1700, &SweetSheepSpell},
    {1701, 1701, &NaturalCureSpell},
    {1702, 1702, &IceFrozenSpell},
};

}  // namespace

const SpellEffect* SpellEffect::find(int spellId) {
    for (const Spells& row : kSpells) {
        if (spellId >= row.firstId && spellId <= row.lastId) return row.effect;
    }
    // For example 1010, which lies between two rows. `SpellManager::createHeroSpell` then starts
    // nothing.
    return nullptr;
}
