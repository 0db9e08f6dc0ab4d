/*
 * Reads one piece of news about a friendship from JSON: the other player, the time, the number of
 * common friends, and the type, which stays kRequest unless "t" is "acc" or "rej".
 */
#include "Classes/data/FriendRequestData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

FriendRequestData::FriendRequestData(const Json::Value& json)
    : m_from(UserAccount::create(JsonUtil::member(json, "from"))),
      m_time(timeOf(json, "time")),
      m_timeStr(JsonUtil::GetWithDefault<std::string>(json, "stime", "")),
      m_commonFriends(countOf(json, "cf")) {
    const std::string type = JsonUtil::GetWithDefault<std::string>(json, "t", "");
    if (type == "acc") m_type = kAccepted;
    if (type == "rej") m_type = kRejected;
}

int FriendRequestData::getUid() const {
    return m_from->getUid();
}
