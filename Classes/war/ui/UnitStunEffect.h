#pragma once

#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// Stars around the head of a stunned unit.
class UnitStunEffect : public UnitSuspendEffect {
public:
    UnitStunEffect(WarEffectManager& manager, Id kind);

    void start(RenderUnit& view) override;
    void update(float dt) override;
    void finish() override;

private:
    using UnitSuspendEffect::start;

    WarFigure m_stars;
};
