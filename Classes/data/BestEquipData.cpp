/*
 * Fills the shared list from the "l" of a reply. clear() makes a new list, so holders of the
 * former one keep it unchanged.
 */
#include "Classes/data/BestEquipData.h"

#include "Classes/data/HeroEquipItem.h"
#include "Classes/utils/JsonUtil.h"

BestEquipData BestEquipData::_instance;

void BestEquipData::fromJson(const Json::Value& reply) {
    const Json::Value* list = JsonUtil::find(reply, "l");
    if (!list) return;
    clear();
    for (const Json::Value& element : *list)
        m_equips->emplace_back(std::make_shared<HeroEquipItem>())->fromJson(element);
}
