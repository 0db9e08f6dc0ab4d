/*
 * Plays one looping skeleton on the host node and recolours it by choosing between two attachments
 * of "arrowup".
 */
#include "Classes/map/units/MapItemArrow.h"

#include "assets/catalogue.h"
#include "skeleton/SkeletonFactory.h"

MapItemArrow::MapItemArrow(engine::Node& host, engine::Point place) {
    m_arrow.show(host, spine_map_arrow, place);
    m_arrow.play(SkeletonFactory::kStandAni, MapFigure::kLoop);
}

void MapItemArrow::setIsBlue(bool blue) {
    m_arrow.showAttachment("arrowup", blue ? 0 : 1);
}
