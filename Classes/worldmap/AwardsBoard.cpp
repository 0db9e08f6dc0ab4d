/*
 * Fills one cell of a list: a board that is put in once, and over it an icon that each new item
 * replaces.
 */
#include "Classes/worldmap/AwardsBoard.h"

#include "assets/catalogue.h"
#include "Classes/utils/render/ResourceDataHelper.h"

bool AwardsBoard::init(const std::string& layout) {
    setRootLayout(layout);
    put("item", UIHelper::createSprite(image_ui_item_grayboard));
    return true;
}

void AwardsBoard::setData(std::optional<int> itemId) {
    // The pointer is cleared along with the node, so an emptied cell keeps nothing that could be
    // removed twice.
    if (m_icon) std::exchange(m_icon, nullptr)->removeFromParent();
    if (!itemId) return;
    m_icon = itemId == kTreasureBox ? UIHelper::createSprite(image_treasure_box_close)
                                    : UIHelper::createItemIcon(*itemId);
    UIHelper::shrinkToFit(m_icon, ResourceDataHelper::getTextureRect(image_ui_button_pikeman_none).size);
    put("item", m_icon);
}
