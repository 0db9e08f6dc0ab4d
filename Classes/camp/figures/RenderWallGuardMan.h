#pragma once

#include "Classes/camp/figures/RenderCampUnit.h"

class CampForeground;
class WidgetLayout;

/// The pikeman on the barracks' wall, who walks from "guardman_right" to "guardman_left" and back, for ever.
class RenderWallGuardMan : public RenderCampUnit {
public:
    bool init(CampForeground* foreground, WidgetLayout* barracks);

private:
    void updateStandState() override;
    void toNextPatrol() override { walkTo(getPosition() == m_start ? m_end : m_start); }
    void toNextState() override { showStand(); }

    engine::Point m_start;
    engine::Point m_end;
};
