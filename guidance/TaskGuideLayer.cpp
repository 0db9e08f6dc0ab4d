/*
 * Leads the player through lines of speech to a tap or a drag, and passes his touches on to the
 * game. Callers set lines, touch layer and callback first, then `showGuide` stores the target and
 * `showNextGuideText` shows the first line or the arrow. A touch is judged in `ccTouchBegan`, and
 * its end either turns to the next line or runs `endGuide`. `stopGuide` wipes all that was set, so
 * it must come before the setters and never between them and `showGuide`.
 */
#include "guidance/TaskGuideLayer.h"

#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/ColorLayer.h"
#include "guidance/TapMark.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialStep.h"

namespace {

constexpr engine::Color4B kDimming{0, 0, 0, 100};

}  // namespace

bool TaskGuideLayer::init(engine::Layer* layer) {
    MyTouchDispatchLayer::init(layer);
    m_arrow = engine::make<TapMark>();
    addChild(m_arrow);
    m_dimming = engine::make<engine::ColorLayer>(kDimming);
    addChild(m_dimming);
    m_speech = engine::make<SpeechBox>(false);
    addChild(m_speech);
    EventUtil::addListener(this, &TaskGuideLayer::followDialogs, MyProtocal::Msg_DialogOpen);
    EventUtil::addListener(this, &TaskGuideLayer::followDialogs, MyProtocal::Msg_DialogClose);
    // Last, as it needs the three children: it hides them and the layer until the first guide.
    stopGuide();
    return true;
}

void TaskGuideLayer::onExit() {
    MyTouchDispatchLayer::onExit();
    TaskGuideManager& manager = TaskGuideManager::SharedManager();
    // The layer of the next scene may have been registered already, and must not be forgotten in
    // place of this one.
    if (manager.getGuideLayer() == this) manager.forgetGuideLayer();
}

void TaskGuideLayer::setGuideStringArray(const std::string& key) {
    m_hasText = true;
    m_lines = SpeechBox::readLines("str_guide_" + key, roleNameList);
    m_nextLine = 0;
}

void TaskGuideLayer::setTouchProcessLayer(engine::Layer* layer) {
    MyTouchDispatchLayer::setTouchProcessLayer(layer);
    m_useDefaultLayer = false;
}

void TaskGuideLayer::showGuide(engine::Point start, const engine::Rect& beginRect, ArrowShowStyle style) {
    showGuide(start, beginRect, TutorialStep::kNoPosition, TutorialStep::kNoArea, style);
}

void TaskGuideLayer::showGuide(engine::Point start, const engine::Rect& beginRect, engine::Point end,
                               const engine::Rect& endRect, ArrowShowStyle style) {
    setVisible(true);
    m_arrowStyle = style;
    m_start = start;
    m_beginRect = beginRect;
    m_end = end;
    m_endRect = endRect;
    // A finger still down from an earlier guide no longer counts for this one; its end is only
    // passed on to the game.
    m_finger = nullptr;
    // The base version is called by name, because the override would clear `m_useDefaultLayer`.
    if (m_useDefaultLayer) MyTouchDispatchLayer::setTouchProcessLayer(nullptr);
    m_arrow->hide();
    followDialogs();
    showNextGuideText();
}

void TaskGuideLayer::followDialogs(engine::Object* /*sender*/) {
    const engine::Node* dialog = CloseButtonDialog::getForemost();
    const engine::Node* target = getReceiver();
    // Climbs from the receiver of the touches until it meets the dialog or runs out of parents. A
    // target inside the foremost dialog thus keeps the guide on top; without any dialog it stays
    // on top as well.
    while (target && target != dialog)
        target = target->getParent();
    setZOrder(dialog && !target ? SceneOrder::kRestingGuide : SceneOrder::kTaskGuide);
}

void TaskGuideLayer::showLines(const std::string& key) {
    setGuideStringArray(key);
    // The target is the whole layer, so no touch within it counts as a miss.
    showGuide({}, {{}, getContentSize()}, kNoArrow);
}

bool TaskGuideLayer::endsWithLines() const {
    return m_hasText && (m_arrowStyle == kNoArrow || m_arrowStyle == kArrowWhileReading);
}

