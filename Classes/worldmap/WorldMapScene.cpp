/*
 * Takes the world map through three phases, which `update` looks at in each frame. While loading,
 * it waits for the scene's resources; then `showWorldMap` puts up the shade, the dialog and a tip.
 * `asyncLoadResource` begins the way out, on which the scene waits for the loader and then has the
 * camp replace it. Both waits share one indicator.
 */
#include "Classes/worldmap/WorldMapScene.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/worldmap/MapTipsLayer.h"
#include "Classes/worldmap/WorldmapDialog.h"

WorldMapScene::WorldMapScene() : MyScene(SceneManager::kWorldMap) {
    if (engine::Sprite* shot = UIHelper::sharedScreenShot()) {
        // A node can have only one parent, so the picture must leave its old one first.
        shot->removeFromParent();
        shot->setPosition(ScreenLayout::getVisibleCenter());
        addChild(shot, 0);
    }
}

void WorldMapScene::onEnter() {
    asyncLoadAllResource();  // first, or `MyScene` would load it all at once
    MyScene::onEnter();
    scheduleUpdate();
}

void WorldMapScene::update(float /*seconds*/) {
    if (m_phase == Phase::Loading) {
        resourceLoadEnd() ? showWorldMap() : showWaiting();
    } else if (m_phase == Phase::Leaving) {
        showWaiting();
        // Any state but `kLoading` ends the wait.
        if (ResourceLoader::sharedLoader()->getState() != ResourceLoader::kLoading) backToCampScene();
    }
}

void WorldMapScene::showWorldMap() {
    m_phase = Phase::Shown;
    hideWaiting();
    WorldmapDialog* dialog = WorldmapDialog::create();
    if (!dialog) return;
    // Added before the dialog, so that it lies beneath it.
    addShade();
    dialog->setFinishCallbcak({this, &WorldMapScene::toCancelShade});
    ScreenLayout::putCenter(dialog, false);
    addChild(dialog, 0);  // below the descriptions of its maps
    dialog->toFadeIn();

    m_tips = MapTipsLayer::create();
    ScreenLayout::putCenter(m_tips, false);
    m_tips->setPositionY(dialog->getPositionY() - m_tips->getContentSize().height);
    addChild(m_tips);
}

void WorldMapScene::addShade() {
    m_shade = UIHelper::createNineSlice(image_ui_shade, ScreenLayout::getVisibleRect().size);
    m_shade->setAnchorPoint({});
    addChild(m_shade);
}

void WorldMapScene::toCancelShade() {
    // Neither pointer is checked, so both nodes must exist when the dialog finishes.
    std::exchange(m_tips, nullptr)->removeFromParent();
    std::exchange(m_shade, nullptr)->removeFromParent();
}

// --- Back to the camp ---

void WorldMapScene::asyncLoadResource() {
    // The world map's resources are let go before those of the camp are requested, so that the two
    // need not be held together.
    releaseAllResource();
    m_phase = Phase::Leaving;
    // Without a hero type no face is requested, and the camp's group is loaded all the same.
    if (const ClassType* hero = DataManager::SharedManager().getHeroType())
        ResourceDataHelper::loadHeroFace(kResource_Camp, hero->toUnitType());
    ResourceLoader::sharedLoader()->asyncLoadGroup(kResource_Camp);
}

void WorldMapScene::backToCampScene() {
    hideWaiting();
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kReplace);
}

void WorldMapScene::showWaiting() {
    // `update` comes here in each frame of a wait. The flag lets only the first call through, and
    // `hideWaiting` then ends it just once.
    if (std::exchange(m_isWaiting, true)) return;
    WaitIndicator::s_delay = 0;
    WaitIndicator::showWaiting();
}

void WorldMapScene::hideWaiting() {
    if (std::exchange(m_isWaiting, false)) WaitIndicator::hideWaiting();
}
