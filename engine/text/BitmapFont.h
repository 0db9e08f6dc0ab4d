#pragma once

#include "engine/base/Geometry.h"

#include <map>
#include <string>

namespace engine {

/// A font whose characters are parts of one picture: what a ".fnt" file says about them, in pixels.
class BitmapFont {
public:
    struct Character {
        Rect part;     ///< of the picture, from its top left
        Point offset;  ///< from the pen, and down from the line's top
        float advance = 0;
    };

    /// Read once and kept. Null, with a line in the log, when the file is missing or no font.
    [[nodiscard]] static const BitmapFont* load(const std::string& file);

    [[nodiscard]] float getLineHeight() const { return m_lineHeight; }
    /// The path of the picture.
    [[nodiscard]] const std::string& getPicture() const { return m_picture; }
    /// Null when the font lacks it.
    [[nodiscard]] const Character* get(char32_t character) const;
    /// What the pen moves more between these two.
    [[nodiscard]] float getKerning(char32_t first, char32_t second) const;

private:
    void readLine(std::string_view line, const std::string& folder);

    float m_lineHeight = 0;
    std::string m_picture;
    std::map<char32_t, Character> m_characters;
    std::map<std::pair<char32_t, char32_t>, float> m_kernings;
};

}  // namespace engine
