/*
 * Builds a hero from its info and runs its spells, bottles and self-casting beside what Unit does.
 * The constructor adds spells and then equipment to the current stats. From then on update drives
 * the launchers, the AI and the bottles, while toSpell and spelling mark the start and end of a
 * cast. Casts and bottles asked for from outside are not carried out here but posted to the battle
 * as inputs.
 */
#include "Classes/war/Hero.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/war/BattleInput.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/HeroAI.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/UnitHelper.h"

#include <algorithm>
#include <cmath>

namespace {

/// What a spell that is always at work raises.
constexpr std::pair<int, AbilityType*> kPassiveSpells[] = {
    {1010, &AbilityType::cd}, {1011, &AbilityType::miss}, {1012, &AbilityType::crt}};

/// The stats of abilities with a list of values. Life and mana rise by whole points.
constexpr std::pair<AbilityType*, float UnitBattleData::*> kListStats[] = {
    {&AbilityType::hp, &UnitBattleData::hp},   {&AbilityType::mp, &UnitBattleData::mp},
    {&AbilityType::crt, &UnitBattleData::crt}, {&AbilityType::rhm, &UnitBattleData::rhm},
    {&AbilityType::ext, &UnitBattleData::ext}, {&AbilityType::miss, &UnitBattleData::miss},
    {&AbilityType::cd, &UnitBattleData::cd},   {&AbilityType::aspd, &UnitBattleData::aspd},
    {&AbilityType::erg, &UnitBattleData::erg}};

}  // namespace

Hero::Hero(const std::shared_ptr<HeroInfo>& info, bool isLeft, BattleManager& battle)
    : Unit(info, isLeft, battle, false), m_heroInfo(info), m_hosting(!isLeft) {
    initSpells();
    if (!info->getEquipData().empty()) initEquips();
    m_hpItem.fill(info->getRedCount());
    m_mpItem.fill(info->getBlueCount());
}

Hero::~Hero() = default;

void Hero::initSpells() {
    const std::vector<int>& spells = m_heroInfo->getSpells();
    // The list holds pairs of spell id and level; a last id without a level is ignored.
    for (std::size_t i = 0; i + 1 < spells.size(); i += 2) {
        const SpellConfig* config = BattleConfigs::sharedConfigs()->getSpellConfig(spells[i]);
        const SpellConfig::LevelConfig* level = config ? config->getLevelConfig(spells[i + 1]) : nullptr;
        // A spell or level that the configuration does not know gets no launcher, so places in
        // m_launchers can differ from those in the list.
        if (!level) continue;
        m_launchers.push_back(std::make_unique<SpellLauncher>(*this, spells[i], spells[i + 1], *config));
        for (const auto& [id, ability] : kPassiveSpells) {
            if (id == spells[i] && config->isPassive()) addAbility(ability, level->value);
        }
    }
}

void Hero::initEquips() {
    m_equips = m_heroInfo->getEquips();
    for (const auto& equip : m_equips) {
        for (const Ability& ability : equip->getAbilities())
            addAbility(ability);
    }
    // Needs m_equips filled, because getActiveEquipsID reads the worn pieces from there.
    for (const Ability* ability :
         UnitHelper::getSetBonusAbilities(m_heroInfo->getUnitType(), getActiveEquipsID()))
        addAbility(*ability);

    // Copied only after all equipment has counted, so that full life and mana include it; isWeak
    // and the AI measure against this.
    m_maximum = m_current.getCopy();
    // What its blows can do besides hurting.
    addAbilityProp(&AbilityType::stun, m_current.stun);
    addAbilityProp(&AbilityType::fire, m_current.fire);
    addAbilityProp(&AbilityType::fr, m_current.fr);
    addAbilityProp(&AbilityType::poi, m_current.poi);
}

// The two speeds go through Unit's own functions; other stats are changed in the data directly.
void Hero::addAbility(AbilityType* type, float value) {
    if (type == &AbilityType::aspd) {
        deltaAttackSpeed(value);
    } else if (type == &AbilityType::mspd) {
        deltaMoveSpeed(value);
    } else {
        m_current.updateData({type, value});
    }
}

