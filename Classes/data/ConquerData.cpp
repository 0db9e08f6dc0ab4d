/*
 * Reads one battle report, all of it in the constructor. Whether the player attacked is not taken
 * from the JSON but told by the caller. The flag arrives as a number, and any but 0 means true.
 */
#include "Classes/data/ConquerData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

ConquerData::ConquerData(const Json::Value& json, bool isAttack)
    : m_win(JsonUtil::GetWithDefault(json, "win", false)),
      m_from(UserAccount::create(JsonUtil::member(json, "from"))),
      m_rate(JsonUtil::GetWithDefault(json, "rate", 0)),
      m_replayId(JsonUtil::GetWithDefault<std::string>(json, "replay", "")),
      m_robRewards(Reward::TryGetRegularRewards(json, "rob")),
      m_flag(JsonUtil::asInt(JsonUtil::member(json, "flag")) != 0),
      m_time(timeOf(json, "time")),
      m_timeStr(JsonUtil::GetWithDefault<std::string>(json, "stime", "")),
      m_isAttack(isAttack) {}
