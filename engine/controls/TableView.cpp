/*
 * Keeps cells only for the rows that are in view, and asks the source for more as the content
 * moves. Row sizes are summed into m_ends, from which positions, hit tests and the visible range
 * are all derived. Each reported scroll passes through didScroll, which recycles rows that have
 * left and builds those that have come in. Sizes are read again only when the rows are put away,
 * as reloadData does, so a changed source needs that call.
 */
#include "engine/controls/TableView.h"

#include <algorithm>

namespace engine {
namespace {

constexpr std::size_t kMostUnused = 32;  // rows; a source that never uses them again must not pile them up

}  // namespace

TableCell::TableCell() {
    setAnchorCounted(false);
    setCascadeOpacity(true);
}

bool TableView::init(TableViewDataSource* source, Size viewSize, Node* container) {
    m_source = source;
    setDirection(Direction::Vertical);
    return ScrollView::init(viewSize, container);
}

void TableView::setDelegate(TableViewDelegate* delegate) {
    m_tableDelegate = delegate;
    ScrollView::setDelegate(delegate);
}

// --- Rows ---

void TableView::measureRows() {
    m_ends.clear();
    float end = 0;
    const unsigned rows = m_source ? m_source->numberOfCellsInTableView(this) : 0;
    // The source is checked again for each row because its own callbacks may lead to its removal.
    // Sizes 40, 60 and 50 give the ends 40, 100 and 150.
    for (unsigned row = 0; row < rows && m_source; ++row) {
        const Size size = m_source->tableCellSizeForIndex(this, row);
        m_ends.push_back(end += isHorizontal() ? size.width : size.height);
    }
    const Size view = getViewSize();
    getContainer()->setContentSize(isHorizontal() ? Size{end, view.height} : Size{view.width, end});
}

void TableView::putRowsAway() {
    unhighlightRow();
    // Starts over from the map's end each time, since recycle erases the entry and its delegate
    // call may change the map further.
    while (!m_cells.empty())
        recycle(std::prev(m_cells.end())->second);
    measureRows();
}

void TableView::reloadData() {
    putRowsAway();
    const bool fromTop = !isHorizontal() && m_fillOrder == VerticalFillOrder::TopDown;
    // Setting the offset also builds the rows, through didScroll. Top-down content of 150 in a
    // view of 100 starts at -50, where its first row is at the top.
    setContentOffset({0, fromTop ? minContainerOffset().y : 0});
}

void TableView::recycle(TableCell* cell) {
    // Erasing the map entry and leaving the parent may drop the last other references to the cell.
    const Ref<TableCell> held(cell);
    m_cells.erase(cell->m_index);
    cell->removeFromParent(false);
    keepUnused(cell);
    if (m_tableDelegate) m_tableDelegate->tableCellWillRecycle(this, cell);
}

void TableView::keepUnused(TableCell* cell) {
    if (m_unused.size() == kMostUnused) {
        // Cells enter this list without cleanup, so the oldest gets it only now that it is given
        // up.
        m_unused.front()->cleanup();
        m_unused.erase(m_unused.begin());
    }
    m_unused.emplace_back(cell);
}

TableCell* TableView::dequeueCell() {
    if (m_unused.empty()) return nullptr;
    TableCell* cell = m_unused.back();
    cell->retain();  // what this list has held goes to the pool
    cell->autorelease();
    m_unused.pop_back();
    return cell;
}

TableCell* TableView::cellAtIndex(unsigned row) const {
    const auto found = m_cells.find(row);
    return found == m_cells.end() ? nullptr : found->second.get();
}

Point TableView::getRowOffset(unsigned row) const {
    if (row >= countRows()) return {};
    if (isHorizontal()) return {startOf(row), 0};
    // With the ends 40, 100 and 150, row 0 lies at 110 from the top down, but at 0 from the bottom
    // up.
    return {0, m_fillOrder == VerticalFillOrder::TopDown ? m_ends.back() - m_ends[row] : startOf(row)};
}

unsigned TableView::rowAt(float fromStart) const {
    // Finds the first row that ends beyond this distance: 40 gives row 1, a negative distance row
    // 0, and 150 the row count.
    return static_cast<unsigned>(std::upper_bound(m_ends.begin(), m_ends.end(), fromStart) - m_ends.begin());
}

int TableView::indexAt(Point inContainer) const {
    const float at = isHorizontal() ? inContainer.x : inContainer.y;
    if (m_ends.empty() || at < 0 || at >= m_ends.back()) return -1;
    // The lower and the left edge belong to a row, wherever the table starts.
    const bool fromTop = !isHorizontal() && m_fillOrder == VerticalFillOrder::TopDown;
    // With ends 40, 100 and 150, y = 50 is 100 from the top; lower_bound gives row 1, whose lower
    // edge it is, where upper_bound would give row 2.
    const auto row = fromTop ? std::lower_bound(m_ends.begin(), m_ends.end(), m_ends.back() - at)
                             : std::upper_bound(m_ends.begin(), m_ends.end(), at);
    return static_cast<int>(row - m_ends.begin());
}

void TableView::didScroll() {
    buildSeenRows();
    ScrollView::didScroll();
}

void TableView::buildSeenRows() {
    const Size view = getViewSize();
    const Point offset = getContentOffset();
    float begin = isHorizontal() ? -offset.x : -offset.y;
    const float length = isHorizontal() ? view.width : view.height;
    const float end = m_ends.empty() ? 0 : m_ends.back();
    // Turns the distance from the bottom into one from the top: content 150, view 100 and offset
    // -50 give 150 - (50 + 100) = 0.
    if (!isHorizontal() && m_fillOrder == VerticalFillOrder::TopDown) begin = end - (begin + length);

    const unsigned first = rowAt(begin);
    unsigned last = first;  // behind the last row that is seen
    while (last < countRows() && startOf(last) < begin + length)
        ++last;

    // Collected first, because recycle erases from the map that is being walked.
    std::vector<Ref<TableCell>> gone;
    for (const auto& [row, cell] : m_cells) {
        if (row < first || row >= last) gone.push_back(cell);
    }
    // Whoever is called may reload or scroll the table; that inner build then has the last word.
    const unsigned build = ++m_builds;
    for (const Ref<TableCell>& cell : gone) {
        recycle(cell);
        if (build != m_builds) return;
    }
    for (unsigned row = first; row < last; ++row) {
        if (!m_source || m_cells.contains(row)) continue;
        TableCell* cell = m_source->tableCellAtIndex(this, row);
        if (build != m_builds) {
            // The inner build may already have placed this cell; only one without a parent is kept
            // for reuse.
            if (cell && !cell->getParent()) keepUnused(cell);
            return;
        }
        // A row without a cell stays empty and is asked for again at the next build.
        if (!cell) continue;
        // Must match the map key, because recycle erases by this index.
        cell->m_index = row;
        m_cells[row] = cell;
        cell->setPosition(getRowOffset(row));
        getContainer()->addChild(cell);
    }
}

Point TableView::restingOffset(Point offset) const {
    Point rest = ScrollView::restingOffset(offset);
    // Short content filled from the bottom starts there.
    if (m_fillOrder == VerticalFillOrder::BottomUp && minContainerOffset().y > 0) rest.y = 0;
    return rest;
}

// --- Fingers ---

void TableView::highlightRow(const Touch* touch) {
    unhighlightRow();
    // A second finger therefore also takes back the highlight, and with it the tap.
    if (countFingers() != 1) return;
    const int row = indexAt(getContainer()->convertToNodeSpace(touch->getLocation()));
    if (row < 0) return;
    m_touchedCell = cellAtIndex(static_cast<unsigned>(row));
    if (m_touchedCell && m_tableDelegate) m_tableDelegate->tableCellHighlight(this, m_touchedCell);
}

void TableView::unhighlightRow() {
    // Cleared before the delegate is told, so a reload from that call does not unhighlight the
    // cell twice.
    const Ref<TableCell> cell = std::exchange(m_touchedCell, nullptr);
    if (cell && m_tableDelegate) m_tableDelegate->tableCellUnhighlight(this, cell);
}

bool TableView::ccTouchBegan(Touch* touch, Event* event) {
    if (!ScrollView::ccTouchBegan(touch, event)) return false;
    highlightRow(touch);
    return true;
}

void TableView::ccTouchMoved(Touch* touch, Event* event) {
    ScrollView::ccTouchMoved(touch, event);
    // Once a drag has begun no cell is held, so lifting the finger does not count as a tap.
    if (isTouchMoved()) unhighlightRow();
}

void TableView::ccTouchEnded(Touch* touch, Event* event) {
    const Ref<TableCell> cell = m_touchedCell;
    unhighlightRow();
    ScrollView::ccTouchEnded(touch, event);
    // Told last, after highlight and scrolling are finished, so the delegate may reload the table;
    // the local reference keeps the cell alive.
    if (cell && m_tableDelegate) m_tableDelegate->tableCellTouched(this, cell);
}

void TableView::ccTouchCancelled(Touch* touch, Event* event) {
    unhighlightRow();
    ScrollView::ccTouchCancelled(touch, event);
}

}  // namespace engine
