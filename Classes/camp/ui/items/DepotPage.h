#pragma once

#include "Classes/camp/ui/items/DepotUIGroup.h"
#include "Classes/camp/ui/items/WornUIGroup.h"

/// A page of the bag, or of the totems: a grid at the right, and at the left what tells of its items.
class DepotPage : public MyWidgetLayer {
public:
    void refresh() override { updateData(); }
    /// For when it opens anew. Leaves the boards as they are.
    void clearFocus();
    /// Has the tutorial's finger point at the first slot of the grid.
    void pointAtFirstItem();

protected:
    /// Reads the player's data anew. What is worn comes first: where both share a board, the grid's focus is
    /// the newer one.
    virtual void updateData();

    /// Comes first, and builds the page.
    template <std::derived_from<DepotUIGroup> Grid>
    Grid* addGrid() {
        setRootLayout("equip_layer");
        auto* grid = engine::make<Grid>(widget("equip_group")->getContentSize());
        setGrid(grid);
        return grid;
    }
    /// Its slots and the grid become each other's partner.
    template <class Outline>
    Outline* addOutline(Outline* outline) {
        link(*outline->getEditGroup());
        return put("equip_info_bg", outline, Align::Center, 1);
    }
    /// For the items of the grid.
    template <std::derived_from<MyItemUIBoard> Board>
    Board* addBoard(Board* board) {
        m_grid->setMyUIBoard(board);
        return put("equip_info_bg", board, Align::Center, 2);
    }

private:
    void setGrid(DepotUIGroup* grid);
    void link(WornUIGroup& worn);

    DepotUIGroup* m_grid = nullptr;
    WornUIGroup* m_worn = nullptr;  // null without an outline
};
