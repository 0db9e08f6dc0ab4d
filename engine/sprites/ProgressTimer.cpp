/*
 * Draws part of a sprite's picture as a pie or a bar. The stored percentage goes through draw to
 * drawBar or drawRadial, which work out corner points as shares of the picture, and drawPiece
 * turns those into a quad cut from the sprite's own. A sprite must have been given to init before
 * a percentage above 0 is drawn.
 */
#include "engine/sprites/ProgressTimer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

ProgressTimer::ProgressTimer() {
    setAnchorPoint({0.5f, 0.5f});
}

bool ProgressTimer::init(Sprite* sprite) {
    if (!sprite) return false;
    m_sprite = sprite;
    // Taken once here; drawRadial needs the proportions to find where the hand meets an edge.
    setContentSize(sprite->getContentSize());
    return true;
}

void ProgressTimer::setPercentage(float percent) {
    m_percentage = std::clamp(percent, 0.0f, 100.0f);
}

void ProgressTimer::draw(Renderer& renderer) {
    if (m_percentage <= 0) return;
    if (m_type == Type::Radial) {
        drawRadial(renderer);
    } else {
        drawBar(renderer);
    }
}

void ProgressTimer::drawBar(Renderer& renderer) {
    // At 25 percent, rate 1 and midpoint 0.5, rest is 0.75, width 0.25 and left 0.375, so the
    // strip sits in the middle.
    const float rest = 1 - m_percentage / 100;
    const float width = 1 - m_barChangeRate.x * rest;
    const float height = 1 - m_barChangeRate.y * rest;
    const float left = m_midpoint.x * (1 - width);
    const float bottom = m_midpoint.y * (1 - height);
    drawPiece(renderer, {left, bottom + height}, {left, bottom}, {left + width, bottom + height},
              {left + width, bottom});
}

void ProgressTimer::drawRadial(Renderer& renderer) {
    constexpr Point kMiddle{0.5f, 0.5f};
    // Clockwise from the top: the middles of the edges, and the corner that follows each.
    constexpr Point kEdges[] = {{0.5f, 1}, {1, 0.5f}, {0.5f, 0}, {0, 0.5f}, {0.5f, 1}};
    constexpr Point kCorners[] = {{1, 1}, {1, 0}, {0, 0}, {0, 1}};
    for (int quarter = 0; quarter < 4; ++quarter) {
        // Each quarter stands for 25 percent: 60 percent gives shares of 2.4, 1.4 and 0.4, so two
        // full quarters and a part of the third.
        const float share = m_percentage / 25 - static_cast<float>(quarter);
        if (share <= 0) return;
        const Point start = kEdges[quarter];
        const Point corner = kCorners[quarter];
        Point end = kEdges[quarter + 1];
        if (share >= 1) {
            drawPiece(renderer, start, kMiddle, corner, end);
            continue;
        }
        // The hand meets either the edge that it starts from, before the corner, or the next one behind it.
        const auto [width, height] = getContentSize();
        const float along = quarter % 2 == 0 ? height : width;
        const float across = quarter % 2 == 0 ? width : height;
        // How far the hand has got from start to corner, where 1 is the corner itself. For a 200
        // by 100 picture at 12.5 percent, the tangent is 1 and reach 0.5, so the hand ends at
        // (0.75, 1).
        const float reach = std::tan(share * std::numbers::pi_v<float> / 2) * along / across;
        if (reach <= 1) {
            end = start + (corner - start) * reach;
            // The doubled last point leaves the strip's second triangle without area.
            drawPiece(renderer, start, kMiddle, end, end);
        } else {
            // Past the corner the distance from the next edge's middle shrinks as 1 / reach.
            end = end + (corner - end) * (1 / reach);
            drawPiece(renderer, start, kMiddle, corner, end);
        }
    }
}

void ProgressTimer::drawPiece(Renderer& renderer, Point first, Point second, Point third, Point fourth) {
    const Quad& whole = m_sprite->getQuad();
    Quad piece{whole.at(first.x, first.y), whole.at(second.x, second.y), whole.at(third.x, third.y),
               whole.at(fourth.x, fourth.y)};
    piece.setColor(premultiplied(getDisplayedColor(), getDisplayedOpacity()));
    renderer.drawQuads({&piece, 1}, m_sprite->getTexture(), m_sprite->getBlend(), getProgram());
}

}  // namespace engine
