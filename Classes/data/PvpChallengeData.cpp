#include "Classes/data/PvpChallengeData.h"

#include "Classes/data/UserAccount.h"

PvpChallengeItem::PvpChallengeItem(const Json::Value& json)
    : m_user(UserAccount::create(JsonUtil::member(json, "user"))),
      m_win(JsonUtil::asInt(JsonUtil::member(json, "flag"))) {
    std::vector<int> numbers = JsonUtil::AsVector<int>(JsonUtil::member(json, "rob"));
    if (numbers.size() % 2 != 0) numbers.push_back(0);
    m_robItems = TypeCountData::getVectorFromIntArray<TypeCountData>(numbers);
}

PvpChallengeData& PvpChallengeData::getInstance() {
    static PvpChallengeData shared;
    return shared;
}

void PvpChallengeData::fromJson(const Json::Value& json) {
    m_items.clear();
    for (const Json::Value& item : JsonUtil::member(json, "l"))
        m_items.push_back(std::make_shared<PvpChallengeItem>(item));
}
