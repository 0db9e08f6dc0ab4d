/*
 * Turns a hero's cast into a `SpellEntity`, which then runs by itself until its effect.
 */
#include "Classes/war/SpellManager.h"

#include "Classes/war/Hero.h"
#include "Classes/war/SpellEntity.h"

SpellManager::SpellManager(BattleManager& battle) : BattleEntityManager(battle, 8, 0) {}

void SpellManager::createHeroSpell(Hero& caster, const SpellConfig& config, int level,
                                   const std::vector<SpellPoint>& points, const std::vector<Unit*>& units) {
    const SpellEffect* effect = SpellEffect::find(config.getId());
    const SpellConfig::LevelConfig* numbers = config.getLevelConfig(level);
    // Tested before anything is allocated. The caller learns nothing of a refusal:
    // `SpellLauncher::launchSpell` has taken the mana already and begins the cool-down all the
    // same.
    if (!effect || !numbers || !hasRoom()) return;
    // Points and units are copied, so the launcher may be aimed anew during the cast.
    addEntityToActive(new SpellEntity({.caster = caster,
                                       .config = config,
                                       .level = level,
                                       .numbers = *numbers,
                                       .points = points,
                                       .units = units,
                                       .attack = caster.getCurrentData().at},
                                      *effect));
}

void SpellManager::recycleEntity(Entity* entity) {
    destroyLater(entity);
}
