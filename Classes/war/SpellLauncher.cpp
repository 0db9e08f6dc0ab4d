/*
 * Keeps the cool-down of one spell of a hero and casts it. `update` counts only while cooling down
 * and then turns to ready; `launchSpell` pays, casts and starts the cool-down again. It checks
 * neither state nor mana, so the caller must do so and call `aim` first.
 */
#include "Classes/war/SpellLauncher.h"

#include "Classes/configs/SpellConfig.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellManager.h"

SpellLauncher::SpellLauncher(Hero& hero, int spellId, int level, const SpellConfig& config)
    : m_hero(hero), m_spellId(spellId), m_level(level), m_config(config) {}

void SpellLauncher::update(float dt) {
    if (m_state != kCoolingDown) return;
    m_elapsed += dt;
    if (m_elapsed >= getSpellCDTime()) toReady();
}

void SpellLauncher::toIdleState() {
    m_elapsed = 0;
    m_state = kIdle;
}

void SpellLauncher::toCoolDown(float done) {
    // A share of 0.25 of 12 seconds starts the clock at 3.
    m_elapsed = getSpellCDTime() * done;
    m_state = kCoolingDown;
}

void SpellLauncher::toReady() {
    m_elapsed = 0;
    m_state = kReady;
}

void SpellLauncher::aim(std::vector<SpellPoint> points, std::vector<Unit*> units) {
    m_points = std::move(points);
    m_units = std::move(units);
}

void SpellLauncher::launchSpell() {
    m_hero.deltaMp(static_cast<float>(-getCostMp()));
    m_hero.toSpell(this);
    m_hero.getBattle().getSpellManager().createHeroSpell(m_hero, m_config, m_level, m_points, m_units);
    toCoolDown(0);
}

float SpellLauncher::getSpellRange() const {
    return m_config.getRange(m_level);
}

float SpellLauncher::getSpellCDTime() const {
    // Worked out at each call, so a change of `cd` acts on a running cool-down too: 0.2 turns 10
    // seconds into 8.
    return (1 - m_hero.getCurrentData().cd) * m_config.getCoolDown();
}

float SpellLauncher::getPercent() const {
    if (m_state != kCoolingDown) return m_state == kReady ? 1.0f : 0.0f;
    const float time = getSpellCDTime();
    // Without any cool-down the share is 1, which avoids dividing by zero.
    return time > 0 ? m_elapsed / time : 1;
}

bool SpellLauncher::isTap() const {
    return m_config.isTap();
}

bool SpellLauncher::isDrag() const {
    return m_config.isDrag();
}

bool SpellLauncher::isPassive() const {
    return m_config.isPassive();
}

int SpellLauncher::getCostMp() const {
    const SpellConfig::LevelConfig* level = m_config.getLevelConfig(m_level);
    return level ? static_cast<int>(level->mana) : 0;
}
