/*
 * Moves the camp's landscape under one finger and divides the touch between the HUD and the
 * foreground. One touch is followed from its beginning to its end; its moves set the landscape's
 * x, and the last of them decides how far the landscape coasts after the release. That x is 0 at
 * the left end and falls below 0 as the view goes right. Guides scroll the same node through
 * goToBuilding, which first ends whatever action is running on it.
 */
#include "Classes/camp/CampLayer.h"

#include "Classes/camp/CampBackGround.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/CampLessons.h"
#include "Classes/camp/CampUI.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/stage/ParallaxNode.h"
#include "login/AppChannel.h"

#include <algorithm>
#include <cmath>

using engine::make;
using engine::Point;

namespace {

constexpr int kHudZ = 2;
constexpr int kCoastingTag = 10;
constexpr float kHiddenOfGate = 110;
constexpr float kTapTolerance = 20;
constexpr float kCoastingFrames = 30;  // it coasts as far as the finger would have gone in so many moves
constexpr float kCoastingSpeed = 1200;
constexpr float kLongestCoasting = 0.8f;

bool holdsDialog(const engine::Node* parent) {
    const auto isDialog = [](engine::Node* child) {
        return dynamic_cast<CloseButtonDialog*>(child) != nullptr;
    };
    return parent && std::ranges::any_of(parent->getChildren(), isDialog);
}

}  // namespace

bool CampLayer::init() {
    MyWidgetLayer::init();
    m_landscape = make<engine::ParallaxNode>();
    addChild(m_landscape);
    m_background = CampBackGround::create(m_landscape);
    m_foreground = CampForeground::create(this);
    // The foreground moves one to one with the landscape, so goToBuilding and keepInBounds can
    // reckon with its buildings' coordinates directly.
    m_landscape->add(m_foreground, 1, {1, 1}, {});
    addChild(CampBackGround::getSunshine(2));
    addChild(CampBackGround::getSun());
    m_hud = CampUI::create(this);
    addChild(m_hud, kHudZ);

    addChild(make<CampLessons>(this));
    addChild(make<CampGuide>(this));
    goToBuilding(CampBuilding::kTownCenter, 0);
    scheduleUpdate();
    return true;
}

void CampLayer::onEnter() {
    MyWidgetLayer::onEnter();
    AppChannel::sharedAppChannel()->showUI();
}

void CampLayer::update(float seconds) {
    m_background->update(seconds);
    m_foreground->update(seconds);
    m_hud->update(seconds);
}

void CampLayer::setCampUIVisible(bool visible) {
    m_hud->setVisible(visible);
}

bool CampLayer::existDialog() const {
    return holdsDialog(m_hud) || holdsDialog(getParent());
}

// --- Scrolling ---

void CampLayer::goToBuilding(CampBuilding::CampBuildingType type, float seconds,
                             const engine::Callback<void()>& onArrival) {
    const CampBuilding* building = m_foreground->getCampBuilding(type);
    if (!building) return;
    const float share = type == CampBuilding::kGate ? 0.35f : 0.5f;
    // On a screen 1000 wide, a building at x 1800 gives 500 - 1800 = -1300. One at x 200 would
    // give 300 and bare the left end, so min makes that 0.
    const Point place{std::min(getContentSize().width * share - building->getPosition().x, 0.0f), 0};
    // This also ends an earlier scroll before its last step, so that scroll's onArrival is not
    // called.
    m_landscape->stopAllActions();
    if (seconds <= 0) return m_landscape->setPosition(place);
    m_landscape->runAction(
        make<engine::Sequence>(make<engine::MoveTo>(seconds, place), make<engine::Call>(onArrival)));
}

float CampLayer::keepInBounds(float x) const {
    // With a screen 1000 wide and the gate's right edge at 3110, rightEnd is 3000 and the limit
    // -2000. If a guide has left the landscape at -2200, that is the limit until a finger moves it
    // back.
    const float rightEnd =
        m_foreground->getCampBuilding(CampBuilding::kGate)->getTouchRect().maxX() - kHiddenOfGate;
    // A guide may have led farther than a finger does: from there nothing jumps back.
    const float leftmost = std::min(getContentSize().width - rightEnd, m_landscape->getPositionX());
    return std::min(std::max(x, leftmost), 0.0f);
}

void CampLayer::coast() {
    const float swing = std::exchange(m_lastDx, 0) * kCoastingFrames;
    const float x = m_landscape->getPositionX();
    const float way = keepInBounds(x + swing) - x;
    // A coasting action makes the next touch do no more than stop it, so none is started for a way
    // this short.
    if (std::abs(way) <= 1) return;
    // The time follows the unclipped swing: a last move of 20 gives 600 units and 0.5 s, and from
    // 32 on the limit of 0.8 s holds.
    const float seconds = std::min(std::abs(swing) / kCoastingSpeed, kLongestCoasting);
    m_landscape
        ->runAction(
            make<engine::Ease>(make<engine::MoveBy>(seconds, Point{way, 0}), engine::Ease::Curve::In, 0.5f))
        ->setTag(kCoastingTag);
}

bool CampLayer::getIsMoving() const {
    return m_landscape->getActionByTag(kCoastingTag) != nullptr;
}

// --- Touches ---

bool CampLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A second finger is accepted but not stored, so its moves and its end are ignored below.
    if (m_finger && m_finger->isDown()) return true;
    m_finger = touch;
    m_lastDx = 0;
    // The touch that stops the coasting begins neither in the HUD nor in the foreground, so it
    // presses nothing there.
    if (getIsMoving()) {
        m_landscape->stopActionByTag(kCoastingTag);
    } else if (!m_hud->ccTouchBegan(touch, event)) {
        m_foreground->ccTouchBegan(touch, event);
    }
    return true;
}

void CampLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    if (touch != m_finger) return;
    const float wanted = m_landscape->getPositionX() + touch->getDelta().x;
    const float x = keepInBounds(wanted);
    // A move that the bounds cut short leaves no speed, so a release at either end does not coast.
    m_lastDx = x == wanted ? touch->getDelta().x : 0;
    m_landscape->setPosition({x, 0});
    m_hud->ccTouchMoved(touch, event);
}

void CampLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (touch != m_finger) return;
    m_finger = nullptr;
    coast();
    // Just the horizontal distance between start and end counts: a long drag that returns to
    // within 20 units of its start is still a tap.
    if (std::abs(touch->getLocation().x - touch->getStartLocation().x) < kTapTolerance) {
        m_foreground->ccTouchEnded(touch, event);
    } else {
        m_foreground->ccTouchCancelled(touch, event);
    }
    m_hud->ccTouchEnded(touch, event);
}

void CampLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (touch != m_finger) return;
    m_finger = nullptr;
    m_foreground->ccTouchCancelled(touch, event);
    m_hud->ccTouchCancelled(touch, event);
}
