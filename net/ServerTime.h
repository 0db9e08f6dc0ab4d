#pragma once

#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"

#include <cstdint>
#include <optional>

/// A time in a reply; none when it is missing or no plausible time. Times travel as decimal texts:
/// milliseconds are too long for the numbers of some JSON readers.
[[nodiscard]] inline std::optional<std::int64_t> readTime(const Json::Value& body, const char* key) {
    constexpr std::int64_t kLatest = 100'000'000'000'000;  // three thousand years from now
    const Json::Value* value = JsonUtil::find(body, key);
    const std::int64_t time = value ? HString(JsonUtil::asString(*value)).to<long long>() : 0;
    return time > 0 && time <= kLatest ? std::optional(time) : std::nullopt;
}
