#pragma once

#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// A sheep or a pig that stands in a unit's place; it comes and goes in a puff of smoke. Heroes can still be
/// told by its face.
class UnitAnimalEffect : public UnitSuspendEffect {
public:
    /// The id says which animal.
    UnitAnimalEffect(WarEffectManager& manager, Id kind);

    void start(RenderUnit& view) override;
    void update(float dt) override;
    void finish() override;
    void toInteract() override;

private:
    enum Phase { kFadeIn, kNormal, kFadeOut };

    using UnitSuspendEffect::start;
    [[nodiscard]] bool isPig() const { return id == kUnitPig; }
    void dressPig();
    void dressSheep();
    void toNormal();
    void toFadeOut();

    WarFigure m_animal;
    WarFigure m_smoke;
    Phase m_phase = kFadeIn;
    float m_timer = 0;
};
