#pragma once

#include "Classes/utils/JsonUtil.h"

#include <string_view>

/// The whole number of a table's row, in whichever form it is written; 0 when the row lacks it.
[[nodiscard]] inline int intOf(const Json::Value& row, std::string_view key) {
    return JsonUtil::asInt(JsonUtil::member(row, key));
}

/// The same for a number with a fraction.
[[nodiscard]] inline float floatOf(const Json::Value& row, std::string_view key) {
    return static_cast<float>(JsonUtil::asDouble(JsonUtil::member(row, key)));
}

/// The element at an index that comes from a file, the server or another player, or null.
template <class Rows>
[[nodiscard]] auto rowAt(const Rows& rows, int index) -> decltype(rows.data()) {
    return index >= 0 && static_cast<std::size_t>(index) < rows.size() ? &rows[index] : nullptr;
}
