/*
 * Holds what the pages of the bag share: a grid and, on some pages, a group of worn items linked
 * to it.
 */
#include "Classes/camp/ui/items/DepotPage.h"

#include "assets/catalogue.h"
#include "guidance/Tutorial.h"

void DepotPage::setGrid(DepotUIGroup* grid) {
    m_grid = grid;
    setBackground("equip_group_bg", image_ui_savelineup_board, {43, 45, 1, 1});
    widget("equip_group")->addChild(grid);
}

// Needs `setGrid` first. The link goes both ways, so either group can reach the other.
void DepotPage::link(WornUIGroup& worn) {
    m_worn = &worn;
    m_grid->setMySwitchUIGroup(&worn);
    worn.setMySwitchUIGroup(m_grid);
}

void DepotPage::updateData() {
    if (m_worn) m_worn->updateData();
    m_grid->updateData();
}

void DepotPage::clearFocus() {
    for (MyItemUIGroupBase* group : std::initializer_list<MyItemUIGroupBase*>{m_grid, m_worn}) {
        // A page that was never linked has no worn group.
        if (!group) continue;
        group->setActiveUI(nullptr);
        group->expectFocus();
    }
}

void DepotPage::pointAtFirstItem() {
    Tutorial::pointAt(m_grid->slotAt(0), m_grid);
}
