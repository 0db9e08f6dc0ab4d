/*
 * Hands out a stage's steps by one index that starts at -1 and that getNextStep moves on only when
 * there is no current step or the current one is done.
 */
#include "guidance/TutorialStage.h"

#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "guidance/TutorialManager.h"

bool TutorialStage::needsOpenCamp() const {
    return hasMinLevel() || m_checkPoint == &TutorialCheckPoint::set_defence;
}

bool TutorialStage::showImmediately() const {
    return !hasMinLevel() || DataManager::SharedManager().getLevel() >= m_minLevel;
}

void TutorialStage::pushBackStep(engine::Ref<TutorialStep> step) {
    step->setStage(this);
    m_steps.push_back(std::move(step));
}

TutorialStep* TutorialStage::getCurrStep() const {
    return hasStarted() && m_currStepIndex < countSteps() ? m_steps[m_currStepIndex].get() : nullptr;
}

TutorialStep* TutorialStage::getNextStep() {
    TutorialStep* current = getCurrStep();
    if (current && !current->getIsDone()) return current;

    int next = m_currStepIndex + 1;
    // Only leading pre-steps are passed over: with pre-steps at 0 and 1 the stage begins at 2,
    // while one further on is still handed out.
    if (!hasStarted() && !TutorialManager::SharedManager().getIsFirstRunning()) {
        while (next < countSteps() && m_steps[next]->getisPreStep())
            ++next;
    }
    if (next >= countSteps()) return nullptr;
    m_currStepIndex = next;
    return getCurrStep();
}

bool TutorialStage::isDone() const {
    // Without the empty test a stage with no steps would match, as -1 equals 0 - 1, and back()
    // would be called on an empty vector.
    return !m_steps.empty() && m_currStepIndex == countSteps() - 1 && m_steps.back()->getIsDone();
}

void TutorialStage::reset() {
    m_currStepIndex = -1;
    m_steps.clear();
    m_isDataInited = false;
}
