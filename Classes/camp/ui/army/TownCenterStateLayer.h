#pragma once

#include "Classes/camp/ui/army/palyerStateBoard.h"
#include "Classes/ui/controls/ListOf.h"

/// The town center's page of the player's VIP time and shield; without either it says so.
class TownCenterStateLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;

private:
    using StateList = ListOf<palyerStateBoard, PlayerState>;

    StateList* m_list = nullptr;
    MyLabel* m_hint = nullptr;
};
