#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class TextAlign { Left, Center, Right };
enum class VerticalAlign { Top, Center, Bottom };

/// The character of a UTF-8 text that begins at `at`, which moves behind it. Broken bytes give U+FFFD each.
char32_t nextCharacter(std::string_view text, std::size_t& at);

/// True for characters of scripts that are written without blanks, such as Chinese.
[[nodiscard]] bool isWrittenWithoutBlanks(char32_t character);

/// Breaks a text into lines: at "\n" always, and where a line would be wider than `width` (0 or less: any
/// width) at blanks, between characters of scripts without blanks, and inside a word only when the word
/// alone is too long. No line begins with a closing mark such as "。". A tab is a blank, "\r" is left out.
[[nodiscard]] std::vector<std::string> breakLines(const std::string& text, float width,
                                                  const std::function<float(const std::string&)>& widthOf);

/// Where a line begins, so that it lies as asked for in a box.
[[nodiscard]] float alignedLeft(TextAlign align, float boxWidth, float lineWidth);

}  // namespace engine
