#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class UserAccount;

/// The report of a battle between the player and another one.
class ConquerData : public DataRecord {
public:
    ConquerData(const Json::Value& json, bool isAttack);

    /// The player has won.
    [[nodiscard]] bool getWin() const { return m_win; }
    /// Who attacked the player, or whom he attacked.
    [[nodiscard]] const std::shared_ptr<UserAccount>& getFromUser() const { return m_from; }
    [[nodiscard]] int getRate() const { return m_rate; }
    [[nodiscard]] const std::string& getReplayId() const { return m_replayId; }
    [[nodiscard]] const std::vector<Reward>& getRobRewards() const { return m_robRewards; }
    /// The player has taken his revenge.
    [[nodiscard]] bool getFlag() const { return m_flag; }
    /// Server seconds, and the same for the player to read.
    [[nodiscard]] std::int64_t getTime() const { return m_time; }
    [[nodiscard]] const std::string& getTimeStr() const { return m_timeStr; }
    [[nodiscard]] bool getIsAttack() const { return m_isAttack; }

private:
    bool m_win;
    std::shared_ptr<UserAccount> m_from;
    int m_rate;
    std::string m_replayId;
    std::vector<Reward> m_robRewards;
    bool m_flag;
    std::int64_t m_time;
    std::string m_timeStr;
    bool m_isAttack;
};
