#pragma once

#include "Classes/data/stReward.h"

#include <cstdint>
#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

class UserAccount;

/// The fight of all players against the world boss, as the server has last told it.
class CrusadeData {
public:
    struct Rank {
        std::shared_ptr<UserAccount> user;
        int score = 0;
    };

    /// State, times and ranking keep what is not sent.
    void fromJson(const Json::Value& json);

    /// 0 before the start, 2 from then on; the server has more states.
    [[nodiscard]] int getState();
    /// Server seconds.
    [[nodiscard]] std::int64_t getStartTime() const { return m_startTime; }
    [[nodiscard]] std::int64_t getEndTime() const { return m_endTime; }
    /// The best players, the first one first.
    [[nodiscard]] const std::vector<Rank>& getPlayerRank() const { return m_playerRank; }

    [[nodiscard]] int getBossType() const { return m_bossType; }
    [[nodiscard]] const std::string& getBossName() const { return m_bossName; }
    [[nodiscard]] int getCurHp() const { return m_curHp; }
    [[nodiscard]] int getMaxHp() const { return m_maxHp; }
    /// Who won the last time.
    [[nodiscard]] const std::string& getChampion() const { return m_champion; }

    [[nodiscard]] int getMyScore() const { return m_myScore; }
    /// The player's fights, and how many he may have.
    [[nodiscard]] int getMyNum() const { return m_myNum; }
    [[nodiscard]] int getMaxNum() const { return m_maxNum; }
    /// How many players take part.
    [[nodiscard]] int getChallengeNum() const { return m_challengeNum; }

    /// The server has told something.
    [[nodiscard]] bool getInit() const { return m_init; }
    /// Takes the reply to `Requests::kListBossAwards`; rows and rules that it lacks stay as they are.
    void awardsFromJson(const Json::Value& json);
    /// The awards and the rules, once the event's dialog has fetched them.
    [[nodiscard]] const std::vector<stReward>& getAwards() const { return m_awards; }
    [[nodiscard]] const std::string& getRuleStr() const { return m_rule; }
    void setRuleStr(const std::string& rule) { m_rule = rule; }

private:
    bool m_init = false;
    int m_state = 0;
    std::int64_t m_startTime = 0;
    std::int64_t m_endTime = 0;
    std::vector<Rank> m_playerRank;
    int m_bossType = 0;
    std::string m_bossName;
    int m_curHp = 0;
    int m_maxHp = 0;
    std::string m_champion;
    int m_myScore = 0;
    int m_myNum = 0;
    int m_maxNum = 0;
    int m_challengeNum = 0;
    std::vector<stReward> m_awards;
    std::string m_rule;
};
