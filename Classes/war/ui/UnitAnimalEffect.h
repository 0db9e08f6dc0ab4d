#pragma once

#include "Classes/utils/ObjectCounter.h"
#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarFigure.h"

class UnitInfo;

/// A sheep or a pig that stands in a unit's place; it comes and goes in a puff of smoke. Heroes can still be
/// told by its face.
class UnitAnimalEffect : public UnitSuspendEffect, public ObjectCounter<UnitAnimalEffect, 1> {
public:
    void start(RenderUnit& view) override;
    void update(float dt) override;
    void finish() override;
    void toInteract() override;

protected:
    /// It stays while the unit suffers that kind of `UnitSuspend`.
    UnitAnimalEffect(WarEffectManager& manager, Id kind, int suspension, const ResourceData& animal,
                     const ResourceData& smoke);

    WarFigure m_animal;

private:
    enum Phase { kFadeIn, kNormal, kFadeOut };

    using UnitSuspendEffect::start;
    [[nodiscard]] virtual float getScale(const UnitInfo& unit) const = 0;
    /// Gives the animal the marks of its unit.
    virtual void dress() = 0;
    void toNormal();
    void toFadeOut();

    WarFigure m_smoke;
    int m_suspension;
    Phase m_phase = kFadeIn;
    float m_timer = 0;
};
