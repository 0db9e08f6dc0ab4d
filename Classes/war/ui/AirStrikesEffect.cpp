/*
 * Flies an airship across the screen: start resets the way and attaches the ship, and each update
 * advances the way and places the ship anew until it passes 1 and finish detaches it.
 */
#include "Classes/war/ui/AirStrikesEffect.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

constexpr float kCrossingTime = 2.5f;
// In shares of the screen
constexpr float kAltitude = 1.2f;
constexpr float kSlopeWidth = 0.3f;
constexpr float kSlope = 0.5f;

}  // namespace

AirStrikesEffect::AirStrikesEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_ship(spine_transition_airship) {}

void AirStrikesEffect::start(bool fromLeft) {
    WarEffect::start();
    m_isFromLeft = fromLeft;
    m_way = 0;
    m_ship->setFlipX(!fromLeft);
    m_ship.play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
    place();
    m_effects.addSkeletonNode(m_ship.get());
}

void AirStrikesEffect::update(float dt) {
    m_ship.update(2 * dt);
    m_way += dt / kCrossingTime;
    if (m_way > 1) return finish();
    place();
}

void AirStrikesEffect::place() {
    // The smallest of the three makes a descent, a level stretch and a climb: at 0.1 of the way
    // the dip is 0.05, and from 0.3 to 0.7 it stays 0.15, which puts the ship at 1.05 screen
    // heights.
    const float dip = kSlope * std::min({m_way, 1 - m_way, kSlopeWidth});
    m_ship->setPosition({(m_isFromLeft ? m_way : 1 - m_way) * static_cast<float>(WarHelper::kScreenWidth),
                         (kAltitude - dip) * static_cast<float>(WarHelper::kScreenHeight)});
}

void AirStrikesEffect::finish() {
    WarEffect::finish();
    m_ship->removeFromParent();
}
