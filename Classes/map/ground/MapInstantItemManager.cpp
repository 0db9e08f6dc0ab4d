/*
 * Puts the marks of a walk on the map and steps them until they finish. They all go through `add`,
 * which makes the mark a child of a node to be drawn and keeps a reference to it in the list that
 * `update` walks. The pick-up effect stays out of that list, since it runs on actions of its own.
 */
#include "Classes/map/ground/MapInstantItemManager.h"

#include "assets/catalogue.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/ground/PathMarks.h"
#include "Classes/map/ground/PickUpItemEffect.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/utils/SoundManager.h"

MapInstantItemManager::MapInstantItemManager(MapGround& ground) : m_ground(ground) {}

MapInstantItemManager::~MapInstantItemManager() = default;

void MapInstantItemManager::add(MapInstantItem* item, engine::Node& parent, int z) {
    parent.addChild(item, z);
    m_items.emplace_back(item);
}

void MapInstantItemManager::showFootPoint(engine::Point point) {
    add(engine::make<PathPoint>(point), *m_ground.getObjectLayer(), m_ground.posy2ZOrder(point.y));
}

// Flags are children of the ground itself, so that the fog does not hide them.

void MapInstantItemManager::showFootFlag(engine::Point point) {
    add(engine::make<PathFlag>(point), m_ground, m_ground.posy2ZOrder(point.y));
}

void MapInstantItemManager::showVirtualFootFlag(engine::Point point) {
    add(engine::make<VirtualFootFlag>(point), m_ground, m_ground.posy2ZOrder(point.y));
}

void MapInstantItemManager::showInteractiveFlag(engine::Point point, bool isEnemy) {
    // This weak reference does not keep the flag alive; the list does, from the next line on.
    m_interactiveFlag = engine::make<InteractiveFlag>(point, isEnemy);
    add(m_interactiveFlag.get(), m_ground, MapGround::kOverlayZ);
}

void MapInstantItemManager::showBan(engine::Point point) {
    add(engine::make<BanItem>(point), m_ground, MapGround::kOverlayZ);
}

void MapInstantItemManager::clearFootPath() {
    // Forgotten at once, so that no tap reaches the flag while it waits in the list for the next
    // `update`.
    m_interactiveFlag = nullptr;
    for (MapInstantItem* item : m_items) {
        // A ban mark is spared, as it finishes by itself once it has appeared.
        if (!dynamic_cast<BanItem*>(item)) item->toFadeOut();
    }
}

void MapInstantItemManager::showPickUpEffect(int itemId, engine::Point inWorld, const ImageData* image,
                                             int count) {
    constexpr int kEffectZ = 20000;
    MapLayer::_currentInstance->addChild(engine::make<PickUpItemEffect>(inWorld, itemId, image, count),
                                         kEffectZ);
    SoundManager::sharedManager()->playSoundEffect(sound_pickup);
}

bool MapInstantItemManager::onClick(engine::Point point) {
    if (!m_interactiveFlag || !m_interactiveFlag->hitTest(point)) return false;
    m_interactiveFlag->onClick();
    return true;
}

void MapInstantItemManager::update(float seconds) {
    std::erase_if(m_items, [seconds](MapInstantItem* item) {
        // The item may finish within this very call, so the checks come after it. It leaves its
        // parent before the list drops its reference.
        item->update(seconds);
        if (item->getIsFinished()) item->removeFromParent();
        return item->getIsFinished();
    });
}
