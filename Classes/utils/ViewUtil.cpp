/*
 * Helpers without state of their own for pinch gestures, colours written in hexadecimal digits,
 * and positions given as shares of an area.
 */
#include "Classes/utils/ViewUtil.h"

#include "engine/input/Touch.h"
#include "engine/stage/Director.h"
#include "engine/stage/Node.h"

#include <charconv>
#include <cmath>

namespace {

/// The colour value of a pair of digits; of a broken pair, what comes before the fault.
std::uint8_t readPair(std::string_view text, std::size_t pair) {
    // Stays 0 when the first character is no digit: "G1" gives 0, "7G" gives 7.
    unsigned value = 0;
    std::from_chars(text.data() + 2 * pair, text.data() + 2 * pair + 2, value, 16);
    return static_cast<std::uint8_t>(value);
}

}  // namespace

// Fingers that move from 100 to 150 units apart give 1.5. On the early returns of 1 `centre` is
// not written, so the caller must have set it.
float touchesScaleChange(const engine::TouchSet& touches, engine::Point& centre) {
    if (touches.count() < 2) return 1;
    const auto first = touches.begin();
    const engine::Touch& a = **first;
    const engine::Touch& b = **std::next(first);
    const engine::Point p1 = a.getLocation(), p2 = b.getLocation();
    const engine::Point q1 = a.getPreviousLocation(), q2 = b.getPreviousLocation();
    if (q1 == engine::Point() || q2 == engine::Point()) return 1;
    // The mean of the midpoints before and after the move.
    centre = (p1 + p2 + q1 + q2) * 0.25f;
    const float before = q1.distance(q2);
    // Compares squares, so fingers that were less than 0.01 apart count as no change, which avoids
    // dividing by almost 0.
    return before * before < 0.0001f ? 1 : p1.distance(p2) / before;
}

engine::Color3B hex2Color3B(std::string_view text) {
    const engine::Color4B color = hex2Color4B(text);
    return {color.r, color.g, color.b};
}

// "#FF8000" and "FF8000" both give red 255, green 128 and blue 0. Characters after the eighth
// digit are ignored.
engine::Color4B hex2Color4B(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    if (text.size() < 6) return {0, 0, 0, 1};
    const std::uint8_t alpha = text.size() >= 8 ? readPair(text, 3) : 1;
    return {readPair(text, 0), readPair(text, 1), readPair(text, 2), alpha};
}

void setFullSceenNode(engine::Node* node) {
    const engine::Size size = engine::Director::shared().getWindowSize();
    node->setScale(1);
    node->setAnchorPoint({0, 0});
    node->setPosition({0, 0});
    // With the scale at 1, this is also the node's own size in window units; a width of 960.5
    // becomes 960.
    node->setContentSize({std::floor(size.width), std::floor(size.height)});
}

// 0.5 and 0.5 give the centre; shares below 0 or above 1 give points outside.
engine::Point pointInRect(const engine::Rect& rect, float fx, float fy) {
    return {rect.origin.x + fx * rect.size.width, rect.origin.y + fy * rect.size.height};
}

engine::Point pointInSize(const engine::Size& size, float fx, float fy) {
    return {fx * size.width, fy * size.height};
}
