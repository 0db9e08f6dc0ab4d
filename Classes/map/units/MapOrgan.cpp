/*
 * Asks the server to throw the lever, and changes nothing on the map until the reply is there. The
 * reply names an obstacle on the current ground; the lever then flips, and the obstacle takes the
 * state that the server gives.
 */
#include "Classes/map/units/MapOrgan.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/SPara.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "Classes/utils/JsonUtil.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "skeleton/SkeletonFactory.h"

bool MapOrgan::init(const engine::Rect& rect, int id) {
    MapTrigger::init(MapItemType::organ, rect, id);
    showLooping(spine_map_organ, getIsOpened() ? SkeletonFactory::kFlashGreen : SkeletonFactory::kFlashRed);
    return true;
}

void MapOrgan::onHeroStop() {
    ask(Requests::kThrowLever, pveBody(), {this, &MapOrgan::showBindEffect});
}

void MapOrgan::showBindEffect(NetResponse* reply) {
    const Json::Value* target = JsonUtil::find(reply->json, "target");
    if (!target) return;
    const int id = JsonUtil::GetWithDefault(*target, SPara::kID, 0);
    // The cast yields null both when no object has this number and when it is no obstacle. The
    // lever then stays as it was.
    auto* bound = dynamic_cast<MapObstacleItem*>(ground().findItemByID(id));
    if (!bound) return;
    setIsOpened(!getIsOpened());
    // A reply without a state counts as closed.
    bound->setIsOpened(JsonUtil::GetWithDefault(*target, "state", false));
}

void MapOrgan::playEffect() {
    m_figure.play(getIsOpened() ? SkeletonFactory::kSwitchToRight : SkeletonFactory::kSwitchToLeft,
                  MapFigure::kOnce);
}
