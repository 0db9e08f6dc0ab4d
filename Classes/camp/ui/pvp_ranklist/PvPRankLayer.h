#pragma once

#include "Classes/camp/ui/pvp_ranklist/ArenaPage.h"
#include "Classes/data/stReward.h"

class PvPRankItem;

/// The arena's second tab: the ranking as it was when the dialog opened, and the player's own place.
class PvPRankLayer : public ArenaPage {
public:
    /// What stands for his place, which is -1 when he has none.
    [[nodiscard]] static std::string describeRank(int rank, int wins);

    /// `awardsShown` is called when their table has come over the ranking.
    [[nodiscard]] static PvPRankLayer* create(Handler awardsShown) {
        return engine::make<PvPRankLayer>(std::move(awardsShown));
    }
    bool init(Handler awardsShown);

    /// The first time, it asks the server.
    void showAwardsList();

private:
    void addRanking();
    void addRules();
    void setMyRankData();

    void askForHero(const PvPRankItem& player);
    void onOpenPvpHeroInfo(NetResponse* reply);
    void showAwardsNetCallBack(NetResponse* reply);
    void showAward();

    std::vector<stReward> m_awards;
    Handler m_awardsShown;
};
