#pragma once

#include "engine/stage/Node.h"

/// A number with a picture for each digit. Its anchor is its middle.
class SpriteNumber : public engine::Node {
public:
    [[nodiscard]] static SpriteNumber* create(int number) { return engine::make<SpriteNumber>(number); }
    bool init(int number);

    /// There is no minus sign: less than 0 is shown as 0.
    void setNumber(int number);

private:
    void initSprites(int number);

    int m_number = 0;
};
