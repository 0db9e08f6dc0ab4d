/*
 * Runs one fighter as a state machine and keeps its stats, its bounds and its neighbours. Each
 * update adds to the time of the present state and calls its handler; waiting, moving, attacking
 * and suspending end in startNextState, which chooses between attacking, moving and waiting. State
 * changes mostly go through setState, which tells the listener. Damage that uses up the life leads
 * to toDead, where a unit that was not summoned leaves its neighbours' sets and joins those it
 * stood between. startFight has to come first, since it supplies the enemy army.
 */
#include "Classes/war/Unit.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/ArmTechs.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/Bonus.h"
#include "Classes/war/ClassAction.h"
#include "Classes/war/ClassActionManager.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/UnitListener.h"
#include "Classes/war/WallInfo.h"

#include <algorithm>
#include <cmath>

namespace {

// Keeps the set sorted and free of repeats, which rests on each unit having an order of its own:
// two with the same order could hide a repeat.
void insertInOrder(Unit::UnitSet& set, Unit* unit) {
    const auto place = std::lower_bound(set.begin(), set.end(), unit, Unit::ByOrder{});
    if (place == set.end() || *place != unit) set.insert(place, unit);
}

/// Adds to a stat that equipment may have raised: whoever comes near the maximum is at it.
void addUpToMaximum(float& value, float maximum, float amount) {
    value += amount;
    // Snaps without capping: with a maximum of 100, 99.9995 becomes 100, while 120 stays 120.
    if (std::fabs(value - maximum) < 0.001f) value = maximum;
}

}  // namespace

bool Unit::ByOrder::operator()(const Unit* left, const Unit* right) const {
    return left->m_order < right->m_order;
}

Unit::Unit(std::shared_ptr<UnitInfo> info, bool isLeft, BattleManager& battle, bool isSummoned)
    : m_info(std::move(info)),
      m_battle(battle),
      m_isLeft(isLeft),
      m_isSummoned(isSummoned),
      m_halfWidth(static_cast<float>(m_info->getWidth()) * 0.5f),
      m_halfHeight(static_cast<float>(m_info->getHeight()) * 0.5f) {
    m_current = UnitBattleData::createData(*m_info);
    if (isSummoned) {
        m_current.hp *= BattleConfigs::sharedConfigs()->summonGhostHp;
        m_current.at *= BattleConfigs::sharedConfigs()->summonGhostAp;
    }
    if (const auto* wall = dynamic_cast<const WallInfo*>(m_info.get())) {
        m_current.hp = static_cast<float>(wall->getLife());
    }
    if (!isLeft) m_current.mspd = -m_current.mspd;
    // Copied after the changes for summoned units, walls and the right side, so that deltaHp and
    // the other changes are measured against this unit's own full values.
    m_maximum = m_current;

    if (const ClassLevelConfig* level = getClassLevelConfig()) {
        m_rangeX = level->rangeX;
        m_rangeY = level->rangeY;
        m_attackSpeedFactor = level->aspd;
        m_moveSpeedFactor = level->mspd;
    }
    if (const UnitConfig* config = m_info->getUnitConfig()) {
        m_attackCycle = config->attackTime;
        if (!config->attackTimings.empty()) m_hitMoments = config->attackTimings;
    }
    m_army = battle.getArmy(isLeft);
    m_classAction = ClassActionManager::sharedManager()->getActionByClassType(getClassType());
}

Unit::~Unit() = default;

void Unit::startFight() {
    m_enemyArmy = m_army->getEnemy();
    toWait();
    if (m_listener) m_listener->onStartFight();
}

