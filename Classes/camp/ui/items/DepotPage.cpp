#include "Classes/camp/ui/items/DepotPage.h"

#include "assets/catalogue.h"
#include "guidance/Tutorial.h"

void DepotPage::setGrid(DepotUIGroup* grid) {
    m_grid = grid;
    setBackground("equip_group_bg", image_ui_savelineup_board, {43, 45, 1, 1});
    widget("equip_group")->addChild(grid);
}

void DepotPage::link(MyItemUIGroupBase& worn) {
    m_grid->setMySwitchUIGroup(&worn);
    worn.setMySwitchUIGroup(m_grid);
}

void DepotPage::clearFocus() {
    m_grid->setActiveUI(nullptr);
    if (MyItemUIGroupBase* worn = m_grid->getMySwitchUIGroup()) worn->setActiveUI(nullptr);
}

void DepotPage::pointAtFirstItem() {
    Tutorial::pointAt(m_grid->slotAt(0), m_grid);
}
