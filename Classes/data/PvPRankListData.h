#pragma once

#include <json/forwards.h>
#include <string>
#include <vector>

/// One player in the ranking of the arena.
class PvPRankItem {
public:
    PvPRankItem(const Json::Value& json, int rank);

    [[nodiscard]] unsigned getUid() const { return m_uid; }
    /// The place of the hero among the player's heroes.
    [[nodiscard]] int getHerotype() const { return m_herotype; }
    [[nodiscard]] int getLevel() const { return m_level; }
    [[nodiscard]] const std::string& getName() const { return m_name; }
    [[nodiscard]] int getMedalCount() const { return m_medalCount; }
    [[nodiscard]] int getWinCount() const { return m_winCount; }
    /// Counted from 1.
    [[nodiscard]] int getRank() const { return m_rank; }
    [[nodiscard]] int getIconIndex() const { return m_iconIndex; }
    [[nodiscard]] bool getIsVip() const { return m_isVip; }

private:
    unsigned m_uid;
    int m_herotype;
    int m_level;
    std::string m_name;
    int m_medalCount;
    int m_winCount;
    int m_rank;
    int m_iconIndex;
    bool m_isVip;
};

/// The ranking of the arena as the server has last told it.
class PvPRankListData {
public:
    [[nodiscard]] static PvPRankListData& getInstance();

    void fromJson(const Json::Value& json);
    /// Forgets the player.
    void clear() { *this = {}; }

    [[nodiscard]] const std::vector<PvPRankItem>& getRankListData() const { return m_ranks; }
    /// The rules, line by line.
    [[nodiscard]] const std::vector<std::string>& getPvpRuleData() const { return m_rules; }
    /// Counted from 1; -1 while the player is not in the ranking.
    [[nodiscard]] int getMyRank() const { return m_myRank; }
    [[nodiscard]] int getMyMedal() const { return m_myMedal; }
    /// This week's.
    [[nodiscard]] int getMyWins() const { return m_myWins; }

private:
    std::vector<PvPRankItem> m_ranks;
    std::vector<std::string> m_rules;
    int m_myRank = -1;
    int m_myMedal = 0;
    int m_myWins = 0;
};
