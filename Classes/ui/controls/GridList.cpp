/*
 * Serves as the grid's own data source and delegate, and leaves the content of cells to the
 * subclass through `fillCell`, `markCell`, `pressCell` and `cellTapped`. Two pieces of state carry
 * it: `m_selected`, by which cells are marked whenever they are filled, and `m_tapping`, which is
 * true while a finger may still turn out to be a tap.
 */
#include "Classes/ui/controls/GridList.h"

#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WidgetJsonStorage.h"

#include <algorithm>

bool GridList::init(engine::Size viewSize, const ListShape& shape) {
    const engine::Size cell =
        shape.layout ? WidgetJsonStorage::shareLayoutStorage()->getWidgetSize(shape.layout) : shape.cell;
    // The pitch stretches a row only in the direction of scrolling: cells 100 high with a pitch of
    // 1.1 give rows of 110.
    m_rowSize = shape.horizontal ? engine::Size{cell.width * shape.pitch, cell.height}
                                 : engine::Size{viewSize.width, cell.height * shape.pitch};
    m_columns = shape.horizontal ? 1 : std::max(shape.columns, 1u);
    setIsReusedCell(shape.reused);
    if (!CCGridView::init(this, viewSize)) return false;
    if (shape.horizontal) setDirection(Direction::Horizontal);
    setDelegate(this);
    return true;
}

unsigned GridList::numberOfRowsInGridView() {
    // Rounds up: 7 items in 3 columns make 3 rows, and none make 0.
    return (getCount() + m_columns - 1) / m_columns;
}

void GridList::showAnew() {
    m_tapping = false;  // the finger has landed on something that may stand elsewhere now
    // Dropped before the reload, so that cells filled by it are not marked by the old index.
    m_selected = -1;
    reloadData();
}

void GridList::showInPlace(int selected) {
    // The cell under the finger may hold another item now, so lifting it must not count as a tap.
    m_tapping = false;
    m_selected = selected;
    changeUnderWay([this] { reloadInPlace(); });
}

void GridList::refill() {
    for (unsigned index = 0; index < getCount(); ++index) {
        if (CCGridViewCell* cell = gridCellAtIndex(index)) updateGridViewCellAtIndex(this, cell, index);
    }
}

void GridList::updateGridViewCellAtIndex(CCGridView* /*grid*/, CCGridViewCell* cell, unsigned index) {
    // The last row can have more cells than items: with 7 items in 3 columns, indexes 7 and 8 are
    // hidden and never reach `fillCell`.
    cell->setVisible(index < getCount());
    if (!cell->isVisible()) return;
    fillCell(*cell, index);
    // Marked even when not selected, since a reused cell may still show the mark of its former
    // item.
    markCell(*cell, static_cast<int>(index) == m_selected);
}

// --- Selection ---

void GridList::setSelectedIndex(int index) {
    mark(m_selected, false);
    m_selected = has(index) ? index : -1;
    mark(m_selected, true);
}

void GridList::selectFirst() {
    // On an empty list the selection ends up as -1.
    goToIndex(0);
    setSelectedIndex(0);
}

void GridList::mark(int index, bool selected) {
    if (!has(index)) return;
    if (CCGridViewCell* cell = gridCellAtIndex(static_cast<unsigned>(index))) markCell(*cell, selected);
}

// --- Taps ---

bool GridList::gridViewCellTouchBegan(CCGridView*, CCGridViewCell* cell, engine::Touch*, engine::Event*,
                                      int index) {
    m_tapping = has(index);
    if (m_tapping) pressCell(*cell, true);
    return m_tapping;
}

void GridList::gridViewCellTouchMoved(CCGridView*, CCGridViewCell*, engine::Touch* touch, engine::Event*,
                                      int /*index*/) {
    // Once it is a drag it stays one, even if the finger comes back.
    if (UIHelper::isTouchDraged(touch)) m_tapping = false;
}

void GridList::gridViewCellTouchEnded(CCGridView*, CCGridViewCell* cell, engine::Touch* touch, engine::Event*,
                                      int index) {
    pressCell(*cell, false);
    // The index is checked again because the data may have shrunk since the finger landed.
    if (!std::exchange(m_tapping, false) || UIHelper::isTouchDraged(touch) || !has(index)) return;
    setSelectedIndex(index);
    // Comes last, with the selection already set, because the subclass may replace the data or
    // close the screen here.
    cellTapped(static_cast<unsigned>(index));
}

void GridList::gridViewCellTouchCancelled(CCGridView*, CCGridViewCell* cell, engine::Touch*, engine::Event*,
                                          int /*index*/) {
    pressCell(*cell, false);
    m_tapping = false;
}
