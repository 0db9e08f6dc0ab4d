#pragma once

#include "engine/stage/Node.h"

/// A line under a node as large as that is now, to be added to it.
class MyUnderLine : public engine::Node {
public:
    [[nodiscard]] static MyUnderLine* create(const engine::Node* target, engine::Color3B color = {},
                                             int width = 1);
    bool init(const engine::Node* target, engine::Color3B color, int width);

    void draw(engine::Renderer& renderer) override;

private:
    float m_lineWidth = 1;
};
