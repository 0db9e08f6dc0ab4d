/*
 * Ends a map once the player has confirmed it. The steps follow one another as callbacks: the
 * hero's stop opens a box, its answer sends the request, and the reply changes to the camp and
 * puts the hero back at the start.
 */
#include "Classes/map/units/MapEndPoint.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "net/Requests.h"
#include "skeleton/SkeletonFactory.h"

bool MapEndPoint::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::end_point, rect, id);
    showLooping(spine_map_endpoint, SkeletonFactory::kDefaultAni);
    return true;
}

void MapEndPoint::onHeroStop() {
    MyMessageBox::showConfirm(LOC_STR("str_confirm_end_map"), LOC_STR("str_end_map_tips"),
                              {this, &MapEndPoint::addMapEndRequest});
}

void MapEndPoint::addMapEndRequest(int button, void*) {
    // Whatever is not a cancel counts as consent.
    if (button != BoxAnswer::kCancel) ask(Requests::kLeaveMap, pveBody(), {this, &MapEndPoint::showEffect});
}

void MapEndPoint::showEffect(NetResponse*) {
    // Put on the board before the scene changes, so that the value is there when the camp starts.
    SharedMapManager::sharedManager().putValue(MyProtocal::kBackCampType,
                                               static_cast<int>(CampUI::kMapFinished));
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
    MapPvEData& map = MapPvEData::instance();
    // Saved at once, so the stored place is the map's start and no longer the exit.
    map.setHeroVPos(map.getInitVPos());
    map.save();
    ground().getMapHero()->setVisible(false);
}
