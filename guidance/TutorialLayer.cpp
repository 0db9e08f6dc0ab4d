/*
 * Puts one tutorial step at a time over a scene and turns the player's touches into progress.
 * `showNextTutorial` closes the step shown last and asks the manager for another, and
 * `showTutoStep` presents that as spoken lines or as a pointer on the screen. A finished dialogue
 * or guided touch leads to `endStep`, which runs the step's callback and moves on, unless the
 * callback has paused the tutorial or changed the step. `m_stepEnded` bars further input from then
 * until a step is shown again. Pausing belongs to the manager, so callbacks and posted events can
 * change it in the middle of these methods.
 */
#include "guidance/TutorialLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/StringUtil.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/Sprite.h"
#include "guidance/TapMark.h"
#include "guidance/TutorialManager.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

constexpr int kPointerZ = 15;
constexpr float kHaloTurnSeconds = 0.6f;
constexpr float kShortestDrag = 0.8f;  // seconds
constexpr float kLongestDrag = 1.5f;
constexpr float kDragEaseRate = 3;

TutorialManager& manager() {
    return TutorialManager::SharedManager();
}

/// Neither a button nor a row feels a finger on its very edge, and without them the step must not end.
bool isWellInside(const engine::Rect& target, engine::Point finger) {
    // With a target from x = 10 to 50, a finger at 10.5 fails because 9.5 lies outside, while one
    // at 12 passes with 11 and 13.
    constexpr engine::Point kEdge{1, 1};
    return target.contains(finger - kEdge) && target.contains(finger + kEdge);
}

}  // namespace

bool TutorialLayer::init(engine::Layer* layer) {
    MyTouchDispatchLayer::init(layer);
    m_speech = engine::make<SpeechBox>(true);
    addChild(m_speech);

    m_tapMark = engine::make<TapMark>();
    addChild(m_tapMark, kPointerZ);
    m_startHalo = addHalo();
    m_endHalo = addHalo();
    m_finger = ResourceDataHelper::createSpirte(image_finger_click1);
    m_finger->setAnchorPoint({1, 1});
    addChild(m_finger, kPointerZ);
    // This touches the mark, both halos and the finger, so it can run only once all four exist.
    hideGuideFinger();

    EventUtil::addListener(this, &TutorialLayer::onShowMsgBox, MyProtocal::Msg_MsgBoxShow);
    scheduleUpdate();
    return true;
}

engine::Node* TutorialLayer::addHalo() {
    engine::Sprite* halo = ResourceDataHelper::createSpirte(image_touch_halo);
    // Started once for good: `hideGuideFinger` merely hides the halos, and nothing would start
    // their turning again.
    halo->runAction(engine::make<engine::Forever>(engine::make<engine::RotateBy>(kHaloTurnSeconds, 360)));
    addChild(halo, kPointerZ);
    return halo;
}

void TutorialLayer::onEnter() {
    MyTouchDispatchLayer::onEnter();
    onShowMsgBox(nullptr);  // one may be there already
}

void TutorialLayer::onExit() {
    MyTouchDispatchLayer::onExit();
    if (m_step) m_step->setIsDone(true);
    // The next scene may have registered its own overlay before this one leaves, and that one must
    // stay registered.
    if (manager().getCurrTutorialLayer() == this) manager().resetCurrTutorialLayer();
}

void TutorialLayer::onShowMsgBox(engine::Object* /*sender*/) {
    if (auto* box = getNodeFromParent<MyMessageBox>(getParent())) box->setZOrder(SceneOrder::kBoxInTutorial);
}

void TutorialLayer::update(float /*seconds*/) {
    // A successful resume shows a step within this call, and the checks below then already apply
    // to it.
    if (manager().getIsPaused()) manager().resumeWhenUncovered();
    if (!isStepOpen()) return;

    if (m_step->shouldSkip()) {
        m_step->setRepeat(false);  // what has failed is no longer needed
        showNextTutorial();
    } else if (m_step->getPasses()) {
        endStep();
    } else if (m_step->followTarget() && !getDispatchedTouch()) {
        showTouchTarget();
    }
}

