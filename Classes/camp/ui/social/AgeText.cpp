#include "Classes/camp/ui/social/AgeText.h"

#include "Classes/ui/ForeignText.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <ctime>
#include <iomanip>
#include <sstream>

namespace {

constexpr std::int64_t kHour = 3600;
constexpr std::int64_t kDay = 24 * kHour;
constexpr std::int64_t kDateFrom = 4 * kDay;

struct DateFormat {
    const char* pattern;
    int serverBytes;
};

/// By `DateStyle`.
constexpr DateFormat kFormats[] = {
    {.pattern = "%Y-%m-%d", .serverBytes = 10},
    {.pattern = "%Y-%m-%d  %H:%M", .serverBytes = 16},
    {.pattern = "%Y-%m-%d %H:%M:%S", .serverBytes = 39},
};

}  // namespace

std::string dateText(std::int64_t time, const std::string& serverText, DateStyle style) {
    const DateFormat& format = kFormats[static_cast<int>(style)];
    if (!serverText.empty()) return oneLine(serverText, format.serverBytes);
    const std::time_t seconds = time;
    std::tm local{};
    std::ostringstream text;
    if (localtime_r(&seconds, &local)) text << std::put_time(&local, format.pattern);
    return text.str();
}

std::string ageText(std::int64_t now, std::int64_t time, const std::string& serverText, DateStyle style) {
    if (time > now - kHour) return LOC_STR("str_while_ago");
    if (time <= now - kDateFrom) return dateText(time, serverText, style);
    const std::int64_t age = now - time;
    return age < kDay ? HString::format(LOC_STR("str_a_few_hours_ago"), age / kHour)
                      : HString::format(LOC_STR("str_a_few_days_ago"), age / kDay);
}
