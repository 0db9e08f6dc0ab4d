/*
 * Builds the store's board for the focused ware and keeps its price, buy button and "already
 * bought" label in step with it. init() creates the three widgets once, and showButtons() then
 * only switches and refills them.
 */
#include "Classes/camp/ui/store/StoreUIBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreItemUI.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/ui/RewardPair.h"
#include "Classes/utils/CCLocalizedString.h"
#include "guidance/Tutorial.h"

namespace {

/// Dark enough for the pale board.
constexpr engine::Color3B kBoughtColor{130, 0, 0};

}  // namespace

bool StoreUIBoard::init(bool sellsSkills) {
    m_isStore = true;
    ItemDetailBoard::init("prop_detail");
    m_price = hideOnRestore(put(
        "currency", RewardPair::create(ClassType::zeus.id, &image_ui_item_100, 0, true, false), Align::Left));
    m_buy =
        addActionButton("sell_btn", "str_buy", sellsSkills ? &MyItemUIEx::buySkill : &MyItemUIEx::buyItem);
    m_bought = hideOnRestore(addLabel("sell_btn", LOC_STR("str_already_bought"), 24));
    m_bought->setColor(kBoughtColor);
    return true;
}

void StoreUIBoard::showButtons(MyItemUIEx& action) {
    const bool isSoldOut = StoreItemUI::isSoldOut(action.getItem());
    m_bought->setVisible(isSoldOut);
    // A ware that is not sold out but fails achieveLevel() shows neither the button nor the label.
    m_buy->setVisible(!isSoldOut && action.achieveLevel());
    if (const std::optional<Price> price = action.getBuyItemPrice()) showPrice(*price);
}

void StoreUIBoard::showPrice(const Price& price) {
    m_price->setVisible(true);
    // At this point of the tutorial the price reads 0, whatever the ware costs.
    if (Tutorial::isAt({&TutorialCheckPoint::buy_weapon})) {
        m_price->setData(ClassType::zeus.id, &image_ui_item_100, 0, true);
    } else if (price.getZeus() > 0) {
        // Only one currency is shown, and zeus goes before coins: a price of 5 zeus and 300 coins
        // reads 5 zeus.
        m_price->setData(ClassType::zeus.id, &image_ui_item_100, price.getZeus(), true);
    } else if (price.getCoin() > 0) {
        m_price->setData(ClassType::coin.id, &image_ui_item_101, price.getCoin(), true);
    }
}
