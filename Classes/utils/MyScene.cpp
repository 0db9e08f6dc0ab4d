/*
 * Ties a scene to one named group of the resource loader. The constructor picks the group by type
 * and, for fights and replays, adds the land's background to it before anything is loaded. From
 * there two paths lead to the screen: a plain replacement lets onEnter load the group on the spot,
 * while a transition calls asyncLoadAllResource, polls resourceLoadEnd until it is true and then
 * calls onEnter, which finds the work done. The flags m_asyncLoad and m_loadRefused tell onEnter
 * which path was taken; m_released keeps onExit and a transition from releasing the group twice.
 */
#include "Classes/utils/MyScene.h"

#include "assets/catalogue.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ReplayData.h"
#include "engine/draw/Texture.h"
#include "engine/stage/Director.h"
#include "engine/stage/TransitionScene.h"
#include "login/AppChannel.h"

#include <json/value.h>

namespace {

const char* groupOf(SceneManager::SceneType type) {
    switch (type) {
        case SceneManager::kLogin:
            return MyScene::kResource_Login;
        case SceneManager::kHeroChoose:
            return MyScene::kResource_HeroChoose;
        case SceneManager::kCamp:
            return MyScene::kResource_Camp;
        case SceneManager::kWorldMap:
            return MyScene::kResource_WorldMap;
        case SceneManager::kMap:
            return MyScene::kResource_Map;
        case SceneManager::kFight:
        case SceneManager::kReplay:
            return MyScene::kResource_War;
        case SceneManager::kSetLayout:
            return MyScene::kResource_SetLayout;
        case SceneManager::kStory:
            return MyScene::kResource_Story;
        case SceneManager::kMystery:
            return MyScene::kResource_Mystery;
        case SceneManager::kNoScene:
            break;
    }
    return "";
}

/// What `WarBackGround` will show for this land.
void addWarBackground(const std::string& skin) {
    // The skin completes the name: "snow" looks up war_back_snow. A name without a picture gives
    // the common background.
    const ImageData* land = ImageData::find("war_back_" + skin);
    ResourceLoader::sharedLoader()->addSingleImage(MyScene::kResource_War,
                                                   land ? land : &image_war_back_common);
}

/// A transition releases what it leads away from itself: later, or not at all between two rounds of a battle.
bool isLeftByTransition(const MyScene* scene) {
    // With no transition running the cast gives null, and onExit releases the group itself.
    const auto* transition =
        dynamic_cast<const engine::TransitionScene*>(engine::Director::shared().getRunningScene());
    return transition && transition->getOutgoing() == scene;
}

}  // namespace

MyScene::MyScene(SceneManager::SceneType type) : m_type(type), m_group(groupOf(type)) {
    autorelease();
    const SharedMapManager& board = SharedMapManager::sharedManager();
    if (isFightScene()) {
        addWarBackground(board.getValue(SPara::kMapSkin, "common").value<std::string>());
    } else if (isReplayScene()) {
        ReplayData replay;
        replay.fromJson(board.getValue(MyProtocal::kAttach, Json::Value()).value<Json::Value>());
        addWarBackground(replay.getBgSkin());
    }
}

void MyScene::onEnter() {
    EventUtil::postEvent(MyProtocal::Msg_EnterNewScene);
    engine::Texture::setDefaultPixelFormat(engine::PixelFormat::RGBA8888);
    Scene::onEnter();
    // After a refused load that resourceLoadEnd has not yet retried, the group is loaded here
    // after all.
    if (m_asyncLoad && !m_loadRefused) return;
    // Whatever is still being loaded was for a screen that is gone.
    ResourceLoader::sharedLoader()->stopLoad();
    ResourceLoader::sharedLoader()->loadGroup(m_group);
    engine::Texture::setDefaultPixelFormat(engine::PixelFormat::RGBA8888);
}

void MyScene::onExit() {
    Scene::onExit();
    // The children go first, so that nodes showing the group's pictures are gone when it is
    // released.
    removeAllChildren();
    // The login's pictures stay: the loading bar needs them everywhere.
    if (m_type != SceneManager::kLogin && !isLeftByTransition(this)) releaseAllResource();
    SoundManager::sharedManager()->stopMusic();
    SoundManager::sharedManager()->stopEffects();
    AppChannel::sharedAppChannel()->hideUI();
}

void MyScene::asyncLoadAllResource() {
    m_asyncLoad = true;
    ResourceLoader* loader = ResourceLoader::sharedLoader();
    m_loadRefused = loader->getState() == ResourceLoader::kLoading;
    if (!m_loadRefused) loader->asyncLoadGroup(m_group);
}

void MyScene::releaseAllResource() {
    if (!m_released) ResourceLoader::sharedLoader()->unloadGroup(m_group);
    m_released = true;
}

bool MyScene::resourceLoadEnd() {
    ResourceLoader* loader = ResourceLoader::sharedLoader();
    if (loader->getState() == ResourceLoader::kLoading) return false;
    if (!m_loadRefused) return true;
    // Cleared before the load begins, so that onEnter later relies on it and does not load again.
    // When asyncLoadGroup returns true the answer is false, and the next frames wait until the
    // loader leaves kLoading.
    m_loadRefused = false;
    return !loader->asyncLoadGroup(m_group);
}

float MyScene::resourceLoadProcess(float seconds) {
    return ResourceLoader::sharedLoader()->loadingProcess(seconds);
}
