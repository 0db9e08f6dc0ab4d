/*
 * Plays the flash of a teleport and acts on the hero at a set moment within it. A trip takes two
 * flashes: the first hides him and, once over, makes the second, which moves him to the target and
 * then shows him. Going home takes one, which changes the scene at that moment. A flash adds
 * itself to the current ground's object layer, so callers need not keep it.
 */
#include "Classes/map/ground/Teleport.h"

#include "assets/catalogue.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/SoundManager.h"
#include "skeleton/SkeletonFactory.h"

using engine::Point;

namespace {

constexpr float kKeyPointSeconds = 0.4f;

MapHero& hero() {
    return *MapLayer::currentGround()->getMapHero();
}

class TransTeleportEnd : public Teleport {
public:
    bool init(Point target) {
        m_touchHold.hold();
        // The first flash has hidden him by now, so the jump is not seen.
        hero().changeToPosition(target);
        return Teleport::init(target);
    }

private:
    void onKeyPoint() override { hero().setVisible(true); }
};

class TransTeleportStart : public Teleport {
public:
    bool init(Point from, Point target) {
        m_touchHold.hold();
        m_target = target;
        return Teleport::init(from);
    }

private:
    void onKeyPoint() override { hero().setVisible(false); }
    // Leaving the stage has let the touches go; the second flash holds them again within the same
    // call.
    void onOver() override { engine::make<TransTeleportEnd>(m_target); }

    Point m_target;
};

class GoHomeTeleport : public Teleport {
    void onKeyPoint() override {
        hero().setVisible(false);
        SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
    }
};

}  // namespace

void Teleport::showTeleport(Point from, Point to) {
    engine::make<TransTeleportStart>(from, to);
}

void Teleport::showGoHome(Point from) {
    engine::make<GoHomeTeleport>(from);
}

bool Teleport::init(Point place) {
    setPosition(place);
    m_flash.show(*this, spine_map_effect_teleport);
    m_flash.play(SkeletonFactory::kDefaultAni, MapFigure::kOnce);
    MapLayer::currentGround()->getObjectLayer()->addChild(this, MapGround::kOverlayZ);
    scheduleUpdate();
    SoundManager::sharedManager()->playSoundEffect(sound_deliver);
    return true;
}

void Teleport::update(float seconds) {
    const bool isOver = !m_flash.advance(seconds);
    // Keeps the time before this frame, so that the key point comes just once, as in the step from
    // 0.39 to 0.41.
    const float before = std::exchange(m_elapsed, m_elapsed + seconds);
    // Also when one long frame has taken the whole flash.
    if (before <= kKeyPointSeconds && (isOver || m_elapsed > kKeyPointSeconds)) onKeyPoint();
    if (!isOver) return;
    // The parent may hold the last reference; without this one, `onOver` could run on a destroyed
    // object.
    const engine::Ref<Teleport> self = this;
    removeFromParent();
    onOver();
}

void Teleport::onExit() {
    m_touchHold.release();
    Node::onExit();
}
