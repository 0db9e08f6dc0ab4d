#pragma once

#include "engine/base/Delegate.h"
#include "engine/controls/ScrollView.h"

#include <map>
#include <vector>

namespace engine {

class TableView;

/// One row of a table. Its position is its lower-left corner; what it shows fades with it.
///
/// While it waits to be used again, its actions and timers rest.
class TableCell : public Node {
public:
    TableCell();
    [[nodiscard]] unsigned getIndex() const { return m_index; }

private:
    friend class TableView;
    unsigned m_index = 0;
};

/// Says what a table shows. Not owned, see `Delegate`.
class TableViewDataSource {
public:
    virtual ~TableViewDataSource() = default;
    virtual Size tableCellSizeForIndex(TableView* table, unsigned /*row*/) { return cellSizeForTable(table); }
    /// For tables whose rows all have one size.
    virtual Size cellSizeForTable(TableView* /*table*/) { return {}; }
    /// A new row, or one of `TableView::dequeueCell` filled anew. Null leaves the place empty.
    virtual TableCell* tableCellAtIndex(TableView* table, unsigned row) = 0;
    virtual unsigned numberOfCellsInTableView(TableView* table) = 0;
};

/// Told what happens to a table. Not owned, see `Delegate`.
class TableViewDelegate : public ScrollViewDelegate {
public:
    virtual void tableCellTouched(TableView* /*table*/, TableCell* /*cell*/) {}
    /// A finger has landed on the row.
    virtual void tableCellHighlight(TableView* /*table*/, TableCell* /*cell*/) {}
    /// The finger has been lifted, or begun to scroll.
    virtual void tableCellUnhighlight(TableView* /*table*/, TableCell* /*cell*/) {}
    /// The row has left the view and waits to be used again.
    virtual void tableCellWillRecycle(TableView* /*table*/, TableCell* /*cell*/) {}
};

/// A list that scrolls and has only those rows built that can be seen.
class TableView : public ScrollView {
public:
    enum class VerticalFillOrder { TopDown, BottomUp };

    /// Vertical, filled from the top. Shows its rows after `reloadData`.
    bool init(TableViewDataSource* source, Size viewSize, Node* container = nullptr);

    void setDataSource(TableViewDataSource* source) { m_source = source; }
    void setDelegate(TableViewDelegate* delegate);
    void setVerticalFillOrder(VerticalFillOrder order) { m_fillOrder = order; }

    /// Asks for everything anew, goes back to the start and builds the rows seen there, in order. May be
    /// called at any time, also during a touch and while the source builds a row.
    void reloadData();

    /// Null when the row is not built.
    [[nodiscard]] TableCell* cellAtIndex(unsigned row) const;
    /// A row that is no longer seen, to be filled anew; null when there is none.
    [[nodiscard]] TableCell* dequeueCell();
    /// The row's lower-left corner in the container.
    [[nodiscard]] Point getRowOffset(unsigned row) const;
    /// The row at a point of the container, or -1.
    [[nodiscard]] int indexAt(Point inContainer) const;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    void didScroll() override;
    [[nodiscard]] Point restingOffset(Point offset) const override;

    /// Asks how many rows there are and how large, and makes the container fit.
    void measureRows();
    /// The same, before all rows are built anew. Those that stay in view get their own cells back from
    /// `dequeueCell`, so that whoever watches a cell goes on watching the same row.
    void putRowsAway();

    /// Highlights the row under the only finger, or forgets the row when there are more.
    void highlightRow(const Touch* touch);
    void unhighlightRow();

    /// The row that a finger has landed on; null when there is none (any more).
    Ref<TableCell> m_touchedCell;

private:
    [[nodiscard]] bool isHorizontal() const { return getDirection() == Direction::Horizontal; }
    [[nodiscard]] unsigned countRows() const { return static_cast<unsigned>(m_ends.size()); }
    /// How far the row's nearer edge lies from the table's start.
    [[nodiscard]] float startOf(unsigned row) const { return row == 0 ? 0 : m_ends[row - 1]; }
    [[nodiscard]] unsigned rowAt(float fromStart) const;
    void buildSeenRows();
    void recycle(TableCell* cell);
    void keepUnused(TableCell* cell);

    Delegate<TableViewDataSource> m_source;
    Delegate<TableViewDelegate> m_tableDelegate;
    VerticalFillOrder m_fillOrder = VerticalFillOrder::TopDown;
    std::vector<float> m_ends;  // how far each row's far edge lies from the table's start
    std::map<unsigned, Ref<TableCell>> m_cells;
    std::vector<Ref<TableCell>> m_unused;
    unsigned m_builds = 0;  // how often the seen rows were built
};

}  // namespace engine
