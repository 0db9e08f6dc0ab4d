/*
 * Keeps the player's place in an ordered list of stages and decides whether a step may appear now.
 * Login picks the stage from the stored checkpoint; afterwards `resume` has the overlay close its
 * last step and call `getNextTutorialStep`, which relies on `advance` to test scene, start
 * conditions and open dialogs. If no step may be shown, the tutorial pauses with its place kept,
 * and a later `resume` tries again. Replies from the server mark the current step as done or to be
 * repeated, then resume. The overlay is held weakly, because the scene owns it.
 */
#include "guidance/TutorialManager.h"

#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialLayer.h"

#include <algorithm>
#include <json/value.h>

namespace {

SceneManager::SceneType runningSceneType() {
    return SceneManager::sharedManager().getCurrentSceneType();
}

// Searches the tree depth first. A hidden node rules out everything below it, so a dialog inside a
// hidden parent doesn't count.
bool showsDialog(const engine::Node& node) {
    if (!node.isVisible()) return false;
    if (dynamic_cast<const CloseButtonDialog*>(&node)) return true;
    return std::ranges::any_of(node.getChildren(), [](const auto& child) { return showsDialog(*child); });
}

bool isCampCovered() {
    return runningSceneType() == SceneManager::kCamp &&
           (Herald::instance().hasLevel() || showsDialog(*engine::Director::shared().getRunningScene()));
}

}  // namespace

TutorialManager& TutorialManager::SharedManager() {
    // Never destroyed: at the program's end the services that a node needs may have gone before it.
    static TutorialManager* const only = new TutorialManager;
    return *only;
}

// Only the list of stages is built here. Their steps need the player's data and follow in
// `advance`, when a stage is first used.
TutorialManager::TutorialManager() {
    addStages();
    EventUtil::addListener(this, &TutorialManager::onNetReqSucc, MyProtocal::TutoMsg_NetReqSucc);
    EventUtil::addListener(this, &TutorialManager::onNetReqFailed, MyProtocal::TutoMsg_NetReqFailed);
}

TutorialManager::~TutorialManager() = default;

// The order of the calls is the order of play. The id only finds the stage's steps and is not its
// index: stage 70 stands at index 6.
void TutorialManager::addTutoStage(int id, TutorialCheckPoint* checkPoint, int minLevel, int sceneFlag) {
    m_stages.push_back({id, std::make_unique<TutorialStage>(checkPoint, minLevel, sceneFlag)});
}

void TutorialManager::stop() {
    pause();
    // Set before the overlay is reset, so that no stage is current there and a pending repetition
    // is merely forgotten.
    m_currStageIndex = countStages();
    resetCurrTutorialLayer();
    m_isFirstRunning = true;
    for (const NumberedStage& entry : m_stages)
        entry.stage->reset();
}

void TutorialManager::resetData() {
    stop();
    // What the last session has left would swallow the first resume, and keep all advice away.
    SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kPauseTuto);
    TaskGuideManager::SharedManager().stopGuidance();

    const int reached = DataManager::SharedManager().getUserAccount().getTutorialFlag();
    // A player whose checkpoint is `recruit_soldiers`, at index 6, goes on at index 7, which is
    // stage 80.
    m_currStageIndex = findStageAfter(reached);
    // No stage is left though the end was never recorded, so it is recorded now.
    if (!getCurrTutorialStage() && reached != TutorialCheckPoint::end.id)
        TutorialLayer::sendTutorialProgress(&TutorialCheckPoint::end);
}

// `war_final_talking` itself leads to index 5, the first camp stage. That stage has no checkpoint,
// so a player who leaves before the next one is reached sees it again. A checkpoint that belongs
// to no stage counts as the end of the tutorial.
int TutorialManager::findStageAfter(int checkPoint) const {
    // The first fight cannot be taken up in its middle.
    if (checkPoint < TutorialCheckPoint::war_final_talking.id) return 0;
    for (int index = 0; index < countStages(); ++index) {
        const TutorialCheckPoint* own = stageAt(index)->getCheckPoint();
        if (own && own->id == checkPoint) return index + 1;
    }
    return countStages();
}

// One past the last stage gives null, which is how the end of the tutorial shows. The index must
// not be negative.
TutorialStage* TutorialManager::stageAt(int index) const {
    return index < countStages() ? m_stages[index].stage.get() : nullptr;
}

