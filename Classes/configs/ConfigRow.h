#pragma once

#include "Classes/utils/JsonUtil.h"

#include <algorithm>
#include <string_view>

/// The whole number of a table's row, in whichever form it is written; 0 when the row lacks it.
[[nodiscard]] inline int intOf(const Json::Value& row, std::string_view key) {
    return JsonUtil::asInt(JsonUtil::member(row, key));
}

/// A table's count, size or level as the game reckons with it: no sum of a few hundred can overflow.
[[nodiscard]] inline int limitedCount(int number) {
    constexpr int kMost = 1'000'000;
    return std::clamp(number, 0, kMost);
}

/// A row's number with a fraction; 0 when the row lacks it.
[[nodiscard]] inline float floatOf(const Json::Value& row, std::string_view key) {
    return static_cast<float>(JsonUtil::asDouble(JsonUtil::member(row, key)));
}

/// The element at an index that comes from a file, the server or another player, or null.
template <class Rows>
[[nodiscard]] auto rowAt(const Rows& rows, int index) -> decltype(rows.data()) {
    return index >= 0 && static_cast<std::size_t>(index) < rows.size() ? &rows[index] : nullptr;
}
