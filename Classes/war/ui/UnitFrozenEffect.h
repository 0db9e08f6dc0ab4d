#pragma once

#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// The block of ice around a frozen unit. Over one of the player's, a finger asks him to chip at it.
class UnitFrozenEffect : public UnitSuspendEffect {
public:
    UnitFrozenEffect(WarEffectManager& manager, Id kind);

    void start(RenderUnit& view) override;
    void update(float dt) override;
    void finish() override;
    void toInteract() override;

private:
    using UnitSuspendEffect::start;
    void toFadeOut();

    WarFigure m_ice;
    WarFigure m_finger;
};
