/*
 * Decides which cells a drag would fill and keeps the bar's count in step. A state's update works
 * out its cells from the controller's touch point and hands them to preview, which books the units
 * off the bar and lights the cells. dragEnd then places units on the cells of the last preview,
 * and finish hands back whatever is still held.
 */
#include "Classes/war/ui/DragState.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/DragStateController.h"
#include "Classes/war/ui/DragUIManager.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarHelper.h"
#include "guidance/Tutorial.h"

namespace {

// How far beyond the grid a finger still asks for a whole line
constexpr float kReachAbove = 2 * WarHelper::kGridSize;
constexpr float kReachBefore = 1.2f * WarHelper::kGridSize;

}  // namespace

// Only the difference goes to the bar: with 3 held and 5 wanted its count changes by -2, with 0
// wanted by +3.
void DragState::preview(std::vector<GridCell> cells, int units) {
    m_cells = std::move(cells);
    m_controller.getDragUIManager()->updateWarriorCount(m_controller.getClassType(), m_held - units);
    m_held = units;
    const Footprint& footprint = m_controller.getFootprint();
    m_controller.getDragEffect()->showGridTip(footprint.getCenters(m_cells), footprint.width,
                                              footprint.height);
}

void DragState::dragEnd() {
    for (const GridCell cell : m_cells) {
        const Unit* unit = m_controller.getRenderArmy()->addUnitByInput(cell.column, cell.row, true,
                                                                        m_controller.getClassType());
        // What was placed is no longer held, so finish gives back only the rest: of 5 held and 4
        // placed, 1 returns.
        if (unit) --m_held;
        if (RenderUnit* view = RenderUnitHelper::getRenderUnitFromUnit(unit)) view->displayDrop();
    }
    finish();
}

// --- One ---

bool SingleDragState::isDragValid() const {
    return m_controller.getFootprint().fitsAt(m_controller.getCell());
}

void SingleDragState::update() {
    // One unit stays held even where it does not fit, as it is still in the hand.
    preview(isDragValid() ? std::vector{m_controller.getCell()} : std::vector<GridCell>(), 1);
}

void SingleDragState::dragEnd() {
    // The hero of the first lesson knows his place, wherever he is let go.
    const bool isFirstLesson = Tutorial::isShown() && Tutorial::isAt({&TutorialCheckPoint::drag_hero});
    // Brings the list to exactly one cell, so that there is a place to put him even when the
    // preview was empty.
    if (isFirstLesson && m_controller.getClassType()->isHero()) m_cells.resize(1);
    DragState::dragEnd();
}

// --- Many ---

bool MutipleState::isMultiAble() const {
    ClassType* type = m_controller.getClassType();
    return !type->isHero() && m_controller.getDragUIManager()->isClassTypeAvailable(type);
}

bool MutipleState::isDragValid() const {
    return isMultiAble() && !getLine().empty();
}

void MutipleState::update() {
    std::vector<GridCell> cells = getLine();
    // Units already held are off the bar and must be counted in: 3 held, 2 on the bar and a line
    // of 6 places make 5 units, and the last place is cut off.
    const int available =
        m_held + m_controller.getDragUIManager()->getCountByClassType(m_controller.getClassType());
    const int units = std::min(available, static_cast<int>(cells.size()));
    cells.resize(static_cast<std::size_t>(units));
    preview(std::move(cells), units);
}

std::vector<GridCell> MutipleVerticalState::getLine() const {
    const Footprint& footprint = m_controller.getFootprint();
    const GridCell cell = m_controller.getCell();
    // A footprint 2 high sticks out from row kGridRows - 1 on; below that it fits, and the drag is
    // for one unit.
    const bool sticksOut = cell.row > WarHelper::kGridRows - footprint.height;
    if (!sticksOut || m_controller.getTouchPoint().y >= WarHelper::kTopOffset + kReachAbove) return {};
    return footprint.fillColumn(cell.column);
}

std::vector<engine::Point> MutipleVerticalState::getColumnPointArray(int column, int width, int height) {
    const Footprint footprint(width, height);
    return footprint.getCenters(footprint.fillColumn(column));
}

std::vector<GridCell> MutipleHorizontalState::getLine() const {
    // Columns count away from the front, so a negative one lies before it.
    const GridCell cell = m_controller.getCell();
    if (cell.column >= 0 || m_controller.getTouchPoint().x >= WarHelper::kCenterLeft + kReachBefore)
        return {};
    return m_controller.getFootprint().fillRow(cell.row);
}
