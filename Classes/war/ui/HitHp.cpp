/*
 * Builds a board with a green fill on it and shows the health by cropping the fill's texture
 * rectangle, so the picture is cut off and not squeezed.
 */
#include "Classes/war/ui/HitHp.h"

#include "assets/catalogue.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

bool HitHp::init() {
    engine::Sprite* board = ResourceDataHelper::createSpirte(image_hit_hp_board);
    board->setAnchorPoint({0.5f, 0});
    addChild(board);

    m_fullWidth = 0.9f * board->getContentSize().width;
    m_fill = ResourceDataHelper::createSpirte(image_ui_process_green);
    m_fill->setAnchorPoint({0, 0.5f});
    // The fill hangs by its left end, which stays put as it is cropped. On a board 100 wide it
    // starts at -45 and is 90 long; at half health it ends at 0.
    m_fill->setPosition({-m_fullWidth / 2, 0.56f * board->getContentSize().height});
    addChild(m_fill, 1);

    setHpScale(1);
    setScale(0.8f);
    return true;
}

void HitHp::setHpScale(float fraction) {
    engine::Rect shown = m_fill->getTextureRect();
    shown.size.width = fraction * m_fullWidth;
    m_fill->setTextureRect(shown);
}
