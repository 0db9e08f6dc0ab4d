/*
 * Puts a sign and a number side by side over a back, and takes its own size from the two.
 * `setLevel` does the whole layout, so `init` ends with it although the digits already have their
 * number.
 */
#include "Classes/ui/controls/LevelUI.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/SpriteNumber.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

bool LevelUI::init(int level) {
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    m_back = ResourceDataHelper::createSpirte(image_ui_text_darkback);
    m_sign = ResourceDataHelper::createSpirte(image_ui_lv);
    m_digits = SpriteNumber::create(level);
    addChild(m_back);
    addChild(m_sign);
    addChild(m_digits);
    setLevel(level);
    return true;
}

void LevelUI::setLevel(int level) {
    // The order matters: the number decides the width, and the parts are placed within the new
    // size. A sign of 30 by 20 with digits 24 wide makes 54 by 20.
    m_digits->setNumber(level);
    const engine::Size sign = m_sign->getContentSize();
    setContentSize({sign.width + m_digits->getContentSize().width, sign.height});
    UIHelper::setNodeToCenter(this, m_back);
    UIHelper::setNodeToLeftCenter(this, m_sign);
    UIHelper::setNodeToRightBottom(this, m_digits);
}
