/*
 * Scrolls a container inside a fixed view, with optional bars, zoom and taps on the container's
 * children. Children added from outside go into the container, while the container and the bars
 * hang on the scroll view itself. Each scroll comes in through `didScroll`, which updates the
 * children's visibility, then the bars, then tells the delegate. Touches are followed for one
 * finger at a time, and one that ends without having moved becomes a tap.
 */
#include "Classes/ui/controls/MyScrollView.h"

#include "engine/actions/Motion.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scheduler.h"

#include <algorithm>
#include <climits>

namespace {

constexpr float kMinZoom = 1;
constexpr float kMaxZoom = 1;
constexpr float kZoomTime = 0.15f;  // seconds
constexpr int kVerticalBarDepth = INT_MAX;
constexpr int kHorizontalBarDepth = INT_MAX - 1;

engine::Node* orEmptyLayer(engine::Node* container) {
    if (container) return container;
    auto* layer = engine::make<engine::Layer>();
    layer->setCascadeOpacity(true);
    return layer;
}

/// How much of the content is seen, from 0 to 1.
float seenShare(float view, float content) {
    // A view of 200 on a content of 800 gives 0.25. Content that fits gives 1, which also keeps an
    // empty one out of the division.
    return content > view ? view / content : 1;
}

/// How far an offset has gone towards the least one; 0 when there is nothing to scroll.
float scrolledShare(float offset, float least) {
    // Both are negative while scrolling: -150 of -600 gives 0.25.
    return least < 0 ? offset / least : 0;
}

}  // namespace

MyScrollView* MyScrollView::create(engine::Size viewSize, engine::Node* container) {
    return engine::make<MyScrollView>(viewSize, container);
}

MyScrollView* MyScrollView::addTo(engine::Node* parent, engine::Node* container) {
    MyScrollView* view = create(parent->getContentSize(), container);
    // Only the new empty layer is given the parent's size; a container passed in keeps its own.
    if (!container) view->setContentSize(parent->getContentSize());
    view->setDirection(Direction::Vertical);
    view->scrollToTop();
    parent->addChild(view);
    return view;
}

bool MyScrollView::initWithViewSize(engine::Size viewSize, engine::Node* container) {
    ScrollView::init(viewSize, orEmptyLayer(container));
    updateChildrenVisiblity();
    return true;
}

// --- Content ---

void MyScrollView::setViewSize(engine::Size size) {
    ScrollView::setContentSize(size);
}

void MyScrollView::setContentSize(engine::Size size) {
    setViewSize(size);
    // The size can be set before there is a container.
    if (!getContainer()) return;
    getContainer()->setContentSize(size);
    updateChildrenVisiblity();
}

void MyScrollView::setContainer(engine::Node* container) {
    // The member is emptied along with the removal, so `updateBars` does not go on driving a bar
    // that is gone.
    removeChild(std::exchange(m_horizontalBar, nullptr));
    removeChild(std::exchange(m_verticalBar, nullptr));
    ScrollView::setContainer(orEmptyLayer(container));
    updateChildrenVisiblity();
}

void MyScrollView::addChild(engine::Node* child, int z, int tag) {
    // The container itself must go to the scroll view, or it would be added to itself.
    if (!child || child == getContainer()) return ScrollView::addChild(child, z, tag);
    child->setAnchorCounted(true);
    child->setAnchorPoint({});
    getContainer()->addChild(child, z, tag);
    updateChildrenVisiblity();
}

void MyScrollView::scrollToTop() {
    // Offsets move the container, so its top is seen at the least y, and 0 shows its bottom.
    setContentOffset({0, minContainerOffset().y});
}

bool MyScrollView::isNodeVisible(const engine::Node* child) const {
    // The view is brought into the container's space, where the children's boxes are, so offset
    // and scale are both accounted for.
    const engine::Rect seen = getContainer()->nodeToParent().inverted().apply({{}, getViewSize()});
    const engine::Rect box = child->getBoundingBox();
    // Touching counts, so that a group without a size of its own can be seen.
    return box.minX() <= seen.maxX() && box.maxX() >= seen.minX() && box.minY() <= seen.maxY() &&
           box.maxY() >= seen.minY();
}

engine::Rect MyScrollView::getViewRect() const {
    return nodeToWorld().apply({{}, getViewSize()});
}

void MyScrollView::updateChildrenVisiblity() {
    // This overrides what the owner has set: a child hidden by hand is shown again while it is in
    // view.
    for (const engine::Ref<Node>& child : getContainer()->getChildren())
        child->setVisible(isNodeVisible(child));
}

void MyScrollView::didScroll() {
    updateChildrenVisiblity();
    updateBars();
    if (m_delegate) m_delegate->scrollViewDidScroll(this);
}

bool MyScrollView::isCoastingOver(engine::Point speed) const {
    if (!m_stopAtInsets) return true;
    if (isBounceable()) return ScrollView::isCoastingOver(speed);
    // Any end counts, also that of the axis which does not scroll: a firm list stays where it is let go.
    const engine::Point offset = getContentOffset();
    const engine::Point least = minContainerOffset();
    return offset.x >= 0 || offset.x <= least.x || offset.y >= 0 || offset.y <= least.y ||
           ScrollView::isCoastingOver(speed);
}

