/*
 * Splits at the first colon; a port such as 70000 overflows the 16-bit type and stays 0.
 */
#include "Classes/configs/ServerAddr.h"

#include <charconv>
#include <cstdint>

ServerAddr ServerAddr::parse(const std::string& text) {
    const std::size_t colon = text.find(':');
    std::uint16_t port = 0;
    if (colon != std::string::npos) std::from_chars(text.data() + colon + 1, text.data() + text.size(), port);
    return {text.substr(0, colon), port};
}
