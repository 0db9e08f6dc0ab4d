/*
 * Encases a unit in ice while it is frozen. The start takes the unit's place, tints it and lets
 * the ice form; update watches the suspension, and when it is over toFadeOut gives the place back
 * and plays the ice's end, after which finish clears up. No phase is stored: the animation that
 * the ice shows tells it.
 */
#include "Classes/war/ui/UnitFrozenEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr engine::Point kScales[] = {{0.4f, 0.45f}, {0.5f, 0.55f}, {0.8f, 0.85f}, {1, 1}, {1, 1}, {2, 2}};

}  // namespace

UnitFrozenEffect::UnitFrozenEffect(WarEffectManager& manager, Id kind)
    : UnitSuspendEffect(manager, kind), m_ice(spine_war_effect_frozen), m_finger(spine_war_effect_finger) {}

void UnitFrozenEffect::start(RenderUnit& view) {
    UnitSuspendEffect::start(view);
    takeUnitsPlace();
    view.getSkeleton()->disableSpBones();
    view.setAttachColorType(RenderUnitHelper::kFrozen);

    // A unit 2 cells wide gets 0.5 by 0.55; one of 6 or more gets 2 by 2.
    const engine::Point scale = byWidth(kScales, view.getUnitInfo()->getWidth());
    m_ice->setScaleX(scale.x);
    m_ice->setScaleY(scale.y);
    m_ice->setPosition(getPlace());
    m_ice.play(SkeletonFactory::kBornAni);
    WarHelper::addSkeletonHS_Buttom(m_ice.get(), view.getUnitInfo()->getRow(), true);

    // Without the finger the effect is complete; update tells by the missing parent that there is
    // none to animate.
    if (view.getRenderArmy()->isWarReplay() || !view.isLeftLogic()) return;
    m_finger->setPosition(view.getSkeleton()->getTopPoint());
    m_finger.play(SkeletonFactory::kDefaultAni, WarFigure::kLoop, WarFigure::kAnywhere);
    m_effects.addSkeletonNode(m_finger.get());
}

void UnitFrozenEffect::update(float dt) {
    const bool moves = m_ice.update(dt);
    if (m_ice.shows(SkeletonFactory::kGoneAni)) {
        // A unit that has left the battle does not wait for the animation to end.
        if (!moves || !m_view->getLogicUnit()->isInBattle()) finish();
    } else if (!isHeld(UnitSuspend::kFreeze)) {
        toFadeOut();
    } else if (m_finger->getParent()) {
        m_finger.update(dt);
    }
}

void UnitFrozenEffect::toInteract() {
    // Hits count only while the ice is at rest, so they cut off neither its forming nor an earlier
    // click.
    if (!m_ice.isPlaying()) m_ice.play("click_1");
}

void UnitFrozenEffect::toFadeOut() {
    leaveUnitsPlace();
    m_view->detachColor(RenderUnitHelper::kFrozen);
    m_finger->removeFromParent();
    m_ice.play(SkeletonFactory::kGoneAni);
}

void UnitFrozenEffect::finish() {
    UnitSuspendEffect::finish();
    m_ice->removeFromParent();
    m_finger->removeFromParent();
}
