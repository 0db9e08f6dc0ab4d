/*
 * Shows looping stars over a unit for as long as the stun holds it. They are placed once, at the
 * top of its figure, and update checks the stun before it animates them.
 */
#include "Classes/war/ui/UnitStunEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/UnitSuspend.h"
#include "skeleton/SkeletonFactory.h"

UnitStunEffect::UnitStunEffect(WarEffectManager& manager, Id kind)
    : UnitSuspendEffect(manager, kind), m_stars(spine_war_effect_stun) {}

void UnitStunEffect::start(RenderUnit& view) {
    UnitSuspendEffect::start(view);
    m_stars->setPosition(view.getSkeleton()->getTopPoint());
    m_stars.play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
    m_effects.addSkeletonNode(m_stars.get());
}

void UnitStunEffect::update(float dt) {
    // Leaves at once, as finish has cleared m_view and taken the stars away.
    if (!isHeld(UnitSuspend::kStun)) return finish();
    m_stars.update(dt);
}

void UnitStunEffect::finish() {
    UnitSuspendEffect::finish();
    m_stars->removeFromParent();
}