void Unit::update(float dt) {
    if (!isAlive()) return;
    if (m_isSummoned) m_summonLife -= dt;
    switch (m_state) {
        case kWait:
        case kSerial:
            m_stateTime += dt;
            waiting();
            break;
        case kMove:
            m_stateTime += dt * m_moveSpeedFactor;
            moving(dt * m_current.mspd);
            break;
        case kAttack:
            // With a factor of 1.6, a hit moment at 0.8 and a cycle of 2 are reached after 0.5 and
            // 1.25 seconds of battle.
            m_stateTime += dt * m_attackSpeedFactor;
            attacking();
            break;
        case kSuspended:
            m_stateTime += dt;
            suspending(dt);
            break;
        case kSpell:
        case kSpellFinished:
            m_stateTime += dt;
            spelling();
            break;
        default:
            break;
    }
    regenerate(dt, m_current.ahp, m_hpTimer, &Unit::autoHp);
    regenerate(dt, m_current.amp, m_mpTimer, &Unit::autoMp);
}

void Unit::regenerate(float dt, float amount, float& timer, void (Unit::*give)(float)) {
    if (amount == 0) return;
    timer += dt;
    if (timer < 1) return;
    timer = 0;
    (this->*give)(amount);
}

// --- What it does ---

void Unit::toAttack() {
    m_hitIndex = getBattleRandom().RandomIndex(static_cast<int>(m_hitMoments.size()));
    m_hitDone = false;
    setState(kAttack);  // last: the listener shows the attack that was drawn
}

void Unit::toSpell(SpellLauncher* /*launcher*/) {
    setState(kSpell);
}

// Goes round setState, so the time in the state runs on and the listener hears nothing.
void Unit::toSpellFinish() {
    if (isAlive()) m_state = kSpellFinished;
}

void Unit::toSuspend(int kind, float seconds) {
    if (m_suspend.toSupendState(kind, seconds)) setState(kSuspended);
}

void Unit::toDead() {
    m_current.hp = 0;
    m_suspend.reset();
    setState(kDead);
    // addFrontUnit and addBackUnit keep summoned units out of the neighbours' sets, so there are
    // no relations to undo here.
    if (m_isSummoned) {
        m_army->removeUnit(this);
        return;
    }
    m_army->addDead(this);
    leaveRelations();
    m_battle.getPickManager().startRedBlueItem(this);
}

void Unit::toWin() {
    if (!isAlive()) return;
    m_suspend.reset();
    setState(kWon);
}

void Unit::toLose() {
    if (!isAlive()) return;
    m_suspend.reset();
    setState(kLost);
}

void Unit::toSerial() {
    if (m_battle.getState() == BattleManager::kPrepared) setState(kSerial);
}

void Unit::setState(State state) {
    const State before = m_state;
    // Healing is only reported: the state, its time and the speed stay, so whatever the unit was
    // doing goes on.
    if (state != kHealing) {
        m_stateTime = 0;
        m_current.mspd = 0;
        m_state = state;
    }
    if (m_listener) m_listener->onStateChange(state, before);
}

void Unit::waiting() {
    if (m_stateTime > 0.1f) startNextState();
}

void Unit::moving(float distance) {
    setX(m_x + distance);
    // The time here runs at the move speed factor, so at factor 2 the unit looks for a target
    // again after 0.02 seconds.
    if (m_stateTime > 0.04f) startNextState();
}

void Unit::attacking() {
    if (m_stateTime > m_attackCycle) {
        m_state = kWait;  // without a word to the listener: the next attack usually follows at once
        startNextState();
    } else if (!m_hitDone && static_cast<double>(m_stateTime) > m_hitMoments[m_hitIndex]) {
        doAttack();
    }
}

void Unit::doAttack() {
    if (m_classAction) m_classAction->onUnitDoAttack(this);
    m_hitDone = true;
    if (m_listener) m_listener->onDoAttack();
}

void Unit::suspending(float dt) {
    if (!m_suspend.update(dt)) startNextState();
}

void Unit::startNextState() {
    if (isWall()) return;
    m_target = m_enemyArmy ? UnitHelper::getNearestTarget(this, m_enemyArmy->getRows()) : nullptr;
    // A nearest target of class rock_none is not attacked: the unit moves on as if it had none,
    // though m_target keeps it.
    if (m_target && m_target->getClassType() != &ClassType::rock_none) {
        toAttack();
        return;
    }
    const float speed = getMoveSpeed();
    if (speed == 0) {
        toWait();
    } else {
        toMove();
        // Has to follow the change of state, since setState clears the speed.
        m_current.mspd = speed;
    }
}

