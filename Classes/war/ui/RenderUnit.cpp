/*
 * Draws one unit of a battle and keeps the picture in step with the unit's state. The unit reports
 * events to the listener that the view owns, and the listener calls the display methods, which
 * start animations. Each frame update() moves the figure, advances its animation, tint and health
 * bar, and lets animate() choose what follows an animation that has ended. A suspend effect can
 * stand in for the figure, whose own animation then waits. Once vanish() has run, update() does
 * nothing more.
 */
#include "Classes/war/ui/RenderUnit.h"

#include "Classes/utils/SoundManager.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/HitHp.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/RenderUnitListener.h"
#include "Classes/war/ui/UnitSuspendEffect.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

constexpr std::size_t kMaxSerialSteps = 5;
constexpr int kSummonedOpacity = 180;

Skeleton* createSkeleton(const Unit& unit, SpineBatch* batch) {
    Skeleton* skeleton = SkeletonFactory::sharedManager()->createSkeletonByType(
        unit.getClassType(), WarHelper::isBattleLeftSide(unit.isLeft()), batch);
    if (skeleton) skeleton->setScale(RenderUnitHelper::getSkeletonScale(unit.getUnitInfo()->getUnitType()));
    return skeleton;
}

}  // namespace

RenderUnit::RenderUnit(RenderArmy& army, Unit& unit)
    : RenderUnit(army, unit, createSkeleton(unit, army.getSpineBatch())) {}

// Members are set up in the order of their declaration: the figure comes first because the tint
// and the light hurt player are made from its skeleton, and the unit comes before the offset,
// which asks for its type.
RenderUnit::RenderUnit(RenderArmy& army, Unit& unit, Skeleton* skeleton)
    : m_figure(skeleton),
      m_army(army),
      m_unit(unit),
      m_listener(std::make_unique<RenderUnitListener>(*this)),
      m_color(*m_figure.get()),
      m_hitHp(HitHp::create()),
      m_lightHurt(m_figure->createAnimationPlayer(SkeletonFactory::kLighturtAni, false)),
      m_offset{WarHelper::getUnitScreenOffsetX(getUnitType(), isLeftInBattle()),
               WarHelper::getUnitScreenOffsetY(getUnitType())} {
    unit.setListener(m_listener.get());
    WarHelper::addSkeletonHS_Unit(getSkeleton(), getUnitInfo()->getRow(), getUnitInfo()->getHeight());
    m_hitHp->setVisible(false);
    army.addChild(m_hitHp, RenderArmy::kBarsZ);
    // Only units drawn on the left of a live battle take touches; a replay takes none.
    if (!army.isWarReplay() && isLeftInBattle()) {
        setTouchManager(&army);
        TouchAble::activeTouch(true);
    }
    // update() moves the figure only while the army is fighting, so it needs its place on the
    // field from here.
    updatePosition();
    displayIdle(true);
}

RenderUnit::~RenderUnit() {
    // Effects of this view are ended while it is still whole.
    m_army.getEffects().finishEffectsOf(*this);
    // The listener dies with this view, so the unit must let go of it first.
    m_unit.setListener(nullptr);
    m_hitHp->removeFromParent();
    removeFromTouchManager();
}

// --- Who it is ---

bool RenderUnit::isLeftLogic() const {
    return m_unit.isLeft();
}

bool RenderUnit::isLeftInBattle() const {
    return WarHelper::isBattleLeftSide(m_unit.isLeft());
}

bool RenderUnit::isAlive() const {
    return m_unit.isAlive();
}

const std::shared_ptr<UnitInfo>& RenderUnit::getUnitInfo() const {
    return m_unit.getUnitInfo();
}

ClassType* RenderUnit::getClassType() const {
    return m_unit.getClassType();
}

GlobalType* RenderUnit::getUnitType() const {
    return getUnitInfo()->getUnitType();
}

AttackType* RenderUnit::getAttackType() const {
    return m_unit.getCurrentData().attackType;
}

