/*
 * Runs the scene of one map, from the server's answer that opens it to the guides and the tutorial
 * shown on it. The static enter stores the answer and the map's file name, and the constructor of
 * the next scene reads that name back. onEnter then builds the layer, and update waits until no
 * transition covers the scene before it starts guides or reports a broken map. Guidance passes
 * from showGuide to startGuide and on to one of three explanations, while a tutorial that is due
 * takes precedence over it.
 */
#include "Classes/map/MapScene.h"

#include "assets/ResourceData.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/TaskDatasubSet.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/layer/MapMenu.h"
#include "Classes/map/MapHelper.h"
#include "Classes/map/MapSkin.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/map/units/MapItemWithType.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/Singleton.h"
#include "engine/actions/Flow.h"
#include "engine/stage/Director.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

// 45 frames a second on the map. The interval belongs to the shared director, so onExit has to put
// back the usual 30.
constexpr double kFrameInterval = 1.0 / 45;
constexpr double kUsualFrameInterval = 1.0 / 30;
/// The exit is so tall that an arrow on its top would stand for nothing.
constexpr float kEndPointArrowDrop = 100;

DataManager& player() {
    return DataManager::SharedManager();
}

TaskGuideManager& guides() {
    return TaskGuideManager::SharedManager();
}

/// The downloaded copy, when there is one.
std::string findMapFile() {
    const std::string path =
        "maps/" + SharedMapManager::sharedManager().getValue(SPara::kTmxName, "").value<std::string>();
    // A version above 0 counts as a downloaded copy, but only while syncing of resources is
    // switched on. The copy keeps the same relative path under the writable folder.
    const bool isDownloaded =
        APPConfig::_instance.syncRes && UpdateResConfig::_instance.getResVersion(path) > 0;
    return isDownloaded ? FileUtil::getWritablePath() + path : path;
}

// Null while the player has no hero type.
const GlobalType* heroType() {
    const ClassType* hero = player().getHeroType();
    return hero ? hero->toUnitType() : nullptr;
}

bool holdsDialog(const engine::Node* parent) {
    return MyTouchDispatchLayer::getNodeFromParent<CloseButtonDialog>(parent) != nullptr;
}

/// Tells the lines with an arrow on a button of the HUD, or without one when that is not there.
void explainButton(const std::string& key, engine::Node* button) {
    // The guide layer must exist; startGuide checks that before it leads here. With a button, the
    // current map layer must exist too.
    TaskGuideLayer& guide = *guides().getGuideLayer();
    // Set before the lines are shown, on both ways out, so that their end also ends the guidance.
    guide.setEndCallbackO(&guides(), &TaskGuideManager::stopGuidance);
    if (!button) return guide.showLines(key);
    const engine::Rect area = worldRectOf(*button);
    guide.setGuideStringArray(key);
    guide.setTouchProcessLayer(MapLayer::_currentInstance->getMapMenu());
    guide.showGuide(middleOf(area), area, TaskGuideLayer::kArrow);
}

/// Waits for the map to which the player comes back.
class Return : public engine::Object {
public:
    // Keeps the transition until the answer comes, since the request itself does not carry it.
    bool init(SceneManager::TransitionType transition) {
        m_transition = transition;
        return true;
    }
    // A good answer opens the map. A failed one sends the player to the camp with the error told
    // there by the herald, except when the session is gone: then another scene change must not get
    // in the way.
    void onAnswer(NetResponse* reply) {
        if (reply->result == 0) return MapScene::enter(reply->json, m_transition);
        if (GameNet::instance().getUid() == 0) return;  // the session has ended: the title screen comes
        Herald::instance().tell(UIHelper::getErrString(reply));
        SceneManager::sharedManager().runScene(SceneManager::kCamp, m_transition);
    }

private:
    SceneManager::TransitionType m_transition = SceneManager::kCommon;
};

}  // namespace

