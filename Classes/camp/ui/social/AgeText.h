#pragma once

#include <cstdint>
#include <string>

/// How much of a date is told.
enum class DateStyle { Day, Minute, Second };

/// The server's own text for a time, cut to the style's length; without one, that time on this device.
[[nodiscard]] std::string dateText(std::int64_t time, const std::string& serverText, DateStyle style);
/// "under 1 h ago", "5 h ago", "2 d ago", and from four days on the date. Times are the server's seconds.
[[nodiscard]] std::string ageText(std::int64_t now, std::int64_t time, const std::string& serverText,
                                  DateStyle style);
