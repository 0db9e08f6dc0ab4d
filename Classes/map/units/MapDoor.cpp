/*
 * Runs a door that a key opens through the server, and decides from which side it counts as being
 * in the way. `init` finds the path tile at the door's foot, and both the hit test and the
 * crossing test work from that tile's centre. `onHeroStop` sends the request, and the reply opens
 * the door and lets the hero's guide go on.
 */
#include "Classes/map/units/MapDoor.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr float kScale = 0.8f;

// These values index `kExplanationKeys`, so the two must keep the same order.
enum Explanation { kWithoutKey = 0, kWithKey = 1, kOpen = 2 };
constexpr const char* kExplanationKeys[] = {"_close_nokey", "_close_havekey", ""};

bool hasKey() {
    return DataManager::SharedManager().getPropCount(ClassType::portkeys.id) > 0;
}

}  // namespace

bool MapDoor::init(const engine::Rect& rect, int id) {
    MapObstacleItem::init(MapItemType::door, rect, id);
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    // The middle of the lower edge may lie beside the path, so the nearest path point is taken for
    // the hero to stop at.
    m_standTile = geo.nearestPathPoint(geo.points2map({rect.midX(), rect.minY()}));
    m_standPoint = geo.getTileCentre(m_standTile);
    m_figure.show(*this, spine_map_door, {rect.size.width / 2, 0});
    m_figure->setScale(kScale);
    m_figure.play(getIsOpened() ? "opened" : "closed", MapFigure::kOnce);
    return true;
}

bool MapDoor::hitTest(engine::Point point) const {
    // Shifts the reach from the door to its foot. With the foot at (100, 40) and the door at (100,
    // 80), the point (100, 40) is tested as (100, 80).
    return MapObstacleItem::hitTest(point - m_standPoint + getPosition());
}

bool MapDoor::isTryCross(WalkStep::Direction direction, engine::Point from, engine::Point to) const {
    const bool isSideways = direction == WalkStep::kLeft || direction == WalkStep::kRight;
    // Coming nearer to the foot counts as crossing, going away from it does not, so a hero beyond
    // it can leave.
    return !isSideways && to.distance(m_standPoint) < from.distance(m_standPoint);
}

void MapDoor::onHeroStop() {
    if (getIsOpened()) return;
    if (!hasKey()) return ToastBox::show(LOC_STR("str_toast_lack_of_key"));
    ask(Requests::kOpenDoor, pveBody(), {this, &MapDoor::showOpenEffect});
}

void MapDoor::showOpenEffect(NetResponse*) {
    setIsOpened(true);
    ground().getMapHero()->checkGuide();
}

void MapDoor::playEffect() {
    m_figure.play(getIsOpened() ? "opening" : "closed", MapFigure::kOnce);
}

int MapDoor::getRecordPos() const {
    if (getIsOpened()) return kOpen;
    return hasKey() ? kWithKey : kWithoutKey;
}

std::string MapDoor::getSpliceKey() const {
    return kExplanationKeys[getRecordPos()];
}
