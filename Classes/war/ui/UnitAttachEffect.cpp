/*
 * Keeps a looping flame or poison figure on a unit until its cause ends. The start registers the
 * effect as the cause's listener, update moves the figure along with the unit, and the end of the
 * cause arrives through onTargetFinish, which calls finish.
 */
#include "Classes/war/ui/UnitAttachEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitEffect.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kScales[] = {0.8f, 1, 1.2f, 1.5f, 1.8f, 2};

}  // namespace

UnitAttachEffect::UnitAttachEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_fire(spine_war_effect_buff_fire), m_poison(spine_war_effect_buff_poison) {}

WarFigure& UnitAttachEffect::getFigure() {
    // Reads m_type, so start sets that before its first call. Whatever is not burning gets the
    // poison.
    return m_type == UnitEffect::kBurning ? m_fire : m_poison;
}

void UnitAttachEffect::start(RenderUnit& view, int type, Entity& cause) {
    WarEffect::start();
    m_view = &view;
    m_type = type;
    m_cause = &cause;
    cause.listener = this;
    m_attachPoint = view.getSkeleton()->findBone("attachpoint");
    view.setAttachColorType(type);

    getFigure()->setScale(byWidth(kScales, view.getUnitInfo()->getWidth()));
    getFigure().play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
    updateSkeletonPosition();
    WarHelper::addSkeletonHS_Buttom(getFigure().get(), view.getUnitInfo()->getRow(), false);
}

void UnitAttachEffect::update(float dt) {
    updateSkeletonPosition();
    getFigure().update(dt);
}

void UnitAttachEffect::updateSkeletonPosition() {
    // For a skeleton without the attachpoint bone: half a cell below its top.
    const engine::Point chest =
        m_view->getSkeleton()->getTopPoint() - engine::Point{0, WarHelper::kGridSize / 2.0f};
    getFigure()->setPosition(m_attachPoint ? m_attachPoint->getWorldPosition() : chest);
}

void UnitAttachEffect::finish() {
    WarEffect::finish();
    // Clears the listener so that the cause no longer calls an effect that has ended. Both
    // pointers are null afterwards, so finish may run only once for each start.
    std::exchange(m_cause, nullptr)->listener = nullptr;
    RenderUnit& view = *std::exchange(m_view, nullptr);
    if (!view.getLogicUnit()->isSummoned()) view.detachColor(m_type);
    getFigure()->removeFromParent();
}
