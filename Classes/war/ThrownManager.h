#pragma once

#include "Classes/war/BattleEntityManager.h"

#include <vector>

class Hero;
class Unit;

/// The projectiles in flight, 128 at most; one more is not thrown.
class ThrownManager : public BattleEntityManager {
public:
    enum Kind {
        kShooterNone,
        kShooterArrow,
        kShooterSting,
        kGoblinNone,
        kEntsNone,
        kCoperNone,
        kMageNone,
        kSoulbladeNone,
        kMagisterNone,
        kMedusaNone,
        kSkullshootNone,
        kFarslimeNone,
        kRamsNone,
        kAirStrikes,
        kKindCount,
    };

    explicit ThrownManager(BattleManager& battle);

    /// A shot of a class that has a row in "weapon.conf"; otherwise nothing is thrown or drawn.
    void startThrownNone(Kind kind, Unit* thrower, Unit* target);
    /// Goes on to `chainLength` units behind the target, each hit `chainDelay` later than the one before.
    void startShootSting(Unit* thrower, Unit* target, int chainLength, float chainFactor, float chainDelay);
    void startAirStrikes(Unit* caster, int spellId, int level, float damage, float x, float y, float delay);
    void startSoulbladeNone(Hero* hero, const std::vector<Unit*>& targets, float damage, float reach);

private:
    /// One to start: used before, or new.
    template <class T>
    [[nodiscard]] T* take(Kind kind);
};