// Members are initialised in the order of their declaration, so m_path has to be declared before
// m_skin, which is read from that file. The id is kept to recognise answers that belong to another
// map.
MapScene::MapScene()
    : MyScene(SceneManager::kMap),
      m_path(findMapFile()),
      m_skin(MapHelper::getSkinFromMapFile(m_path)),
      m_mapId(player().getMapIdInfo().getCurMapId()) {
    if (m_skin.empty()) engine::Log::assertion("map skin is invalid!", __FILE__, __func__, __LINE__);
    SoundManager::sharedManager()->preloadBGM(MapSkin::of(m_skin).music);
}

void MapScene::enter(const NetResponse* reply) {
    enter(reply->json);
}

void MapScene::enter(const Json::Value& answer, SceneManager::TransitionType transition) {
    // He would walk on over the next map.
    if (const MapGround* ground = MapLayer::currentGround()) ground->getMapHero()->toStand();
    // The data and the file name must both be in place before runScene, because the new scene's
    // constructor finds its file through the shared board.
    MapPvEData::instance().fromJson(answer);
    // An answer without an id is treated as map 0.
    const int map = JsonUtil::GetWithDefault(JsonUtil::member(answer, "data"), SPara::kID, 0);
    SharedMapManager::sharedManager().putValue(SPara::kTmxName,
                                               Singleton<MapConfigs>::sharedInstance().getTmxFileName(map));
    SceneManager::sharedManager().runScene(SceneManager::kMap, transition);
}

// Asks the server for the current map again; the scene changes when Return gets the answer, not
// here.
void MapScene::comeBack(SceneManager::TransitionType transition) {
    Json::Value body;
    MapPvEData::getReqEnterCurMap(body);
    GameNet::instance().request(Requests::kEnterMap, body,
                                {engine::make<Return>(transition), &Return::onAnswer}, true);
}

// --- Resources ---

void MapScene::addResources() {
    // Called both by the loading of a transition and by onEnter. A filled list shows that the work
    // is done, so nothing is added twice.
    if (!m_ownResources.empty()) return;
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    m_ownResources.push_back(loader.addTmxMap(kResource_Map, m_path));
    for (const char* atlas : {"map_elements_", "map_path_"}) {
        // The atlas is chosen by the skin: its name is the prefix followed by the skin's name.
        const ResourceData* pictures =
            ResourceData::GetResourceDataByNameAndType((atlas + m_skin).c_str(), "plist");
        m_ownResources.push_back(loader.addPListImage(kResource_Map, pictures));
    }
    // Not in the list of names, so releaseAllResource has to unload it separately.
    ResourceDataHelper::loadHeroFace(kResource_Map, heroType());
}

void MapScene::asyncLoadAllResource() {
    addResources();
    MyScene::asyncLoadAllResource();
}

void MapScene::releaseAllResource() {
    MyScene::releaseAllResource();
    // Nothing was added, or it was released before. This also keeps the unloading of the hero's
    // face paired with its loading.
    if (m_ownResources.empty()) return;
    // The exchange empties the list while the loop walks over the old names, so addResources can
    // fill it again later.
    for (const std::string& name : std::exchange(m_ownResources, {}))
        ResourceLoader::sharedLoader()->removeResource(kResource_Map, name);
    ResourceDataHelper::unloadHeroFace(kResource_Map, heroType());
}

// --- Coming and going ---

void MapScene::onEnter() {
    addResources();  // without a transition nobody has asked for them
    MyScene::onEnter();
    engine::Director::shared().setFrameInterval(kFrameInterval);
    scheduleUpdate();
    m_layer = MapLayer::create(m_path);
    // The map could not be built. The scene stays without music, listeners and guides, and update
    // tells the player and leads him to the camp.
    if (!m_layer) return;
    addChild(m_layer);
    SoundManager::sharedManager()->playMusic(MapSkin::of(m_skin).music);
    playRandomSound();
    EventUtil::addListener(this, &MapScene::showGuide, TaskGuideManager::kShowTaskGuide);
    EventUtil::addListener(this, &MapScene::askAgain, MapPvEData::Msg_Outdated);
    // Comes last because it needs the layer and may start showing lines at once.
    guideMapTasks();
}

