/*
 * Lays out a grid of wares beside the board that sells them. The two are joined here, so the grid
 * has its board before a page gives it any data.
 */
#include "Classes/camp/ui/store/StorePage.h"

#include "assets/catalogue.h"

bool StorePage::init(int rows, bool sellsSkills) {
    MyWidgetLayer::init("equip_layer");
    m_board = put("equip_info_bg", StoreUIBoard::create(sellsSkills));
    setBackground("equip_group_bg", image_ui_savelineup_board, {43, 45, 1, 1});
    m_grid = StoreUIGroup::create(widget("equip_group")->getContentSize(), rows, kColumns, sellsSkills);
    m_grid->setMyUIBoard(m_board);
    widget("equip_group")->addChild(m_grid);
    return true;
}
