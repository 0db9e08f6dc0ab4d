#pragma once

#include "engine/stage/Node.h"

namespace engine {
class Sprite;
}

/// The health bar over a unit. It stands on its position.
class HitHp : public engine::Node {
public:
    [[nodiscard]] static HitHp* create() { return engine::make<HitHp>(); }
    bool init();

    /// From 0 to 1.
    void setHpScale(float fraction);

private:
    engine::Sprite* m_fill = nullptr;
    float m_fullWidth = 0;
};
