#include "Classes/camp/CampTiledLayer.h"

#include "assets/ImageData.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WidgetLayout.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/Skeleton.h"

#include <cmath>

namespace {

/// A picture's outermost pixels are smoothed into what lies beside it in the atlas, and would show as a seam.
constexpr float kSeam = 1;

engine::Sprite* createTile(const ImageData& image, float width) {
    engine::Sprite* tile = UIHelper::createSprite(image);
    const engine::Rect whole = tile->getTextureRect();
    if (whole.size.width > 2 * kSeam) {
        tile->setTextureRect(
            {whole.minX() + kSeam, whole.minY(), whole.size.width - 2 * kSeam, whole.size.height});
        tile->setScaleX(width / tile->getContentSize().width);
    }
    tile->setAnchorPoint({});
    return tile;
}

}  // namespace

bool CampTiledLayer::init(const ImageData& image, float width, bool stretch) {
    setContentSize({width, static_cast<float>(image.h)});
    m_tileWidth = stretch ? width : static_cast<float>(image.w);
    if (m_tileWidth <= 0) return true;
    m_tileCount = static_cast<int>(std::ceil(width / m_tileWidth));
    for (int i = 0; i < m_tileCount; ++i) {
        engine::Sprite* tile = createTile(image, m_tileWidth);
        tile->setPositionX(m_tileWidth * static_cast<float>(i));
        addChild(tile);
    }
    return true;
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
        addChild(item->getSkeleton());
        m_animations.push_back(item);
    }
    scheduleUpdate();
}

void CampTiledLayer::update(float seconds) {
    for (AnimItem* item : m_animations)
        item->update(seconds);
}
