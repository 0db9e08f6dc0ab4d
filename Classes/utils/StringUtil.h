#pragma once

#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

/// Numbers and times as texts, splitting and replacing.
class StringUtil {
public:
    /// Whole numbers in decimal; others with at most six digits that count ("0.1", "1e+07").
    template <class T>
    requires std::is_arithmetic_v<T>
    [[nodiscard]] static std::string ToString(T value) {
        if constexpr (std::is_floating_point_v<T>)
            return realToString(value);
        else
            return std::to_string(value);
    }
    template <class T>
    [[nodiscard]] static std::wstring ToWString(T value) {
        const std::string text = ToString(value);
        return {text.begin(), text.end()};
    }

    /// Replaces every occurrence from left to right; what has been put in is not searched again.
    template <class Text>
    static void Replace(Text& text, const std::type_identity_t<Text>& from,
                        const std::type_identity_t<Text>& to) {
        if (from.empty()) return;
        for (auto at = text.find(from); at != Text::npos; at = text.find(from, at + to.size())) {
            text.replace(at, from.size(), to);
        }
    }

    /// The parts between single delimiters, also the empty ones: n delimiters give n + 1 parts.
    [[nodiscard]] static std::vector<std::string> split(std::string_view text, std::string_view delimiters);
    [[nodiscard]] static std::vector<std::wstring> split(std::wstring_view text,
                                                         std::wstring_view delimiters);

    /// Only looks for an "@"; the server decides.
    [[nodiscard]] static bool IsEmailString(std::string_view text);

    /// 0.15 is "15%".
    [[nodiscard]] static std::string toPercent(float share);

    /// "2Min5Sec"; parts that are 0 are left out, and 59 seconds show as one more minute.
    [[nodiscard]] static std::string toMinSecString(int seconds);
    /// "1Hr2Min5Sec"
    [[nodiscard]] static std::string toHourMinSecString(int seconds);
    /// "01:02:05"; the hours go on past a day.
    [[nodiscard]] static std::string toClock(long long seconds);
    /// "1:2:5"
    [[nodiscard]] static std::string toHourMinSecColonStyle(int seconds);

private:
    [[nodiscard]] static std::string realToString(double value);
};
