/*
 * Offers the actions for a piece of equipment and chooses among them by whether it is worn, with
 * one more condition on selling weapons.
 */
#include "Classes/camp/ui/items/DepotItemUIBoard.h"

#include "Classes/configs/HeroItemUIType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroEquipItem.h"

namespace {

/// Until then the lessons need the hero's weapon.
constexpr int kLevelToSellWeapons = 7;

// An item that is no `HeroEquipItem` makes the cast null and can be sold at any level. A weapon is
// refused at level 6 and allowed from 7 on.
bool canSell(const BattleItem& item) {
    const auto* piece = dynamic_cast<const HeroEquipItem*>(&item);
    const bool isWeapon = piece && piece->getUIType() == &HeroItemUIType::el_weapon;
    return !isWeapon || DataManager::SharedManager().getLevel() >= kLevelToSellWeapons;
}

}  // namespace

bool DepotItemUIBoard::init(engine::Node* outline) {
    CoveringBoard::init(outline);
    m_isShowPrice = false;
    m_load = addActionButton("load_btn", "str_put_on_equip", &MyItemUIEx::load);
    m_unload = addActionButton("unload_btn", "str_remove_equip", &MyItemUIEx::unload);
    m_sell = addActionButton("sell_btn", "str_sell_equip", &MyItemUIEx::sellItem);
    return true;
}

void DepotItemUIBoard::showButtons(MyItemUIEx& action) {
    m_load->setVisible(!action.isWorn());
    m_unload->setVisible(action.isWorn());
    // A worn piece must come off before it can be sold, whatever `canSell` says.
    m_sell->setVisible(!action.isWorn() && canSell(action.getItem()));
}
