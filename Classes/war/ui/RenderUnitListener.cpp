/*
 * Receives the events of one unit and passes them on: animations go to the view, bursts and
 * numbers to the army's effect manager, and the death sound to the sound manager. onStateChange()
 * is the hub and hands suspension and death to helpers of their own. Damage and healing meet in
 * showNumber(), which looks for a spot where the new number does not cover those already in the
 * air.
 */
#include "Classes/war/ui/RenderUnitListener.h"

#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>
#include <cmath>

namespace {

// Two numbers so near to each other would read as a third one.
constexpr float kNumberWidth = 62;
constexpr float kNumberHeight = 18;
constexpr int kTries = 30;  // to find another point of the figure

}  // namespace

WarEffectManager& RenderUnitListener::effects() const {
    return m_view.getRenderArmy()->getEffects();
}

void RenderUnitListener::onStateChange(Unit::State now, Unit::State before) {
    // Healing is only an effect on top, so it leaves the current animation running. A repeated
    // state does not restart idling or walking either.
    const bool isChange = now != before && now != Unit::kHealing;
    if (isChange) m_view.stopCurrentAnimation();
    switch (now) {
        case Unit::kIdle:
        case Unit::kWait:
            if (isChange) m_view.displayIdle(true);
            return;
        case Unit::kMove:
            if (isChange) m_view.displayMove();
            return;
        case Unit::kAttack:
            // Not tied to a change of state, so a further strike from the attack state starts its
            // animation again.
            return m_view.displayAttack();
        case Unit::kSuspended:
            return onSuspended();
        case Unit::kDead:
            return onDead();
        case Unit::kSpell:
            return m_view.displaySpell();
        case Unit::kSpellFinished:
            return m_view.displaySpellFinish();
        case Unit::kWon:
            return m_view.displayWin();
        case Unit::kLost:
            return m_view.displayIdle(true);
        case Unit::kHealing:
            return effects().startUnitHealingEffect(m_view);
        case Unit::kSerial:
            // RenderUnit::displaySerialAnim() starts the first step itself, right after it has put
            // the unit into this state.
            return;
    }
}

void RenderUnitListener::onSuspended() {
    m_view.displaySuspend();
    const int kind = m_view.getLogicUnit()->getSuspend().getCurrentSuspendState();
    // A stagger is over with its animation, so it gets a burst at the point of the hit and no
    // lasting effect.
    if (kind == UnitSuspend::kStagger) {
        effects().startCritcalEffect(RenderUnitHelper::getUnitEffectPoint(&m_view), m_view.isLeftInBattle());
        return;
    }
    // displaySuspend() plays nothing for these two kinds, so the figure is set to idle here.
    if (kind == UnitSuspend::kPig || kind == UnitSuspend::kSheep) m_view.displayIdle(true);
    effects().startUnitSuspendEffect(m_view);
}

void RenderUnitListener::onDead() {
    SoundManager::sharedManager()->playUnitDeadSoundEffect(m_view.getUnitType());
    m_view.displayDead();
    // Asks for the side that the unit fights for, not the one it is drawn on, so a mirrored battle
    // posts the same event.
    if (m_view.getLogicUnit()->isHero() && m_view.isLeftLogic()) {
        EventUtil::postEvent(MyProtocal::Msg_MyHeroDead);
    }
}

void RenderUnitListener::onDoAttack() {
    WarEffectManager::onUnitDoAttack(m_view);
}

void RenderUnitListener::onDamage(Unit* attacker, int amount, bool critical) {
    // Numbers are shown only while health bars are off. Damage is passed on as a negative value,
    // healing as a positive one.
    if (!m_view.getShowHitHp()) showNumber(-amount, critical);
    if (m_view.isAlive()) m_view.displayLightHurt();
    if (critical) {
        // A critical hit needs only the victim's view. The ordinary effect also needs the
        // attacker's, so it is left out when the attacker is null or a wall.
        effects().onUnitCriticalHurt(m_view);
    } else if (const RenderUnit* other = RenderUnitHelper::getRenderUnitFromUnit(attacker)) {
        effects().onUnitDamage(*other, m_view);
    }
}

void RenderUnitListener::onHealth(int amount) {
    showNumber(amount, false);
}

void RenderUnitListener::showNumber(int value, bool critical) {
    const std::vector<engine::Point> others = effects().getNumberPoints();
    const auto getRoom = [&others](engine::Point at) {
        float room = 1;  // or the share of it that the nearest number leaves
        for (const engine::Point other : others) {
            // Distance along one axis is enough. A number 31 to the side and 9 above leaves
            // max(0.5, 0.5) = 0.5, while one 10 to the side and 18 above leaves 1, which is full
            // room.
            room = std::min(room, std::max(std::abs(other.x - at.x) / kNumberWidth,
                                           std::abs(other.y - at.y) / kNumberHeight));
        }
        return room;
    };
    engine::Point place = RenderUnitHelper::getUnitEffectPoint(&m_view);
    float room = getRoom(place);
    // Up to 29 more points are tried, until one has full room. Only a roomier point replaces the
    // last choice, so in a crowd the best one found is used.
    for (int i = 1; i < kTries && room < 1; ++i) {
        const engine::Point other = RenderUnitHelper::getUnitEffectPoint(&m_view);
        if (getRoom(other) <= room) continue;
        place = other;
        room = getRoom(other);
    }
    effects().startDropHpEffect(place, value, critical);
}

void RenderUnitListener::onWeakenSuspend() {
    if (m_view.getLogicUnit()->getSuspend().getCurrentSuspendState() != UnitSuspend::kFreeze) return;
    const int width = m_view.getUnitInfo()->getWidth();
    effects().startIceFlyUnitEffect(m_view, width <= 1 ? 0.75f : width == 2 ? 0.9f : 1.1f);
}

void RenderUnitListener::onAddEffect(int effectId, Entity* cause) {
    effects().onAddEffect(m_view, effectId, cause);
}

std::pair<float, float> RenderUnitListener::getUnitEffectPoint(Unit* /*attacker*/) {
    const engine::Point point = RenderUnitHelper::getUnitEffectPoint(&m_view);
    return {point.x, point.y};
}
