#pragma once

#include "engine/sprites/Sprite.h"

namespace engine {

/// Shows a part of a picture: a share of a circle, or of a bar. Its anchor is its middle.
class ProgressTimer : public Node {
public:
    enum class Type {
        Radial,  ///< clockwise from the top
        Bar,
    };

    ProgressTimer();
    /// The sprite gives picture, flips and blend; place, colour and opacity are the timer's own. False
    /// without one.
    bool init(Sprite* sprite);

    void setType(Type type) { m_type = type; }
    [[nodiscard]] Type getType() const { return m_type; }
    /// 0 to 100.
    void setPercentage(float percent);

    /// For bars. At rate 1 along an axis the shown part is the percentage of the size, at 0 always all of it.
    /// It grows from the midpoint: (0, 0) is the lower-left corner, (1, 1) the upper-right one.
    void setMidpoint(Point midpoint) { m_midpoint = midpoint; }
    void setBarChangeRate(Point rate) { m_barChangeRate = rate; }

    void draw(Renderer& renderer) override;

private:
    void drawBar(Renderer& renderer);
    void drawRadial(Renderer& renderer);
    /// A strip of two triangles of the picture; the points are shares of its width and height.
    void drawPiece(Renderer& renderer, Point first, Point second, Point third, Point fourth);

    Ref<Sprite> m_sprite;
    Type m_type = Type::Radial;
    float m_percentage = 0;
    Point m_midpoint{0.5f, 0.5f};
    Point m_barChangeRate{1, 1};
};

}  // namespace engine
