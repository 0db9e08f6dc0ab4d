/*
 * Checks, reads and writes an army as rows of numbers, each beginning with a class id. `check`
 * returns a text for the first fault it meets, or an empty one; `initiate` builds the objects and
 * silently skips rows that it cannot place. Both rest on `readClass` and `isOnField`, so they
 * agree on which rows are usable. Units, hero and wall share `m_units`, with the hero also held in
 * `m_hero`; totems and technologies are kept apart.
 */
#include "Classes/war/ArmyInfo.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/WallInfo.h"

#include <algorithm>
#include <array>

namespace {

using Row = std::vector<int>;

constexpr int kColumns = 7;

/// The class of the row's record, or null when there is none that an army can have or the row is too short.
ClassType* readClass(const Row& row) {
    ClassType* const type = row.empty() ? nullptr : ClassType::Get(row[0]);
    if (!type) return nullptr;
    if (type->isTotem() || type == &ClassType::arm_tech) return type;
    if (type->isWall()) return row.size() >= 2 ? type : nullptr;
    // A unit needs four numbers: class, level, column and row. The callers rely on this and read
    // up to `row[3]` without looking at the length again.
    return type->isUnit() && row.size() >= 4 ? type : nullptr;
}

/// Whether the row of a unit places it where an army can stand.
bool isOnField(const Row& row) {
    // Needs a row that `readClass` has accepted as a unit. Columns run from 0 to 6.
    return row[2] >= 0 && row[2] < kColumns && row[3] >= 0 && row[3] < UnitArmy::kRows;
}

std::string checkSpells(const std::vector<int>& spells) {
    // Spells come as pairs of id and level. Refusing an odd count here is what lets the loop read
    // `spells[i + 1]`.
    if (spells.size() % 2 != 0) return "a spell without a level";
    for (std::size_t i = 0; i < spells.size(); i += 2) {
        const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(spells[i]);
        if (!spell || !spell->getLevelConfig(spells[i + 1])) return "an unknown spell or level";
    }
    return {};
}

std::string checkEquipment(const std::vector<int>& data) {
    // The first number counts the pieces of equipment; each is a type id, then a length that
    // includes itself, then the values. In {1, 7, 3, 40, 50} the type is 7 and the length 3 covers
    // 3, 40 and 50, so the index goes from 1 to 5, the end.
    std::size_t index = 1;
    for (int rest = data.empty() ? 0 : data[0]; rest > 0 && index < data.size(); --rest) {
        if (!HeroItemUIType::Get(data[index])) return "equipment of an unknown type";
        const std::size_t left = data.size() - index - 1;
        const int length = left > 0 ? data[index + 1] : 0;
        // The lower bound is tested first, because a negative length would become a huge number in
        // the cast.
        if (length < 1 || static_cast<std::size_t>(length) > left) return "equipment cut short";
        index += 1 + static_cast<std::size_t>(length);
    }
    return {};
}

std::string checkHero(const Row& row) {
    // A throwaway hero is built from the row, so that potions, spells and equipment are split up
    // by `HeroInfo` just as in `initiate`.
    const auto hero = HeroInfo::create(row, 0);
    if (hero->getRedCount() < 0 || hero->getBlueCount() < 0) return "less than no potions";
    const std::string spells = checkSpells(hero->getSpells());
    return spells.empty() ? checkEquipment(hero->getEquipData()) : spells;
}

}  // namespace

ArmyInfo::ArmyInfo() = default;
ArmyInfo::~ArmyInfo() = default;

std::string ArmyInfo::check(const std::vector<std::vector<int>>& rows) {
    int walls = 0;
    int heroes = 0;
    // Sets only the first element to 1; the others start at 0. With a capacity of 5, the lowest
    // row would take 4 units, even if the army has no wall.
    std::array<int, UnitArmy::kRows> counts{1};  // the wall stands in the lowest row
    for (const Row& row : rows) {
        ClassType* const type = readClass(row);
        if (!type) return "a row of no known class or too short";
        if (type->isWall()) ++walls;
        if (!type->isUnit()) continue;

        if (!BattleConfigs::sharedConfigs()->getClassLevelConfig(type, row[1])) return "an unknown level";
        if (!isOnField(row)) return "a unit outside the field";
        // `isOnField` has just confirmed the range of `row[3]`, so it can serve as an index. The
        // unit is counted before the comparison, so a row may be exactly full.
        if (++counts[static_cast<std::size_t>(row[3])] > UnitArmy::kRowCapacity) return "a row too full";
        if (!type->isHero()) continue;
        if (++heroes > 1) return "several heroes";
        if (std::string fault = checkHero(row); !fault.empty()) return fault;
    }
    return walls > 1 ? "several walls" : "";
}

void ArmyInfo::initiate(const std::vector<std::vector<int>>& rows, int version) {
    m_units.clear();
    for (const Row& row : rows) {
        ClassType* const type = readClass(row);
        // `isUnit` is asked first, since the rows of totems, walls and technologies may be too
        // short for `isOnField`.
        if (!type || (type->isUnit() && !isOnField(row))) continue;
        if (type->isTotem()) {
            addBonusInfo(BonusInfo::create(row, version));
        } else if (type == &ClassType::arm_tech) {
            m_techs.initiate(row, version);
        } else if (type->isHero()) {
            addUnitInfo(HeroInfo::create(row, version));
        } else if (type->isWall()) {
            addUnitInfo(WallInfo::create(row, version));
        } else {
            addUnitInfo(UnitInfo::create(row, version));
        }
    }
}

std::vector<std::vector<int>> ArmyInfo::getData() const {
    std::vector<Row> rows;
    for (const auto& totem : m_totems) {
        if (totem) rows.push_back(totem->getData());
    }
    for (const auto& unit : m_units)
        rows.push_back(unit->getData());
    // Written even when no technology has a level; the row then holds just the class id.
    rows.push_back(m_techs.getData());
    return rows;
}

std::vector<std::vector<int>> ArmyInfo::getLayoutData() const {
    std::vector<Row> rows;
    for (const auto& unit : m_units) {
        // The wall is left out, as it has no place to choose.
        if (!unit->isWall()) rows.push_back(unit->getLayoutData());
    }
    return rows;
}

void ArmyInfo::addUnitInfo(const std::shared_ptr<UnitInfo>& unit) {
    m_units.push_back(unit);
    // The hero is recognised by the type of the object, not by its class; one added later takes
    // the place of the earlier.
    if (const auto hero = std::dynamic_pointer_cast<HeroInfo>(unit)) m_hero = hero;
}

void ArmyInfo::clearUnits() {
    m_units.clear();
    // `m_hero` holds a reference of its own, so without this the hero would outlive the list.
    // Totems and technologies stay.
    m_hero = nullptr;
}

void ArmyInfo::removeUnitInfo(const UnitInfo* unit) {
    // Compares addresses, so another unit of the same class stays.
    std::erase_if(m_units, [unit](const auto& one) { return one.get() == unit; });
}

void ArmyInfo::addBonusInfo(const std::shared_ptr<BonusInfo>& totem) {
    m_totems.push_back(totem);
}

std::shared_ptr<UnitInfo> ArmyInfo::getUnitInfo(ClassType* type) const {
    // With several units of one class, the one added first is found.
    const auto found = std::find_if(m_units.begin(), m_units.end(),
                                    [type](const auto& unit) { return unit->getClassType() == type; });
    return found == m_units.end() ? nullptr : *found;
}

int ArmyInfo::getLevel() const {
    // The army's level is its hero's; without a hero it is 0.
    return m_hero ? m_hero->getLevel() : 0;
}
