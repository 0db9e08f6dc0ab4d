/*
 * Reads files below one folder by relative name and compares the versions inside packed JSON files
 * with those a client holds. Both version methods reach the disk through `read`, so its check of
 * names covers them too.
 */
#include "server/Downloads.h"

#include "Classes/utils/JsonUtil.h"
#include "engine/data/Files.h"

#include <fstream>
#include <iterator>
#include <map>

std::optional<std::string> Downloads::read(const std::string& name) const {
    const std::filesystem::path path = std::filesystem::path(name).lexically_normal();
    // Normalising has moved any surplus ".." to the front, so the first part tells enough:
    // "a/../../b" has become "../b".
    if (m_folder.empty() || path.empty() || path.is_absolute() || *path.begin() == "..") return std::nullopt;
    if (!std::filesystem::is_regular_file(m_folder / path)) return std::nullopt;
    std::ifstream file(m_folder / path, std::ios::binary);
    return std::string{std::istreambuf_iterator<char>(file), {}};
}

int Downloads::readVersion(const std::string& name) const {
    const std::optional<std::string> packed = read(name);
    if (!packed) return -1;
    // Every login asks for all tables: each content is parsed once.
    static std::map<std::string, int> versions;
    // The key is the packed content, not the name, so a file that is replaced while the server
    // runs is parsed anew.
    const auto [entry, isNew] = versions.try_emplace(*packed);
    if (isNew) {
        const std::string text = engine::inflate(packed->data(), packed->size());
        entry->second = JsonUtil::GetWithDefault(JsonUtil::GetJsonFromString(text), "v", -1);
    }
    return entry->second;
}

Json::Value Downloads::findChanged(const Json::Value& versions) const {
    Json::Value changed(Json::arrayValue);
    if (!versions.isObject()) return changed;
    for (const std::string& name : versions.getMemberNames()) {
        const int version = readVersion("configs/" + name);
        if (version >= 0 && version != JsonUtil::GetWithDefault(versions, name, 0)) changed.append(name);
    }
    return changed;
}
