#pragma once

#include "Classes/war/ui/Footprint.h"

#include <vector>

class DragStateController;

/// One way to place what is dragged. While it is the current one, it holds the units that it would place:
/// they are off the bar, and go back there unless they are dropped.
class DragState {
public:
    explicit DragState(DragStateController& controller) : m_controller(controller) {}
    virtual ~DragState() = default;

    /// Whether the finger is where this way applies.
    [[nodiscard]] virtual bool isDragValid() const = 0;
    /// Follows the finger.
    virtual void update() = 0;
    /// Where the units would go.
    [[nodiscard]] const std::vector<GridCell>& getCells() const { return m_cells; }

    /// Places them. Whoever stood there has been removed.
    virtual void dragEnd();
    void dragCancel() { finish(); }
    /// Gives back all that it holds.
    void finish() { preview({}, 0); }

protected:
    /// Shows the cells, and holds so many units from now on.
    void preview(std::vector<GridCell> cells, int units);

    DragStateController& m_controller;
    std::vector<GridCell> m_cells;
    int m_held = 0;
};

/// One unit, under the finger.
class SingleDragState : public DragState {
public:
    using DragState::DragState;
    [[nodiscard]] bool isDragValid() const override;
    void update() override;
    void dragEnd() override;
};

/// As many as the bar has and a line of the grid takes.
class MutipleState : public DragState {
public:
    using DragState::DragState;
    [[nodiscard]] bool isDragValid() const final;
    void update() final;

private:
    [[nodiscard]] bool isMultiAble() const;
    /// The places of the line that the finger asks for, the first to be filled first; empty when it asks for
    /// none.
    [[nodiscard]] virtual std::vector<GridCell> getLine() const = 0;
};

/// A column, from above it.
class MutipleVerticalState : public MutipleState {
public:
    using MutipleState::MutipleState;
    /// The middles of all the places of a column, from the top.
    [[nodiscard]] static std::vector<engine::Point> getColumnPointArray(int column, int width, int height);

private:
    [[nodiscard]] std::vector<GridCell> getLine() const override;
};

/// A row, from before its front.
class MutipleHorizontalState : public MutipleState {
public:
    using MutipleState::MutipleState;

private:
    [[nodiscard]] std::vector<GridCell> getLine() const override;
};
