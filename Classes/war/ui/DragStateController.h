#pragma once

#include "Classes/war/ui/DragState.h"
#include "engine/base/Object.h"

#include <set>

class AnimationPlayer;
class DragEffect;
class DragUIManager;
class RenderArmy;
class RenderUnit;
class Skeleton;

/// Drags units of one class onto the player's grid: one of them, a column or a row, by where the finger is.
///
/// A drag is `dragStart` or `beginDrag`, any number of `dragMove`, and one of `dragEnd` and `dragCancel`.
/// Nobody else may take units off the field meanwhile.
class DragStateController {
public:
    /// The last three must be there whenever it drags.
    DragStateController(ClassType* type, DragUIManager* manager, RenderArmy* army, DragEffect* effect);
    ~DragStateController();
    DragStateController(const DragStateController&) = delete;
    DragStateController& operator=(const DragStateController&) = delete;

    /// Takes a unit from the bar.
    void dragStart();
    /// Picks up the one who stands there.
    void beginDrag(int column, int row, RenderUnit* view);
    /// The point is where the footprint's middle is to go.
    void dragMove(engine::Point point);
    /// Places what is previewed; whoever stood there goes back to the bar. Posts `kSelfLayoutChanged`.
    void dragEnd();
    void dragCancel();

    // --- For its states ---
    [[nodiscard]] ClassType* getClassType() const { return m_type; }
    [[nodiscard]] const Footprint& getFootprint() const { return m_footprint; }
    [[nodiscard]] engine::Point getTouchPoint() const { return m_touchPoint; }
    /// Under the finger; it may lie outside the grid.
    [[nodiscard]] GridCell getCell() const { return m_footprint.getCellAt(m_touchPoint); }
    [[nodiscard]] DragUIManager* getDragUIManager() const { return m_manager; }
    [[nodiscard]] RenderArmy* getRenderArmy() const { return m_army; }
    [[nodiscard]] DragEffect* getDragEffect() const { return m_effect; }

private:
    /// Made for each drag, so that a hero wears what he has now.
    void showFigure();
    void showMultDragTips();
    [[nodiscard]] DragState& chooseState();
    [[nodiscard]] std::set<RenderUnit*> getReplaceUnits() const;
    void showReplaceUnits();
    void removeReplaceUnits();
    void sendBackToBar(RenderUnit* view);
    void clearGuides();

    ClassType* m_type;
    DragUIManager* m_manager;
    RenderArmy* m_army;
    DragEffect* m_effect;
    Footprint m_footprint;
    engine::Ref<Skeleton> m_figure;
    engine::Point m_touchPoint;
    SingleDragState m_single{*this};
    MutipleVerticalState m_vertical{*this};
    MutipleHorizontalState m_horizontal{*this};
    DragState* m_state = &m_single;
};
