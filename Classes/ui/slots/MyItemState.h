#pragma once

#include "engine/stage/Node.h"

/// The focus of a cell in a list: a second base class of slots and other cells.
class MyItemState {
public:
    enum UIState { kIdle = 0, kDrag = 1, kFocus = 2, kDrift = 3, kSwitchAble = 4 };

    virtual ~MyItemState() = default;

    /// Takes the marks away and enters the state. A cell drifts by `toDriftState` only.
    virtual void setUIState(UIState state);
    /// Takes the focus frame and the arrow away.
    virtual void resetState();
    virtual void toIdelState() { m_uiState = kIdle; }
    /// Cells that can have the focus, or be dragged, show their frame and set the state in these two.
    virtual void toFocusState() {}
    virtual void toDragState() {}
    virtual void toDriftState() { m_uiState = kDrift; }
    /// It is offered as the place to drop something.
    virtual void toSwitchAbleState() { m_uiState = kSwitchAble; }
    void removeArrowEffect();

    [[nodiscard]] bool isStateOnIdle() const { return m_uiState == kIdle; }
    [[nodiscard]] bool isStateOnFocus() const { return m_uiState == kFocus; }
    [[nodiscard]] bool isStateOnDrag() const { return m_uiState == kDrag; }
    [[nodiscard]] bool isStateOnDrift() const { return m_uiState == kDrift; }
    [[nodiscard]] bool isStateOnDragOrDrift() const { return isStateOnDrag() || isStateOnDrift(); }
    [[nodiscard]] bool isStateSwitchAble() const { return m_uiState == kSwitchAble; }

protected:
    UIState m_uiState = kIdle;
    /// The cell makes them, and adds them when it enters their state. Either may be null.
    engine::Ref<engine::Node> m_focusFrame;
    engine::Ref<engine::Node> m_switchArrow;
};
