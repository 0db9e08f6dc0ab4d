/*
 * Builds texts from patterns and takes texts apart. There are two kinds of pattern: `Formatting`
 * reads printf-like conversions and checks them against the kinds of the values, while `expand`
 * handles escapes and hands one-letter conversions to a `StringFormater`. The remaining methods
 * convert, trim, change and split a string by bytes. The `take_` methods shorten the string they
 * are called on; `first_token` and `last_token` run them on a copy.
 */
#include "Classes/utils/HString.h"

#include "Classes/utils/StringFormater.h"

#include <algorithm>
#include <cctype>
#include <cstdio>
#include <locale>
#include <sstream>

namespace {

/// One "%..." of a pattern.
struct Conversion {
    // Each flag is kept once when read from the pattern, however often it is repeated there.
    std::string flags;
    int width = 0;
    int precision = -1;  ///< none
    int bits = 0;        ///< 8 and 16 for "hh" and "h", else the value's own
    char type = 0;
};

/// Longer fields than this are mistakes of a text, and would only eat memory.
constexpr int kLongestField = 65535;

// Serves for one run: `run` moves the result out and the positions are not set back. The helpers
// read the pattern from `m_at` on and advance it by what they accept.
class Formatting {
public:
    Formatting(std::string_view pattern, std::span<const FormatArgument> values)
        : m_pattern(pattern), m_values(values) {
        m_result.reserve(pattern.size() + 16 * values.size());
    }

    HString run() {
        while (true) {
            const std::size_t percent = std::min(m_pattern.find('%', m_at), m_pattern.size());
            m_result.append(m_pattern, m_at, percent - m_at);
            if (percent == m_pattern.size()) return std::move(m_result);
            m_at = percent + 1;
            if (convert()) continue;
            // For "50%)" no type follows, so the sign is written and the text goes on with ")".
            // For "%%" the second sign is swallowed and one remains.
            m_result += '%';  // no conversion: the text goes on behind the sign
            m_at = percent + 1;
            take("%");
        }
    }

private:
    /// Reads the conversion behind a percent sign and writes its value; false when it is none.
    bool convert() {
        // "%2$s" names its value by position. In "%5d" the number is not followed by "$", so
        // reading starts again and the 5 becomes the width.
        const std::size_t start = m_at;
        int position = takeNumber();
        if (position == 0 || !take("$")) {
            position = 0;
            m_at = start;
        }
        Conversion conversion;
        while (const char* flag = takeOneOf("-+ #0")) {
            if (conversion.flags.find(*flag) == std::string::npos) conversion.flags += *flag;
        }
        // Each "*" uses up a value. If no type follows, the values taken since here are given
        // back.
        const std::size_t first = m_next;
        conversion.width = takeField();
        // Only a "*" can give a negative width; as in printf it means aligned to the left. The
        // field limit makes the negation harmless.
        if (conversion.width < 0) {
            conversion.flags += '-';
            conversion.width = -conversion.width;
        }
        // A "." without digits means 0, and a negative "*" means no precision.
        if (take(".")) conversion.precision = std::max(takeField(), -1);
        // "hh" has to be tried before "h", which would match its first letter.
        if (take("hh")) {
            conversion.bits = 8;
        } else if (take("h")) {
            conversion.bits = 16;
        } else {
            // Longer sizes are skipped, because the value knows its own size.
            while (takeOneOf("lqjzt")) {
            }
        }
        const char* type = takeOneOf("diuxXocfFeEgGaAsp");
        if (!type) {
            m_next = first;
            return false;
        }
        conversion.type = *type;
        // A named position leaves `m_next` alone. When the value is missing, the conversion is
        // still used up and writes nothing.
        if (const FormatArgument* value = position ? valueAt(position - 1) : nextValue())
            write(conversion, *value);
        return true;
    }

    bool take(std::string_view text) {
        if (m_pattern.substr(m_at, text.size()) != text) return false;
        m_at += text.size();
        return true;
    }

    /// The character in `set` that comes next, or null.
    const char* takeOneOf(std::string_view set) {
        if (m_at >= m_pattern.size() || set.find(m_pattern[m_at]) == std::string_view::npos) return nullptr;
        return &m_pattern[m_at++];
    }

    int takeNumber() {
        int number = 0;
        while (const char* digit = takeOneOf("0123456789")) {
            // Limited at each digit, so that a long row of digits cannot overflow the int.
            number = std::min(number * 10 + (*digit - '0'), kLongestField);
        }
        return number;
    }

    /// A width or precision, written out or as "*" among the values.
    int takeField() {
        if (!take("*")) return takeNumber();
        const FormatArgument* value = nextValue();
        return value
                   ? static_cast<int>(std::clamp<long long>(value->asWhole(), -kLongestField, kLongestField))
                   : 0;
    }

    const FormatArgument* nextValue() { return valueAt(m_next++); }
    const FormatArgument* valueAt(std::size_t index) const {
        return index < m_values.size() ? &m_values[index] : nullptr;
    }

