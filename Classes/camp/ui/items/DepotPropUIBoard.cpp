/*
 * Offers to use or to sell the focused item, and opens its list of origins on a tap. A touch is
 * claimed only when it begins on the picture; when it ends, the place is tested again, so sliding
 * off cancels the tap.
 */
#include "Classes/camp/ui/items/DepotPropUIBoard.h"

#include "Classes/configs/SpellConfig.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/ItemKind.h"

namespace {

bool isUsable(const BattleItem& item) {
    return kindOf(item) == ItemKind::Gift || ClassType::isVipCard(item.getID()) ||
           ClassType::isWarFreeShield(item.getID());
}

bool hasOrigin(int itemId) {
    return isMaterial(itemId) || SpellConfig::_bookTypes.contains(itemId);
}

}  // namespace

bool DepotPropUIBoard::init() {
    ItemDetailBoard::init("prop_detail");
    enableTouch(true);
    // Both buttons stand in the same place of the layout, so only one of them may be shown for an
    // item.
    m_use = addActionButton("sell_btn", "str_use", &MyItemUIEx::useItem);
    m_sell = addActionButton("sell_btn", "str_sell", &MyItemUIEx::sellItem);
    return true;
}

void DepotPropUIBoard::showButtons(MyItemUIEx& action) {
    const BattleItem& item = action.getItem();
    // The portkey gets neither button.
    if (item.getID() != ClassType::portkeys.id) (isUsable(item) ? m_use : m_sell)->setVisible(true);
}

bool DepotPropUIBoard::isOnIcon(const engine::Touch& touch) {
    return UIHelper::hitTest(touch.getLocation(), widget("icon"));
}

bool DepotPropUIBoard::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    return canTouch() && isOnIcon(*touch);
}

void DepotPropUIBoard::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    if (!getUIEx() || !isOnIcon(*touch)) return;
    if (const int id = getUIEx()->getItem().getID(); hasOrigin(id)) openMaterialOrigin(id);
}