TutorialStep* TutorialManager::getCurrTutorialStep() const {
    const TutorialStage* stage = getCurrTutorialStage();
    return stage ? stage->getCurrStep() : nullptr;
}

TutorialStage* TutorialManager::getAvaliableTutoStage() const {
    TutorialStage* stage = getCurrTutorialStage();
    // Looks ahead without moving: the index stays on a finished stage until `advance` may enter
    // the next.
    return stage && stage->isDone() ? stageAt(m_currStageIndex + 1) : stage;
}

bool TutorialManager::isStageInCurrScene(const TutorialStage* stage) const {
    if (!stage) return false;
    switch (runningSceneType()) {
        case SceneManager::kCamp:
            return stage->isCampTuto();
        case SceneManager::kFight:
        case SceneManager::kReplay:
        // Arranging the defence takes place on the battlefield too, so the stages for it carry the
        // war flag.
        case SceneManager::kSetLayout:
            return stage->isWarTuto();
        case SceneManager::kMap:
            return stage->isMapTuto();
        case SceneManager::kWorldMap:
            return stage->isWorldMapTuto();
        case SceneManager::kMystery:
            return stage->isMysteryTuto();
        default:
            return false;
    }
}

void TutorialManager::createTutorialLayer(engine::Node* scene, engine::Layer* layer) {
    TutorialLayer* overlay = TutorialLayer::create(layer);
    overlay->setVisible(false);
    scene->addChild(overlay, SceneOrder::kTutorial);
    m_currTutorialLayer = overlay;
}

void TutorialManager::resetCurrTutorialLayer() {
    m_currTutorialLayer = nullptr;
    m_confirmation = nullptr;
    m_isPaused = true;
    m_waitsForDialogs = false;
    TutorialStage* stage = getCurrTutorialStage();
    // The exchange stands first so that the flag is cleared even when there is no stage to reset.
    if (std::exchange(m_repeatsStage, false) && stage) stage->reset();
}

TutorialStep* TutorialManager::getNextTutorialStep() {
    TutorialStep* step = m_isPaused ? nullptr : advance();
    if (!step) {
        pause();
        return nullptr;
    }
    m_isFirstRunning = false;
    initCurrStepData();
    // Read only after the event, since its receiver fills in the step. The reference keeps the box
    // for `onNetReqFailed`, which may have to show it again.
    const bool inBox = step->getIsGuideMsgBoxIcon() && MyMessageBoxIcon::isShown();
    m_confirmation = inBox ? MyMessageBoxIcon::getInstance() : nullptr;
    return step;
}

// The index moves only when a step can be had, or past the last stage. When stage 200 at index 19
// is done but `showImmediately` refuses stage 210, the index stays 19, and the next resume asks
// again.
TutorialStep* TutorialManager::advance() {
    const TutorialStage* current = getCurrTutorialStage();
    if (!current) return nullptr;
    const int index = current->isDone() ? m_currStageIndex + 1 : m_currStageIndex;
    TutorialStage* stage = stageAt(index);
    if (!stage) {
        m_currStageIndex = index;
        TutorialLayer::sendTutorialProgress(&TutorialCheckPoint::end);
        return nullptr;
    }

    if (!isStageInCurrScene(stage)) return nullptr;
    // These conditions guard only the beginning. A stage under way goes on even with a dialog
    // open, as its own steps open some.
    if (!stage->hasStarted()) {
        if (!stage->showImmediately()) return nullptr;
        // A dialog would hide the building to be pointed at.
        m_waitsForDialogs = stage->needsOpenCamp() && isCampCovered();
        if (m_waitsForDialogs) return nullptr;
        // He can no longer follow the way to a task, and the camp scrolls away under its arrow.
        if (stage->needsOpenCamp()) TaskGuideManager::SharedManager().stopGuidance();
    }
    if (!stage->getIsDataInited()) initStage(stage, m_stages[index].id);
    m_currStageIndex = index;
    return stage->getNextStep();
}

void TutorialManager::initCurrStepData() {
    TutorialStep* step = getCurrTutorialStep();
    // A copy, because the name in the step is cleared before the event is posted. Clearing it also
    // means that a repeated step doesn't ask its screen again.
    const std::string event = step->getDataMsgName();
    if (event.empty()) return;
    // Before the post, as the screen may resume from within it.
    step->setDataMsgName({});
    EventUtil::postEvent(event);
}

