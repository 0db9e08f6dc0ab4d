#include "server/rules/Names.h"

#include "Classes/configs/DirtyWordsConfig.h"

#include <algorithm>

bool isSoundName(const std::string& name) {
    const auto letters = std::ranges::count_if(name, [](char byte) { return (byte & 0xC0) != 0x80; });
    // An "@" would let a name pass for somebody's e-mail address at the login.
    const auto isBad = [](unsigned char byte) { return byte <= ' ' || byte == '@' || byte == 0x7F; };
    return letters >= 2 && letters <= 12 && std::ranges::none_of(name, isBad) &&
           !DirtyWordsConfig::_instance.isDirty(name);
}
