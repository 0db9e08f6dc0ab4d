/*
 * Describes one map in a dialog and sends the request to enter it. The mode and the map's id are
 * stored first, because the text, the awards and the request all depend on them. A successful
 * reply is handed to `MapScene`; after a failure a toast is shown and the dialog stays open. While
 * the tutorial is at `enter_map`, it is told of either outcome.
 */
#include "Classes/worldmap/WorldmapDescLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapType.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/DropData.h"
#include "Classes/data/TaskData.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/TargetPanel.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/worldmap/FlagWithStars.h"
#include "Classes/worldmap/WorldmapAwardList.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

namespace {

constexpr float kIconScale = 0.75f;

bool isLesson() {
    return Tutorial::isAt({&TutorialCheckPoint::enter_map});
}

}  // namespace

bool WorldmapDescLayer::init(const MapType* mode, int mapId) {
    m_mode = mode;
    m_mapId = mapId;
    if (!CloseButtonDialog::init("map_desc_controls.json")) return false;
    setBackground("map_name", image_campbuilding_back, {107, 16, 1, 1});
    addLabel("map_name", MapConfigs::getMapName(mapId), 24);
    setBackground("map_desc", image_ui_forge_showbaord);
    // The icon is the mode's flag for a finished map, whatever the player's progress.
    addPicture("icon", FlagWithStars::getTextureByType(FlagWithStars::kDone, mode))->setScale(kIconScale);
    addContent();
    addAwards();
    m_enter = addTextButton("enter", "str_enter", {this, &WorldmapDescLayer::enterCallBack},
                            RectTextButton::kLarge);
    // Comes after `m_enter` is set, since the handler points at that button.
    listen(MyProtocal::TutoMsg_Map_ConfirmEnter, {this, &WorldmapDescLayer::initConfirmEnterTutoData});
    return true;
}

void WorldmapDescLayer::setContentBackground() {
    setContentBg(UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board, {45, 40, 1, 1}));
}

void WorldmapDescLayer::addContent() {
    const TaskConfig* task = TaskConfigs::Instance()->getTaskByMap(m_mapId);
    // The task takes the place of the description only if the table has one for this map, the mode
    // is normal and the player's own task data has it too.
    if (task && m_mode == &MapType::normal &&
        DataManager::SharedManager().getTaskData().getIdTaskByMap(m_mapId)) {
        put("content", TargetPanel::create(widget("content")->getContentSize()), Align::Left)->setData(*task);
    } else {
        addText("content", MapConfigs::getMapDesc(m_mapId), 20, Align::Center);
    }
}

void WorldmapDescLayer::addAwards() {
    setBackground("awardsTitle", image_campbuilding_back, {107, 16, 1, 1});
    addLabel("awardsTitle", LOC_STR("str_awards_may_be"), 20);
    setBackground("awardsList", image_ui_forge_showbaord);
    const DropData& drops = DropData::_instance;
    // Elite maps have their drops looked up separately. If nothing is found, the list gets null
    // and shows one empty cell.
    const auto map = m_mode == &MapType::elite ? drops.getItemByIDEx(m_mapId) : drops.getItemByID(m_mapId);
    put("awards", WorldmapAwardList::create(widget("awards")->getContentSize()))->setData(map.get());
}

void WorldmapDescLayer::initConfirmEnterTutoData() {
    Tutorial::pointAt(m_enter);
}

void WorldmapDescLayer::enterCallBack() {
    if (!SceneManager::sharedManager().getCurrentScene()) return;  // a transition runs
    Json::Value body;
    body["t"] = m_mode == &MapType::elite ? 1 : 0;
    body[SPara::kID] = m_mapId;
    // Must come before the request, so that whatever the tutorial adds to the body is sent along.
    Tutorial::addCheckPoint(body);
    request(Requests::kEnterMap, body, &WorldmapDescLayer::enterMapNetCallback)
        .onFailure({this, &WorldmapDescLayer::onNotEntered});
}

void WorldmapDescLayer::onNotEntered(NetResponse* reply) {
    // Outside this lesson the tutorial is not told, as the reply has nothing to do with its
    // current step.
    if (isLesson()) Tutorial::replied(false);
    UIHelper::toastFailure(reply);
}

void WorldmapDescLayer::enterMapNetCallback(NetResponse* reply) {
    MapScene::enter(reply);
    if (isLesson()) Tutorial::succeededAndLeaving();
}
