/*
 * Draws one straight line across its own width, which it copies once from the target; if the
 * target grows later, the line keeps its old length.
 */
#include "Classes/ui/controls/MyUnderLine.h"

#include "engine/draw/Renderer.h"

namespace {

constexpr float kHeight = 5;

}  // namespace

MyUnderLine* MyUnderLine::create(const engine::Node* target, engine::Color3B color, int width) {
    return engine::make<MyUnderLine>(target, color, width);
}

bool MyUnderLine::init(const engine::Node* target, engine::Color3B color, int width) {
    setContentSize(target->getContentSize());
    setColor(color);
    m_lineWidth = static_cast<float>(width);
    return true;
}

void MyUnderLine::draw(engine::Renderer& renderer) {
    // The height counts from the lower edge, so the line runs 5 units above the bottom of the
    // node.
    const engine::Point ends[] = {{0, kHeight}, {getContentSize().width, kHeight}};
    const engine::Color3B color = getColor();
    renderer.drawLines(ends, false, {color.r, color.g, color.b, 255}, m_lineWidth);
}
