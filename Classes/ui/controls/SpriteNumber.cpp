/*
 * Builds a number from one sprite per digit, side by side from the left, and makes the node as
 * large as the row. A change throws all the sprites away and builds them anew.
 */
#include "Classes/ui/controls/SpriteNumber.h"

#include "assets/ImageData.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>
#include <string>

bool SpriteNumber::init(int number) {
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    initSprites(number);
    return true;
}

void SpriteNumber::setNumber(int number) {
    if (number != m_number) initSprites(number);
}

void SpriteNumber::initSprites(int number) {
    m_number = number;
    removeAllChildren();
    engine::Size size;
    for (const char digit : std::to_string(std::max(number, 0))) {
        const ImageData* image = ImageData::find(std::string("ui_num_") + digit);
        // A digit without a picture is left out and takes no room.
        if (!image) continue;
        engine::Sprite* sprite = ResourceDataHelper::createSpirte(*image);
        sprite->setAnchorPoint({});
        sprite->setPositionX(size.width);
        addChild(sprite);
        // The width so far is where the next digit starts: pictures 18 and 20 wide stand at 0 and
        // 18 and give 38. The height is that of the last digit.
        size = {size.width + sprite->getContentSize().width, sprite->getContentSize().height};
    }
    setContentSize(size);
}
