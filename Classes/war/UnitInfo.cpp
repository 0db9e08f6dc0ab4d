/*
 * Holds a unit's class, level and place, and converts them to and from integer rows. Both ways of
 * creating one run the same three setters in a fixed order: setClassType looks up the level's
 * values by the stored level, and setLeftBottom derives the footprint from the size that
 * setClassType stored. No setter reruns another, so a later level change reaches hp, attack and
 * defence only through a new setClassType call.
 */
#include "Classes/war/UnitInfo.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/UnitConfig.h"

#include <algorithm>

std::shared_ptr<UnitInfo> UnitInfo::create(ClassType* type, int level, int column, int row) {
    auto unit = std::make_shared<UnitInfo>();
    unit->setLevel(level);
    unit->setClassType(type);
    unit->setLeftBottom(column, row);
    return unit;
}

std::shared_ptr<UnitInfo> UnitInfo::create(const std::vector<int>& row, int version) {
    auto unit = std::make_shared<UnitInfo>();
    unit->initiate(row, version);
    return unit;
}

std::vector<int> UnitInfo::getData() const {
    return {m_class->id, m_level, m_column, m_row};
}

int UnitInfo::initiate(const std::vector<int>& row, int /*version*/) {
    setLevel(row[1]);
    setClassType(ClassType::Get(row[0]));
    setLeftBottom(row[2], row[3]);
    return 4;
}

std::vector<int> UnitInfo::getLayoutData() const {
    return {m_class->id, m_column, m_row};
}

// The type must not be null. A missing unit config gives a size of 0, and a missing level config
// makes the three stats read 0.
void UnitInfo::setClassType(ClassType* type) {
    const BattleConfigs& configs = *BattleConfigs::sharedConfigs();
    m_class = type;
    m_unitType = type->toUnitType();
    m_classConfig = configs.getClassConfig(type);
    m_unitConfig = configs.getUnitConfig(m_unitType);
    m_levelConfig = m_classConfig ? m_classConfig->getClassLevelConfig(m_level) : nullptr;
    m_width = m_unitConfig ? m_unitConfig->width : 0;
    m_height = m_unitConfig ? m_unitConfig->height : 0;
}

void UnitInfo::setLeftBottom(int column, int row) {
    m_column = column;
    m_row = row;
    // Both ends are inclusive: row 1 with height 2 gives top row 2, and column 3 with width 2
    // gives m_farColumn 2, the edge nearer the centre.
    m_topRow = row + m_height - 1;
    m_farColumn = column - m_width + 1;
}

float UnitInfo::getHp() const {
    return m_levelConfig ? static_cast<float>(m_levelConfig->hp) : 0;
}

float UnitInfo::getAttack() const {
    return m_levelConfig ? static_cast<float>(m_levelConfig->ap) : 0;
}

float UnitInfo::getDefence() const {
    return m_levelConfig ? static_cast<float>(m_levelConfig->dp) : 0;
}

bool UnitInfo::isUnit() const {
    return m_unitType && (m_unitType->isHero() || m_unitType->category() == &GlobalType::Category::unit);
}

bool UnitInfo::isHero() const {
    return m_unitType && m_unitType->isHero();
}

bool UnitInfo::isWall() const {
    return m_unitType == &GlobalType::armywall;
}

std::vector<int> UnitInfo::FetchData(const std::vector<int>& row, std::size_t index) {
    // An index past the end is clamped, giving an empty list. For {5, 8, 9, -1, 4} and index 1 the
    // result is {8, 9}.
    const auto start = row.begin() + static_cast<std::ptrdiff_t>(std::min(index, row.size()));
    return {start, std::find(start, row.end(), -1)};
}

void UnitInfo::FillData(std::vector<int>& row, const std::vector<int>& list) {
    row.insert(row.end(), list.begin(), list.end());
    row.push_back(-1);
}
