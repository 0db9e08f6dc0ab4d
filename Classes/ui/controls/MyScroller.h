#pragma once

#include "engine/controls/ScrollView.h"

using MyScrollViewDirection = engine::ScrollView::Direction;

/// The bar at the edge of a `MyScrollView` that tells which part of the content is seen. Its size is that
/// of the track; the view sizes and moves the bar in it.
class MyScroller : public engine::Node {
public:
    /// Horizontal or vertical.
    [[nodiscard]] static MyScroller* create(MyScrollViewDirection direction, engine::Size trackSize);
    bool init(MyScrollViewDirection direction, engine::Size trackSize);

    [[nodiscard]] MyScrollViewDirection getDirection() const { return m_direction; }

    /// The bar, in place of the one before: a part of a file or a frame, stretched; or a file, cut to size.
    void setSpriteScroller(const char* file, const engine::Rect& region, const engine::Rect& capInsets);
    void setSpriteScroller(const char* frameName, const engine::Rect& capInsets);
    void setSpriteScroller(const char* file);
    void setScrollerBg(const char* file);
    /// Null until there is one.
    [[nodiscard]] engine::Node* getBar() const { return m_bar; }

    /// The bar's share of the track.
    void updateScrollerSize(engine::Size ratio);
    /// Where it is on its way through the track, from 0 to 1; it gets there within `seconds`.
    void updateOffset(engine::Point ratio, float seconds = 0);

private:
    void replace(engine::Node*& part, engine::Node* with, int z);

    MyScrollViewDirection m_direction = MyScrollViewDirection::Vertical;
    engine::Node* m_background = nullptr;
    engine::Node* m_bar = nullptr;
};
