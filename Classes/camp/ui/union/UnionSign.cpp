/*
 * Stacks three centred sprites, the backing, the logo and the frame, in a node that takes its size
 * from the frame. `init` keeps only the logo's sprite, so that `setLogo` can change its picture in
 * place. Both choose it through `imageOf`, where -1 or 8 gives logo 0.
 */
#include "Classes/camp/ui/union/UnionSign.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"

const ImageData& UnionSign::imageOf(int logo) {
    return UIHelper::getImage("union_sign_" + std::to_string(logo >= 0 && logo < kLogos ? logo : 0));
}

UnionSign* UnionSign::create(int logo) {
    return engine::make<UnionSign>(logo, image_ui_units_downboard_big);
}

bool UnionSign::init(int logo, const ImageData& backing) {
    engine::Sprite* frame = UIHelper::createSprite(image_ui_commonframe_big);
    m_logo = UIHelper::createSprite(imageOf(logo));
    setContentSize(frame->getContentSize());
    setCascadeOpacity(true);
    for (engine::Sprite* part : {UIHelper::createSprite(backing), m_logo, frame})
        UIHelper::addNodeToCenter(this, part);
    return true;
}

void UnionSign::setLogo(int logo) {
    m_logo->setFrame(UIHelper::getFrame(imageOf(logo)));
}
