#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

/// The town center, where the camp's technologies are studied. Its bell tolls now and then.
class CampTent : public CampBuilding {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;
    void onOver(const std::string& state) override;

private:
    void open() override;

    float m_standTime = 0;
};
