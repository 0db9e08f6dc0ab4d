/*
 * Rebuilds the list of arena opponents from the member "l"; the items are shared, so one that a
 * caller still holds outlives the next `fromJson` or `clear`.
 */
#include "Classes/data/PvpChallengeData.h"

#include "Classes/data/UserAccount.h"

PvpChallengeItem::PvpChallengeItem(const Json::Value& json)
    : m_user(UserAccount::create(JsonUtil::member(json, "user"))),
      m_win(JsonUtil::asInt(JsonUtil::member(json, "flag"))),
      m_robItems(TypeCountData::getPaddedVectorFromJson<TypeCountData>(JsonUtil::member(json, "rob"))) {}

PvpChallengeData& PvpChallengeData::getInstance() {
    static PvpChallengeData shared;
    return shared;
}

void PvpChallengeData::fromJson(const Json::Value& json) {
    m_items.clear();
    for (const Json::Value& item : JsonUtil::member(json, "l"))
        m_items.push_back(std::make_shared<PvpChallengeItem>(item));
}
