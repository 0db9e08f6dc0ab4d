#pragma once

#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// A bolt that strikes a unit, and the lightning that plays around it afterwards.
class UnitThunderstrikeEffect : public UnitSuspendEffect {
public:
    UnitThunderstrikeEffect(WarEffectManager& manager, Id kind);

    void start(RenderUnit& view) override;
    void update(float dt) override;
    void finish() override;

private:
    using UnitSuspendEffect::start;

    WarFigure m_lightning;
    WarFigure m_thunder;
};
