#pragma once

#include "engine/text/TextLayout.h"
#include "engine/text/TextSource.h"

namespace engine {

/// A font that measures the same on every machine: characters are half as wide as the font's size, those of
/// scripts without blanks as wide, and lines are 1.2 times as high. Draws nothing.
class FixedText : public TextSource {
public:
    [[nodiscard]] float widthOf(const std::string& line, float size) override {
        float width = 0;
        for (std::size_t at = 0; at < line.size();)
            width += isWrittenWithoutBlanks(nextCharacter(line, at)) ? size : size / 2;
        return width;
    }
    [[nodiscard]] float lineHeight(float size) override { return size * 1.2f; }
    void draw(const std::string& /*line*/, float /*size*/, Image& /*image*/, int /*left*/,
              int /*top*/) override {}
};

}  // namespace engine