// --- Bars ---

void MyScrollView::setScroller(MyScroller* bar) {
    if (!bar || bar->getDirection() == Direction::Both) return;
    const bool vertical = bar->getDirection() == Direction::Vertical;
    removeChild(std::exchange(vertical ? m_verticalBar : m_horizontalBar, bar));
    bar->setAnchorPoint({vertical ? 1.0f : 0.0f, 0});
    bar->setPosition({vertical ? getViewSize().width : 0, 0});
    const int depth = vertical ? kVerticalBarDepth : kHorizontalBarDepth;
    // Past the override, which would put the bar into the container, where it would scroll along.
    ScrollView::addChild(bar, depth, depth);
    updateBars();
}

void MyScrollView::updateBars() {
    const engine::Size view = getViewSize();
    const engine::Size content = getContainer()->getContentSize();
    const engine::Point offset = getContentOffset();
    const engine::Point least = minContainerOffset();
    if (m_verticalBar) {
        m_verticalBar->updateScrollerSize({1, seenShare(view.height, content.height)});
        m_verticalBar->updateOffset({0, scrolledShare(offset.y, least.y)});
    }
    if (m_horizontalBar) {
        m_horizontalBar->updateScrollerSize({seenShare(view.width, content.width), 1});
        m_horizontalBar->updateOffset({scrolledShare(offset.x, least.x), 0});
    }
}

// --- Resting ---

void MyScrollView::pause(engine::Object* /*sender*/) {
    setResting(true);
}

void MyScrollView::resume(engine::Object* /*sender*/) {
    setResting(false);
}

void MyScrollView::setResting(bool resting) {
    // The list holds the container's direct children, not those further down. The bars in it may
    // be null, hence the check below.
    std::vector<engine::Ref<Node>> nodes = getContainer()->getChildren();
    nodes.insert(nodes.end(), {getContainer(), m_horizontalBar, m_verticalBar});
    engine::Scheduler& scheduler = engine::Director::shared().getScheduler();
    for (const engine::Ref<Node>& node : nodes) {
        if (node) resting ? scheduler.pauseTarget(node) : scheduler.resumeTarget(node);
    }
}

// --- Zoom ---

void MyScrollView::setZoomScale(float scale, bool animated) {
    setZoomScaleInDuration(scale, animated ? kZoomTime : 0);
}

void MyScrollView::setZoomScaleInDuration(float scale, float seconds) {
    // With both limits at 1 each request ends at 1, so there is something to do only if the
    // container was scaled elsewhere.
    scale = std::clamp(scale, kMinZoom, kMaxZoom);
    const float factor = getZoomScale() > 0 ? scale / getZoomScale() : 1;
    if (factor == 1) return;
    const engine::Point middle{getViewSize().width / 2, getViewSize().height / 2};
    // Keeps the point in the middle where it is: with the middle at 100, an offset of -300 and a
    // factor of 2, the new offset is 100 - 800 = -700.
    const engine::Point offset = middle + (getContentOffset() - middle) * factor;
    if (seconds > 0) {
        getContainer()->runAction(engine::make<engine::ScaleTo>(seconds, scale));
    } else {
        getContainer()->setScale(scale);
    }
    // An animated zoom is reported as it starts, not when it is done.
    if (m_delegate) m_delegate->scrollViewDidZoom(this);
    seconds > 0 ? setContentOffsetInDuration(offset, seconds) : setContentOffset(offset);
}

// --- Fingers ---

void MyScrollView::registerWithTouchDispatcher() {
    engine::Director::shared().getTouchDispatcher().add(this, getTouchPriority(), false);
}

bool MyScrollView::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A second finger is refused while the first is down. One that is no longer down does not
    // block, even if its end was not reported here.
    if (m_finger && m_finger != touch && m_finger->isDown()) return false;
    if (!ScrollView::ccTouchBegan(touch, event)) return false;
    m_finger = touch;
    return true;
}

void MyScrollView::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (m_finger != touch) return;
    m_finger = nullptr;
    // Asked before the base class ends the touch, so that the answer is still about this gesture.
    const bool tapped = !isTouchMoved() && isVisible();
    ScrollView::ccTouchEnded(touch, event);
    if (tapped) tap(touch->getLocation());
}

void MyScrollView::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (m_finger == touch) m_finger = nullptr;
    ScrollView::ccTouchCancelled(touch, event);
}

void MyScrollView::tap(engine::Point place) {
    if (!m_delegate) return;
    const engine::Point point = getContainer()->convertToNodeSpace(place);
    for (const engine::Ref<Node>& child : getContainer()->getChildren()) {
        // Where children overlap, the first in the container's order gets the tap. The loop ends
        // with the call, so it does not go on over children the delegate may have changed.
        if (child->getBoundingBox().contains(point)) return m_delegate->scrollViewDidClick(child);
    }
}
