#include "Classes/war/ui/UnitSuspendEffect.h"

#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/Unit.h"

void UnitSuspendEffect::start(RenderUnit& view) {
    WarEffect::start();
    m_view = &view;
}

void UnitSuspendEffect::finish() {
    WarEffect::finish();
    leaveUnitsPlace();
    m_view = nullptr;
}

bool UnitSuspendEffect::isHeld(int kind) const {
    Unit& unit = *m_view->getLogicUnit();
    return unit.getState() == Unit::kSuspended && unit.getSuspend().getMainSuspendState() == kind;
}

void UnitSuspendEffect::takeUnitsPlace() {
    m_view->setSuspendEffect(this);
}

void UnitSuspendEffect::leaveUnitsPlace() {
    if (m_view->getSuspendEffect() == this) m_view->setSuspendEffect(nullptr);
}
