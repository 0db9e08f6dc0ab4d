#pragma once

#include "engine/sprites/NineSlice.h"

#include <string>

class ImageData;
class MyLabel;

/// A loading bar that grows to its maximum width, with a text in the middle of that.
class SwitchProgress : public engine::NineSlice {
public:
    [[nodiscard]] static SwitchProgress* create(int maxWidth);
    [[nodiscard]] static SwitchProgress* create(int maxWidth, const ImageData& bar);
    [[nodiscard]] static SwitchProgress* create(int maxWidth, int tipFontSize, const ImageData& bar);
    bool init(int maxWidth, int tipFontSize, const ImageData& bar);

    /// From 0 to 1. Never narrower than the bar's picture.
    void setValue(float fraction);
    /// A text, or the key of one.
    void setTip(const std::string& text);
    [[nodiscard]] int getMax() const { return static_cast<int>(m_maxWidth); }

private:
    float m_maxWidth = 0;
    MyLabel* m_tip = nullptr;
};