// Leaves `m_waitsForDialogs` alone: `getNextTutorialStep` pauses right after `advance` has set it,
// and `resumeWhenUncovered` depends on it.
void TutorialManager::pause(engine::Object* /*sender*/) {
    m_isPaused = true;
    if (m_currTutorialLayer) m_currTutorialLayer->setVisible(false);
}

// Calling this while a step is still on show closes that step as done, unless it is to be
// repeated.
void TutorialManager::resume(engine::Object* /*sender*/) {
    if (SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kPauseTuto)) return;
    m_isPaused = !m_currTutorialLayer;
    if (m_isPaused) return;
    // Made visible first, because `showNextTutorial` hides the overlay again if there is nothing
    // to show.
    m_currTutorialLayer->setVisible(true);
    m_currTutorialLayer->showNextTutorial();
}

void TutorialManager::resumeWhenUncovered() {
    // Touches are off while the icon of a new feature flies to its place.
    if (!m_waitsForDialogs || !engine::Director::shared().getTouchDispatcher().isDelivering()) return;
    // This may walk the whole scene, so it comes after the cheap tests.
    if (!isCampCovered()) resume();
}

void TutorialManager::addNecessaryTutoInfo(Json::Value& body) const {
    const TutorialStage* stage = getCurrTutorialStage();
    if (!stage || !stage->getCheckPoint()) return;
    // The mark is read but not removed; the next touch on the overlay clears it.
    if (SharedMapManager::sharedManager().getValue(MyProtocal::kTutoCheckByServer, false).value<bool>())
        body["new_tut"] = stage->getCheckPoint()->id;
}

bool TutorialManager::isNetReqListIncluded(const TutorialCheckPoint* checkPoint) const {
    return std::ranges::any_of(
        m_stages, [&](const NumberedStage& entry) { return entry.stage->getCheckPoint() == checkPoint; });
}

TutorialStep* TutorialManager::getAwaitingStep() const {
    TutorialStep* step = getCurrTutorialStep();
    return step && isNetReqListIncluded(step->getStage()->getCheckPoint()) ? step : nullptr;
}

void TutorialManager::onNetReqSucc(engine::Object* /*sender*/) {
    TutorialStep* step = getAwaitingStep();
    if (!step) {
        // It was meant for the resume below, and would swallow a later one.
        SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kPauseTuto);
        return;
    }
    // Done before the resume, so that `showNextTutorial` doesn't report the step a second time.
    step->setIsDone(true);
    if (m_currTutorialLayer) m_currTutorialLayer->sendCurrTutorialProgress();
    resume();
}

void TutorialManager::onNetReqFailed(engine::Object* /*sender*/) {
    TutorialStep* step = getAwaitingStep();
    if (!step) return;
    // Keeps `showNextTutorial` from marking the step as done, so the player can try once more.
    step->setRepeat(true);
    if (m_confirmation && !step->getIsDone()) m_confirmation->showAgain();
    resume();
}

void TutorialManager::finishStepAndPause(engine::Object* /*sender*/) {
    if (TutorialStep* step = getCurrTutorialStep()) {
        // Marked and reported at once, because the step's button leads out of the scene and this
        // overlay may not get to close it.
        step->setIsDone(true);
        if (step->getIsMainStep() && !step->getCheckByServer())
            TutorialLayer::sendTutorialProgress(step->getStage()->getCheckPoint());
    }
    pause();
}

void TutorialManager::openTasksDialog(engine::Object* /*sender*/) {
    if (runningSceneType() != SceneManager::kCamp) return;
    pause();  // until the dialog has faded in
    EventUtil::postEvent(kOpenTasksDialog);
}

void TutorialManager::closeTasksDialog(engine::Object* /*sender*/) {
    if (runningSceneType() == SceneManager::kCamp) EventUtil::postEvent(kCloseTasksDialog);
}

// Lets a stage that can begin on the map or in the camp drop its first step for a player who is in
// the camp already.
bool TutorialManager::canSkipReturnCamp() {
    return runningSceneType() == SceneManager::kCamp;
}

// Asked every frame while the step is open, so it also goes away when the recruiting ends by
// itself in front of the player.
bool TutorialManager::canSkipRecruitBoost() {
    return DataManager::SharedManager().getArmyData().getCallingUnits().empty();
}

bool TutorialManager::canSkipHallResearchBoost() {
    return DataManager::SharedManager().getUserAccount().getTeckUpgEnd() == 0;
}

bool TutorialManager::canSkipUpgradeSoldierBoost() {
    return !DataManager::SharedManager().getArmyData().getUpgradeData().isUpgradeing();
}
