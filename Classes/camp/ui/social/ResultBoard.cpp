/*
 * Shows one of two signs and takes over its size, so that callers can scale the board by its
 * content size. Setting a result again replaces the old sign.
 */
#include "Classes/camp/ui/social/ResultBoard.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"

bool ResultBoard::init(bool win) {
    setAnchorPoint({0.5f, 0.5f});
    setResult(win);
    return true;
}

void ResultBoard::setResult(bool win) {
    removeAllChildren();
    engine::Sprite* sign = UIHelper::createSprite(win ? image_win_mail : image_fail_mail);
    setContentSize(sign->getContentSize());
    UIHelper::addNodeToCenter(this, sign);
}
