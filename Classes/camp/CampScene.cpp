/*
 * Puts the camp on stage with its guide layer and music, and loads the face of the hero who owns
 * it. The owner is the friend whose data DataManager holds, or else the player. Other code reaches
 * the layer through current and getCampLayer, which give null when there is no such scene or the
 * layer is not running. Events that name a building end as a scroll of one second.
 */
#include "Classes/camp/CampScene.h"

#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/MyBasicObject.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "guidance/SuggestionManager.h"
#include "guidance/TaskGuideManager.h"

engine::Node* findCampUI() {
    const CampScene* scene = CampScene::current();
    return scene && scene->getCampLayer() ? scene->getCampLayer()->getCampUI() : nullptr;
}

CampScene::CampScene() : MyScene(SceneManager::kCamp) {
    SoundManager::sharedManager()->preloadBGM(SoundManager::kCamp);
    EventUtil::addListener(this, &CampScene::goToBuildingCallback, MyProtocal::Msg_GoBuilding);
}

CampScene* CampScene::current() {
    return dynamic_cast<CampScene*>(SceneManager::sharedManager().getCurrentScene());
}

void CampScene::visitFriend(const Json::Value& reply) {
    const auto visited = std::make_shared<VisitFriendData>();
    DataManager::SharedManager().setVisitFriendData(visited);
    visited->fromJson(reply);
    // The friend's data must be set before this, since the next camp chooses its owner by them.
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}

void CampScene::onEnter() {
    SuggestionManager::shareInstance().initListeners();
    // Does nothing if asyncLoadAllResource has already loaded a face, as m_loadedFace is set then.
    loadHeroFaceRes();
    MyScene::onEnter();
    CampLayer* layer = CampLayer::create();
    // This reference is weak; addChild below is what makes the scene hold the layer.
    m_layer = layer;
    TaskGuideManager::SharedManager().createGuideLayer(this, layer);
    addChild(layer);
    SoundManager::sharedManager()->playMusic(SoundManager::kCamp);
    SuggestionManager::shareInstance().checkLoginEvents();
}

CampLayer* CampScene::getCampLayer() const {
    return m_layer && m_layer->isRunning() ? m_layer.get() : nullptr;
}

void CampScene::goToBuildingCallback(engine::Object* type) {
    CampLayer* layer = getCampLayer();
    if (!layer) return;
    layer->setCampUIVisible(true);
    // An event without a number, or with none at all for its object, just shows the HUD again.
    if (const auto* number = dynamic_cast<MyBasicObject*>(type))
        layer->goToBuilding(static_cast<CampBuilding::CampBuildingType>(number->getInt()), 1);
}

// --- Resources ---

void CampScene::asyncLoadAllResource() {
    loadHeroFaceRes();
    MyScene::asyncLoadAllResource();
}

void CampScene::releaseAllResource() {
    MyScene::releaseAllResource();
    unloadHeroFaceRes();
}

void CampScene::loadHeroFaceRes() {
    const DataManager& data = DataManager::SharedManager();
    VisitFriendData* visited = data.getVisitFriendData();
    const BasicData& owner = visited ? visited->getFriendBasicData() : data.getOwnData();
    const ClassType* hero = owner.getUserAccount().getHeroClassType();
    if (!hero || m_loadedFace) return;
    // Remembered so that unloading names the same face: the friend's data may be cleared while
    // this scene still stands, as CampUI::backToMyCampCallback does.
    m_loadedFace = hero->toUnitType();
    ResourceDataHelper::loadHeroFace(kResource_Camp, m_loadedFace);
}

void CampScene::unloadHeroFaceRes() {
    if (m_loadedFace)
        ResourceDataHelper::unloadHeroFace(kResource_Camp, std::exchange(m_loadedFace, nullptr));
}
