/*
 * Covers a width with copies of one picture and can play a skeleton on each copy. The tile width
 * and count that init fixes are used again by addAnimation, so that the skeletons stand at the
 * same spacing as the pictures.
 */
#include "Classes/camp/CampTiledLayer.h"

#include "assets/ImageData.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WidgetLayout.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/Skeleton.h"

#include <cmath>

bool CampTiledLayer::init(const ImageData& image, float width, bool stretch) {
    setContentSize({width, static_cast<float>(image.h)});
    m_tileWidth = stretch ? width : static_cast<float>(image.w);
    // Guards the division below; the strip then has no pictures.
    if (m_tileWidth <= 0) return true;
    // A width of 2500 with a picture 800 wide gives 3.125, so 4 tiles, the last reaching beyond
    // the content size to 3200. Stretched, it is one tile scaled by 3.125.
    m_tileCount = static_cast<int>(std::ceil(width / m_tileWidth));
    for (int i = 0; i < m_tileCount; ++i) {
        engine::Sprite* tile = UIHelper::createSprite(image);
        tile->setAnchorPoint({});
        tile->setScaleX(m_tileWidth / static_cast<float>(image.w));
        tile->setPositionX(m_tileWidth * static_cast<float>(i));
        addChild(tile);
    }
    return true;
}

void CampTiledLayer::fillUpTo(float height) {
    const float picture = getContentSize().height;
    if (height <= picture) return;
    for (engine::Node* tile : getChildren())
        tile->setScaleY(height / picture);
    setContentSize({getLayerWidth(), height});
}

void CampTiledLayer::addAnimation(const std::string& layout, const std::string& widgetName,
                                  const ResourceData& skeleton) {
    WidgetLayout* tree = UIHelper::getWidgetLayout(layout, false);
    const WidgetLayout* place = tree ? tree->checkWidgetByName(widgetName) : nullptr;
    if (!place) return;
    for (int i = 0; i < m_tileCount; ++i) {
        const auto item = engine::Ref<AnimItem>::adopt(new AnimItem(skeleton));
        if (!item->getSkeleton()) return;
        item->setPosition(place->getPosition() + engine::Point{m_tileWidth * static_cast<float>(i), 0});
        item->changePlayer(AnimItem::kDefaultAni, false, true);
        // The skeleton is drawn as a child, while its AnimItem is kept in m_animations to be
        // advanced by update.
        addChild(item->getSkeleton());
        m_animations.push_back(item);
    }
    scheduleUpdate();
}

void CampTiledLayer::update(float seconds) {
    for (AnimItem* item : m_animations)
        item->update(seconds);
}
