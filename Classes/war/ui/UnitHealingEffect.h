#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// The glow that walks along with a unit that has been healed.
class UnitHealingEffect : public WarEffect {
public:
    UnitHealingEffect(WarEffectManager& manager, Id kind);

    void start(RenderUnit& view);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;

    WarFigure m_glow;
    int m_playsLeft = 0;
};