DefenceType* RenderUnit::getDefenceType() const {
    return m_unit.getCurrentData().defenceType;
}

bool RenderUnit::getShowHitHp() const {
    return m_army.gethitHpFlag();
}

void RenderUnit::touchDown(const engine::Point& point) {
    const bool isFrozen = m_unit.getState() == Unit::kSuspended &&
                          m_unit.getSuspend().getCurrentSuspendState() == UnitSuspend::kFreeze;
    if (isFrozen && m_figure->hitTest(point)) {
        // The click goes to the battle as an input that names the unit's cell; the view itself
        // changes nothing about the ice.
        m_unit.getBattle().postBattleClickIceInput(getUnitInfo()->getColumn(), getUnitInfo()->getRow());
    }
}

// --- What it shows ---

void RenderUnit::displayDrop() {
    constexpr int kHalfCell = WarHelper::kGridSize / 2;
    const engine::Point middle = WarHelper::battleToScreen({m_unit.getX(), m_unit.getY()});
    m_army.getEffects().startDropSmokeEffect(middle - engine::Point{0, kHalfCell});
    if (m_figure.has(SkeletonFactory::kDropAni)) {
        m_figure.play(SkeletonFactory::kDropAni);
    } else {
        displayIdle(false);
    }
    SoundManager::sharedManager()->playDropSoundEffect(getUnitType());
}

void RenderUnit::displaySerialAnim(const std::vector<SerialAnimParam>& steps) {
    const auto loops = [](const SerialAnimParam& step) { return step.loop; };
    // A step is followed only once its animation has ended, so a loop before the last step would
    // hold up the rest.
    if (steps.size() < 2 || std::any_of(steps.begin(), steps.end() - 1, loops)) return;
    m_serial = steps;
    // Of seven steps the first five are kept.
    m_serial.resize(std::min(steps.size(), kMaxSerialSteps));
    // animate() goes on to the next step only in the serial state, so the unit enters it before
    // the first one starts.
    m_unit.toSerial();
    playNextSerial();
}

void RenderUnit::playNextSerial() {
    if (m_serial.empty()) return displayIdle(true);
    const SerialAnimParam& step = m_serial.front();
    m_figure.play(step.name, step.loop ? WarFigure::kLoop : WarFigure::kOnce, WarFigure::kAnywhere);
    // `step` refers to the front element, so it may be erased only after play() has used it.
    m_serial.erase(m_serial.begin());
}

void RenderUnit::displayIdle(bool random) {
    m_figure.play(SkeletonFactory::kStandAni, WarFigure::kLoop,
                  random ? WarFigure::kAnywhere : WarFigure::kStart);
}

void RenderUnit::displayMove() {
    m_figure.play(SkeletonFactory::kWalkAni, WarFigure::kLoop);
}

void RenderUnit::displayAttack() {
    // Hit indices count from 0 and animation names from 1: index 0 plays "attack_1".
    m_figure.play("attack_" + std::to_string(m_unit.getHitIndex() + 1));
}

// Covers stagger, stun and thunder. For another kind, such as freeze, the figure's animation is
// left alone and the listener starts an effect.
void RenderUnit::displaySuspend() {
    const int kind = m_unit.getSuspend().getCurrentSuspendState();
    if (kind == UnitSuspend::kStagger) {
        m_figure.play(SkeletonFactory::kHeavyHurtAni);
    } else if (kind == UnitSuspend::kStun || kind == UnitSuspend::kThunder) {
        m_figure.play(SkeletonFactory::kStunAni, WarFigure::kLoop, WarFigure::kAnywhere);
    }
}

void RenderUnit::displayLightHurt() {
    if (m_suspendEffect) return m_suspendEffect->toInteract();
    // The light hurt is not laid over a running stagger, nor restarted while it still plays, so
    // quick hits do not make it jump back to its start.
    const bool staggers = m_figure.shows(SkeletonFactory::kHeavyHurtAni) && m_figure.isPlaying();
    if (staggers || !m_lightHurt || m_lightHurt->isPlaying()) return;
    m_lightHurt->reset(false);
    m_lightHurt->play();
}

