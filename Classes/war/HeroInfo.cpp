/*
 * Turns a hero into a flat row of integers and back. getData appends spells, potion counts and
 * equipment to the unit's part, and initiate reads them in the same order, so a change to one
 * needs the matching change in the other. Equipment stays a plain list of numbers until getEquips
 * decodes it.
 */
#include "Classes/war/HeroInfo.h"

#include "Classes/configs/EquipConfig.h"
#include "Classes/configs/HeroItemUIType.h"

std::shared_ptr<HeroInfo> HeroInfo::create(ClassType* type, int level, int column, int row) {
    auto hero = std::make_shared<HeroInfo>();
    hero->setLevel(level);
    hero->setClassType(type);
    hero->setLeftBottom(column, row);
    return hero;
}

std::shared_ptr<HeroInfo> HeroInfo::create(const std::vector<int>& row, int version) {
    auto hero = std::make_shared<HeroInfo>();
    hero->initiate(row, version);
    return hero;
}

std::vector<int> HeroInfo::getData() const {
    std::vector<int> row = UnitInfo::getData();
    row.push_back(-1);
    FillData(row, m_spells);
    row.push_back(m_redCount);
    row.push_back(m_blueCount);
    FillData(row, m_equipData);
    return row;
}

int HeroInfo::initiate(const std::vector<int>& row, int version) {
    const int read = UnitInfo::initiate(row, version);
    // A row this short has only the unit's part; spells, counts and equipment then keep the values
    // they had.
    if (row.size() <= 4) return read;
    m_spells = FetchData(row, 5);
    // Index of the red potions, behind the spells and their closing -1. Two spells fill 5 to 8, so
    // this is 10, blue is at 11 and equipment starts at 12.
    const std::size_t counts = 5 + m_spells.size() + 1;
    // A row that ends early gives 0 potions instead of a read past its end.
    const auto at = [&row](std::size_t index) { return index < row.size() ? row[index] : 0; };
    setItemCounts(at(counts), at(counts + 1));
    m_equipData = FetchData(row, counts + 2);
    return static_cast<int>(row.size());
}

void HeroInfo::setItemCounts(int red, int blue) {
    m_redCount = red;
    m_blueCount = blue;
}

std::vector<std::shared_ptr<EquipConfig>> HeroInfo::getEquips() const {
    std::vector<std::shared_ptr<EquipConfig>> equips;
    const int count = m_equipData.empty() ? 0 : m_equipData[0];
    std::size_t index = 1;
    for (int i = 0; i < count && index < m_equipData.size(); ++i) {
        HeroItemUIType* const slot = HeroItemUIType::Get(m_equipData[index]);
        if (!slot) break;  // its length is unknown, so nothing behind it can be read either
        auto equip = std::make_shared<EquipConfig>();
        equip->setEquipType(slot);
        // Steps over the type id and its record: with the id at 1 and a record of 3 numbers, index
        // becomes 5.
        index += 1 + static_cast<std::size_t>(
                         equip->readfromReplay(m_equipData, static_cast<unsigned>(index + 1)));
        equips.push_back(std::move(equip));
    }
    return equips;
}

std::vector<int> HeroInfo::getEquipIds() const {
    std::vector<int> ids;
    for (const auto& equip : getEquips())
        ids.push_back(equip->getLookId());
    return ids;
}
