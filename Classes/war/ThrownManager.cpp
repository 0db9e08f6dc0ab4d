/*
 * Hands out projectiles and puts them in flight. Each start method first makes sure that there is
 * room and, for shots that need one, a weapon with an offset, so that a refused shot changes
 * nothing. It then takes a projectile of the wanted kind, used before or new, starts it and adds
 * it to the active ones. Since a used one brings its old fields along, starting has to set
 * whatever the flight depends on.
 */
#include "Classes/war/ThrownManager.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ThrownAirStrikes.h"
#include "Classes/war/ThrownGravity.h"
#include "Classes/war/ThrownRamsNone.h"
#include "Classes/war/ThrownShooterSting.h"
#include "Classes/war/ThrownSoulbladeNone.h"

namespace {

/// Null for a class that has nothing to throw.
const ThrownConfig* weaponOf(const Unit* thrower) {
    const ThrownConfig* weapon = BattleConfigs::sharedConfigs()->getThrownConfig(thrower->getClassType());
    return weapon && !weapon->offsets.empty() ? weapon : nullptr;
}

Thrown* create(ThrownManager::Kind kind) {
    switch (kind) {
        case ThrownManager::kShooterNone:
        case ThrownManager::kMageNone:
        case ThrownManager::kMagisterNone:
        case ThrownManager::kMedusaNone:
            return new ThrownLine;
        case ThrownManager::kShooterArrow:
            return new ThrownGravity(true);
        case ThrownManager::kShooterSting:
            return new ThrownShooterSting;
        case ThrownManager::kSoulbladeNone:
            return new ThrownSoulbladeNone;
        case ThrownManager::kRamsNone:
            return new ThrownRamsNone;
        case ThrownManager::kAirStrikes:
            return new ThrownAirStrikes;
        // kGoblinNone, kEntsNone, kCoperNone, kSkullshootNone and kFarslimeNone end up here.
        default:
            return new ThrownBezier;
    }
}

}  // namespace

ThrownManager::ThrownManager(BattleManager& battle) : BattleEntityManager(battle, 128, 64) {}

template <class T>
T* ThrownManager::take(Kind kind) {
    if (T* used = fetchEntity<T>(kind)) return used;
    Thrown* thrown = create(kind);
    thrown->id = kind;
    thrown->setBattleManager(&getBattle());
    // The cast is unchecked: T must be the class that create makes for this kind, or a base of it.
    return static_cast<T*>(thrown);
}

void ThrownManager::startThrownNone(Kind kind, Unit* thrower, Unit* target) {
    const ThrownConfig* weapon = weaponOf(thrower);
    if (!weapon || !hasRoom()) return;
    auto* thrown = take<Thrown>(kind);
    thrown->start(thrower, target, *weapon);
    addEntityToActive(thrown);
}

void ThrownManager::startShootSting(Unit* thrower, Unit* target, int chainLength, float chainFactor,
                                    float chainDelay) {
    const ThrownConfig* weapon = weaponOf(thrower);
    if (!weapon || !hasRoom()) return;
    auto* sting = take<ThrownShooterSting>(kShooterSting);
    sting->start(thrower, target, *weapon);
    // The start does not touch the chain, so it is set for each shot; a used sting would otherwise
    // keep the chain of its last one.
    sting->setChain(chainLength, chainFactor, chainDelay);
    addEntityToActive(sting);
}

void ThrownManager::startAirStrikes(Unit* caster, int spellId, int level, float damage, float x, float y,
                                    float delay) {
    if (!hasRoom()) return;
    auto* shell = take<ThrownAirStrikes>(kAirStrikes);
    // No weapon is looked up, because the shell has its own starting point and flight time.
    shell->startAt({x, y}, caster, spellId, level, damage, delay);
    addEntityToActive(shell);
}

void ThrownManager::startSoulbladeNone(Hero* hero, const std::vector<Unit*>& targets, float damage,
                                       float reach) {
    const ThrownConfig* weapon = weaponOf(hero);
    // Without speed it would never come back, and the hero could not be hurt for ever.
    if (!weapon || !(weapon->speed > 0) || !hasRoom()) return;
    auto* wind = take<ThrownSoulbladeNone>(kSoulbladeNone);
    wind->startSweep(hero, *weapon, targets, damage, reach);
    addEntityToActive(wind);
}