void RenderUnit::displayDead() {
    m_hitHp->setVisible(false);
    // A summoned unit whose time has run out disappears at once, with no death animation or fading
    // body.
    if (m_unit.isSummoned() && m_unit.getSummonLife() <= 0) return vanish();
    m_figure.play(SkeletonFactory::kDie1Ani);
    m_figure->setSpBoneColorEnable(true);
    m_color.showDeadColor();
}

void RenderUnit::displayWin() {
    const bool cheers = m_figure.has(SkeletonFactory::kWinAni);
    m_figure.play(cheers ? SkeletonFactory::kWinAni : SkeletonFactory::kWalkAni, WarFigure::kLoop,
                  WarFigure::kAnywhere);
}

void RenderUnit::vanish() {
    m_hasVanished = true;
    m_figure->setVisible(false);
}

// --- Every frame ---

void RenderUnit::update(float dt) {
    if (m_hasVanished) return;
    // Also of who stands now: in a fast frame he may have walked and stopped.
    if (m_army.getPhase() == RenderArmy::kFighting) updatePosition();
    animate(dt);
    if (m_lightHurt && !m_suspendEffect && isAlive()) m_lightHurt->update(dt);
    m_color.update(dt);
    if (m_unit.isSummoned()) m_figure->setOpacity(kSummonedOpacity);
    updateHitHp();
}

void RenderUnit::animate(float dt) {
    const Unit::State state = m_unit.getState();
    // The effect is seen instead of the figure, so the figure is held still. A unit that dies like
    // this does not reach vanish() below until the effect is taken away.
    if (m_suspendEffect && (state == Unit::kSuspended || state == Unit::kDead)) return;
    // What follows runs only when the current animation is over.
    if (m_figure.update(getActucalTime(dt))) return;

    // After landing the unit stands, whatever its state. In a series the drop is just one step,
    // and the next step must follow instead.
    if (m_figure.shows(SkeletonFactory::kDropAni) && state != Unit::kSerial) {
        displayIdle(false);
    } else if (state == Unit::kWait) {
        displayIdle(true);
    } else if (state == Unit::kSuspended) {
        displaySuspend();
    } else if (state == Unit::kSerial) {
        playNextSerial();
    } else if (state == Unit::kDead && m_color.isDeadColorEnd()) {
        vanish();
    }
}

float RenderUnit::getActucalTime(float dt) const {
    // With a speed factor of 0.5, a frame of 0.04 advances the walk by 0.02. Other states than
    // moving and attacking run at normal pace.
    if (m_unit.getState() == Unit::kMove) return dt * m_unit.getMoveSpeedFactor();
    return m_unit.getState() == Unit::kAttack ? dt * m_unit.getAttackSpeedFactor() : dt;
}

void RenderUnit::updatePosition() {
    m_figure->setPosition(WarHelper::battleToScreen({m_unit.getX(), m_unit.getY()}) + m_offset);
}

void RenderUnit::updateHitHp() {
    if (!getShowHitHp() || !m_unit.isInBattle()) return m_hitHp->setVisible(false);
    // A unit without maximum health counts as empty, which avoids a division by zero.
    const float full = m_unit.getMaxData().hp;
    const float share = full > 0 ? m_unit.getCurrentData().hp / full : 0;
    // Who was never hurt has no bar; who had one keeps it.
    if (share >= 1 && !m_hitHp->isVisible()) return;
    m_hitHp->setVisible(true);
    // The bar keeps at least a hundredth of its length: 3 of 1000 health gives 0.003, shown as
    // 0.01. Health above the maximum shows as a full bar.
    m_hitHp->setHpScale(std::clamp(share, 0.01f, 1.0f));
    m_hitHp->setPosition(m_figure->getTopPoint() + engine::Point{0, 0.2f * m_figure->getSize().height});
}