void Hero::addAbility(const Ability& ability) {
    if (ability.values.empty()) return addAbility(ability.type, ability.value);
    // A rise of 12.7 adds 12 to life, but the full 12.7 to energy. An ability that is not in
    // kListStats adds nothing.
    const bool isWhole = ability.type == &AbilityType::hp || ability.type == &AbilityType::mp;
    const float value = ability.getValue();
    for (const auto& [type, stat] : kListStats) {
        if (type == ability.type) m_current.*stat += isWhole ? std::trunc(value) : value;
    }
}

// Of three spells the first is ready, the second cools down with 0.5 and the third with 0. A ram
// gets 0 for all three, so none of its spells starts ready.
void Hero::startFight() {
    const bool isRam = getClassType() == &ClassType::rams_none;
    for (std::size_t i = 0; i < m_launchers.size(); ++i) {
        if (i == 0 && !isRam) {
            m_launchers[i]->toReady();
        } else {
            m_launchers[i]->toCoolDown(i == 1 && !isRam ? 0.5f : 0.0f);
        }
    }
    m_hpItem.startFight();
    m_mpItem.startFight();
    Unit::startFight();
}

void Hero::update(float dt) {
    Unit::update(dt);
    // Asked after Unit's update, which may have ended the hero's life in this very tick.
    if (!isAlive()) return;
    for (const auto& launcher : m_launchers)
        launcher->update(dt);
    // Launchers run on outside the battle, but the AI and the bottles do not.
    if (!isInBattle()) return;
    if (m_ai && m_hosting) m_ai->update(dt);
    m_hpItem.update(dt);
    m_mpItem.update(dt);
}

void Hero::toSpell(SpellLauncher* launcher) {
    // Launcher and duration are set first, so they are in place for whatever Unit::toSpell sets
    // going.
    m_currentLauncher = launcher;
    m_spellTime = launcher->getConfig().getDuration();
    Unit::toSpell(launcher);
}

void Hero::spelling() {
    // The limit is read anew each time, which lets extendSpellTime work during a cast: 1.5 seconds
    // extended by 1 end after 2.5.
    if (getStateTime() <= m_spellTime) return;
    startNextState();
    m_currentLauncher = nullptr;
}

void Hero::toDead() {
    Unit::toDead();
    // Only the death of the left hero stops the pick manager.
    if (isLeft()) getBattle().getPickManager().setStopUpdate(true);
}

// The level is not sent; the input names only side, spell and point.
void Hero::postLaunchSpell(int spellId, int /*level*/, float x, float y) {
    getBattle().postBattleInput(std::make_shared<HeroSpellInput>(isLeft(), spellId, x, y));
}

void Hero::postUseHeroItem(bool isHp) {
    getBattle().postBattleInput(std::make_shared<UseHeroItemInput>(isLeft(), isHp));
}

SpellLauncher* Hero::getHeroSpell(int spellId) const {
    const auto found = std::find_if(m_launchers.begin(), m_launchers.end(), [spellId](const auto& launcher) {
        return launcher->getSpellID() == spellId;
    });
    return found == m_launchers.end() ? nullptr : found->get();
}

void Hero::setHeroAI(std::unique_ptr<HeroAI> ai) {
    m_ai = std::move(ai);
}

void Hero::setSpellHosing(bool hosting) {
    // Kept here as well as in the AI, because there may be no AI yet; update asks this flag before
    // it calls one.
    m_hosting = hosting;
    if (m_ai) m_ai->setEnabled(hosting);
}

bool Hero::isWeak() const {
    // Strictly below 30 percent: of 200 life, 59 is weak and 60 is not.
    return m_current.hp / m_maximum.hp < 0.3f;
}

std::vector<int> Hero::getActiveEquipsID() const {
    std::vector<int> ids;
    for (const auto& equip : m_equips)
        ids.push_back(equip->getLookId());
    return ids;
}