// --- Where it is ---

void Unit::setX(float x) {
    m_x = x;
    m_left = x - m_halfWidth;
    m_right = x + m_halfWidth;
    // The reach extends only to the front: at x 5 with a half width of 0.5 and a range of 2, a
    // left unit covers 4.5 to 7.5 and a right one 2.5 to 5.5.
    m_attackMinX = m_isLeft ? m_left : m_left - m_rangeX;
    m_attackMaxX = m_isLeft ? m_right + m_rangeX : m_right;
}

void Unit::setY(float y) {
    m_y = y;
    m_top = y + m_halfHeight;
    m_bottom = y - m_halfHeight;
    m_attackTop = m_top + m_rangeY;
    m_attackBottom = m_bottom - m_rangeY;
}

void Unit::setPosition(float x, float y) {
    setX(x);
    setY(y);
}

bool Unit::hitTest(float x, float y) const {
    return m_left <= x && x <= m_right && m_bottom <= y && y <= m_top;
}

float Unit::getFrontX() const {
    const int width = m_info->getWidth();
    // The formula below would put a width of 1 half a cell behind its centre. By integer division
    // a width of 2 gives 0.5 and one of 4 gives 1.5.
    if (width == 1) return m_x;
    const float offset = static_cast<float>(width / 2) - 0.5f;
    return m_isLeft ? m_x + offset : m_x - offset;
}

bool Unit::isAttackTop() const {
    return m_state == kAttack && m_target && m_top <= m_target->m_bottom;
}

bool Unit::isAttackBottom() const {
    return m_state == kAttack && m_target && m_bottom >= m_target->m_top;
}

// --- What it is worth ---

void Unit::damage(float amount) {
    if (!isInBattle()) return;
    // Takes at least 1, so that an amount of 0 or below neither heals nor goes without effect.
    deltaHp(-std::max(amount, 1.0f));
    if (!(m_current.hp > 0)) toDead();
}

void Unit::deltaHp(float amount) {
    m_current.hp = std::min(m_current.hp + amount, m_maximum.hp);
}

void Unit::deltaMp(float amount) {
    m_current.mp = std::min(m_current.mp + amount, m_maximum.mp);
}

void Unit::deltaDefence(float amount) {
    addUpToMaximum(m_current.ar, m_maximum.ar, amount);
}

void Unit::deltaAttack(float amount) {
    addUpToMaximum(m_current.at, m_maximum.at, amount);
}

// Returns what was really added, so that a caller can take back exactly that: at 2.5, asking for 1
// adds and returns 0.5.
float Unit::deltaAttackSpeed(float amount) {
    if (m_attackSpeedFactor + amount >= 3) amount = 3 - m_attackSpeedFactor;
    m_attackSpeedFactor += amount;
    return amount;
}

float Unit::deltaMoveSpeed(float amount) {
    m_moveSpeedFactor = std::clamp(m_moveSpeedFactor + amount, 0.1f, 3.0f);
    return amount;
}

void Unit::autoHp(float amount) {
    if (amount < 0 ? m_current.hp >= 1 : m_current.hp < m_maximum.hp) deltaHp(amount);
}

void Unit::autoMp(float amount) {
    if (amount < 0 ? m_current.mp >= 1 : m_current.mp < m_maximum.mp) deltaMp(amount);
}

void Unit::weakenSuspend() {
    m_suspend.weakenSuspend();
    if (m_listener) m_listener->onWeakenSuspend();
}

void Unit::useBonus(const BonusSet& totems) {
    if (m_isSummoned) return;
    // Both sets change, or a raised value would be cut back to the old maximum by deltaHp or
    // deltaMp.
    totems.affect(getClassType(), &m_current);
    totems.affect(getClassType(), &m_maximum);
}

void Unit::useArmTech(const ArmTechs& techs) {
    if (m_isSummoned) return;
    techs.affect(getClassType(), &m_current);
    techs.affect(getClassType(), &m_maximum);
}

