#pragma once

#include <string>

namespace engine {

struct Image;

/// Measures and draws single lines of text. Sizes are in units, the size of a font is its nominal height.
///
/// All text is in one font: an installed sans serif that has Latin and Chinese, so that no character of a
/// player's name falls out. Tests replace it by one whose measures are the same everywhere.
class TextSource {
public:
    virtual ~TextSource() = default;

    [[nodiscard]] static TextSource& get();
    /// Not owned; null brings back the installed font.
    static void replace(TextSource* source);

    [[nodiscard]] virtual float widthOf(const std::string& line, float size) = 0;
    [[nodiscard]] virtual float lineHeight(float size) = 0;
    /// Draws the line in white with its upper left corner at this pixel of the image.
    virtual void draw(const std::string& line, float size, Image& image, int left, int top) = 0;
};

}  // namespace engine