// --- Steps ---

bool TutorialLayer::isStepOpen() const {
    // A step that waits for a reply has ended but is still `m_step`, so a second tap on it must
    // not count.
    return m_step && !m_stepEnded && !manager().getIsPaused();
}

void TutorialLayer::showNextTutorial() {
    // A step may be done already, by a server reply for instance, and is then not reported again.
    // This has to come before the manager is asked, since it goes on from what is done.
    if (m_step && !m_step->getRepeat() && !m_step->getIsDone()) {
        m_step->setIsDone(true);
        sendCurrTutorialProgress();
    }
    showTutoStep(manager().getNextTutorialStep());
}

void TutorialLayer::showTutoStep(TutorialStep* step) {
    // A finger that is still down was meant for what was shown before.
    dispatchTouchCancelled(getDispatchedTouch(), nullptr);
    m_readingTouch = nullptr;
    m_speech->hideAllSpeakers();
    hideGuideFinger();
    // Handing out the step posts an event, and its receiver may have paused the tutorial
    // meanwhile. `m_step` then keeps the former step. Nothing here makes the overlay visible
    // again; `TutorialManager::resume` does.
    if (!step || manager().getIsPaused()) {
        setVisible(false);
        return;
    }

    m_step = step;
    m_stepEnded = false;
    setTouchProcessLayer(step->getTouchLayer());
    if (step->getIsShowDialog()) {
        showConversation();
    } else {
        // Called for its effect on the target; the result doesn't matter, as the pointer is drawn
        // in either case.
        step->followTarget();
        showTouchTarget();
    }
}

void TutorialLayer::endStep() {
    // `m_step` is only a weak reference, and the callback may lead to the step's release, so it is
    // held until the end.
    const engine::Ref<TutorialStep> step = m_step.get();
    m_stepEnded = true;
    hideGuideFinger();
    step->getEndCallback()(this);
    // After a pause the step is closed by the next `resume`, through `showNextTutorial`. A changed
    // `m_step` means that the callback has moved on already.
    if (manager().getIsPaused() || m_step != step.get()) return;
    if (step->getRepeat() && !step->getPasses()) {
        showTutoStep(step);
    } else {
        // With the repeat flag still set, `showNextTutorial` would not mark the step as done.
        step->setRepeat(false);
        showNextTutorial();
    }
}

GuideGesture TutorialLayer::getShownGesture() const {
    if (!isVisible()) return {};
    if (m_speech->isVisible()) return {GuideGesture::kRead, m_speech->getMiddle(), m_speech->getMiddle()};
    if (m_tapMark->isVisible())
        return GuideGesture::touch(m_tapMark->getPosition(), TutorialStep::kNoPosition);
    if (m_endHalo->isVisible())
        return GuideGesture::touch(m_startHalo->getPosition(), m_endHalo->getPosition());
    return {};
}

void TutorialLayer::sendTutorialProgress(const TutorialCheckPoint* checkPoint) {
    if (!checkPoint) return;
    Json::Value body;
    body["v"] = checkPoint->id;
    GameNet::instance().request(Requests::kSetCheckpoint, body, nullptr, false);
    // Recorded here at once, whatever becomes of the request.
    DataManager::SharedManager().setTutorialCheckPoint(checkPoint);
}

void TutorialLayer::sendCurrTutorialProgress() {
    if (!m_step || !m_step->getIsMainStep()) return;
    // A step that is skipped sets off no request of its own to carry the checkpoint, so it is
    // reported here even if the server was to check it.
    if (!m_step->getCheckByServer() || m_step->shouldSkip())
        sendTutorialProgress(m_step->getStage()->getCheckPoint());
}

// --- Dialogues ---

std::vector<SpeakItem> TutorialLayer::GetTutorialStrArray(int dialogue) {
    return SpeechBox::readLines("str_tutorial_" + std::to_string(dialogue), roleNameList);
}

void TutorialLayer::showConversation() {
    m_lines = GetTutorialStrArray(m_step->getDialogIndex());
    m_nextLine = 0;
    if (!m_lines.empty()) showNextDialogContent();
}

