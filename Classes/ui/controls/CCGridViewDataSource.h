#pragma once

#include "engine/controls/TableView.h"

class CCGridView;

/// One place in a grid; as large as its content.
class CCGridViewCell : public engine::TableCell {
public:
    /// What `createCellView` has made for it; null when that is no `View`.
    template <class View = engine::Node>
    [[nodiscard]] View* getContent() const {
        return dynamic_cast<View*>(m_content.get());
    }
    /// In place of the one before; the cell takes its size.
    void setContent(engine::Node* content);

private:
    engine::Ref<engine::Node> m_content;
};

/// Says what a grid shows. Cells are counted row by row; the last row has all its columns too, so an index
/// may lie beyond the data. Not owned.
class CCGridViewDataSource : public engine::TableViewDataSource {
public:
    virtual unsigned numberOfRowsInGridView() = 0;
    virtual unsigned numberOfColumnsInGridView() = 0;
    /// Of a whole row, with the gap to the next.
    virtual engine::Size rowSizeForGridView(CCGridView* grid) = 0;
    /// For rows that differ.
    virtual engine::Size rowSizeForGridViewIndex(CCGridView* grid, unsigned /*row*/) {
        return rowSizeForGridView(grid);
    }

    /// A cell with what `createCellView` makes, placed by `updateCellViewPosition`.
    virtual CCGridViewCell* gridViewCellAtIndex(CCGridView* grid, unsigned index, unsigned column);
    /// Null leaves the cell empty.
    virtual engine::Node* createCellView(unsigned index, unsigned column) = 0;
    /// Centres the content in its cell.
    virtual void updateCellViewPosition(engine::Node* content, unsigned index, unsigned column);
    /// Fills a new or a reused cell with the data at the index.
    virtual void updateGridViewCellAtIndex(CCGridView* grid, CCGridViewCell* cell, unsigned index) = 0;

    /// Whether rows that have left the view are filled anew, instead of making others. Off at first.
    void setIsReusedCell(bool reused) { m_reused = reused; }
    [[nodiscard]] bool getIsReusedCell() const { return m_reused; }
    /// How far the cells stand above their row's lower edge.
    void setOffSetY(int offset) { m_offsetY = offset; }
    [[nodiscard]] int getOffSetY() const { return m_offsetY; }
    /// On at first: half a gap stays free at both ends of a row. Off, the outer cells touch the ends.
    void setLeftMarginEnable(bool enabled) { m_leftMargin = enabled; }
    [[nodiscard]] bool getLeftMarginEnable() const { return m_leftMargin; }

    engine::Size tableCellSizeForIndex(engine::TableView* table, unsigned row) override;
    engine::TableCell* tableCellAtIndex(engine::TableView* table, unsigned row) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;

private:
    [[nodiscard]] engine::TableCell* createRow(CCGridView* grid, unsigned row);

    int m_offsetY = 0;
    bool m_reused = false;
    bool m_leftMargin = true;
};
