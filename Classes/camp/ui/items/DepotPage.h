#pragma once

#include "Classes/camp/ui/items/DepotUIGroup.h"

/// A page of the bag, or of the totems: a grid at the right, and at the left what tells of its items.
class DepotPage : public MyWidgetLayer {
public:
    /// Reads the player's data anew: the grid first.
    virtual void updateData() { m_grid->updateData(); }
    /// Leaves the boards as they are.
    void clearFocus();
    /// Has the tutorial's finger point at the first slot of the grid.
    void pointAtFirstItem();

protected:
    /// Comes first, and builds the page. The grid is empty until `updateData`.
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
    void link(MyItemUIGroupBase& worn);

    DepotUIGroup* m_grid = nullptr;
};
