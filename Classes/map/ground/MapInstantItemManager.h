#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <vector>

class ImageData;
class MapGround;
class MapInstantItem;

namespace engine {
class Node;
}

/// Shows the marks of a walk on a ground, and takes them away when they have faded. Points are of the map.
class MapInstantItemManager {
public:
    /// The ground owns it, and calls its `update`.
    explicit MapInstantItemManager(MapGround& ground);
    ~MapInstantItemManager();

    void showFootPoint(engine::Point point);
    void showFootFlag(engine::Point point);
    void showVirtualFootFlag(engine::Point point);
    void showInteractiveFlag(engine::Point point, bool isEnemy);
    void showBan(engine::Point point);
    /// Lets the footprints and all flags go.
    void clearFootPath();

    /// What the player has gained rises from a point of the world.
    static void showPickUpEffect(int itemId, engine::Point inWorld, const ImageData* image, int count);

    /// True when the tap was for the interactive flag.
    bool onClick(engine::Point point);
    void update(float seconds);

private:
    void add(MapInstantItem* item, engine::Node& parent, int z);

    MapGround& m_ground;
    std::vector<engine::Ref<MapInstantItem>> m_items;
    engine::WeakRef<MapInstantItem> m_interactiveFlag;
};
