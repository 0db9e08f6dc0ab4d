#pragma once

#include "Classes/camp/ui/pvp_ranklist/ArenaPage.h"
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeBoard.h"
#include "Classes/camp/ui/pvp_ranklist/PvpRevengeBoard.h"
#include "Classes/ui/controls/ListOf.h"

#include <set>

using PvpChallengeList = ListOf<PvpChallengeBoard, std::shared_ptr<const PvpChallengeItem>>;
using PvpRevengeList = ListOf<PvpRevengeBoard, std::shared_ptr<UserAccount>>;

/// The arena's first tab: the opponents whom the server suggests, and those who have robbed the camp.
class PvpChallengeLaye : public ArenaPage {
public:
    [[nodiscard]] static PvpChallengeLaye* create() { return engine::make<PvpChallengeLaye>(); }
    bool init();
    void refresh() override;

    [[nodiscard]] PvpChallengeList* getChallengeList() const { return m_opponents; }
    /// In place of the opponents, or them again.
    void showRules(bool shown);

    // --- For its rows. A player who would lose his shield is asked first ---
    void challenge(const std::shared_ptr<UserAccount>& opponent);
    void revenge(const std::shared_ptr<UserAccount>& robber);
    [[nodiscard]] bool isFriend(int uid) const;

private:
    void showOpponents();
    void showFreeRefreshes();
    void onUpdateRevenge();

    void refreshBtnCallback();
    void askForOpponents(int /*payKind*/, void* /*count*/);
    void pvpChallengeInfoNetCallback(NetResponse* reply);

    void pvpReq(int button, void* /*value*/);
    void pvpChallengeNetCallback(NetResponse* reply);
    void onNotChallenged(NetResponse* reply);
    /// Takes a refusal's news about the enemy. False when it has none.
    bool changeState(int result);

    MyLabel* m_title = nullptr;
    PvpChallengeList* m_opponents = nullptr;
    PvpRevengeList* m_robbers = nullptr;
    MyLabel* m_freeRefreshes = nullptr;

    std::shared_ptr<UserAccount> m_enemy;  ///< whose button was pressed last
    std::set<int> m_newFriends;            ///< the server knows of these friendships before we do
};
