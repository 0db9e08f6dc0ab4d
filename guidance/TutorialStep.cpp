/*
 * Fills a step in as a dialogue or a touch guide, whichever was set last, and keeps a guide's
 * start on its node while that node moves.
 */
#include "guidance/TutorialStep.h"

#include "engine/stage/Layer.h"
#include "guidance/GuideTarget.h"

TutorialStep::TutorialStep(std::string dataMsgName) : m_dataMsgName(std::move(dataMsgName)) {}

TutorialStep::TutorialStep(int dialogIndex, std::string strInput) {
    setConversation(dialogIndex, std::move(strInput));
}

TutorialStep::~TutorialStep() = default;

void TutorialStep::setConversation(int index, std::string text) {
    m_dialogIndex = index;
    m_isShowDialog = true;
    m_strInput = std::move(text);
}

void TutorialStep::setShowTouchGuide(const engine::Rect& beginArea, engine::Point startPosition,
                                     const engine::Rect& endArea, engine::Point endPosition) {
    m_touchBeginArea = beginArea;
    m_startPosition = startPosition;
    m_touchEndArea = endArea;
    m_endPosition = endPosition;
    m_target = nullptr;
    m_isShowDialog = false;
}

void TutorialStep::setShowTouchGuide(engine::Node& target, const engine::Rect& endArea,
                                     engine::Point endPosition) {
    const engine::Rect area = worldRectOf(target);
    setShowTouchGuide(area, middleOf(area), endArea, endPosition);
    // Stored after the call above, because that overload clears m_target and followTarget would
    // then have no node to measure.
    m_target = &target;
}

bool TutorialStep::followTarget() {
    if (!m_target || !m_target->isRunning()) return false;
    m_touchBeginArea = worldRectOf(*m_target.get());
    // The new middle is stored even when the answer is false. A shift of 0.005 is kept but not
    // reported, and the next call measures from there, not from the last reported move.
    const engine::Point before = std::exchange(m_startPosition, middleOf(m_touchBeginArea));
    return before.distance(m_startPosition) > 0.01f;
}

void TutorialStep::setTouchLayer(engine::Layer* layer) {
    m_touchLayer = layer;
}
