#pragma once

#include <json/forwards.h>
#include <string>
#include <string_view>

/// The name of a player or a union as one short line, whatever has been sent: it stands in rows, toasts and
/// questions that have room for no more.
[[nodiscard]] std::string nameOf(const Json::Value& object, std::string_view key,
                                 const std::string& fallback = {});
