#pragma once

#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"

#include <memory>

class PvpChallengeLaye;

/// Somebody who has robbed the camp, with the button that pays him back.
class PvpRevengeBoard : public PlayerBoard {
public:
    static constexpr char kLayout[] = "revenge_board";

    bool init(PvpChallengeLaye* page);
    void setData(const std::shared_ptr<UserAccount>& robber);

private:
    std::shared_ptr<UserAccount> m_robber;
};
