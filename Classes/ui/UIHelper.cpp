#include "Classes/ui/UIHelper.h"

#include "assets/ImageData.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"

#include <algorithm>

engine::Node* UIHelper::createBackground(const ImageData& image) {
    engine::Sprite* picture =
        image.parent ? engine::Sprite::fromFrame(image.name) : engine::Sprite::fromFile(image.loadPath);
    if (!picture) return engine::make<engine::Node>();
    const engine::Size screen = engine::Director::shared().getWindowSize();
    const engine::Size size = picture->getContentSize();
    picture->setPosition(pointInSize(screen, 0.5f, 0.5f));
    picture->setScale(std::max(screen.width / size.width, screen.height / size.height));
    return picture;
}
