/*
 * Sets up three buildings in the same way: each registers its type, rect and id with the base
 * class and then starts a looping skeleton. They differ in what happens when the hero stops at
 * them: one changes the scene, one opens a dialog, and the barrack adds nothing.
 */
#include "Classes/map/units/MapBuildings.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/SceneManager.h"
#include "skeleton/SkeletonFactory.h"

bool MapCamp::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::camp, rect, id);
    showLooping(spine_map_camp, SkeletonFactory::kDefaultAni);
    // The ground must learn of the camp here, since nothing else in this class announces it.
    ground().setCamp(this);
    return true;
}

void MapCamp::onHeroStop() {
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}

bool MapBarrack::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::barrack, rect, id);
    showLooping(spine_map_barrack, SkeletonFactory::kDefaultAni);
    return true;
}

bool MapPumpkinShop::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::barrack, rect, id);
    showLooping(spine_map_pumpkinshop, SkeletonFactory::kStandAni);
    return true;
}

void MapPumpkinShop::onHeroStop() {
    openStoreDialog();
}
