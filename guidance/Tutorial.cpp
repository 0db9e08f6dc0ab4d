/*
 * Gives screens one set of static calls to the tutorial, keeping no state of its own. Each call
 * looks up the current overlay, stage or step in `TutorialManager` and does nothing when there is
 * none. A screen answers a step with `pointAt` or `dragTo`, adds the checkpoint to its request and
 * reports the outcome through `replied`, which posts it as an event. Two marks on the shared
 * board, `kPauseTuto` and `kTutoCheckByServer`, carry wishes to whoever reads them later.
 */
#include "guidance/Tutorial.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/RectButton.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "guidance/GuideTarget.h"
#include "guidance/TutorialLayer.h"
#include "guidance/TutorialManager.h"
#include "net/NetRequest.h"

#include <algorithm>

namespace {

TutorialManager& manager() {
    return TutorialManager::SharedManager();
}

SharedMapManager& board() {
    return SharedMapManager::sharedManager();
}

bool isOver() {
    return DataManager::SharedManager().isTutorialDone();
}

class FailureListener : public engine::Object {
public:
    void hear(NetResponse* reply) { Tutorial::failed(reply); }
};

}  // namespace

bool Tutorial::host(engine::Layer* layer) {
    // A layer that is not running is refused, because the overlay is laid over the running scene,
    // which would then be another one.
    if (isOver() || manager().getCurrTutorialLayer() || !layer->isRunning()) return false;
    // During a transition the running scene is of no stage's kind.
    if (!manager().isStageInCurrScene(manager().getAvaliableTutoStage())) return false;
    manager().createTutorialLayer(engine::Director::shared().getRunningScene(), layer);
    return true;
}

void Tutorial::pointAt(engine::Node* target, engine::Layer* touchLayer) {
    TutorialStep* step = manager().getCurrTutorialStep();
    if (!step || !target) return;
    step->setShowTouchGuide(*target);
    step->setTouchLayer(touchLayer ? touchLayer : touchLayerOf(*target));
}

void Tutorial::pointAt(const engine::Rect& area, engine::Layer* touchLayer) {
    TutorialStep* step = manager().getCurrTutorialStep();
    if (!step) return;
    step->setShowTouchGuide(area, middleOf(area));
    // Passed on even when null: an area has no parents among which to look for a layer, as the
    // version for a node does.
    step->setTouchLayer(touchLayer);
}

void Tutorial::pointAtConfirmation() {
    TutorialStep* step = manager().getCurrTutorialStep();
    // Without the box on show there is no button to point at, and the step stays as it was.
    if (!step || !MyMessageBoxIcon::isShown()) return;
    pointAt(MyMessageBoxIcon::getInstance()->getButtonOk());
    step->setIsGuideMsgBoxIcon(true);
}

void Tutorial::dragTo(engine::Node* source, const engine::Rect& dropArea, engine::Point dropPoint,
                      engine::Layer* touchLayer) {
    TutorialStep* step = manager().getCurrTutorialStep();
    if (!step || !source) return;
    step->setShowTouchGuide(*source, dropArea, dropPoint);
    // Taken as given, without the search for a layer that `pointAt` does for a node.
    step->setTouchLayer(touchLayer);
    step->setNeedDrag(true);
}

void Tutorial::passStep() {
    if (TutorialStep* step = manager().getCurrTutorialStep()) step->setPasses(true);
}

void Tutorial::onStepEnd(const engine::Callback<void(engine::Object*)>& callback) {
    if (TutorialStep* step = manager().getCurrTutorialStep()) step->setEndCallback(callback);
}

void Tutorial::pause() {
    manager().pause();
}

void Tutorial::resume() {
    if (manager().getIsPaused()) manager().resume();
}

void Tutorial::resumeAt(CheckPoints checkPoints) {
    if (isAt(checkPoints)) resume();
}

void Tutorial::skipNextResume() {
    // The mark stays on the board until it is taken off, so none is put there once the tutorial is
    // over.
    if (!isOver()) board().putValue(MyProtocal::kPauseTuto, true);
}

void Tutorial::repeatStage() {
    if (manager().getCurrTutorialLayer()) manager().repeatStage();
}

void Tutorial::addCheckPoint(Json::Value& body) {
    manager().addNecessaryTutoInfo(body);
}

void Tutorial::forceCheckPoint(Json::Value& body) {
    // The mark is there only while this one body is filled in; left behind, it would force the
    // checkpoint into the next request as well.
    board().putValue(MyProtocal::kTutoCheckByServer, true);
    addCheckPoint(body);
    board().getAndRemoveValue<bool>(MyProtocal::kTutoCheckByServer);
}

void Tutorial::replied(bool succeeded) {
    // After a failure too: the repeated touch puts it there again.
    board().getAndRemoveValue<bool>(MyProtocal::kTutoCheckByServer);
    // Once the tutorial is over no event goes out, but the mark has been removed all the same.
    if (isOver()) return;
    EventUtil::postEvent(succeeded ? MyProtocal::TutoMsg_NetReqSucc : MyProtocal::TutoMsg_NetReqFailed);
}

void Tutorial::failed(const NetResponse* reply) {
    // Outside the test in `replied`, so the player hears of the failure after the tutorial, too.
    UIHelper::toastFailure(reply);
    replied(false);
}

void Tutorial::repeatOnFailure(const NetRequest& request) {
    // One listener without state serves all requests and lives until the program ends, so a reply
    // that comes after its screen has gone still finds it.
    static FailureListener listener;
    request.onFailure({&listener, &FailureListener::hear});
}

void Tutorial::succeededAndLeaving() {
    // Has to precede the event, since the tutorial may go on as soon as it hears of the success.
    skipNextResume();
    replied(true);
}

bool Tutorial::isAt(CheckPoints checkPoints) {
    const TutorialStage* stage = manager().getCurrTutorialStage();
    // Checkpoints are compared by address, so an equal copy does not match; an empty list gives
    // false.
    return stage && std::ranges::count(checkPoints, stage->getCheckPoint()) > 0;
}

bool Tutorial::isInLesson() {
    const TutorialStage* stage = manager().getCurrTutorialStage();
    return stage && stage->hasStarted() && !stage->isDone();
}

bool Tutorial::isShown() {
    const TutorialLayer* overlay = manager().getCurrTutorialLayer();
    return overlay && overlay->isVisible();
}

bool Tutorial::awaitsTouch() {
    const TutorialStep* step = manager().getCurrTutorialStep();
    // A step alone is not enough, as it remains current while the overlay is hidden.
    return isShown() && step && !step->getIsShowDialog();
}

bool Tutorial::isDragShown() {
    const TutorialStep* step = manager().getCurrTutorialStep();
    // The flag that `dragTo` sets belongs to the step and not to the overlay, so visibility is
    // asked separately.
    return isShown() && step && step->getNeedDrag();
}
