#pragma once

#include "Classes/utils/FormatArgument.h"

#include <initializer_list>
#include <span>
#include <string>
#include <string_view>

class StringFormater;

/// A text with the operations that the game needs everywhere. Counts bytes, also in UTF-8.
///
/// It is a std::string and can be passed and taken as one.
class HString : public std::string {
public:
    /// Space, tab, carriage return, line feed, vertical tab, form feed.
    static constexpr char kDefaulSpaces[] = " \t\r\n\v\f";

    using std::string::string;
    HString() = default;
    HString(const char* text) : std::string(text ? text : "") {}
    HString(std::string text) : std::string(std::move(text)) {}

    /// Puts the values into the pattern as printf does, and is safe for every pattern: texts of the string
    /// tables can be passed as they are.
    ///
    ///     HString::format(LOC_STR("str_level"), name, level)    // "%s reaches level %d"
    ///
    /// Knows the conversions d i u x X o c f F e E g G a A s p and %%, flags, width and precision (also as
    /// "*"), and positions such as "%2$s". Sizes ("%ld") are allowed and not needed. Where pattern and
    /// values do not fit, a number is converted or shown as it is, a missing value is left out, one too
    /// many is ignored, and what is no conversion stays in the text.
    template <class... Values>
    [[nodiscard]] static HString format(std::string_view pattern, const Values&... values) {
        return vformat(pattern, std::initializer_list<FormatArgument>{FormatArgument(values)...});
    }
    [[nodiscard]] static HString vformat(std::string_view pattern, std::span<const FormatArgument> values);
    [[nodiscard]] static HString vformat(std::string_view pattern,
                                         std::initializer_list<FormatArgument> values) {
        return vformat(pattern, std::span(values.begin(), values.size()));
    }

    /// Lets a formater of one's own turn each "%c" into text. With `escape`, "\n", "\x41" and the like
    /// become the characters that they stand for.
    template <class... Values>
    [[nodiscard]] static HString format(const StringFormater& formater, std::string_view pattern,
                                        const Values&... values) {
        return format(formater, false, pattern, values...);
    }
    template <std::same_as<bool> Flag, class... Values>
    [[nodiscard]] static HString format(const StringFormater& formater, Flag escape, std::string_view pattern,
                                        const Values&... values) {
        const std::initializer_list<FormatArgument> list{FormatArgument(values)...};
        return vformat(formater, escape, pattern, std::span(list.begin(), list.size()));
    }
    [[nodiscard]] static HString vformat(const StringFormater& formater, bool escape,
                                         std::string_view pattern, std::span<const FormatArgument> values);
    /// The text with its escapes ("\n", "%n", "\x41") turned into the characters that they stand for.
    [[nodiscard]] HString escape() const;

    /// The number at the start of the text, or the default when there is none or it does not fit. Blanks
    /// before it and anything after it are ignored. For int, unsigned int, long long and float.
    template <class T>
    [[nodiscard]] T to(T fallback = 0) const;
    /// A whole number as text; true and false as such.
    template <std::integral T>
    [[nodiscard]] static HString value_of(T value) {
        if constexpr (std::same_as<T, bool>) return value ? "true" : "false";
        return std::to_string(value);
    }

    /// Empty when the position is past the end.
    [[nodiscard]] HString substr(size_type position, size_type length = npos) const;
    /// Without the leading and trailing characters of the set.
    [[nodiscard]] HString trim(std::string_view set = kDefaulSpaces) const;
    [[nodiscard]] HString lower() const;

    void doLowerImpl();
    void doUpperImpl();
    void doReverseImpl();
    /// Replaces every byte b by table[b]; the table has 256 entries.
    void doTranslate(const char* table);

    /// The part before the first (after the last) delimiter; delimiters at that end are skipped.
    [[nodiscard]] HString first_token(std::string_view delimiters) const;
    [[nodiscard]] HString last_token(std::string_view delimiters) const;
    /// The same, and removes it from the text with the delimiters next to it.
    HString take_first_token(std::string_view delimiters);
    HString take_last_token(std::string_view delimiters);

    /// Fills the container with the parts between runs of delimiters. Only delimiters give one empty part,
    /// an empty text gives none.
    template <class Container>
    void to_tokens(Container& tokens, std::string_view delimiters) const {
        tokens.clear();
        HString rest = *this;
        while (!rest.empty())
            tokens.push_back(rest.take_first_token(delimiters));
    }
};
