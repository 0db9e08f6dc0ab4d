#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// The airship of an air strike: it crosses the top of the screen, and dips on its way.
class AirStrikesEffect : public WarEffect {
public:
    AirStrikesEffect(WarEffectManager& manager, Id kind);

    void start(bool fromLeft);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;
    void place();

    WarFigure m_ship;
    bool m_isFromLeft = true;
    float m_way = 0;  ///< from 0 to 1
};
