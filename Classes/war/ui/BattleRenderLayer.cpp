/*
 * Stacks the battle's landscape, army, drag guides and effects, and passes them the frame's time.
 * Three events drive one state: a spell launch may tint the landscape, an impact clears the tint
 * and starts slow motion, and a picked item starts a timed wait. The update call counts the
 * current state down to idle, and slows the time first while slow motion runs, so the drag guides
 * and the army slow together.
 */
#include "Classes/war/ui/BattleRenderLayer.h"

#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ViewUtil.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarEffectManager.h"

namespace {

enum ZOrder { kBackgroundZ = 10, kArmyZ = 20, kDragZ = 30, kEffectsZ = 40 };

constexpr int kThunderWrath = 1001;
constexpr int kSnowfall = 1702;
constexpr float kBulletTimeSeconds = 0.5f;
constexpr float kPickSeconds = 2.8f;

}  // namespace

void BattleRenderLayer::BulletTime::active(float duration) {
    *this = {};
    m_duration = duration;
}

void BattleRenderLayer::BulletTime::update(float dt) {
    m_frameTime = dt;
    m_elapsed += dt;
}

float BattleRenderLayer::BulletTime::getTime() const {
    // Also keeps a fresh object, whose duration is 0, from reaching the division below.
    if (!isActive()) return m_frameTime;
    const float done = m_elapsed / m_duration;
    // The three pieces meet at their ends: intensity climbs to 4 at 0.2, to 5.6 at 0.8, then falls
    // to 0 at 1. Halfway it is 5, so a frame passes on a sixth of its time.
    const float intensity = done <= 0.2f ? 20 * done : done <= 0.8f ? 2 * done + 4 : 28 - 28 * done;
    return m_frameTime / (intensity + 1);
}

bool BattleRenderLayer::init() {
    setFullSceenNode(this);
    return true;
}

void BattleRenderLayer::setWarBackGround(WarBackGround* background) {
    m_background = background;
    addChild(background, kBackgroundZ);
}

void BattleRenderLayer::setRenderArmy(RenderArmy* army) {
    m_army = army;
    addChild(army, kArmyZ);
    // The effects hang on this layer, not under the army, so that they can lie above the drag
    // guides.
    addChild(&army->getEffects(), kEffectsZ);
}

void BattleRenderLayer::setDragEffect(engine::Node* dragEffect) {
    m_dragEffect = dragEffect;
    addChild(dragEffect, kDragZ);
}

void BattleRenderLayer::onEnter() {
    Node::onEnter();
    EventUtil::addListener(this, &BattleRenderLayer::onWarSpellLaunch, MyProtocal::Msg_HeroSpell_Launch);
    EventUtil::addListener(this, &BattleRenderLayer::onWarSpellImpact, MyProtocal::Msg_HeroSpell_Impact);
    EventUtil::addListener(this, &BattleRenderLayer::onWarPickItem, MyProtocal::Msg_PickItem);
}

void BattleRenderLayer::onExit() {
    // Must mirror the listeners added in onEnter, message by message.
    EventUtil::removeListener(this, MyProtocal::Msg_HeroSpell_Launch);
    EventUtil::removeListener(this, MyProtocal::Msg_HeroSpell_Impact);
    EventUtil::removeListener(this, MyProtocal::Msg_PickItem);
    Node::onExit();
}

void BattleRenderLayer::update(float dt) {
    // Slow motion is measured in the unslowed time that comes in, so it lasts 0.5 seconds of that
    // time. The tint timer does not run meanwhile.
    if (m_state == kBulletTime) {
        m_bulletTime.update(dt);
        dt = m_bulletTime.getTime();
        if (!m_bulletTime.isActive()) {
            m_state = kIdle;
            setFullSceenNode(this);
        }
    } else if (m_state != kIdle && (m_tintTime -= dt) <= 0) {
        m_state = kIdle;
        resetColor();
    }
    if (m_dragEffect) m_dragEffect->update(dt);
    if (m_army) m_army->update(dt);
}

void BattleRenderLayer::visit(engine::Renderer& renderer) {
    // A shake bares the edges of the screen, so the landscape also stands still behind.
    const bool isShaken = getPosition() != engine::Point() || getScale() != 1;
    if (isShaken && isVisible() && m_background) m_background->visit(renderer);
    Node::visit(renderer);
}

void BattleRenderLayer::onWarSpellLaunch(engine::Object*) {
    const BattleManager* battle = m_army ? m_army->getBattleManager() : nullptr;
    const Hero* hero = battle ? battle->getLogicLeftHero() : nullptr;
    // Ignores a launch while a tint is running, and one without a left hero who is casting.
    if (m_state == kSpellTint || !hero || !hero->getCurrentLauncher()) return;
    m_state = kSpellTint;
    // Counts down for every spell, though only two of them change the colour.
    m_tintTime = hero->getSpellTime();
    if (!m_background) return;
    const int spellId = hero->getCurrentLauncher()->getSpellID();
    if (spellId == kSnowfall) m_background->toWhiteColor();
    if (spellId == kThunderWrath) m_background->toGrayColor();
}

void BattleRenderLayer::onWarSpellImpact(engine::Object*) {
    // A second impact during slow motion does not restart it.
    if (m_state == kBulletTime) return;
    m_state = kBulletTime;
    m_bulletTime.active(kBulletTimeSeconds);
    resetColor();
}

void BattleRenderLayer::onWarPickItem(engine::Object*) {
    // Leaves the colour alone, so a tint already shown can last until this wait runs out.
    m_state = kPickWait;
    m_tintTime = kPickSeconds;
}

void BattleRenderLayer::resetColor() {
    if (m_background) m_background->resetColor();
}
