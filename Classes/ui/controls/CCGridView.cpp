/*
 * Treats each table row as a line of cells: with 3 columns, index 7 is row 2, column 1. A finger
 * goes to the scrolling code and, if it lands on a cell that the delegate accepts, is kept in
 * m_press. Moves are then reported to the delegate first, while an end or a cancel takes the
 * press, lets the table finish and reports last.
 */
#include "Classes/ui/controls/CCGridView.h"

#include <algorithm>

bool CCGridView::init(CCGridViewDataSource* source, engine::Size viewSize, engine::Node* container) {
    m_gridSource = source;
    if (!TableView::init(source, viewSize, container)) return false;
    measureRows();
    return true;
}

void CCGridView::setDelegate(CCGridViewDelegate* delegate) {
    m_gridDelegate = delegate;
    TableView::setDelegate(delegate);
}

unsigned CCGridView::countColumns() const {
    // At least 1, because callers divide by it.
    return std::max(m_gridSource->numberOfColumnsInGridView(), 1u);
}

void CCGridView::reloadInPlace() {
    // The distance is measured from the start, and the minimum is read again after putRowsAway
    // because the content may have changed height. A minimum of -500 and an offset of -450 give
    // 50; if the minimum becomes -700, the grid aims for -650.
    const engine::Point start{0, minContainerOffset().y};
    const engine::Point scrolled = getContentOffset() - start;
    putRowsAway();
    setContentOffset(restingOffset(engine::Point{0, minContainerOffset().y} + scrolled));
}

void CCGridView::goToIndex(int index) {
    if (!m_gridSource || m_gridSource->numberOfRowsInGridView() == 0) return;
    // A negative index counts as 0 and one past the end goes to the last row: with 3 columns and 4
    // rows, 50 gives 16, cut to 3. The check for no rows above keeps the subtraction from wrapping
    // round.
    const unsigned row = std::min(static_cast<unsigned>(std::max(index, 0)) / countColumns(),
                                  m_gridSource->numberOfRowsInGridView() - 1);
    const engine::Point corner = getRowOffset(row);
    const float top = corner.y + m_gridSource->rowSizeForGridViewIndex(this, row).height;
    const bool horizontal = getDirection() == Direction::Horizontal;
    // Brings the row's upper edge to the top of the view: a top of 500 in a view 300 high gives
    // -200.
    setContentOffset(restingOffset({-corner.x, horizontal ? 0 : getViewSize().height - top}));
}

CCGridViewCell* CCGridView::gridCellAtIndex(unsigned index) const {
    const engine::TableCell* row = m_gridSource ? cellAtIndex(index / countColumns()) : nullptr;
    if (!row || index % countColumns() >= row->getChildrenCount()) return nullptr;
    return dynamic_cast<CCGridViewCell*>(row->getChildren()[index % countColumns()].get());
}

// --- Fingers ---

CCGridView::Press CCGridView::pressOf(engine::Touch* touch) const {
    const int row = indexAt(getContainer()->convertToNodeSpace(touch->getLocation()));
    if (row < 0) return {};
    const unsigned first = static_cast<unsigned>(row) * countColumns();
    for (unsigned index = first; index < first + countColumns(); ++index) {
        CCGridViewCell* cell = gridCellAtIndex(index);
        if (cell &&
            cell->getBoundingBox().contains(cell->getParent()->convertToNodeSpace(touch->getLocation())))
            return {touch, cell, static_cast<int>(index)};
    }
    return {};
}

CCGridView::Press CCGridView::takePress(const engine::Touch* touch) {
    return m_press.finger == touch ? std::exchange(m_press, {}) : Press{};
}

bool CCGridView::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // The end of a finger that was handed over by hand may never have come.
    if (m_press.finger && !m_press.finger->isDown()) m_press = {};
    if (!m_scrollEnabled || m_press.cell || !ScrollView::ccTouchBegan(touch, event)) return false;

    const Press press = m_gridDelegate && countFingers() == 1 ? pressOf(touch) : Press{};
    if (press.cell && m_gridDelegate->gridViewCellTouchBegan(this, press.cell, touch, event, press.index))
        m_press = press;
    highlightRow(touch);
    return true;
}

void CCGridView::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    // A copy, so that the cell stays alive for the question below even if the delegate's answer to
    // the move clears m_press.
    if (const Press press = m_press; press.finger == touch && m_gridDelegate) {
        m_gridDelegate->gridViewCellTouchMoved(this, press.cell, touch, event, press.index);
        if (!gridViewMoveEnabled(press.cell)) return;
    }
    TableView::ccTouchMoved(touch, event);
}

void CCGridView::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // Taken before the table reacts, so m_press is already free for whatever the table or the
    // delegate does, while the copy still holds the cell.
    const Press press = takePress(touch);
    TableView::ccTouchEnded(touch, event);
    if (press.cell && m_gridDelegate)
        m_gridDelegate->gridViewCellTouchEnded(this, press.cell, touch, event, press.index);
}

void CCGridView::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    const Press press = takePress(touch);
    TableView::ccTouchCancelled(touch, event);
    if (press.cell && m_gridDelegate)
        m_gridDelegate->gridViewCellTouchCancelled(this, press.cell, touch, event, press.index);
}