    void write(const Conversion& conversion, const FormatArgument& value) {
        using Kind = FormatArgument::Kind;
        const std::string_view wholeTypes = "diuxXoc";
        // The kind of the value decides before the letter does: a text given for "%d" is written
        // as text and never reaches the C library as a number.
        if (value.getKind() == Kind::Text) return writeText(conversion, value.getText());
        if (value.getKind() == Kind::Pointer) return print(conversion, "p", value.getPointer());
        if (conversion.type == 'c') {
            const char character = static_cast<char>(value.asWhole());
            return writeText(conversion, {&character, 1});
        }
        if (wholeTypes.find(conversion.type) != std::string_view::npos) return writeWhole(conversion, value);
        if (conversion.type != 's' && conversion.type != 'p') {
            return print(conversion, std::string(1, conversion.type), value.asReal());
        }
        // The text has no place for a number: show it in its own way.
        Conversion plain = conversion;
        // For a text the precision cuts, for a number it would add digits, so it is dropped. With
        // 64 bits an "h" in the pattern does not cut the number.
        plain.precision = -1;
        plain.bits = 64;
        if (value.getKind() == Kind::Real) return print(plain, "g", value.asReal());
        plain.type = value.getKind() == Kind::Signed ? 'd' : 'u';
        writeWhole(plain, value);
    }

    void writeWhole(const Conversion& conversion, const FormatArgument& value) {
        // Shifting left drops the bits above the wanted size, and shifting back fills them with
        // the sign or with zeros. 200 for "%hhd" has 56 unused bits and becomes -56; an int of -1
        // for "%x" gives ffffffff instead of sixteen digits.
        const int unused = 64 - (conversion.bits ? conversion.bits : value.getBits());
        // The value is passed as a 64-bit number whatever its first type was, so the format always
        // says "ll".
        const std::string type = std::string("ll") + conversion.type;
        const unsigned long long shifted = static_cast<unsigned long long>(value.asWhole()) << unused;
        if (conversion.type == 'd' || conversion.type == 'i') {
            print(conversion, type, static_cast<long long>(shifted) >> unused);
        } else {
            print(conversion, type, shifted >> unused);
        }
    }

    void writeText(const Conversion& conversion, std::string_view text) {
        // Precision and width count bytes. Only "s" cuts the text; other letters leave it whole.
        if (conversion.precision >= 0 && conversion.type == 's') text = text.substr(0, conversion.precision);
        const std::size_t width = conversion.width;
        const std::size_t blanks = width > text.size() ? width - text.size() : 0;
        const bool left = conversion.flags.find('-') != std::string::npos;
        if (!left) m_result.append(blanks, ' ');
        m_result += text;
        if (left) m_result.append(blanks, ' ');
    }

    /// Has the C library write the value: the type and all fields are known to be right here.
    template <class Value>
    void print(const Conversion& conversion, const std::string& type, Value value) {
        std::string format = "%" + conversion.flags;
        if (conversion.width > 0) format += std::to_string(conversion.width);
        if (conversion.precision >= 0) format += "." + std::to_string(conversion.precision);
        format += type;
        char buffer[512];
        const int length = std::snprintf(buffer, sizeof buffer, format.c_str(), value);
        if (length < 0) return;
        // The returned length does not count the closing zero, so 512 is already too long for the
        // buffer.
        if (length < static_cast<int>(sizeof buffer)) {
            m_result.append(buffer, length);
            return;
        }
        const std::size_t start = m_result.size();
        // A width of 600 comes here: the string grows by 601, as `snprintf` also writes a zero,
        // and `pop_back` removes that one again.
        m_result.resize(start + length + 1);
        std::snprintf(&m_result[start], length + 1, format.c_str(), value);
        m_result.pop_back();
    }

    std::string_view m_pattern;
    // Next character of the pattern to be read.
    std::size_t m_at = 0;
    std::span<const FormatArgument> m_values;
    // Next value for conversions without a position and for "*".
    std::size_t m_next = 0;
    HString m_result;
};

int hexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return -1;
}

/// Reads at most `count` digits of the base; 0 when there is none.
char takeByte(std::string_view& text, int count, int base) {
    int value = 0;
    for (; count > 0 && !text.empty(); --count) {
        const int digit = hexDigit(text.front());
        // Stops at the first character that is no digit of the base and leaves it in the text.
        if (digit < 0 || digit >= base) break;
        value = value * base + digit;
        text.remove_prefix(1);
    }
    return static_cast<char>(value);
}

