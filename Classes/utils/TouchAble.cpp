/*
 * Switching on joins the manager's list; switching off only lowers the flag, which the manager
 * reads after the next tap.
 */
#include "Classes/utils/TouchAble.h"

#include "Classes/utils/TouchAbleManager.h"

void TouchAble::activeTouch(bool on) {
    m_isActive = on;
    if (on && m_manager) m_manager->addTouchItem(this);
}

void TouchAble::removeFromTouchManager() {
    if (m_manager) m_manager->removeTouchItem(this);
}
