#pragma once

#include "Classes/ui/slots/MyItemState.h"
#include "Classes/ui/slots/MyItemUIBoard.h"
#include "engine/base/Delegate.h"

/// Keeps one cell of a list focused: a second base class of lists whose cells are no item slots. It holds
/// neither cell nor board.
class MyItemGroupState {
public:
    virtual ~MyItemGroupState() = default;

    /// Null focuses none.
    virtual void setActiveUI(MyItemState* cell) {
        if (m_active) m_active->setUIState(MyItemState::kIdle);
        m_active = cell;
        if (cell) cell->setUIState(MyItemState::kFocus);
    }
    virtual void unFocusAll() { MyItemGroupState::setActiveUI(nullptr); }
    [[nodiscard]] MyItemState* getActiveUI() const { return m_active.get(); }

    [[nodiscard]] MyItemUIBoard* getMyItemUIBoard() const { return m_board.get(); }
    void setMyItemUIBoard(MyItemUIBoard* board) { m_board = board; }

private:
    engine::Delegate<MyItemState> m_active;
    engine::WeakRef<MyItemUIBoard> m_board;
};
