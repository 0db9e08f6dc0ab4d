/*
 * Keeps one side's units in rows sorted by column, readies them for the fight, advances them and
 * decides when the side has lost. The rows own their units through plain pointers, while the
 * living and dead lists, the wall and the hero only point at them. A record is loaded first, then
 * startFight links the units and fills the living list, and only then may update run, since an
 * empty living list counts as defeat. Removed summoned units move to a list that keeps them until
 * the army itself goes.
 */
#include "Classes/war/UnitArmy.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleListener.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroAI.h"
#include "Classes/war/UnitCreator.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>

UnitArmy::UnitArmy(BattleManager& battle, bool isLeft)
    : m_battle(battle), m_isLeft(isLeft), m_bonuses(isLeft), m_techs(isLeft) {
    for (CompactArray<Unit>& row : m_rows)
        row.setCapacity(kRowCapacity);
}

// Only units still in a row are deleted here; the removed summoned ones free themselves with their
// list.
UnitArmy::~UnitArmy() {
    for (const CompactArray<Unit>& row : m_rows) {
        for (const Unit* unit : row)
            delete unit;
    }
}

void UnitArmy::initWithArmyInfo(const ArmyInfo& info) {
    // Totems and technologies have to be in place before the units, because addUnit applies both
    // to each unit it places.
    auto& totems = m_bonuses.getBonuses();
    totems.clear();
    // A null entry is kept, so the totems behind it keep their index.
    for (const auto& totem : info.getBonuses())
        totems.push_back(totem ? std::make_shared<Bonus>(totem) : nullptr);
    // The player's own levels are already here when the next wave's army comes without any.
    for (const auto& [type, level] : info.getArmTechs().getLevels()) {
        // With level 3 here and 2 in the record, 3 stays.
        int& known = m_techs.getLevels()[type];
        known = std::max(known, level);
    }
    const auto& units = info.getUnits();
    for (auto unit = units.rbegin(); unit != units.rend(); ++unit)
        addUnit(UnitCreator::createUnit(*unit, m_isLeft, m_battle));
    if (BattleListener* listener = m_battle.getListener()) listener->onBattle_TotemChanged(&m_bonuses);
}

Unit* UnitArmy::addUnit(std::unique_ptr<Unit> added) {
    const UnitInfo& info = *added->getUnitInfo();
    // On both early returns the argument still owns the unit and deletes it.
    if (info.getRow() < 0 || info.getRow() >= kRows) return nullptr;
    CompactArray<Unit>& row = m_rows[info.getRow()];
    // Armies are added from their last unit on. Of two in one cell the later one therefore goes before, or a
    // recording would swap them each time it is played.
    const int from = info.getColumn() + (added->isSummoned() ? 1 : 0);
    // The row stays in ascending order of column. With columns 2, 5, 5 a new unit of column 5 goes
    // to index 1, but a summoned one looks for 6 and goes behind both, to index 3.
    const auto place = std::find_if(row.begin(), row.end(), [from](const Unit* other) {
        return other->getUnitInfo()->getColumn() >= from;
    });
    if (!row.insert(static_cast<int>(place - row.begin()), added.get())) return nullptr;
    // The row owns the unit from here on, so ownership is given up only after the insertion has
    // succeeded.
    Unit* const unit = added.release();

    unit->setLeft(UnitHelper::leftGridToBattleLeft(info.getColumn(), info.getWidth(), m_isLeft));
    unit->setBottom(static_cast<float>(info.getRow()));
    if (unit->isWall()) m_wall = unit;
    if (auto* hero = dynamic_cast<Hero*>(unit)) {
        m_hero = hero;
        hero->setHeroAI(std::make_unique<HeroAI>(*hero));
    }
    unit->useArmTech(m_techs);
    unit->useBonus(m_bonuses);
    if (unit->isSummoned()) unit->setOrder(m_battle.takeUnitOrder());
    // Told last, so the listener meets a unit that has its place, its bonuses and its order.
    if (BattleListener* listener = m_battle.getListener()) listener->onBattle_AddUnit(unit);
    return unit;
}

// Links the whole army before its first unit starts. The wall takes part but is not listed as
// living, so a side with nothing but its wall left has lost.
void UnitArmy::startFight() {
    m_state = kFighting;
    for (const CompactArray<Unit>& row : m_rows) {
        for (int i = row.getCount() - 1; i >= 0; --i)
            setUnitFrontBack(row[i]);
    }
    for (const CompactArray<Unit>& row : m_rows) {
        for (Unit* unit : row) {
            unit->startFight();
            if (!unit->isWall()) m_living.push_back(unit);
        }
    }
}

