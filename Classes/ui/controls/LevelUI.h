#pragma once

#include "engine/stage/Node.h"

class SpriteNumber;

/// "Lv" and a number on a dark back, for portraits and items. Its anchor is its middle.
class LevelUI : public engine::Node {
public:
    /// The level as the player reads it.
    [[nodiscard]] static LevelUI* create(int level) { return engine::make<LevelUI>(level); }
    bool init(int level);

    void setLevel(int level);

private:
    engine::Node* m_back = nullptr;
    engine::Node* m_sign = nullptr;
    SpriteNumber* m_digits = nullptr;
};
