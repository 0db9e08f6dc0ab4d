#pragma once

#include "engine/sprites/NineSlice.h"

#include <string>

class ImageData;

namespace engine {
class Label;
}

/// A loading bar that grows to its maximum width, with a text in its middle.
class SwitchProgress : public engine::NineSlice {
public:
    [[nodiscard]] static SwitchProgress* create(int maxWidth);
    [[nodiscard]] static SwitchProgress* create(int maxWidth, int tipFontSize, const ImageData& bar);
    bool init(int maxWidth, int tipFontSize, const ImageData& bar);

    /// From 0 to 1. Never narrower than the bar's picture.
    void setValue(float fraction);
    /// By the key of the text.
    void setTip(const std::string& key);

private:
    float m_maxWidth = 0;
    engine::Label* m_tip = nullptr;
};