/// Who can stand in the unit's way: in each row the next of its own side and the first of the enemy's.
void UnitArmy::setUnitFrontBack(Unit* unit) {
    if (unit->isWall()) return;
    const auto blocks = [unit](const Unit* other) {
        return !other->isWall() && UnitHelper::isYIntersect(unit, other);
    };
    for (const CompactArray<Unit>& row : m_rows) {
        // Lower columns stand nearer to the enemy. From the end of the row, the first unit with a
        // lower column is the closest one in front: for column 4 in a row of 1, 3, 6 that is 3,
        // and the break leaves 1 out.
        for (int i = row.getCount() - 1; i >= 0; --i) {
            Unit* const other = row[i];
            if (other == unit || !blocks(other) || !UnitHelper::isInFrontSource(unit, other)) continue;
            unit->addFrontUnit(other);
            other->addBackUnit(unit);
            break;
        }
    }
    if (!m_enemy) return;
    for (const CompactArray<Unit>& row : m_enemy->m_rows) {
        // Enemy rows are searched from their lowest column, so this finds the foremost one at the
        // unit's height. Each of the two then has the other in front.
        const auto enemy = std::find_if(row.begin(), row.end(), blocks);
        if (enemy == row.end()) continue;
        unit->addFrontUnit(*enemy);
        (*enemy)->addFrontUnit(unit);
    }
}

void UnitArmy::update(float dt) {
    if (m_state != kFighting) return;
    for (const CompactArray<Unit>& row : m_rows) {
        // Goes by index and reads the count anew, as an iterator would not survive a change of the
        // row during a unit's update.
        for (int i = 0; i < row.getCount(); ++i) {
            Unit* const unit = row[i];
            unit->update(dt);
            const bool expired = unit->isSummoned() && unit->getSummonLife() <= 0;
            // A suspended unit outlives its time until the suspension ends. The expired ones die
            // after the loop, once the rows have been walked.
            if (expired && unit->getState() != Unit::kSuspended) m_expired.push_back(unit);
        }
    }
    for (Unit* unit : m_expired)
        unit->toDead();
    m_expired.clear();
    // Without a wall only the living units decide.
    const bool wallFell = m_wall && !m_wall->isAlive();
    if (wallFell || m_living.empty()) m_state = kLostState;
}

void UnitArmy::win() {
    end(kWonState, &Unit::toWin);
}

void UnitArmy::lose() {
    end(kLostState, &Unit::toLose);
}

// Summoned units get no final state: they disappear from the listener's view but stay in their
// row, which still owns them.
void UnitArmy::end(State state, void (Unit::*tell)()) {
    m_state = state;
    BattleListener* const listener = m_battle.getListener();
    for (const CompactArray<Unit>& row : m_rows) {
        for (Unit* unit : row) {
            if (!unit->isSummoned()) {
                (unit->*tell)();
                continue;
            }
            if (listener) listener->onBattle_RemoveUnit(unit);
            unit->setListener(nullptr);
        }
    }
}

void UnitArmy::addDead(Unit* unit) {
    if (UnitHelper::isUnitCountToDead(unit)) m_dead.push_back(unit);
    // Done for every unit, also one that does not count as dead, because update reads defeat from
    // this list.
    std::erase(m_living, unit);
}

void UnitArmy::removeUnit(Unit* unit) {
    // The record may have been moved since, so its row tells nothing.
    const auto remove = [unit](CompactArray<Unit>& row) { return row.remove(unit); };
    // The search stops at the row that held the unit. If none did, nothing else is touched.
    if (std::none_of(m_rows.begin(), m_rows.end(), remove)) return;
    // Deletes the unit when the function ends, after its neighbours are relinked and the listener
    // has been told.
    std::unique_ptr<Unit> removed(unit);
    unit->leaveRelations();
    if (BattleListener* listener = m_battle.getListener()) listener->onBattle_RemoveUnit(unit);
    unit->setListener(nullptr);
    if (unit == m_hero) m_hero = nullptr;
    if (unit == m_wall) m_wall = nullptr;
    // Others may still aim at a summoned unit.
    if (unit->isSummoned()) m_removed.push_back(std::move(removed));
}

std::shared_ptr<ArmyInfo> UnitArmy::getArmyInfo() const {
    auto info = std::make_shared<ArmyInfo>();
    for (const CompactArray<Unit>& row : m_rows) {
        for (const Unit* unit : row) {
            // A unit counts by being in a row, whether or not it is alive.
            if (!unit->isSummoned()) info->addUnitInfo(unit->getUnitInfo());
        }
    }
    for (const auto& totem : m_bonuses.getBonuses()) {
        // Empty totem places are dropped here, so indexes may differ from those in the army.
        if (totem) info->addBonusInfo(totem->getInfo());
    }
    info->getArmTechs().getLevels() = m_techs.getLevels();
    return info;
}
