/*
 * Builds one slot of the wheel from its board, a hidden marker and, if there is a prize, its
 * fitted icon and count.
 */
#include "Classes/camp/ui/store/PrizeItem.h"

#include "assets/catalogue.h"
#include "Classes/configs/TypeCountData.h"
#include "Classes/ui/controls/MyNumber.h"

bool PrizeItem::init(const TypeCountData* prize) {
    MyWidgetLayer::init("prize");
    put("prize", UIHelper::createSprite(image_ui_lottery_prizebttm), Align::Center, -1);
    m_marker = addPicture("marker", image_ui_lottery_prize_sel);
    unselect();
    // An empty slot still has its marker, since the wheel passes over it too.
    if (!prize) return true;

    engine::Sprite* icon = UIHelper::createItemIcon(prize->getType());
    UIHelper::shrinkToFit(icon, widget("icon")->getContentSize());
    put("icon", icon);
    addNumber("count", 20)->setNumber(prize->getCount());
    return true;
}
