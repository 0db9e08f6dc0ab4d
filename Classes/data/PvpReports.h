#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

class ConquerData;
class UserAccount;

/// The battles against other players: those that the player began, and those that he suffered.
class PvpReports {
public:
    using Reports = std::vector<std::shared_ptr<const ConquerData>>;

    [[nodiscard]] static PvpReports& getInstance();

    void attackFromJson(const Json::Value& list);
    void defenceFromJson(const Json::Value& list);
    /// Adds up what the player has lost while he was away.
    void newlyDefenceFromJson(const Json::Value& list);
    /// Forgets the player.
    void clear() { *this = {}; }

    /// The latest first.
    [[nodiscard]] const Reports& getAttackResults() const { return m_attacks; }
    [[nodiscard]] const Reports& getDefenceResults() const { return m_defences; }

    // Of the battles lost while the player was away
    [[nodiscard]] int getNewDefenceCount() const { return m_newDefenceCount; }
    [[nodiscard]] int getTotalCoinLoss() const;
    [[nodiscard]] int getTotalMedalLoss() const;

    /// Attackers on whom the player may take revenge, by uid. Friends are spared.
    [[nodiscard]] std::vector<std::shared_ptr<UserAccount>> getRevengeUsersArray() const;
    /// The replay of the attack to avenge; empty when there is none.
    [[nodiscard]] std::string getRevengeReplayId(int uid) const;

private:
    static Reports read(const Json::Value& list, bool isAttack, DataRecord::Period& period);

    Reports m_attacks;
    Reports m_defences;
    DataRecord::Period m_attackPeriod;
    DataRecord::Period m_defencePeriod;
    int m_newDefenceCount = 0;
    std::int64_t m_coinLoss = 0;
    std::int64_t m_medalLoss = 0;
};
