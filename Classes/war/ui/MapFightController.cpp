/*
 * Runs the fight against the enemy in `s_creepId`, from restoring the last line-up through the
 * start request to the lottery, the result and the way back. Before some fights it also plays a
 * scene: the guide layer shows lines, their end callback starts a chain of animations, and
 * `update` waits for that chain and calls the step kept in `m_afterTransforming`, which shows the
 * next lines.
 */
#include "Classes/war/ui/MapFightController.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/Herald.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarResultDialog.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialManager.h"
#include "guidance/TutorialStage.h"

namespace {

constexpr int kMapOfTheWitch = 22;
constexpr float kOpenNextToastTime = 10;

/// A lesson has formations of its own.
bool isBattleLesson() {
    // No stage at all, or one already done, counts as no lesson.
    const TutorialStage* stage = TutorialManager::SharedManager().getCurrTutorialStage();
    return stage && !stage->isDone() && stage->isWarTuto();
}

int currentMap() {
    return DataManager::SharedManager().getMapIdInfo().getCurMapId();
}

}  // namespace

MapFightController::MapFightController() = default;
MapFightController::~MapFightController() = default;

void MapFightController::setUILayout() {
    FightController::setUILayout();
    // Null when the fight's data is of another type, so each use below checks it.
    const auto* fight = dynamic_cast<const PveFightInfoData*>(getFightInfoData().get());
    if (!isBattleLesson()) {
        const Layout& last = LastLayoutData::_instance.getLastPveLayout();
        // The remembered line-up comes first. The units that came with the fight are used only
        // when nothing is remembered.
        restoreLayout(last.empty() && fight ? fight->_selfUnits : last);
    }
    if (fight && fight->_isCritical && fight->_currentIndex == 0) guideMapTasks();
}

// --- Requests ---

void MapFightController::onMsg_WarStart() {
    requestWarStart();
    // A lesson's formation is not remembered, or it would replace the player's own in the next
    // fight.
    if (!isBattleLesson()) rememberLayout(&LastLayoutData::setLastPveLayout);
}

Json::Value MapFightController::packageWarStart() {
    return JsonBuilder()
        .set("id", s_creepId)
        .set("t", "pve")
        .setObject("replay", packageArmies(false))
        .build();
}

void MapFightController::requestWarEndCallback(NetResponse* reply) {
    FightController::requestWarEndCallback(reply);
    // The local count goes up by one after the base class has handled the reply; an enemy that is
    // not found is passed over.
    if (const auto creep = MapPvEData::instance().getCreepInfo(s_creepId))
        creep->setFightedNum(creep->getFightedNum() + 1);
}

// --- The result ---

void MapFightController::showWarResultDialog() {
    openPostWarLottery({this, &MapFightController::toWarResultDiag});
}

void MapFightController::toWarResultDiag() {
    const WarResultData* result = getResultData();
    m_resultDialog = openDialog<WarResultDialog>(result);
    // The reference is weak, so the dialog may be gone by the time the map arrives;
    // `enterMapCallback` therefore tests it again.
    if (!m_resultDialog) return;
    // It stays until the map has come, so that the player can try again.
    m_resultDialog->getConfirmBtn()->setTarget(this, &MapFightController::leaveBattle);
    if (result->openNext) Herald::instance().tell(LOC_STR("str_toast_open_next"), kOpenNextToastTime);
}

void MapFightController::enterMapCallback(NetResponse* reply) {
    m_closeButton->setVisible(false);
    if (m_resultDialog) m_resultDialog->toFadeOut();
    FightController::enterMapCallback(reply);
}

// --- The last enemy of a map ---

void MapFightController::guideMapTasks() {
    const int map = currentMap();
    const bool isBeaten = MapPvEData::instance().getUnitState(s_creepId) > 0;
    // The scene is skipped without a current map, once the enemy has been beaten, or when the map
    // has no task.
    if (map < 0 || isBeaten || !DataManager::SharedManager().getTaskData().getIdTaskByMap(map)) return;
    TaskGuideManager::SharedManager().createGuideLayer(getParent(), this);
    // Only the witch's map passes a next step. On others the scene ends with these lines.
    showMapLines("", map == kMapOfTheWitch ? &MapFightController::turntoMunro : nullptr);
}

void MapFightController::showMapLines(const std::string& suffix,
                                      void (MapFightController::*onRead)(engine::Object*)) {
    TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    if (!guide) return;
    // The keys count maps from 1: map 22 reads "maptasks23", then "maptasks23_step2" and
    // "maptasks23_step3".
    guide->setGuideStringArray("maptasks" + std::to_string(currentMap() + 1) + suffix);
    guide->setTouchProcessLayer(this);
    if (onRead) guide->setEndCallbackO(this, onRead);
    guide->showGuide({}, ScreenLayout::getVisibleRect(), TaskGuideLayer::kNoArrow);
}

void MapFightController::turntoMunro(engine::Object*) {
    // The way back in `turntoWitch` uses the same three parts mirrored: she leaves "stand_1"
    // through "zp_1" and ends in "stand".
    transform("stand", "zp", "stand_1", &MapFightController::turntoStep2);
}

void MapFightController::turntoWitch(engine::Object*) {
    transform("stand_1", "zp_1", "stand", &MapFightController::turntoStep3);
}

void MapFightController::transform(const char* from, const char* change, const char* to,
                                   void (MapFightController::*then)()) {
    if (TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer()) guide->stopGuide();
    RenderHero* witch = getRenderArmy()->getEnemyHero();
    // Without an enemy hero no next step is stored, so the scene ends here.
    if (!witch) return;
    witch->displaySerialAnim({{from, false}, {change, false}, {to, true}});
    // Only stored here; `update` calls it when none of the queued animations is left.
    m_afterTransforming = then;
}

void MapFightController::update(float dt) {
    FightController::update(dt);
    if (!m_afterTransforming) return;
    const RenderHero* witch = getRenderArmy()->getEnemyHero();
    // Once the fight is on, the step is dropped, so no more lines appear over it. Otherwise the
    // pointer is cleared before the step is called: the step may lead to another `transform`, and
    // clearing afterwards would wipe out what that one has stored.
    if (!witch || getRenderArmy()->getPhase() == RenderArmy::kFighting)
        m_afterTransforming = nullptr;  // the player has not waited for her
    else if (!witch->hasSerialAnimLeft())
        (this->*std::exchange(m_afterTransforming, nullptr))();
}
