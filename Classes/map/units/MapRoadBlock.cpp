/*
 * Shows the road block as an animated figure whose pose follows the open state kept by MapTrigger.
 */
#include "Classes/map/units/MapRoadBlock.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "skeleton/SkeletonFactory.h"

bool MapRoadBlock::init(const engine::Rect& rect, int id) {
    MapObstacleItem::init(MapItemType::roadblock, rect, id);
    m_figure.show(*this, spine_map_roadblock, getInnerMidPoint());
    playEffect();
    // Jumps to the final pose, so a new block does not move on appearing.
    m_figure.skipToEnd();
    return true;
}

void MapRoadBlock::playEffect() {
    m_figure.play(getIsOpened() ? SkeletonFactory::kRoadBlockDown : SkeletonFactory::kRoadBlockUp,
                  MapFigure::kOnce);
}
