/*
 * Draws the hero and the ground's landmarks as icons on the mini-map and keeps them in step with
 * the map data. `init` takes its area from the path and fills the icon table from the ground's
 * objects; `refresh` then moves the hero's icon and shows or hides the others by the fog, so it
 * needs `init` first. The table is keyed by the object's address, so `updateIcon` must be given
 * the very object that the ground listed.
 */
#include "Classes/map/minimap/MiniUnitsLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapFactionType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/minimap/MiniPath.h"
#include "Classes/map/units/MapTrigger.h"
#include "Classes/map/WarFogData.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

namespace {

bool isLandmark(const MapItemForHeroAction& item) {
    const MapItemType& type = *item.getItemType();
    return item.getID() != 0 && type.faction != &MapFactionType::creep && type.kind != MapItemType::pickup;
}

/// Null for what has none.
const ImageData* iconOf(const MapItemForHeroAction& item) {
    const HeroActionRenderConfig* looks = item.getHeroActionRenderConfig();
    if (!looks) return nullptr;
    const auto* trigger = dynamic_cast<const MapTrigger*>(&item);
    return trigger && !trigger->getIsOpened() ? looks->closedIcon : looks->miniMapIcon;
}

}  // namespace

bool MiniUnitsLayer::init(const MiniPath* path, const MapGround& ground) {
    m_path = path;
    path->copyRectTo(this);
    m_hero = UIHelper::createSprite(image_minimap_orc);
    m_hero->setAnchorPoint({0.5f, 0.2f});
    // Depth 1 keeps the hero above the landmarks, which are added without a depth of their own.
    addChild(m_hero, 1);
    for (const MapItemForHeroAction* item : ground.getMapObjects()) {
        if (isLandmark(*item)) addExplored(*item);
    }
    return true;
}

void MiniUnitsLayer::addExplored(const MapItemForHeroAction& item) {
    const ImageData* image = iconOf(item);
    if (!image) return;
    engine::Sprite* icon = UIHelper::createSprite(*image);
    icon->setPosition(m_path->posBig2Mini(item.getPosition()));
    addChild(icon);
    m_icons[&item] = icon;
}

void MiniUnitsLayer::updateIcon(const MapItemForHeroAction& item) {
    const auto found = m_icons.find(&item);
    const ImageData* image = iconOf(item);
    // An object that has no icon, or no picture for its new state, is left as it is.
    if (found != m_icons.end() && image) ResourceDataHelper::createSpirte(*image, found->second);
}

void MiniUnitsLayer::refresh() {
    m_hero->setPosition(m_path->posBig2Mini(MapPvEData::instance().getHeroPos()));
    resetUnitsByFog();
}

void MiniUnitsLayer::resetUnitsByFog() {
    const auto fog = MapPvEData::instance().getWarFogData();
    // The icon's own place is turned back into a point of the world, so the objects themselves are
    // not read here.
    for (const auto& [item, icon] : m_icons)
        icon->setVisible(!fog->isInFog(m_path->posMini2Big(icon->getPosition())));
}
