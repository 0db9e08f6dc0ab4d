#pragma once

#include "Classes/ui/controls/CCGridView.h"

/// How the cells of a list stand.
struct ListShape {
    const char* layout = nullptr;  ///< of one cell, for its size
    engine::Size cell = {};        ///< the size of cells that have no layout
    float pitch = 1;               ///< from one row to the next, in cells: 1.1 leaves a gap of a tenth
    unsigned columns = 1;
    bool horizontal = false;  ///< side by side, in one line
    bool reused = false;  ///< cells that leave the view are filled anew: their `setData` must set everything
};

/// What all `ListOf` have in common: a grid that is its own data source and delegate, tells taps from drags,
/// and knows which cell is selected.
class GridList : public CCGridView, public CCGridViewDataSource, public CCGridViewDelegate {
public:
    bool init(engine::Size viewSize, const ListShape& shape);

    [[nodiscard]] virtual unsigned getCount() const = 0;

    /// Has the cells in view show their items again. They stay the same nodes, and a tap goes on.
    void refill();

    /// -1, or an index that there is not, selects none.
    void setSelectedIndex(int index);
    [[nodiscard]] int getSelectedIndex() const { return m_selected; }
    /// Where the player sees it.
    void selectFirst();

    unsigned numberOfRowsInGridView() override;
    unsigned numberOfColumnsInGridView() override { return m_columns; }
    engine::Size rowSizeForGridView(CCGridView* /*grid*/) override { return m_rowSize; }
    void updateGridViewCellAtIndex(CCGridView* grid, CCGridViewCell* cell, unsigned index) override;
    bool gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override;
    void gridViewCellTouchMoved(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override;
    void gridViewCellTouchEnded(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override;
    void gridViewCellTouchCancelled(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                    engine::Event* event, int index) override;

protected:
    /// Shows other data, from the start and with none selected.
    void showAnew();
    /// Shows news about the same data; `selected` is the index that is selected now, -1 for none.
    void showInPlace(int selected);

    // For indexes below the count only.
    virtual void fillCell(CCGridViewCell& cell, unsigned index) = 0;
    virtual void markCell(CCGridViewCell& cell, bool selected) = 0;
    virtual void pressCell(CCGridViewCell& cell, bool pressed) = 0;
    virtual void cellTapped(unsigned index) = 0;

private:
    [[nodiscard]] bool has(int index) const {
        return index >= 0 && static_cast<unsigned>(index) < getCount();
    }
    void mark(int index, bool selected);

    engine::Size m_rowSize;
    unsigned m_columns = 1;
    int m_selected = -1;
    bool m_tapping = false;
};