// Each living unit in front is given the speed that the ones before it have left, until that is 0.
// Summoned units are not held up by anyone.
float Unit::getMoveSpeed() const {
    float speed = getMaxMoveSpeed();
    if (m_isSummoned) return speed;
    for (const Unit* front : m_front) {
        if (speed == 0) break;
        if (front->isAlive()) speed = UnitHelper::getMoveSpeed(this, front, speed);
    }
    return speed;
}

float Unit::getExternalAttack() const {
    // Taken from the maximum, because deltaAttack changes only the current value: a maximum of 120
    // over a base of 100 gives 20.
    return std::max(m_maximum.at - m_info->getAttack(), 0.0f);
}

void Unit::addAbilityProp(AbilityType* type, float chance) {
    if (!(chance > 0)) return;
    auto place = m_abilityChances.begin();
    // Keeps the list in falling order of id with one entry per type; getAbilityTypeProp depends on
    // that order. Chances of the same type add up, so 0.1 and 0.2 become 0.3.
    while (place != m_abilityChances.end() && place->first->id > type->id)
        ++place;
    if (place == m_abilityChances.end() || place->first != type) {
        place = m_abilityChances.insert(place, {type, 0.0f});
    }
    place->second += chance;
}

float Unit::getAbiliTypeValue(AbilityType* type) const {
    for (const auto& [ability, chance] : m_abilityChances) {
        if (ability == type) return chance;
    }
    return 0;
}

AbilityType* Unit::getAbilityTypeProp() {
    for (const auto& [ability, chance] : m_abilityChances) {
        // Anything but fr and stun is returned without a draw, whatever its chance, and hides what
        // comes after it. Those two draw, and on a miss the search goes on.
        if (ability != &AbilityType::fr && ability != &AbilityType::stun) return ability;
        if (getBattleRandom().RandomBoolean(chance)) return ability;
    }
    return nullptr;
}

// --- Who it is ---

bool Unit::isWall() const {
    return m_info->isWall();
}

bool Unit::isUnit() const {
    return m_info->isUnit();
}

bool Unit::isHero() const {
    return m_info->isHero();
}

ClassType* Unit::getClassType() const {
    return m_info->getClassType();
}

const ClassLevelConfig* Unit::getClassLevelConfig() const {
    return m_info->getClassLevelConfig();
}

BattleRandom& Unit::getBattleRandom() const {
    return m_battle.getRandom();
}

SkillActionManager& Unit::getSkillManager() const {
    return m_battle.getSkillManager();
}

ThrownManager& Unit::getThrownManager() const {
    return m_battle.getThrownManager();
}

// --- Who stands around it ---

void Unit::addFrontUnit(Unit* unit) {
    if (unit != this && !m_isSummoned && !unit->m_isSummoned) insertInOrder(m_front, unit);
}

void Unit::addBackUnit(Unit* unit) {
    if (unit != this && !m_isSummoned && !unit->m_isSummoned) insertInOrder(m_back, unit);
}

void Unit::leaveRelations() {
    for (Unit* front : m_front) {
        std::erase(front->m_front, this);  // an enemy has this unit in front of it too
        std::erase(front->m_back, this);
    }
    for (Unit* back : m_back)
        std::erase(back->m_front, this);

    // Its own sets stay: a shot that is still under way looks for who stood behind it.
    for (Unit* front : m_front) {
        // Closes the gap: when B falls between A in front and C behind, C gets A in front, and A
        // gets C behind it or, as an enemy, in front of it. Pairs that are linked already are not
        // doubled, thanks to insertInOrder.
        for (Unit* back : m_back) {
            if (!UnitHelper::isYIntersect(front, back)) continue;
            if (front->m_isLeft == back->m_isLeft) {
                front->addBackUnit(back);
            } else {
                front->addFrontUnit(back);
            }
            back->addFrontUnit(front);
        }
    }
}

void Unit::removeFromBattle() {
    // Unlike toDead, this calls neither setState nor leaveRelations.
    m_army->removeUnit(this);
}
