/*
 * Plays a glow three times on a healed unit and then ends by itself. The start puts it at the
 * centre of the figure, and update moves it along, counts the plays and calls finish after the
 * last.
 */
#include "Classes/war/ui/UnitHealingEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

UnitHealingEffect::UnitHealingEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_glow(spine_war_effect_cure) {}

void UnitHealingEffect::start(RenderUnit& view) {
    WarEffect::start();
    m_view = &view;
    m_playsLeft = 3;
    m_glow->setPosition(view.getSkeleton()->getCenterPoint());
    m_glow.play(SkeletonFactory::kStandAni, WarFigure::kOnce, WarFigure::kAnywhere);
    WarHelper::addSkeletonHS_Buttom(m_glow.get(), view.getUnitInfo()->getRow(), true);
}

void UnitHealingEffect::update(float dt) {
    // Only x follows the unit; the height stays as start set it.
    m_glow->setPositionX(m_view->getSkeleton()->getPositionX());
    if (m_glow.update(dt)) return;
    if (--m_playsLeft == 0) return finish();
    m_glow.play(SkeletonFactory::kStandAni, WarFigure::kOnce, WarFigure::kAnywhere);
}

void UnitHealingEffect::finish() {
    WarEffect::finish();
    m_view = nullptr;
    m_glow->removeFromParent();
}
