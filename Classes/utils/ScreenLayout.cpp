/*
 * Works out positions from the window size that the director reports at the moment of the call.
 * Nothing is remembered, so a node has to be placed again when the window or its own content size
 * changes. The corner methods share one helper for the offset and differ in the window edges from
 * which they measure it.
 */
#include "Classes/utils/ScreenLayout.h"

#include "engine/stage/Director.h"
#include "engine/stage/Node.h"

namespace {

// With an inset of 10, a node 100 wide gives 50 + 10 = 60 with `halfSize` and 100 + 10 = 110
// without.
engine::Size distance(const engine::Node* node, bool halfSize, float inset) {
    const engine::Size size = node->getContentSize();
    const float part = halfSize ? 0.5f : 1;
    return {size.width * part + inset, size.height * part + inset};
}

}  // namespace

engine::Rect ScreenLayout::getVisibleRect() {
    return {{}, engine::Director::shared().getWindowSize()};
}

engine::Point ScreenLayout::getVisibleCenter() {
    const engine::Size size = engine::Director::shared().getWindowSize();
    return {size.width / 2, size.height / 2};
}

// In a window 960 wide, a node 200 wide gets x = 480 when anchored at its centre, otherwise 480 -
// 100 = 380.
void ScreenLayout::putCenter(engine::Node* node, bool anchoredAtCentre) {
    const engine::Size size = node->getContentSize();
    const engine::Point corner(size.width / 2, size.height / 2);
    node->setPosition(anchoredAtCentre ? getVisibleCenter() : getVisibleCenter() - corner);
}

void ScreenLayout::putCorner(engine::Node* node, int corner, bool halfSize, float inset) {
    switch (corner) {
        case kLeftBottom:
            return putLeftBottom(node, halfSize, inset);
        case kRightBottom:
            return putRightBottom(node, halfSize, inset);
        case kLeftTop:
            return putLeftTop(node, halfSize, inset);
        case kRightTop:
            return putRightTop(node, halfSize, inset);
        // Any other number leaves the node where it was.
        default:
            return;
    }
}

void ScreenLayout::putLeftBottom(engine::Node* node, bool halfSize, float inset) {
    const engine::Size from = distance(node, halfSize, inset);
    node->setPosition({from.width, from.height});
}

// Without `halfSize` the whole width is taken off, so a node anchored at its lower left corner
// ends `inset` units before the right edge.
void ScreenLayout::putRightBottom(engine::Node* node, bool halfSize, float inset) {
    const engine::Size from = distance(node, halfSize, inset);
    node->setPosition({getVisibleRect().size.width - from.width, from.height});
}

void ScreenLayout::putLeftTop(engine::Node* node, bool halfSize, float inset) {
    const engine::Size from = distance(node, halfSize, inset);
    // Without `halfSize`, only here the node's own width does not count.
    node->setPosition({halfSize ? from.width : inset, getVisibleRect().size.height - from.height});
}

void ScreenLayout::putRightTop(engine::Node* node, bool halfSize, float inset) {
    const engine::Size from = distance(node, halfSize, inset);
    const engine::Size screen = getVisibleRect().size;
    node->setPosition({screen.width - from.width, screen.height - from.height});
}
