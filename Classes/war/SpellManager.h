#pragma once

#include "Classes/war/BattleEntityManager.h"
#include "Classes/war/SpellPoint.h"

#include <vector>

class Hero;
class SpellConfig;
class Unit;

/// The spells that are being cast, 8 at most; one more has no effect.
class SpellManager : public BattleEntityManager {
public:
    explicit SpellManager(BattleManager& battle);

    /// The first point is that of spells with one. An unknown spell does nothing.
    void createHeroSpell(Hero& caster, const SpellConfig& config, int level,
                         const std::vector<SpellPoint>& points, const std::vector<Unit*>& units);
    void recycleEntity(Entity* entity) override;
};
