/*
 * Moves JSON between files and values, and copies sections of the player's data into a mirror.
 */
#include "Classes/data/JsonSerializable.h"

#include "Classes/utils/FileUtil.h"

bool JsonSerializable::fromJsonFile(const std::string& path, Json::Value& out) {
    if (path.empty()) return false;
    unsigned long size = 0;
    if (const auto data = FileUtil::getFileData(path, "r", &size)) {
        Json::Value document = JsonUtil::GetJsonFromString({reinterpret_cast<const char*>(data.get()), size});
        // Parsing goes into a local value first, so a failure cannot leave `out` half filled.
        if (!document.isNull()) out = std::move(document);
    }
    return true;
}

bool JsonSerializable::toJsonFile(const std::string& path, const Json::Value& value) {
    return FileUtil::writeStringToFile(path, JsonUtil::toCompactText(value));
}

void JsonSerializable::copyToMirror(const Json::Value& json, Json::Value* mirror, std::string_view section) {
    if (!mirror || !json.isObject()) return;
    Json::Value& copy = JsonUtil::openObject(*mirror, section);
    // Members are replaced whole, not merged: {"a": {"x": 1}} over {"a": {"y": 2}} leaves only x.
    for (auto member = json.begin(); member != json.end(); ++member)
        copy[member.name()] = *member;
}
