#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>

/// One value to be put into a text by `HString::format`. Made from whatever is passed there; texts are not
/// copied and must live as long as the call.
class FormatArgument {
public:
    enum class Kind { Signed, Unsigned, Real, Text, Pointer };

    template <class T>
    requires std::integral<T> || std::is_enum_v<T> FormatArgument(T value)
        : m_kind(sizeof(T) == sizeof(long long) && std::is_unsigned_v<T> ? Kind::Unsigned : Kind::Signed),
          m_bits(sizeof(T) > sizeof(int) ? 64 : 32),
          m_whole(static_cast<long long>(value)) {}
    FormatArgument(double value) : m_kind(Kind::Real), m_real(value) {}
    FormatArgument(std::string_view text) : m_kind(Kind::Text), m_text(text) {}
    FormatArgument(const std::string& text) : m_kind(Kind::Text), m_text(text) {}
    FormatArgument(const char* text) : m_kind(Kind::Text), m_text(text ? text : "") {}
    FormatArgument(const void* pointer) : m_kind(Kind::Pointer), m_pointer(pointer) {}

    [[nodiscard]] Kind getKind() const { return m_kind; }
    [[nodiscard]] std::string_view getText() const { return m_text; }
    [[nodiscard]] const void* getPointer() const { return m_pointer; }
    /// The size that printf would have been given: numbers shorter than int are passed as int.
    [[nodiscard]] int getBits() const { return m_bits; }
    /// Any number as a whole one, cut towards zero and kept within 64 bits; 0 for the rest.
    [[nodiscard]] long long asWhole() const;
    [[nodiscard]] double asReal() const;

private:
    Kind m_kind;
    int m_bits = 64;
    union {
        long long m_whole;
        double m_real;
        std::string_view m_text;
        const void* m_pointer;
    };
};