void MapScene::onExit() {
    EventUtil::removeListener(this, TaskGuideManager::kShowTaskGuide);
    EventUtil::removeListener(this, MapPvEData::Msg_Outdated);
    // An answer to askAgain that arrives later finds no layer and is dropped in refresh.
    m_layer = nullptr;
    MyScene::onExit();
    engine::Director::shared().setFrameInterval(kUsualFrameInterval);
}

void MapScene::update(float /*seconds*/) {
    if (engine::Director::shared().getRunningScene() != this) return;  // a transition still covers it
    // The flag falls in the first frame that no transition covers. Without a layer that frame
    // shows the message, and a later frame without a box goes to the camp.
    const bool isFirstFrame = std::exchange(m_isFirstFrame, false);
    if (m_layer) {
        // Asked in every uncovered frame, because the tutorial can become due, or free of a dialog
        // in its way, at any time.
        createTutoLayer();
        if (isFirstFrame) m_layer->getMapGround()->checkGuide();
    } else if (!MyMessageBox::isShown()) {
        // Whichever way a box has gone, there is nothing to do here.
        if (!isFirstFrame)
            return SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
        MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_map_broken"));
    }
}

// Plays the sound and then schedules itself after a random pause within the skin's limits, so it
// goes on by itself. A second call from elsewhere would start a second chain beside the first.
void MapScene::playRandomSound() {
    const MapSkin& skin = MapSkin::of(m_skin);
    SoundManager::sharedManager()->playSoundEffect(*skin.ambience);
    runAction(engine::make<engine::Sequence>(
        engine::make<engine::Delay>(randomFloat(skin.shortestPause, skin.longestPause)),
        engine::make<engine::Call>(this, &MapScene::playRandomSound)));
}

// --- What has changed on the server ---

void MapScene::askAgain(engine::Object*) {
    // The same question as in comeBack, but the answer refreshes this scene instead of opening a
    // new one.
    Json::Value body;
    MapPvEData::getReqEnterCurMap(body);
    GameNet::instance().request(Requests::kEnterMap, body, this, &MapScene::refresh, false);
}

void MapScene::refresh(NetResponse* reply) {
    // The default is -1 and not 0, so that an answer without an id does not pass for map 0.
    const int map = JsonUtil::GetWithDefault(JsonUtil::member(reply->json, "data"), SPara::kID, -1);
    // Meanwhile the player may have moved to another map or the layer may be gone; the answer is
    // then of no use here.
    if (reply->result != 0 || map != m_mapId || !m_layer) return;
    // The data is renewed before the ground is told to follow it.
    MapPvEData::instance().refresh(reply->json);
    m_layer->getMapGround()->followStates();
}

// --- Guides ---

void MapScene::guideMapTasks() {
    const bool isElite = player().getMapIdInfo().getCurType() != 0;
    // Here the plot is not marked as guided either; that happens for ordinary maps alone.
    if (isElite || m_mapId < 0) return;
    // On a later visit there are no lines to wait for, so the plot counts as guided at once. On
    // the first visit initMapTasksBtn does this when the lines have ended.
    if (!MapPvEData::instance().getIsFirst()) return m_layer->getMapGround()->setMapPlotGuided(true);
    TaskGuideLayer& guide = *guides().getGuideLayer();
    guide.setEndCallbackO(this, &MapScene::initMapTasksBtn);
    // The keys count from 1: map 0 has its lines under "map1".
    guide.showLines(HString::format("map%d", m_mapId + 1));
}

void MapScene::initMapTasksBtn(engine::Object*) {
    m_layer->getMapGround()->setMapPlotGuided(true);
    m_layer->getMapGround()->checkGuide();
}

// The guide to the small map can start at once. An item is first brought to the centre of the
// window, and startGuide follows when that is done.
void MapScene::showGuide(engine::Object*) {
    if (isShowTuto()) return guides().stopGuidance();
    MapGround& ground = *m_layer->getMapGround();
    const MapItemWithType* item = ground.getGuideItem();
    if (guides().isGuiding(MapItemType::guide_minimap.id)) {
        startGuide();
    } else if (item && guides().isGuiding(item->getItemType()->id)) {
        ground.setGuideItemWinCenter({this, &MapScene::startGuide});
    }
}

