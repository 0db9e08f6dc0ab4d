#include "Classes/camp/ui/social/AgeText.h"

#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr std::int64_t kHour = 3600;
constexpr std::int64_t kDay = 24 * kHour;
constexpr std::int64_t kDateFrom = 4 * kDay;

struct DateFormat {
    const char* pattern;
    int serverLength;
};

/// By `DateStyle`.
constexpr DateFormat kFormats[] = {
    {.pattern = "%Y-%m-%d", .serverLength = 10},
    {.pattern = "%Y-%m-%d  %H:%M", .serverLength = 16},
    {.pattern = "%Y-%m-%d %H:%M:%S", .serverLength = 39},
};

}  // namespace

std::string dateText(std::int64_t time, const std::string& serverText, DateStyle style) {
    const DateFormat& format = kFormats[static_cast<int>(style)];
    return serverText.empty() ? formatLocalTime(time, format.pattern)
                              : oneLine(serverText, format.serverLength);
}

std::string ageText(std::int64_t now, std::int64_t time, const std::string& serverText, DateStyle style) {
    const std::int64_t age = now - time;
    // Letters and reports have a whole hour for it.
    if (age < kHour || (age == kHour && style == DateStyle::Day)) return LOC_STR("str_while_ago");
    if (age >= kDateFrom) return dateText(time, serverText, style);
    return age < kDay ? HString::format(LOC_STR("str_a_few_hours_ago"), age / kHour)
                      : HString::format(LOC_STR("str_a_few_days_ago"), age / kDay);
}
