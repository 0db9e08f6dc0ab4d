/*
 * Holds the timing that skill effects share, while subclasses supply doAction. One-time actions
 * count a delay down and act once; repeated ones act on a one-second clock until their duration is
 * over.
 */
#include "Classes/war/SkillAction.h"

#include "Classes/war/Unit.h"
#include "Classes/war/UnitListener.h"

void SkillAction::start(Unit* source, Unit* target, float time, int effect) {
    start();
    m_source = source;
    m_target = target;
    m_time = time;
    m_effect = effect;
}

void SkillAction::finish() {
    BattleEntity::finish();
    m_source = nullptr;
    m_target = nullptr;
}

void SkillAction::showSkillFontEffect() {
    if (UnitListener* listener = m_target->getListener()) listener->onAddEffect(m_effect, this);
}

void OneTimeSkillAction::update(float dt) {
    if (!m_target->isAlive()) {
        finish();
    } else if (m_time > 0) {
        // The update that uses up the delay does not act yet; the next one does. A delay of 0 acts
        // in the first update.
        m_time -= dt;
    } else {
        showSkillFontEffect();
        doAction();
        finish();
    }
}

void RepeatSkillAction::start(Unit* source, Unit* target, float duration, int effect) {
    SkillAction::start(source, target, duration, effect);
    m_clock = 0;
    showSkillFontEffect();
}

void RepeatSkillAction::update(float dt) {
    if (!m_target->isAlive() || m_time <= 0) {
        finish();
        return;
    }
    // With steps of 0.25 and a duration of 3, this acts in updates 5 and 9; in update 13 the time
    // is up before a third beat.
    if (m_clock >= 1) {
        doAction();
        // doAction may have ended the action, which also clears its target.
        if (isFinished()) return;
        m_clock = 0;
    }
    m_clock += dt;
    m_time -= dt;
}
