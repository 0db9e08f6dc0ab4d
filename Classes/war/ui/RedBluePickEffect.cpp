/*
 * Takes one potion through its phases with two pictures: a ball while it lies and bursts, a trail
 * of sparks while it flies. `start` ties the effect to the battle's item through two listeners,
 * and `forgetItem` unties them at take-off or at the finish. A tap only posts an input; the flight
 * begins when the item reports back through `onItemExecuted`. From then on `update` leads from
 * flight to burst to `finish` without the item.
 */
#include "Classes/war/ui/RedBluePickEffect.h"

#include "assets/catalogue.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/RedBluePickItem.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarTrail.h"
#include "Classes/war/Unit.h"
#include "skeleton/SkeletonFactory.h"

namespace {

// These have a red and a blue picture.
constexpr std::size_t kFirstColoredBone = 2;
constexpr std::size_t kLastColoredBone = 12;

// Bends the path upwards, a little differently for each flight. Ends at x 100 and 300 give a
// control point between 160 and 267; heights of 200 and 240 give one between 312 and 360.
engine::Point getControlPoint(engine::Point start, engine::Point end) {
    const float y = std::max(start.y, end.y) * randomFloat(1.3f, 1.5f);
    return {(start.x + end.x) / randomFloat(1.5f, 2.5f), y};
}

}  // namespace

RedBluePickEffect::RedBluePickEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind),
      m_ball(spine_war_effect_rbball),
      m_trail(engine::make<WarTrail>(WarTrail::kSparks)) {
    setTouchManager(&manager);
}

RedBluePickEffect::~RedBluePickEffect() = default;

void RedBluePickEffect::start(RedBluePickItem& item) {
    WarEffect::start();
    m_phase = kLying;
    m_item = &item;
    item.listener = this;
    item.setPickListener(this);
    activeTouch(true);

    for (std::size_t bone = kFirstColoredBone; bone <= kLastColoredBone; ++bone)
        m_ball.setAttachment(bone, item.isHpItem() ? 0 : 1);
    m_ball->setPosition(WarHelper::battleToScreen({item.getDropper()->getX(), item.getDropper()->getY()}));
    // Colour and visibility are set anew because fading and flight change both.
    m_ball->setColor(1);
    m_ball->setVisible(true);
    m_ball.play(SkeletonFactory::kBornAni);
    m_effects.addSkeletonNode(m_ball.get());
}

void RedBluePickEffect::update(float dt) {
    if (m_phase == kLying) {
        if (!m_ball.update(dt)) m_ball.play(SkeletonFactory::kStandAni, WarFigure::kLoop);
        // Full colour until half of the life is gone, then an even fade: 0.8 left still gives 1,
        // 0.25 left gives 0.5.
        m_ball->setColor(std::clamp(2 * m_item->getLifePercent(), 0.0f, 1.0f));
    } else if (m_phase == kFlying) {
        if (!m_flight.update(dt)) return toHitTarget();
        m_trail->setPosition(m_flight.current);
    } else if (!m_ball.update(dt)) {
        finish();
    }
}

void RedBluePickEffect::touchDown(const engine::Point& point) {
    if (!m_ball->hitTest(point, WarHelper::kGridSize, WarHelper::kGridSize)) return;
    // Leaving the touch manager before posting keeps a second tap from asking for the same item
    // again. The item is still set here, since `forgetItem` ends the touches together with it.
    removeFromTouchManager();
    m_item->getDropper()->getBattle().postBattlePickInput(m_item->getIndex());
}

void RedBluePickEffect::toFlyToTarget() {
    const engine::Point start = m_ball->getPosition();
    // The end of the path is fixed at take-off. If the hero moves meanwhile, the sparks don't
    // follow, but `toHitTarget` asks for his place again and the burst appears there.
    const engine::Point end = getHeroPoint();
    m_phase = kFlying;
    m_flight.prepare(start, getControlPoint(start, end), end, m_item->getFlyTime(), false);
    m_ball->setVisible(false);
    m_trail->setPosition(start);
    m_trail->show(m_effects, m_item->isHpItem() ? image_particle_red : image_particle_green);
    // Must come last: the flight time and the kind of potion are read from `m_item`, which is null
    // afterwards.
    forgetItem();
}

void RedBluePickEffect::toHitTarget() {
    m_phase = kHit;
    m_trail->stop();
    m_ball->setPosition(getHeroPoint());
    m_ball->setColor(1);
    m_ball->setVisible(true);
    m_ball.play(SkeletonFactory::kClickAni);
    EventUtil::postEvent(MyProtocal::Msg_PickItem);
}

// Without a view of the left hero the ball's own place serves as the target, so flight and burst
// still have a point to go to.
engine::Point RedBluePickEffect::getHeroPoint() const {
    const RenderHero* hero = WarHelper::_renderArmy->getSelfHero();
    return hero ? hero->getSkeleton()->getCenterPoint() : m_ball->getPosition();
}

void RedBluePickEffect::forgetItem() {
    removeFromTouchManager();
    // Clearing both listeners keeps the item from calling an effect that is done with it. The
    // exchange makes a repeated call harmless, as when `finish` follows a flight.
    if (RedBluePickItem* item = std::exchange(m_item, nullptr)) {
        item->listener = nullptr;
        item->setPickListener(nullptr);
    }
}

// Reached from `update` after the burst, or from `onTargetFinish` while the potion still lies
// there; in the second case `forgetItem` has an item to let go of.
void RedBluePickEffect::finish() {
    WarEffect::finish();
    forgetItem();
    m_ball->removeFromParent();
    m_trail->removeFromParent();
}
