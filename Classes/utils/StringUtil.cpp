/*
 * Turns numbers and spans of time into texts and cuts texts into parts. Both `split` methods share
 * one template for narrow and wide characters.
 */
#include "Classes/utils/StringUtil.h"

#include "Classes/utils/HString.h"

namespace {

// Each character of `delimiters` separates on its own. "a,,b" at "," gives "a", "" and "b"; an
// empty text gives one empty part.
template <class View>
auto splitText(View text, View delimiters) {
    std::vector<std::basic_string<typename View::value_type>> parts;
    while (true) {
        const std::size_t end = text.find_first_of(delimiters);
        parts.emplace_back(text.substr(0, end));
        if (end == View::npos) return parts;
        // Only moves the view forward; the caller's text stays unchanged.
        text.remove_prefix(end + 1);
    }
}

}  // namespace

std::string StringUtil::realToString(double value) {
    return HString::format("%g", value);
}

std::vector<std::string> StringUtil::split(std::string_view text, std::string_view delimiters) {
    return splitText(text, delimiters);
}

std::vector<std::wstring> StringUtil::split(std::wstring_view text, std::wstring_view delimiters) {
    return splitText(text, delimiters);
}

bool StringUtil::IsEmailString(std::string_view text) {
    return text.find('@') != std::string_view::npos;
}

// Rounds to whole percents: 0.156 becomes "16%".
std::string StringUtil::toPercent(float share) {
    return HString::format("%.0f%%", share * 100);
}

// 125 gives "2Min5Sec" and 119 gives "2Min"; 0 gives an empty text.
std::string StringUtil::toMinSecString(int seconds) {
    int minutes = seconds / 60;
    seconds %= 60;
    if (seconds == 59) {
        ++minutes;
        seconds = 0;
    }
    std::string text;
    if (minutes > 0) text += ToString(minutes) + "Min";
    if (seconds > 0) text += ToString(seconds) + "Sec";
    return text;
}

std::string StringUtil::toHourMinSecString(int seconds) {
    const int hours = seconds / 3600;
    return (hours > 0 ? ToString(hours) + "Hr" : "") + toMinSecString(seconds % 3600);
}

// Only minutes and seconds wrap at 60: 90061 gives "25:01:01".
std::string StringUtil::toClock(long long seconds) {
    return HString::format("%02d:%02d:%02d", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

std::string StringUtil::toHourMinSecColonStyle(int seconds) {
    return HString::format("%d:%d:%d", seconds / 3600, seconds / 60 % 60, seconds % 60);
}
