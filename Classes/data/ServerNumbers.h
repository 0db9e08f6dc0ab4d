#pragma once

#include "Classes/utils/JsonUtil.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <set>
#include <string_view>
#include <vector>

// Numbers of the server that the game reckons with. Those beyond all reason count as missing, so that no sum
// or product of them can overflow.

/// A level, a place in a list, or how many there are of something.
[[nodiscard]] inline int countOf(const Json::Value& value, int fallback = 0, int most = 10'000'000) {
    const int count = value.isInt() ? value.asInt() : -1;
    return count >= 0 && count <= most ? count : fallback;
}
[[nodiscard]] inline int countOf(const Json::Value& object, std::string_view key, int fallback = 0) {
    return countOf(JsonUtil::member(object, key), fallback);
}

/// Experience, which adds up to more than one has of anything.
[[nodiscard]] inline int experienceOf(const Json::Value& object, int fallback = 0) {
    return countOf(JsonUtil::member(object, "exp"), fallback, 1'000'000'000);
}

/// A list of ids, each followed by its count or level. T is a `TypeCountData`.
template <class T>
[[nodiscard]] std::vector<T> countsOf(const Json::Value& list) {
    std::vector<T> pairs;
    for (int i = 0; i + 1 < static_cast<int>(list.size()); i += 2)
        pairs.emplace_back(JsonUtil::asInt(JsonUtil::element(list, i)),
                           countOf(JsonUtil::element(list, i + 1)));
    return pairs;
}

/// A second of the server's clock, or a number of seconds.
[[nodiscard]] inline std::int64_t timeOf(const Json::Value& object, std::string_view key,
                                         std::int64_t fallback = 0) {
    constexpr std::int64_t kLatest = 100'000'000'000;  // three thousand years from now
    const auto time = JsonUtil::GetWithDefault<std::int64_t>(object, key, fallback);
    return time >= 0 && time <= kLatest ? time : fallback;
}

/// The ids in a list.
[[nodiscard]] inline std::set<int> idsOf(const Json::Value& list) {
    const std::vector<int> ids = JsonUtil::AsVector<int>(list);
    return {ids.begin(), ids.end()};
}

/// A sum of such numbers as the int that most of the game works with.
[[nodiscard]] inline int toInt(std::int64_t sum) {
    return static_cast<int>(
        std::clamp<std::int64_t>(sum, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}
