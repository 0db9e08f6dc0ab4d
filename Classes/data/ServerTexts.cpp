#include "Classes/data/ServerTexts.h"

#include "Classes/utils/JsonUtil.h"
#include "engine/text/TextLayout.h"

std::string nameOf(const Json::Value& object, std::string_view key, const std::string& fallback) {
    constexpr int kMostCharacters = 24;  // twice what a player may choose
    const std::string sent = JsonUtil::GetWithDefault(object, key, fallback);
    std::string name;
    std::size_t at = 0;
    for (int count = 0; count < kMostCharacters && at < sent.size(); ++count) {
        const std::size_t begin = at;
        const bool isControl = engine::nextCharacter(sent, at) < U' ';
        name += isControl ? " " : sent.substr(begin, at - begin);
    }
    return name;
}
