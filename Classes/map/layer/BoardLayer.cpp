/*
 * Turns touches into drags, taps, slides and zooms of one board node. A gesture starts in
 * touchesBegan, touchesMoved feeds drag or pinch by the number of fingers, and touchesEnded
 * settles whether it was a zoom, a tap, a slide or a plain end. While a slide lasts, update goes
 * on calling onTouchDrag, so the subclass moves the board in both cases. m_gesture carries the
 * state between these calls, and the board must have been added before the first touch arrives.
 */
#include "Classes/map/layer/BoardLayer.h"

#include "Classes/utils/ViewUtil.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

#include <cmath>

using engine::Point;

namespace {

// A finger that has moved, but shorter and slower than this, has only trembled.
constexpr float kShortestDrag = 150;  // milliseconds
constexpr float kSlowestFlick = 600;

constexpr float kFastestSlide = 2000;
// Taken off the speed for each second of sliding: a frame of 0.02 seconds costs 70.
constexpr float kDeceleration = 3500;
constexpr float kShareOfOldSpeed = 0.2f;
constexpr float kLeastZoom = 0.0001f;

}  // namespace

bool BoardLayer::init() {
    setFullSceenNode(this);
    setTouchEnabled(true);
    return true;
}

void BoardLayer::onEnter() {
    Layer::onEnter();
    scheduleUpdate();
}

// --- The board ---

void BoardLayer::addBoardNode(engine::Node* board, int z) {
    if (m_board || !board) {
        engine::Log::assertion("BoardLayer::addBoardNode _board == NULL && board != NULL", __FILE__, __func__,
                               __LINE__);
        return;
    }
    m_board = board;
    // The conversions below rely on this anchor: the node's position is where the middle of the
    // board stands in the window.
    board->setAnchorPoint({0.5f, 0.5f});
    board->setScale(m_defaultScale);
    board->setPosition(pointInSize(getContentSize(), 0.5f, 0.5f));
    addChild(board, z);
}

Point BoardLayer::boardMiddle() const {
    return pointInSize(m_board->getContentSize(), 0.5f, 0.5f);
}

Point BoardLayer::getWinPosInBoard() const {
    // For a board 2000 wide at position 480 and scale 2, the corner lies at 1000 - 240 = 760.
    return boardMiddle() - m_board->getPosition() * (1 / m_board->getScale());
}

void BoardLayer::setWinPosInBoard(Point corner) {
    m_board->setPosition((boardMiddle() - corner) * m_board->getScale());
}

Point BoardLayer::winPos2Map(Point inWindow) const {
    return inWindow * (1 / m_board->getScale()) + getWinPosInBoard();
}

Point BoardLayer::mapPos2Win(Point onBoard) const {
    return (onBoard - getWinPosInBoard()) * m_board->getScale();
}

// --- Fingers ---

float BoardLayer::takeElapsed() {
    // Each call restarts the measurement, so a handler may call this only once per event.
    const std::int64_t now = engine::Clock::get().steadyMilliseconds();
    return static_cast<float>(now - std::exchange(m_lastEvent, now));
}

void BoardLayer::touchesBegan(engine::TouchSet* touches, engine::Event*) {
    takeElapsed();
    if (touches->count() == 1) return resetDragForce();
    m_gesture.isDragged = false;  // or the board would slide away under the finger that stays
    // Not taken again during a zoom, so a third finger cannot replace the place to which endPinch
    // returns.
    if (!m_gesture.isPinched) m_beforePinch = m_board->getPosition();
}

void BoardLayer::touchesMoved(engine::TouchSet* touches, engine::Event*) {
    const float elapsed = takeElapsed();
    if (touches->count() == 1) {
        drag(touches->any()->getDelta(), elapsed);
    } else {
        pinch(*touches);
    }
}

void BoardLayer::drag(Point delta, float elapsed) {
    // Two events in the same millisecond would divide by zero. Otherwise the new speed counts for
    // four fifths: 1000 before and 500 now give 600.
    if (elapsed > 0) {
        const Point speed = delta * (1000 / elapsed);
        m_gesture.speed =
            m_gesture.speed == Point() ? speed : speed + (m_gesture.speed - speed) * kShareOfOldSpeed;
    }
    m_gesture.isDragged = true;
    m_gesture.lastMoveTime = elapsed;
    m_gesture.dragTime += elapsed;
    onTouchDrag(delta);
}

void BoardLayer::pinch(const engine::TouchSet& touches) {
    Point centre;
    const float change = touchesScaleChange(touches, centre);
    if (std::abs(change - 1) < kLeastZoom) return;
    // Taken before the scale changes, so that the same point can be put back under the fingers.
    // With corner 100, centre 200 and a scale going from 1 to 2, the fixed point is 300 and the
    // new corner 200.
    const Point fixed = winPos2Map(centre);
    m_board->stopAllActions();
    m_board->setScale(m_board->getScale() * change);
    setWinPosInBoard(fixed - centre * (1 / m_board->getScale()));
    m_gesture.isPinched = true;
}

void BoardLayer::endPinch() {
    m_board->setScale(m_defaultScale);
    m_board->setPosition(m_beforePinch);
    // All else is forgotten, but wasPinched keeps the release of the other finger from counting as
    // a tap.
    m_gesture = {.wasPinched = true, .speed = {}};
}

void BoardLayer::touchesEnded(engine::TouchSet* touches, engine::Event*) {
    const float elapsed = takeElapsed();
    if (m_gesture.isPinched) return endPinch();
    const bool isTap = m_gesture.dragTime < kShortestDrag && m_gesture.speed.length() < kSlowestFlick;
    if (isTap && !m_gesture.wasPinched) {
        onTouchClick(touches->any()->getLocation());
    } else if (m_gesture.isDragged && m_gesture.dragTime > kShortestDrag) {
        letSlide(touches->any()->getDelta(), elapsed);
    }
    // A slide reports its end later, from update.
    if (!m_gesture.isSliding) onTouchDragEnd();
}

void BoardLayer::touchesCancelled(engine::TouchSet*, engine::Event*) {
    if (m_gesture.isPinched) endPinch();
    // Must follow endPinch, which leaves wasPinched set.
    resetDragForce();
    onTouchDragEnd();
}

// --- Sliding on ---

void BoardLayer::letSlide(Point lastDelta, float elapsed) {
    Point& speed = m_gesture.speed;
    if (elapsed > 0) {
        // The longer the finger has rested, the less is left of its speed.
        const Point last = lastDelta * std::floor(1000 / elapsed);
        // After a last move of 16 ms and a rest of 48 ms, a quarter of the old speed remains, and
        // the final step supplies the other three quarters.
        speed = last + (speed - last) * (m_gesture.lastMoveTime / (m_gesture.lastMoveTime + elapsed));
    }
    if (speed.length() > kFastestSlide) speed = speed.normalized() * kFastestSlide;
    m_gesture.isDragged = false;
    m_gesture.isSliding = true;
}

void BoardLayer::update(float seconds) {
    if (!m_gesture.isSliding) return;
    const Point speed = m_gesture.speed;
    const Point next = speed - speed.normalized() * (kDeceleration * seconds);
    if (next.x * speed.x <= 0 || next.y * speed.y <= 0) {
        m_gesture.isSliding = false;
        onTouchDragEnd();
    } else {
        m_gesture.speed = next;
        onTouchDrag(speed * seconds);
    }
}
