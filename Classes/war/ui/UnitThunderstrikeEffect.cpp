/*
 * Plays two skeletons at the centre of a unit: the thunder once, the lightning in a loop. Starting
 * adds both to the unit's effects, and each update moves them on, taking the thunder off when its
 * own update returns false. Once the unit is no longer held by kThunder, the update ends in
 * finish, which removes both.
 */
#include "Classes/war/ui/UnitThunderstrikeEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/UnitSuspend.h"
#include "skeleton/SkeletonFactory.h"

UnitThunderstrikeEffect::UnitThunderstrikeEffect(WarEffectManager& manager, Id kind)
    : UnitSuspendEffect(manager, kind),
      m_lightning(spine_war_effect_thunderlightning),
      m_thunder(spine_war_effect_thunder) {}

void UnitThunderstrikeEffect::start(RenderUnit& view) {
    UnitSuspendEffect::start(view);
    const UnitInfo& unit = *view.getUnitInfo();
    // The longer side decides: a unit of 2 by 3 gives a scale of 1.5.
    m_lightning->setScale(0.5f * static_cast<float>(std::max(unit.getWidth(), unit.getHeight())));
    m_lightning.play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
    m_thunder.play(SkeletonFactory::kDefaultAni);
    for (Skeleton* part : {m_lightning.get(), m_thunder.get()}) {
        part->setPosition(view.getSkeleton()->getCenterPoint());
        m_effects.addSkeletonNode(part);
    }
}

void UnitThunderstrikeEffect::update(float dt) {
    if (!isHeld(UnitSuspend::kThunder)) return finish();
    if (!m_thunder.update(dt)) m_thunder->removeFromParent();
    m_lightning.update(dt);
}

void UnitThunderstrikeEffect::finish() {
    UnitSuspendEffect::finish();
    m_lightning->removeFromParent();
    m_thunder->removeFromParent();
}
