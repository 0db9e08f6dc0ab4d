/*
 * Holds what the effects on a suspended unit share: its view, the test whether the suspension
 * lasts, and the claim on its place. Derived classes call this start first, since the other
 * methods read m_view.
 */
#include "Classes/war/ui/UnitSuspendEffect.h"

#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"

namespace {

/// From the middle of a cell down to the feet of who fills it.
constexpr float kFeet = 0.1f * WarHelper::kGridSize;

}  // namespace

void UnitSuspendEffect::start(RenderUnit& view) {
    WarEffect::start();
    m_view = &view;
}

void UnitSuspendEffect::finish() {
    WarEffect::finish();
    // Needs m_view, so it comes before that is cleared.
    leaveUnitsPlace();
    m_view = nullptr;
}

bool UnitSuspendEffect::isHeld(int kind) const {
    Unit& unit = *m_view->getLogicUnit();
    // Only the main kind counts if the unit is held in several ways.
    return unit.getState() == Unit::kSuspended && unit.getSuspend().getMainSuspendState() == kind;
}

engine::Point UnitSuspendEffect::getPlace() const {
    const float ground = WarHelper::bottomGridToScreenCenterY(m_view->getUnitInfo()->getRow(), 1) - kFeet;
    return {WarHelper::battleEngineXToScreenX(m_view->getLogicUnit()->getX()),
            std::max(m_view->getSkeleton()->getPositionY(), ground)};
}

void UnitSuspendEffect::takeUnitsPlace() {
    m_view->setSuspendEffect(this);
}

void UnitSuspendEffect::leaveUnitsPlace() {
    // Without the comparison, an older effect that ends late would remove the claim of a newer
    // one.
    if (m_view->getSuspendEffect() == this) m_view->setSuspendEffect(nullptr);
}