/// The characters behind a backslash; takes them from the text.
std::string takeEscape(std::string_view& text) {
    // Both lists have the same order: the place of a name in the first is the place of its
    // character in the second. The text must not be empty, which `expand` checks.
    constexpr std::string_view kNames = "nrbftva\"'\\";
    constexpr std::string_view kCharacters = "\n\r\b\f\t\v\a\"'\\";
    const char c = text.front();
    text.remove_prefix(1);
    if (c == 'x') return {takeByte(text, 2, 16)};
    if (c >= '0' && c <= '9') return {takeByte(text, 3, 8)};
    const std::size_t found = kNames.find(c);
    return found == std::string_view::npos ? std::string{'\\', c} : std::string{kCharacters[found]};
}

/// `values` is null when conversions are off; a percent sign then starts an escape like a backslash.
HString expand(const StringFormater& formater, bool escape, std::string_view pattern,
               std::span<const FormatArgument>* values) {
    // A zero byte ends the pattern, even when the view is longer.
    std::string_view rest = pattern.substr(0, pattern.find('\0'));
    HString result;
    result.reserve(rest.size() + 2);
    while (!rest.empty()) {
        const char c = rest.front();
        rest.remove_prefix(1);
        const bool conversion = c == '%' && values;
        // While conversions are on, a percent sign belongs to them and only the backslash starts
        // an escape.
        const bool escaped = !conversion && escape && (c == '%' || c == '\\');
        if (!conversion && !escaped) {
            result += c;
        } else if (rest.empty()) {
            // A sign at the very end has nothing to act on and is dropped.
            break;
        } else if (escaped) {
            result += takeEscape(rest);
        } else {
            const char type = rest.front();
            rest.remove_prefix(1);
            result += type == '%' ? HString("%") : formater.charFormat(type, *values);
        }
    }
    return result;
}

}  // namespace

HString HString::vformat(std::string_view pattern, std::span<const FormatArgument> values) {
    return Formatting(pattern, values).run();
}

HString HString::vformat(const StringFormater& formater, bool escape, std::string_view pattern,
                         std::span<const FormatArgument> values) {
    return expand(formater, escape, pattern, &values);
}

HString HString::escape() const {
    // The formater is only there to fill the parameter: with null values no conversion is looked
    // up.
    return expand(StringFormater(), true, *this, nullptr);
}

template <class T>
T HString::to(T fallback) const {
    std::istringstream stream(*this);
    // The classic locale keeps "." as the decimal point on every device.
    stream.imbue(std::locale::classic());
    T value;
    // Blanks in front are skipped and the rest behind the number is ignored, so "12 apples" gives
    // 12. No number, or one out of range, gives the fallback.
    return stream >> value ? value : fallback;
}
// The template is defined here only, so another type that is to be used elsewhere needs its line
// here.
template int HString::to(int) const;
template unsigned int HString::to(unsigned int) const;
template long long HString::to(long long) const;
template float HString::to(float) const;

HString HString::substr(size_type position, size_type length) const {
    // `std::string::substr` throws when the position is behind the end; here the result is empty.
    return position < size() ? HString(std::string::substr(position, length)) : HString();
}

HString HString::trim(std::string_view set) const {
    const size_type first = find_first_not_of(set);
    // Once a first character is found there is also a last one, so the length cannot wrap.
    return first == npos ? HString() : substr(first, find_last_not_of(set) - first + 1);
}

HString HString::lower() const {
    HString result = *this;
    result.doLowerImpl();
    return result;
}

void HString::doLowerImpl() {
    for (char& c : *this)
        c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
}

void HString::doUpperImpl() {
    for (char& c : *this)
        c = static_cast<char>(std::toupper(static_cast<unsigned char>(c)));
}

void HString::doReverseImpl() {
    std::reverse(begin(), end());
}

// The table needs an entry for each of the 256 byte values, as the byte is the index.
void HString::doTranslate(const char* table) {
    for (char& c : *this)
        c = table[static_cast<unsigned char>(c)];
}

HString HString::first_token(std::string_view delimiters) const {
    return HString(*this).take_first_token(delimiters);
}

HString HString::last_token(std::string_view delimiters) const {
    return HString(*this).take_last_token(delimiters);
}

HString HString::take_first_token(std::string_view delimiters) {
    // With ",,a,,b" and "," the token runs from 2 to 3, and the erase goes up to 5, leaving "b".
    // When nothing but delimiters follows, `npos` erases all that is left.
    const size_type start = std::min(find_first_not_of(delimiters), size());
    const size_type end = std::min(find_first_of(delimiters, start), size());
    HString token = substr(start, end - start);
    erase(0, find_first_not_of(delimiters, end));
    return token;
}

HString HString::take_last_token(std::string_view delimiters) {
    const size_type end = find_last_not_of(delimiters) + 1;  // 0 when there are only delimiters
    // Without the check for 0, `end - 1` would wrap and search the whole string.
    const size_type start = end == 0 ? 0 : find_last_of(delimiters, end - 1) + 1;
    HString token = substr(start, end - start);
    // For "a,,b,," the token "b" starts at 3 and the string is cut to "a", without the delimiters
    // between them.
    resize(start == 0 ? 0 : find_last_not_of(delimiters, start - 1) + 1);
    return token;
}
