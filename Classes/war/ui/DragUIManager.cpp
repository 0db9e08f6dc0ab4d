/*
 * Holds the number of units the player may still place, by class, and passes each change on to the
 * button of that class. The init functions all go through initData, which replaces the counts but
 * does not touch the registered buttons, so these show the new numbers only after a later update.
 * initOwnArmyData alone also records what the player owns. followOwnArmy compares the present
 * stock with that record and applies just the difference, so units that are already placed are not
 * handed out again.
 */
#include "Classes/war/ui/DragUIManager.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataManager.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/ui/WarInfoData.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>

namespace {

constexpr int kLentInFirstFight = 7;

const ArmyInfo* getArmy(const std::shared_ptr<BattleLayout>& layout) {
    return layout ? layout->getArmyInfo().get() : nullptr;
}

}  // namespace

void DragUIManager::initData(const ArmyInfo* army, const Counts& counts) {
    m_counts = counts;
    // Marks the pool as lent. initOwnArmyData fills this only after its call to initData, as it
    // would be lost the other way round.
    m_owned.reset();
    if (!army) return;
    if (ClassType* hero = DataManager::SharedManager().getHeroType()) {
        // While the guard is being set, a hero who already stands on the field leaves none to
        // place.
        const bool isOnGuard = isForGuard() && m_controller->getBattleManager()->getLogicLeftHero();
        m_counts[hero] = isOnGuard ? 0 : 1;
    }
    // Counts that are already there stay as they are. A class that only the army has gets 0, which
    // is enough for isClassTypeAvailable to know it.
    for (const auto& unit : army->getUnits())
        m_counts.try_emplace(unit->getClassType(), 0);
}

void DragUIManager::initOwnArmyData() {
    const ArmyData& own = DataManager::SharedManager().getArmyData();
    initData(getArmy(own.getGuardLayout()), own.getAvailableUnits());
    m_owned = countOwnSoldiers();
}

void DragUIManager::initFirstTutoArmyData() {
    const ClassType* hero = DataManager::SharedManager().getHeroType();
    initData(
        hero ? getArmy(BattleConfigs::sharedConfigs()->getTutorialFormation(hero->toUnitType())) : nullptr,
        {{&ClassType::pikeman_none, kLentInFirstFight}, {&ClassType::orge_none, kLentInFirstFight}});
}

void DragUIManager::initUnitTaskArmyData(ClassType* type) {
    const UnitTaskFormationConfig& tasks = *BattleConfigs::sharedConfigs()->unitTaskFormation;
    const auto& layouts = tasks.getUnitTaskBattleLayout(type);
    initData(layouts.empty() ? nullptr : getArmy(layouts.front()), {{type, tasks.getTaskUnitsCount(type)}});
}

bool DragUIManager::isForGuard() const {
    return m_controller->getWarInfoData()->_fightType == WarInfoData::kSetLayout;
}

DragUIManager::Counts DragUIManager::countOwnSoldiers() const {
    const ArmyData& own = DataManager::SharedManager().getArmyData();
    Counts soldiers = own.getAvailableUnits();
    if (!isForGuard()) return soldiers;
    // Saving the guard moves soldiers between it and the camp.
    for (const auto& [type, count] : own.getGuardUnits()) {
        if (!type->isHero()) soldiers[type] += count;
    }
    return soldiers;
}

void DragUIManager::followOwnArmy() {
    if (!m_owned) return;
    Counts now = countOwnSoldiers();
    // A class that is new since the last look starts from 0, so its whole count is taken as a
    // gain.
    for (const auto& [type, count] : now)
        m_owned->try_emplace(type, 0);
    for (auto& [type, known] : *m_owned) {
        // A loss takes no more than is left in the pool. With 10 known, 6 now and 3 still to
        // place, the change is -3 and the known count becomes 7; the missing 1 is taken by a later
        // call, when a unit has come back to the pool.
        const int change = std::max(now[type] - known, -getCountByClassType(type));
        known += change;
        if (change != 0) updateWarriorCount(type, change);
    }
}

int DragUIManager::getCountByClassType(ClassType* type) const {
    const auto found = m_counts.find(type);
    return found == m_counts.end() ? 0 : found->second;
}

int DragUIManager::getCountByWarriorType(const GlobalType* kind) const {
    for (const auto& [type, count] : m_counts) {
        // The first match answers even when its count is 0; further classes of the same kind are
        // not asked.
        if (type->toUnitType() == kind) return count;
    }
    return 0;
}

void DragUIManager::updateWarriorCount(ClassType* type, int delta) {
    setWarriorCount(type, delta);
    if (DragWarriorUI* button = getDragWarriorUI(type)) button->setWarriorCount(m_counts[type]);
}

void DragUIManager::addDragWarriorUI(DragWarriorUI* button) {
    m_buttons[button->getClassType()] = button;
    // Adding 0 changes no count but makes the new button show the present one. A class that the
    // pool did not know gets an entry of 0.
    updateWarriorCount(button->getClassType(), 0);
}

DragWarriorUI* DragUIManager::getDragWarriorUI(ClassType* type) const {
    const auto found = type ? m_buttons.find(type) : m_buttons.end();
    return found == m_buttons.end() ? nullptr : found->second;
}
