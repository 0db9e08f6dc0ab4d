/*
 * Keeps the visible window of a scaled tile map within its limits. Scaling, moving and centring
 * all end in adjustWinPos, which reads the window from position and scale, corrects its corner and
 * writes it back through setWinPosImpl. Nodes that have to leave are gathered in a list and
 * removed together by execAsyncRemove.
 */
#include "Classes/map/ground/MapBoard.h"

#include "Classes/utils/ViewUtil.h"
#include "engine/stage/Director.h"

#include <algorithm>

using engine::Point;

namespace {

constexpr float kSmallest = 0.75f;
constexpr float kLargest = 2.5f;
/// How far the focus may be outside the window, as a share of the screen.
constexpr float kLeash = 0.3f;
/// Keeps the z of what stands at the upper edge above 0.
constexpr float kZReserve = 20;

engine::Size screenSize() {
    return engine::Director::shared().getWindowSize();
}

}  // namespace

void MapBoard::setScale(float scale) {
    TileMap::setScale(std::clamp(scale, kSmallest, kLargest));
    adjustWinPos();
}

void MapBoard::setPosition(Point position) {
    TileMap::setPosition(position);
    adjustWinPos();
}

engine::Rect MapBoard::getWinRect() const {
    const float shrink = 1 / getScale();
    // For a map 1000 wide at position 400 and scale 2, on a screen 800 wide, the window starts at
    // 500 - 200 = 300 and is 400 wide.
    return {pointInSize(getContentSize(), 0.5f, 0.5f) - getPosition() * shrink, screenSize() * shrink};
}

Point MapBoard::getWinCenter() const {
    return pointInRect(getWinRect(), 0.5f, 0.5f);
}

void MapBoard::setWinCenter(Point centre) {
    setWinPosImpl(centre - pointInSize(getWinRect().size, 0.5f, 0.5f));
    adjustWinPos();
}

void MapBoard::setWinPosImpl(Point corner) {
    // The reverse of getWinRect. It calls the base class, since the own setPosition would lead
    // back into adjustWinPos.
    TileMap::setPosition((pointInSize(getContentSize(), 0.5f, 0.5f) - corner) * getScale());
}

void MapBoard::adjustWinPos() {
    const engine::Rect window = getWinRect();
    Point corner = window.origin;
    if (m_focus && !isMoving()) {
        const Point focus = m_focus->getPosition();
        const engine::Size leash = screenSize() * kLeash;
        corner.x = std::clamp(corner.x, focus.x - window.size.width - leash.width, focus.x + leash.width);
        corner.y = std::clamp(corner.y, focus.y - window.size.height - leash.height, focus.y + leash.height);
    }
    // Not a clamp: the window may be larger than the map.
    corner.x = std::min(std::max(corner.x, 0.0f), getContentSize().width - window.size.width);
    // When the window is larger, the upper bound wins: a map 600 high in a window of 800 gives a
    // corner at -200.
    corner.y = std::min(std::max(corner.y, 0.0f), getContentSize().height - window.size.height);
    if (corner != window.origin) setWinPosImpl(corner);
}

void MapBoard::execAsyncRemove() {
    // The list is emptied first, so a node that is added during the removal waits for the next
    // call.
    for (const engine::Ref<engine::Node>& node : std::exchange(m_leaving, {})) {
        forget(*node);
        node->removeFromParent();
    }
}

int MapBoard::posy2ZOrder(float y) const {
    // On a map 1000 high, z runs from 20 at the upper edge to 1020 at the lower one.
    return static_cast<int>(getContentSize().height + kZReserve - y);
}