void TutorialLayer::showNextDialogContent() {
    // Two lines take two taps: `showConversation` shows the first, one tap shows the second, and
    // the next tap ends the step. Without any lines the first tap ends it.
    if (m_nextLine < m_lines.size()) {
        SpeakItem& line = m_lines[m_nextLine++];
        StringUtil::Replace(line.text, "%s", m_step->getStrInput());
        m_speech->show(line);
        return;
    }
    m_speech->hideAllSpeakers();
    sendCurrTutorialProgress();
    endStep();
}

// --- Touch guides ---

void TutorialLayer::showTouchTarget() {
    showGuideFinger(m_step->getStartPosition(), m_step->getEndPosition());
}

void TutorialLayer::showGuideFinger(engine::Point start, engine::Point end) {
    using namespace engine;
    hideGuideFinger();
    if (GuideGesture::touch(start, end).kind == GuideGesture::kTap) {
        m_tapMark->showAt(start);
        return;
    }
    m_startHalo->setPosition(start);
    m_startHalo->setVisible(true);
    m_endHalo->setPosition(end);
    m_endHalo->setVisible(true);
    // A path that would take 0.3 s at the guide speed is stretched to 0.8 s, and one of 4 s is cut
    // to 1.5 s.
    const float seconds = std::clamp(start.distance(end) / kDragGuideSpeed, kShortestDrag, kLongestDrag);
    m_finger->setPosition(start);
    m_finger->runAction(
        repeatDrag(make<Ease>(make<MoveTo>(seconds, end), Ease::Curve::InOut, kDragEaseRate), start));
}

void TutorialLayer::hideGuideFinger() {
    m_tapMark->hide();
    m_startHalo->setVisible(false);
    m_endHalo->setVisible(false);
    m_finger->stopAllActions();
    m_finger->setVisible(false);
}

// --- Touches ---

bool TutorialLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // Drops the mark of an earlier guided tap, so that requests set off by this touch don't carry
    // the checkpoint. It happens even when no step is open.
    SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kTutoCheckByServer);
    if (!isStepOpen()) return true;
    if (m_step->getIsShowDialog()) {
        m_readingTouch = touch;
    } else if (isWellInside(m_step->getTouchBeginArea(), touch->getLocation())) {
        dispatchTouchBegan(touch, event);
    }
    return true;
}

void TutorialLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    // Other steps keep the movement from the button, for which the finger seems to stay where it
    // went down.
    if (m_step && m_step->getNeedDrag()) dispatchTouchMoved(touch, event);
}

void TutorialLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (!isStepOpen()) {
        // The step was closed while the finger was down, so the control below must let go without
        // acting.
        dispatchTouchCancelled(touch, event);
    } else if (touch == getDispatchedTouch()) {
        endGuidedTouch(touch, event);
    } else if (touch == m_readingTouch) {
        showNextDialogContent();
    }
}

void TutorialLayer::endGuidedTouch(engine::Touch* touch, engine::Event* event) {
    const engine::Ref<TutorialStep> step = m_step.get();
    const engine::Rect& endArea = step->getTouchEndArea();
    // An empty end area accepts any place. Otherwise a drag let go elsewhere is cancelled, and the
    // step stays open for another try.
    if (endArea.size != engine::Size() && !endArea.contains(touch->getLocation())) {
        dispatchTouchCancelled(touch, event);
        return;
    }
    // The step ends with any tap that began on its button, so the button must be pressed by any such tap.
    if (!step->getNeedDrag()) touch->moveTo(touch->getStartLocation());
    // Must precede the dispatch below, because the button may send its request from within it, and
    // `addNecessaryTutoInfo` looks for this mark.
    if (step->getIsMainStep() && step->getCheckByServer())
        SharedMapManager::sharedManager().putValue(MyProtocal::kTutoCheckByServer, true);

    hideGuideFinger();  // the screen may take a picture of itself, to stand behind the next one
    dispatchTouchEnded(touch, event);
    if (m_step == step.get()) endStep();  // unless the screen has moved the tutorial on by itself
}
