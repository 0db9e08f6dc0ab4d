#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

/// Flames or poison on a unit, for as long as what causes them.
class UnitAttachEffect : public WarEffect, private EntityListener {
public:
    UnitAttachEffect(WarEffectManager& manager, Id kind);

    /// `type` is `UnitEffect::kBurning` or `kPoisoned`. It becomes the listener of the cause.
    void start(RenderUnit& view, int type, Entity& cause);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;
    [[nodiscard]] WarFigure& getFigure();
    void updateSkeletonPosition();
    void onTargetFinish() override { finish(); }

    WarFigure m_fire;
    WarFigure m_poison;
    int m_type = 0;
    Entity* m_cause = nullptr;
    const Bone* m_attachPoint = nullptr;  ///< of the unit; not all have one
};