void TaskGuideLayer::showNextGuideText() {
    if (m_nextLine < m_lines.size()) {
        // The index already points past the line on show, so during the last of two lines it is 2,
        // the size of the list. With `kArrowAfterReading`, the first tap brings line two, the
        // second closes the box and shows the arrow, and only the third is meant for the target.
        m_speech->show(m_lines[m_nextLine++]);
        m_dimming->setVisible(true);
        if (m_arrowStyle == kArrow || m_arrowStyle == kArrowWhileReading) showGuideArrow();
    } else {
        hideGuideText();
        if (!endsWithLines()) showGuideArrow();
    }
}

void TaskGuideLayer::hideGuideText() {
    m_speech->hideAllSpeakers();
    m_dimming->setVisible(false);
}

void TaskGuideLayer::showGuideArrow() {
    m_arrow->showAt(m_start);
    if (GuideGesture::touch(m_start, m_end).kind != GuideGesture::kDrag) return;
    // A constant speed, whatever the distance: 500 units take 2.5 seconds.
    const float seconds = m_start.distance(m_end) / kDragGuideSpeed;
    m_arrow->runAction(repeatDrag(engine::make<engine::MoveTo>(seconds, m_end), m_start));
}

GuideGesture TaskGuideLayer::getShownGesture() const {
    if (!isVisible()) return {};
    if (isReading()) return {GuideGesture::kRead, m_speech->getMiddle(), m_speech->getMiddle()};
    return endsWithLines() ? GuideGesture() : GuideGesture::touch(m_start, m_end);
}

bool TaskGuideLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // While one finger is being passed to the game, a second is swallowed and does not replace it.
    if (getDispatchedTouch()) return true;
    if (!isReading() && !m_beginRect.contains(touch->getLocation())) {
        TaskGuideManager::SharedManager().stopGuidance();
        return false;  // whatever lies there gets the touch by itself
    }
    m_finger = touch;
    const bool endsReading = m_arrowStyle == kNoArrow && m_nextLine == m_lines.size();
    const bool isOnBox = m_speech->covers(touch->getLocation());  // nobody means what it hides
    // A touch that only turns to the next line is never dispatched. The game gets one when nothing
    // is being read, or when it ends the last line of a `kNoArrow` guide beside the box.
    if (!isReading() || (endsReading && !isOnBox)) dispatchTouchBegan(touch, event);
    return true;
}

void TaskGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (touch != m_finger) {
        // The guide has ended or changed under this finger; the game still waits for its end.
        dispatchTouchEnded(touch, event);
    } else if (isReading() && (m_nextLine < m_lines.size() || !endsWithLines())) {
        showNextGuideText();
    } else {
        endGuide(touch, event);
    }
}

void TaskGuideLayer::endGuide(engine::Touch* touch, engine::Event* event) {
    // With `kArrowWhileReading` the last tap was not dispatched, so it misses the target and ends
    // the guidance. With `kNoArrow` it counts even on the box, where the game did not get it.
    const bool isForTarget = touch == getDispatchedTouch() || m_arrowStyle == kNoArrow;
    const bool onTarget = isForTarget && m_beginRect.contains(touch->getStartLocation()) &&
                          (m_endRect.size == engine::Size() || m_endRect.contains(touch->getLocation()));
    // Copied, since `stopGuide` clears the member before the call.
    const auto callback = m_endCallback;
    if (!onTarget) TaskGuideManager::SharedManager().stopGuidance();
    // Before the game hears of it, as what opens then may show the next guide.
    stopGuide();
    dispatchTouchEnded(touch, event);
    if (onTarget) callback(this);
}

void TaskGuideLayer::stopGuide() {
    clearShowTip();
    resetTouchState();
}

void TaskGuideLayer::clearSpeak() {
    m_lines.clear();
    m_nextLine = 0;
    // Left set, it would make a later `kNoArrow` guide without lines end at once, with no arrow.
    m_hasText = false;
}

void TaskGuideLayer::clearShowTip() {
    clearSpeak();
    hideGuideText();
    m_arrow->hide();
}

void TaskGuideLayer::resetTouchState() {
    setVisible(false);
    m_finger = nullptr;
    m_endCallback = nullptr;
    m_useDefaultLayer = true;
}
