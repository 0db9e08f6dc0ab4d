/*
 * Lays landscape pictures side by side with the nodes above them and moves the whole strip
 * sideways, by a finger or by itself. All movement changes the x of `m_content`, within the limits
 * that `MysteryScroll` computes. A touch first stops a running scroll, then drags and adds up how
 * far the land has moved, and at its end may become a tap before the land glides to rest.
 * `refresh` scrolls only when the next node differs from the one remembered.
 */
#include "mystery/MysteryMapLayer.h"

#include "assets/catalogue.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "mystery/MysteryJointLayer.h"
#include "mystery/MysteryWay.h"

#include <cmath>

using engine::make;
using Curve = engine::Ease::Curve;

namespace {

/// A finger that has moved the land farther does not tap.
constexpr float kLongestTap = 20;
/// The view jumps when it has less far to go.
constexpr float kShortestScroll = 50;
constexpr float kScrollSeconds = 1;
constexpr float kGlideSeconds = 0.2f;

}  // namespace

bool MysteryMapLayer::init() {
    MyWidgetLayer::init();
    m_scroll.screenWidth = ScreenLayout::getVisibleRect().size.width;
    m_content = make<engine::Node>();
    addChild(m_content);
    addLandscape();
    m_joints = make<MysteryJointLayer>();
    m_content->addChild(m_joints, 1);
    // Both the land's full width and the nodes must be there by now: the width sets the limits,
    // and the target is looked up among the nodes.
    m_content->setPositionX(getPositionForNextNode());
    m_shownNode = nextMysteryNode();
    return true;
}

void MysteryMapLayer::refresh() {
    // `std::exchange` stores the new id and hands back the old one, so a second refresh with the
    // same progress leaves the view alone.
    if (std::exchange(m_shownNode, nextMysteryNode()) != nextMysteryNode()) updateViewPosition();
}

void MysteryMapLayer::addLandscape() {
    for (const ImageData* image : {&image_mystery_map1, &image_mystery_map2, &image_mystery_map3}) {
        engine::Sprite* picture = UIHelper::createSprite(*image);
        picture->setAnchorPoint({});
        picture->setPositionX(m_scroll.landWidth);
        m_content->addChild(picture);
        m_scroll.landWidth += picture->getContentSize().width;
    }
}

// --- Moving by itself ---

float MysteryMapLayer::getPositionForNextNode() const {
    const MysteryMapJoint* joint = m_joints->getJointById(nextMysteryNode());
    // At the end of the way no node has the next id, so the one passed last is shown. With
    // neither, x = 0 is clamped to the left position of rest, -50.
    if (!joint) joint = m_joints->getJointById(mysteryProgress().current);
    return m_scroll.showing(joint ? joint->getPositionX() : 0);
}

void MysteryMapLayer::updateViewPosition() {
    m_content->stopAllActions();
    const engine::Point target{getPositionForNextNode(), 0};
    if (std::abs(target.x - m_content->getPositionX()) < kShortestScroll)
        return m_content->setPosition(target);
    m_content->runAction(
        make<engine::Ease>(make<engine::MoveTo>(kScrollSeconds, target), Curve::InOut, 3.0f));
}

void MysteryMapLayer::easeMove() {
    const engine::Point target{m_scroll.glided(m_content->getPositionX(), m_lastMove), 0};
    // Away from the limits, a land at -300 with a last move of -10 glides to -360. One that was
    // let go at -20 lies in the margin and returns to -50.
    if (std::abs(target.x - m_content->getPositionX()) > 1)
        m_content->runAction(
            make<engine::Ease>(make<engine::MoveTo>(kGlideSeconds, target), Curve::In, 0.5f));
}

// --- The finger ---

bool MysteryMapLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A second finger is accepted but then ignored, as `m_finger` stays the first. One that is no
    // longer down gives way to the new touch.
    if (m_finger && m_finger != touch && m_finger->isDown()) return true;
    m_finger = touch;
    m_lastMove = m_dragged = 0;
    m_joints->ccTouchBegan(touch, event);
    m_content->stopAllActions();
    return true;
}

void MysteryMapLayer::ccTouchMoved(engine::Touch* touch, engine::Event*) {
    if (m_finger != touch) return;
    const float from = m_content->getPositionX();
    m_content->setPositionX(m_scroll.dragged(from, touch->getDelta().x));
    // Measured after the clamping, so pushing against an edge adds neither glide nor drag.
    m_lastMove = m_content->getPositionX() - from;
    m_dragged += m_lastMove;
}

void MysteryMapLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (m_finger != touch) return;
    m_finger = nullptr;
    if (std::abs(m_dragged) <= kLongestTap) m_joints->ccTouchEnded(touch, event);
    easeMove();
}

void MysteryMapLayer::ccTouchCancelled(engine::Touch* touch, engine::Event*) {
    if (m_finger == touch) m_finger = nullptr;
}
