#include "Classes/ui/UIHelper.h"

#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"

#include <algorithm>

engine::Node* UIHelper::createBackground(const ImageData& image) {
    engine::Sprite* picture = ResourceDataHelper::createSpirte(image);
    const engine::Size screen = engine::Director::shared().getWindowSize();
    const engine::Size size = picture->getContentSize();
    picture->setPosition(pointInSize(screen, 0.5f, 0.5f));
    if (size.width > 0) picture->setScale(std::max(screen.width / size.width, screen.height / size.height));
    return picture;
}
