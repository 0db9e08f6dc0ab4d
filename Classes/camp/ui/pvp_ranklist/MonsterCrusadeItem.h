#pragma once

#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"
#include "Classes/data/CrusadeData.h"

/// One of those who have hurt the world boss most.
class MonsterCrusadeItem : public PlayerBoard {
public:
    static constexpr char kLayout[] = "monster_crusade_item";

    struct Entry {
        int place = 0;  ///< from 1
        CrusadeData::Rank rank;
    };

    bool init();
    void setData(const Entry& entry);

private:
    MyLabel* m_score = nullptr;
};
