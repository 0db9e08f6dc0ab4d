/*
 * A finger drags the container, and letting go either coasts on with the last move, shrinking each
 * frame, or glides to the nearest resting offset. Drags and coasting change the offset through
 * moveContainer, while a glide leaves it to an action on the container; both report through
 * didScroll. New offsets, landing fingers and settling first call stopMoving, so that an earlier
 * movement does not pull against them.
 */
#include "engine/controls/ScrollView.h"

#include "engine/actions/Motion.h"
#include "engine/base/Clock.h"
#include "engine/draw/Renderer.h"
#include "engine/stage/Director.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr float kDeadZone = 7.0f / 160;  // inches
constexpr float kSettleTime = 0.15f;     // seconds
// Unhindered, a last move of 10 units coasts for 45 frames and covers about 180 units before the
// speed falls to kSlowest.
constexpr float kSlowing = 0.95f;        // of the coasting speed, each frame
constexpr float kSlowest = 1;            // units a frame
constexpr int kStill = 100;              // milliseconds without a move after which a finger rests
constexpr float kBeyondEnd = 0.2f;       // of the view: how far coasting goes

}  // namespace

bool ScrollView::init(Size viewSize, Node* container) {
    setViewSize(viewSize);
    setCascadeOpacity(true);
    if (!container) {
        container = make<Layer>();
        container->setCascadeOpacity(true);
    }
    setContainer(container);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void ScrollView::setContainer(Node* container) {
    if (container == m_container) return;
    if (m_container) m_container->removeFromParent();
    m_container = container;
    m_container->setAnchorCounted(true);
    m_container->setAnchorPoint({});
    m_container->setPosition({});
    addChild(m_container);
}

// --- Offset ---

Point ScrollView::minContainerOffset() const {
    const Size content = m_container->getContentSize();
    return {getViewSize().width - content.width * m_container->getScaleX(),
            getViewSize().height - content.height * m_container->getScaleY()};
}

Point ScrollView::restingOffset(Point offset) const {
    const Point least = minContainerOffset();
    // Short content is handled apart because std::clamp needs its lower bound not to exceed the
    // upper. In a view 100 high, content 60 high rests at y = 40, which puts its top at the view's
    // top.
    return {least.x > 0 ? 0 : std::clamp(offset.x, least.x, 0.0f),
            least.y > 0 ? least.y : std::clamp(offset.y, least.y, 0.0f)};
}

void ScrollView::setContentOffset(Point offset, bool animated) {
    if (animated) {
        setContentOffsetInDuration(offset, kSettleTime);
    } else {
        stopMoving();
        moveContainer(offset);
    }
}

void ScrollView::setContentOffsetInDuration(Point offset, float seconds) {
    stopMoving();
    m_gliding = m_container->runAction(make<MoveTo>(seconds, offset));
    // The action moves the container by itself; glide runs beside it only to report each frame and
    // notice the end.
    schedule(&ScrollView::glide);
}

// A new offset set inside the change stops the coasting but leaves m_lastMove alone, so it resumes
// at the same speed.
void ScrollView::changeUnderWay(const std::function<void()>& change) {
    const bool isCoasting = m_isCoasting;
    change();
    if (isCoasting) startCoasting();
}

void ScrollView::startCoasting() {
    m_isCoasting = true;
    schedule(&ScrollView::coast);
}

void ScrollView::moveContainer(Point offset) {
    m_container->setPosition(m_bounceable ? offset : restingOffset(offset));
    didScroll();
}

void ScrollView::didScroll() {
    if (m_delegate) m_delegate->scrollViewDidScroll(this);
}

void ScrollView::stopMoving() {
    m_isCoasting = false;
    unschedule(&ScrollView::coast);
    unschedule(&ScrollView::glide);
    if (m_gliding) m_container->stopAction(m_gliding);
    m_gliding = nullptr;
}

void ScrollView::glide(float /*seconds*/) {
    if (!m_gliding->getTarget()) stopMoving();  // it has arrived, or somebody has stopped it
    // Reported after stopMoving, so the final position is told too, and a movement started by the
    // listener is not stopped again.
    didScroll();
}

void ScrollView::coast(float /*seconds*/) {
    const Point wanted = getContentOffset() + m_lastMove;
    moveContainer(wanted);
    m_lastMove = m_lastMove * kSlowing;
    // The offset differs from the wanted one when moveContainer has held it at an end, or when a
    // listener has moved it meanwhile.
    if (getContentOffset() != wanted || isCoastingOver(m_lastMove)) settle();
}

bool ScrollView::isCoastingOver(Point speed) const {
    const Point offset = getContentOffset();
    const Point least = minContainerOffset();
    const auto isBeyond = [](float at, float least, float view) {
        // With a view of 100 and a least offset of -200, coasting ends above 20 or below -220.
        return at > kBeyondEnd * view || at < std::min(least, 0.0f) - kBeyondEnd * view;
    };
    const bool slow = std::abs(speed.x) <= kSlowest && std::abs(speed.y) <= kSlowest;
    return slow || isBeyond(offset.x, least.x, getViewSize().width) ||
           isBeyond(offset.y, least.y, getViewSize().height);
}

void ScrollView::settle() {
    stopMoving();
    const Point rest = restingOffset(getContentOffset());
    if (rest != getContentOffset()) setContentOffset(rest, true);
}

// --- Fingers ---

int ScrollView::countFingers() const {
    return static_cast<int>(m_fingers.size());
}

void ScrollView::forget(const Touch* touch) {
    std::erase_if(m_fingers, [touch](const Ref<Touch>& each) { return each == touch || !each->isDown(); });
}

bool ScrollView::ccTouchBegan(Touch* touch, Event* /*event*/) {
    forget(touch);  // also those whose end did not reach this view
    const Point point = convertToNodeSpace(touch->getLocation());
    if (!isVisible() || !Rect({}, getViewSize()).contains(point)) return false;
    // A second finger is taken as well, which pauses the drag, since ccTouchMoved follows a finger
    // only while it is alone.
    m_fingers.emplace_back(touch);
    m_touchPoint = point;
    m_touchMoved = false;
    m_lastMove = {};
    stopMoving();
    return true;
}

void ScrollView::ccTouchMoved(Touch* touch, Event* /*event*/) {
    if (m_fingers.size() != 1 || m_fingers.front() != touch) return;
    const Point point = convertToNodeSpace(touch->getLocation());
    Point move = point - m_touchPoint;
    // Dropped before the dead zone is measured, so a sideways move cannot start a drag in a
    // vertical view.
    if (m_direction == Direction::Horizontal) move.y = 0;
    if (m_direction == Direction::Vertical) move.x = 0;
    if (!m_touchMoved) {
        const Director& director = Director::shared();
        const float inches = move.length() * director.getViewScale() / static_cast<float>(director.getDpi());
        if (inches < kDeadZone) return;
        // This also absorbs the gap when one of two fingers is lifted and m_touchPoint still
        // belongs to the other.
        move = {};  // the dead zone itself is not made up for
    }
    m_touchMoved = true;
    m_touchPoint = point;
    // The point is already stored, so movement outside the view is not made up for when the finger
    // returns.
    if (!Rect({}, getViewSize()).contains(point)) return;
    m_lastMove = move;
    m_lastMoveTime = Clock::get().steadyMilliseconds();
    moveContainer(getContentOffset() + move);
}

void ScrollView::ccTouchEnded(Touch* touch, Event* /*event*/) {
    forget(touch);
    if (!m_fingers.empty()) return;
    if (m_touchMoved && Clock::get().steadyMilliseconds() - m_lastMoveTime < kStill) {
        startCoasting();
    } else {
        settle();  // the finger may have caught the content on its way back
    }
    m_touchMoved = false;
}

void ScrollView::ccTouchCancelled(Touch* touch, Event* /*event*/) {
    forget(touch);
    if (!m_fingers.empty()) return;
    m_touchMoved = false;
    settle();
}

void ScrollView::visit(Renderer& renderer) {
    if (!m_clipping || !isVisible()) return Layer::visit(renderer);
    // The clip is pushed before Layer::visit, so the view's own transform is combined with the
    // renderer's here.
    renderer.pushClip(Affine::concat(nodeToParent(), renderer.getTransform()).apply(Rect({}, getViewSize())));
    Layer::visit(renderer);
    renderer.popClip();
}

}  // namespace engine