void MapScene::startGuide() {
    // Asked again although showGuide has checked: the tutorial may have become due while the view
    // was moving. The guide layer is tested here because the explanations below dereference it.
    if (!guides().getGuideLayer() || isShowTuto()) return guides().stopGuidance();
    // Fetched afresh instead of being passed on, since it may have changed or gone since
    // showGuide. Without one the guidance is stopped, so that it does not stay open with nothing
    // to show.
    const MapItemWithType* item = m_layer->getMapGround()->getGuideItem();
    if (guides().isGuiding(MapItemType::guide_minimap.id)) {
        showMiniMapGuide();
    } else if (!item) {
        guides().stopGuidance();
    } else if (item->getItemType() == &MapItemType::camp) {
        showMapFirstGuide();
    } else {
        showMapObjectGuide(*item);
    }
}

void MapScene::showMapFirstGuide() {
    MapPvEData::instance().setItemGuided(MapItemType::camp.id, 0);
    // The button may be missing; the lines are then shown without an arrow, and the camp counts as
    // guided all the same.
    explainButton("map_camp", m_layer->showMenuButton(MapLayer::kMapTaskButton));
}

void MapScene::showMiniMapGuide() {
    engine::Node* button = m_layer->showMenuButton(MapLayer::kMiniMapButton);
    // Unlike the camp, the small map is not explained without its button. Leaving before
    // setItemGuided means that it is not recorded as explained.
    if (!button) return guides().stopGuidance();
    MapPvEData::instance().setItemGuided(MapItemType::guide_minimap.id, 0);
    explainButton("map_minimap", button);
}

void MapScene::showMapObjectGuide(const MapItemWithType& item) {
    const MapItemType& type = *item.getItemType();
    const engine::Rect bounds = item.getBoundRect();
    // The arrow points at the middle of the item's upper edge, converted from the map to the
    // window.
    engine::Point arrow = m_layer->mapPos2Win({bounds.midX(), bounds.maxY()});
    // A point at or beyond the left or lower edge of the window cannot be shown; the item is then
    // not marked as guided.
    if (arrow.x <= 0 || arrow.y <= 0) return guides().stopGuidance();
    // An exit whose top lies at 480 gets its arrow at 380.
    if (&type == &MapItemType::end_point) arrow.y -= kEndPointArrowDrop;

    TaskGuideLayer& guide = *guides().getGuideLayer();
    // The key is put together from the type's name and the item's own suffix.
    guide.setGuideStringArray("map_" + type.name + item.getSpliceKey());
    guide.setEndCallbackO(&guides(), &TaskGuideManager::stopGuidance);
    // The bounds are in the ground's coordinates and have to be turned into those of the world,
    // while the arrow has been converted already.
    guide.showGuide(arrow, m_layer->getMapGround()->nodeToWorld().apply(bounds), TaskGuideLayer::kArrow);
    MapPvEData::instance().setItemGuided(type.id, item.getRecordPos());
    // For such an item one explanation stands for its whole type, not just for the one at this
    // position.
    if (item.isExplainedOnce()) MapPvEData::instance().markAll(type.id);
}

// --- The tutorial ---

bool MapScene::isShowTuto() const {
    // There may be no task for this map, hence the test for null below.
    const auto task = player().getTaskData().getIdTaskByMap(m_mapId);
    // The levels must match exactly: on map 1 the tutorial is due at level 6 and no longer at
    // level 7, which counts for map 2.
    const int level = player().getLevel();
    const bool isDue = (m_mapId == 0 && task && task->getIsDone()) || (m_mapId == 1 && level == 6) ||
                       (m_mapId == 2 && level == 7);
    // An open dialog or a level announcement holds the tutorial back, and with it the answer to
    // showGuide and startGuide.
    return isDue && !holdsDialog(this) && !Herald::instance().hasLevel();
}

void MapScene::createTutoLayer() {
    // Tutorial::host is not asked until the tutorial is due, and the tutorial resumes only if it
    // accepts the layer.
    if (isShowTuto() && Tutorial::host(m_layer)) Tutorial::resume();
}
