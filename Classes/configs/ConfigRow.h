#pragma once

#include "Classes/utils/JsonUtil.h"

#include <string_view>

// Numbers of a table's row, in whichever form they are written; 0 when the row lacks them.

[[nodiscard]] inline int intOf(const Json::Value& row, std::string_view key) {
    return JsonUtil::asInt(JsonUtil::member(row, key));
}

[[nodiscard]] inline float floatOf(const Json::Value& row, std::string_view key) {
    return static_cast<float>(JsonUtil::asDouble(JsonUtil::member(row, key)));
}
