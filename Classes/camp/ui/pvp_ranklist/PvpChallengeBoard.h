#pragma once

#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"

#include <memory>

class PvpChallengeItem;
class PvpChallengeLaye;

/// An opponent, what a victory would take from him, and either the button that attacks him or the reason why
/// he cannot be attacked.
class PvpChallengeBoard : public PlayerBoard {
public:
    static constexpr char kLayout[] = "challenge_board";

    bool init(PvpChallengeLaye* page);
    void setData(const std::shared_ptr<const PvpChallengeItem>& opponent);

    [[nodiscard]] CCScaleButton* getChallengeBtn() const { return m_challenge; }

private:
    void showLoot();
    void checkState();
    void friends();
    void showState(const ImageData& sign);

    PvpChallengeLaye* m_page = nullptr;
    std::shared_ptr<const PvpChallengeItem> m_opponent;
    CCScaleButton* m_challenge = nullptr;
    MyLabel* m_coins = nullptr;
    MyLabel* m_materials = nullptr;
};
