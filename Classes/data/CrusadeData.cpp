/*
 * Holds the last report on the boss fight, with the awards and rules that come in a reply of their
 * own. fromJson and awardsFromJson fill separate fields, so either can run first or again without
 * harm to the other's.
 */
#include "Classes/data/CrusadeData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"
#include "net/GameNet.h"

void CrusadeData::fromJson(const Json::Value& json) {
    m_init = true;
    m_state = JsonUtil::GetWithDefault(json, "state", m_state);
    m_startTime = timeOf(json, "tstart", m_startTime);
    m_endTime = timeOf(json, "tend", m_endTime);
    if (const Json::Value* ranks = JsonUtil::find(json, "ranks")) {
        // The ranking is replaced whole, so an empty list leaves no ranks.
        m_playerRank.clear();
        for (const Json::Value& rank : *ranks) {
            m_playerRank.push_back({UserAccount::create(JsonUtil::member(rank, "user")),
                                    JsonUtil::GetWithDefault(rank, "score", 0)});
        }
    }
    // From here on the former values are not passed as defaults: a reply without "hp_cur" or
    // "myscore" sets them to 0, and one without "name" empties the boss's name. A partial reply
    // therefore loses them.
    m_bossType = JsonUtil::GetWithDefault(json, "bossid", 0);
    m_bossName = JsonUtil::GetWithDefault<std::string>(json, "name", "");
    m_curHp = JsonUtil::GetWithDefault(json, "hp_cur", 0);
    m_maxHp = JsonUtil::GetWithDefault(json, "hp_max", 0);
    m_champion = JsonUtil::GetWithDefault<std::string>(JsonUtil::member(json, "champion"), "name", "");
    m_myScore = JsonUtil::GetWithDefault(json, "myscore", 0);
    m_myNum = countOf(json, "mynum");
    m_maxNum = countOf(json, "max_num");
    m_challengeNum = countOf(json, "fight_u");
}

void CrusadeData::awardsFromJson(const Json::Value& json) {
    // Replaces all awards at once; they are not merged with the former rows.
    if (const Json::Value* rows = JsonUtil::find(json, "l")) m_awards = stReward::listFromJson(*rows);
    m_rule = JsonUtil::GetWithDefault(json, "srule", m_rule);
}

int CrusadeData::getState() {
    const auto now = GameNet::instance().serverTime();
    if (m_state == 1 && now >= m_startTime && now < m_endTime) m_state = 2;
    return m_state;
}
