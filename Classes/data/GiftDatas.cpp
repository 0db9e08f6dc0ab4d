/*
 * Reads the store's packs from JSON and counts the player's purchases on top of the numbers that
 * came with them.
 */
#include "Classes/data/GiftDatas.h"

#include "Classes/data/ServerNumbers.h"

GiftData::GiftData(const Json::Value& json)
    : m_id(JsonUtil::GetWithDefault<std::string>(json, "id", "")),
      m_name(JsonUtil::GetWithDefault<std::string>(json, "name", "")),
      m_price(JsonUtil::GetWithDefault<std::string>(json, "price", "")),
      m_quality(JsonUtil::GetWithDefault(json, "quality", 0)),
      m_contents(Reward::TryGetRegularRewards(json)),
      m_limit(countOf(json, "nlimit")),
      m_bought(countOf(json, "ncur")) {}

void GiftDatas::fromJson(const Json::Value& json) {
    m_gifts.clear();
    for (const Json::Value& gift : JsonUtil::member(json, "v"))
        m_gifts.emplace_back(gift);
}

// An unknown id changes nothing. The raised number lasts until the next fromJson, which builds the
// list again from the server's "ncur".
void GiftDatas::increaseNCurByID(const std::string& id, int count) {
    for (GiftData& gift : m_gifts)
        if (gift.getID() == id) gift.setNCur(gift.getNCur() + count);
}
