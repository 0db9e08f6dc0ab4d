#pragma once

#include "Classes/ui/controls/MyLabel.h"

/// A label for large letters: it is scaled by its font size over 50, and in Chinese always has the bitmap
/// font. No screen has one yet.
class MyLabelTTF : public MyLabel {
public:
    [[nodiscard]] static MyLabelTTF* create(const std::string& text, float fontSize, float width = kNoWrap,
                                            engine::TextAlign align = engine::TextAlign::Left);
    bool init(const std::string& text, float fontSize, float width, engine::TextAlign align);

    /// As large as it is seen.
    [[nodiscard]] engine::Size getContentSize() const { return getRealSize(); }
};
