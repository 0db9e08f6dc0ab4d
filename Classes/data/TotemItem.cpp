/*
 * Splits a totem's id into level and look: 1234 gives level 4 and look 1230.
 */
#include "Classes/data/TotemItem.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/BonusInfo.h"

void TotemItem::initiate(int id, int count) {
    BattleItem::initiate(id, count);
    setLevel(id % 10);
    setLookID(id - id % 10);
    m_bonus = ClassType::isTotem(id) ? BonusInfo::create(ClassType::Get(id)) : nullptr;
}
