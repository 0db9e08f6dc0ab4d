/*
 * Swaps a unit's figure for an animal in three phases. The start hides the figure in smoke,
 * toNormal reveals the animal after a delay, and toFadeOut gives the figure back under a second
 * puff, whose end brings finish. Each step is driven by update.
 */
#include "Classes/war/ui/UnitAnimalEffect.h"

#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kSmokeTime = 0.4f;  // until the animal is there

}  // namespace

UnitAnimalEffect::UnitAnimalEffect(WarEffectManager& manager, Id kind, int suspension,
                                   const ResourceData& animal, const ResourceData& smoke)
    : UnitSuspendEffect(manager, kind), m_animal(animal), m_smoke(smoke), m_suspension(suspension) {}

void UnitAnimalEffect::start(RenderUnit& view) {
    // Comes first because it sets m_view, which takeUnitsPlace, getPlace and dress read.
    UnitSuspendEffect::start(view);
    takeUnitsPlace();
    view.getSkeleton()->setVisible(false);
    m_phase = kFadeIn;
    m_timer = 0;

    const UnitInfo& unit = *view.getUnitInfo();
    for (Skeleton* part : {m_smoke.get(), m_animal.get()}) {
        part->setScale(getScale(unit));
        part->setPosition(getPlace());
        WarHelper::addSkeletonHS_Buttom(part, unit.getRow(), true);
    }
    m_animal->setFlipX(view.isLeftInBattle());
    m_animal->setVisible(false);
    dress();
    m_smoke.play(SkeletonFactory::kDefaultAni);
}

void UnitAnimalEffect::update(float dt) {
    m_smoke->setVisible(m_smoke.update(dt));
    if (m_phase == kFadeOut) {
        if (!m_smoke.isPlaying()) finish();
    } else if (m_phase == kFadeIn) {
        // The suspension is not looked at here: one that ends during the smoke is noticed only
        // after the animal has appeared.
        if ((m_timer += dt) >= kSmokeTime) toNormal();
    } else if (!isHeld(m_suspension)) {
        toFadeOut();
    } else if (!m_animal.update(dt)) {
        m_animal.play(SkeletonFactory::kStandAni, WarFigure::kLoop);
    }
}

void UnitAnimalEffect::toNormal() {
    m_phase = kNormal;
    m_animal->setVisible(true);
    m_animal.play(SkeletonFactory::kBornAni);
}

void UnitAnimalEffect::toInteract() {
    // A further hit does not restart a running hurt animation; when that ends, update goes back to
    // the standing loop.
    if (m_phase == kNormal && !m_animal.shows("hurt")) m_animal.play("hurt");
}

void UnitAnimalEffect::toFadeOut() {
    m_phase = kFadeOut;
    leaveUnitsPlace();
    m_view->getSkeleton()->setVisible(true);
    m_animal->setVisible(false);
    m_smoke.play(SkeletonFactory::kDefaultAni);
}

void UnitAnimalEffect::finish() {
    UnitSuspendEffect::finish();
    m_animal->removeFromParent();
    m_smoke->removeFromParent();
}
