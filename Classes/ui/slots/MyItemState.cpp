/*
 * Moves a cell between states: the marks of the old state come off first, then the hook for the
 * new one runs.
 */
#include "Classes/ui/slots/MyItemState.h"

void MyItemState::setUIState(UIState state) {
    resetState();
    switch (state) {
        case kIdle:
            toIdelState();
            break;
        case kDrag:
            toDragState();
            break;
        case kFocus:
            toFocusState();
            break;
        case kSwitchAble:
            toSwitchAbleState();
            break;
        case kDrift:
            break;
    }
}

void MyItemState::resetState() {
    // `m_focusFrame` still holds the frame, so the cell can add it again later.
    if (m_focusFrame) m_focusFrame->removeFromParent(false);
    removeArrowEffect();
}

void MyItemState::removeArrowEffect() {
    if (m_switchArrow) m_switchArrow->removeFromParent();
}
