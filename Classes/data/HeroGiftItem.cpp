/*
 * Reads a gift pack from its row: element 1 holds the look, element 3 the record with contents, id
 * and name.
 */
#include "Classes/data/HeroGiftItem.h"

void HeroGiftItem::fromJson(const Json::Value& json) {
    BattleItem::fromJson(json);
    setLookID(JsonUtil::asInt(JsonUtil::element(json, 1)));
    const Json::Value& record = JsonUtil::element(json, 3);
    m_contents = Reward::TryGetRegularRewards(record);
    m_giftId = JsonUtil::GetWithDefault<std::string>(record, "id", "");
    m_name = JsonUtil::GetWithDefault<std::string>(record, "name", "");
}
