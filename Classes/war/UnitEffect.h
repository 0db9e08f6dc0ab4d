#pragma once

/// What the battle asks to be shown on a unit, see `UnitListener::onAddEffect`.
struct UnitEffect {
    enum Id : int {
        kNone = 0,
        kSting = 1,  ///< a shot that goes on to those behind
        kLifePotion = 4,
        kManaPotion = 5,
        kEncouraged = 20,  ///< by the war roar
        kBlocked = 22,
        kImmune = 23,
        kDodged = 24,
        kBurning = 41,
        kPoisoned = 42,
    };
};
