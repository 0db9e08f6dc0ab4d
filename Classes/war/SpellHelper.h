#pragma once

#include "Classes/war/SpellPoint.h"

#include <vector>

class Hero;
class Unit;

/// What a cast is aimed at.
struct SpellAiResult {
    bool byUnits = false;  ///< at units, else at points
    std::vector<SpellPoint> points;
    std::vector<Unit*> units;
    float x = 0;
    float y = 0;
};

/// Whom a spell reaches, and where it hits most. Walls are never reached.
class SpellHelper {
public:
    [[nodiscard]] static std::vector<Unit*> getRoundTargets(Unit* caster, float range, bool forSelf);
    [[nodiscard]] static std::vector<Unit*> getRangeTargets(Unit* caster, float x, float y, float range,
                                                            bool forSelf);
    [[nodiscard]] static std::vector<Unit*> getFrontTargets(Unit* caster, float range);
    [[nodiscard]] static std::vector<Unit*> getSpellTargets(Unit* caster, int spellId, int level, float x,
                                                            float y);
    /// False when it hits nobody anywhere.
    static bool getSpellTargetsByDenseExtent(Unit* caster, int spellId, int level, SpellAiResult& result);
    /// What a cast at this point is aimed at: the point, the units around it, the one nearest to it, the hero
    /// itself, or the places where it hits most.
    [[nodiscard]] static SpellAiResult getAim(Hero* hero, int spellId, int level, SpellPoint point);
    /// What a hero that casts by itself aims at; draws once when it picks one of several.
    static bool getSpellTargetForEnemyAI(Hero* hero, int spellId, int level, SpellAiResult& result);
};
