#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

class Bone;

/// The wheel of fortune. It counts down to the next free draw, and then wears a mark.
class CampLottery : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;

private:
    void open() override { startLottery(); }
    void showWait();
    void startLottery();
    void startLotteryNetCallback(NetResponse* reply);

    Bone* m_freeMark = nullptr;
    int m_shownSeconds = -1;
};
