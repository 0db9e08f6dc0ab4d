/*
 * Declares the row that PvPRankLayer's list creates and fills, with a layout name that the list
 * options and init() share.
 */
#pragma once

#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"

class PvPRankItem;

/// A place in the arena's ranking.
class PvPRankBoard : public PlayerBoard {
public:
    static constexpr char kLayout[] = "ranking_board";

    bool init();
    void setData(const PvPRankItem& item);

private:
    MyNumber* m_medals = nullptr;
    MyNumber* m_wins = nullptr;
};
