/*
 * Moves the one mark of a group, focus or drop target, from slot to slot, and holds the action
 * whose question is open.
 */
#include "Classes/ui/slots/MyItemUIGroupBase.h"

#include "Classes/ui/slots/MyItemUIEx.h"

MyItemUIGroupBase::MyItemUIGroupBase() = default;
MyItemUIGroupBase::~MyItemUIGroupBase() = default;

void MyItemUIGroupBase::activate(MyItemUI* slot, MyItemState::UIState state) {
    // The former slot goes idle first, so two are not marked at once; choosing the same slot again
    // skips this.
    if (m_active && m_active.get() != slot) m_active->setUIState(MyItemState::kIdle);
    m_active = slot;
    m_expectsFocus = false;
    if (slot) slot->setUIState(state);
}

void MyItemUIGroupBase::unFocusAll() {
    if (!m_active) return;
    activate(nullptr, MyItemState::kIdle);
    if (m_board) m_board->restore();
}

void MyItemUIGroupBase::keepAsker(MyItemUIEx* action) {
    // While a box is shown, a second question is dropped.
    if (UIHelper::canTouch()) m_asker = action;
}
