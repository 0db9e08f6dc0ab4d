/*
 * Picks the tint of a skeleton from the drag mark, the lasting tint and death, and sets it anew
 * whenever one of them changes.
 */
#include "Classes/war/ui/RenderUnitColor.h"

#include "Classes/war/ui/RenderUnitHelper.h"
#include "skeleton/Skeleton.h"

#include <algorithm>

void RenderUnitColor::showExternal(int type) {
    m_external = type;
    apply();
}

void RenderUnitColor::showUnitAttach(int type) {
    m_attach = type;
    apply();
}

void RenderUnitColor::showDeadColor() {
    m_isDead = true;
    apply();
}

void RenderUnitColor::update(float dt) {
    if (!m_isDead) return;
    m_deadTime -= dt;
    apply();
}

void RenderUnitColor::apply() {
    if (m_isDead) {
        // Stays at 1 until the lying time of 1.25 is over, then falls to 0; with 0.25 left it is
        // 0.25.
        m_skeleton.setColor(std::clamp(m_deadTime / kFadeTime, 0.0f, 1.0f));
    } else {
        m_skeleton.setColor(RenderUnitHelper::getUnitColorByType(m_external != 0 ? m_external : m_attach));
    }
}
