/*
 * Keeps the index of resource files with their versions, and works out which files must be
 * downloaded. `loadFromFile` reads the local index through `fromJson`; calling `fromJson` with
 * `update` set compares a newer index against it and fills the download list. `setResVersion` and
 * `markMissing` then change single entries. The versions live both in a map, for quick lookup
 * under a mutex, and in the JSON document that `save` writes, so a change has to reach both.
 */
#include "Classes/configs/UpdateResConfig.h"

#include "assets/ResourceData.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/StringUtil.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <algorithm>
#include <limits>

namespace {

// One row of an index, with its name already checked and its size within range.
struct Entry {
    std::string name;
    int version;
    unsigned size;
};

/// Names become paths to read and to write, also those that a server sends.
bool staysInside(const std::string& name) {
    // An absolute path or a backslash could lead out of the folder that names are joined to.
    if (name.empty() || name.front() == '/' || name.find('\\') != std::string::npos) return false;
    const std::vector<std::string> folders = StringUtil::split(name, "/");
    // Whole path parts are compared: "a/../b" is refused, while "a..b" passes.
    return std::find(folders.begin(), folders.end(), "..") == folders.end();
}

std::vector<Entry> readEntries(const Json::Value& document) {
    std::vector<Entry> entries;
    for (const Json::Value& row : JsonUtil::member(document, "l")) {
        const auto name = JsonUtil::GetWithDefault<std::string>(row, "name", "");
        // Only the refused row is dropped; the rest of the index still loads.
        if (!staysInside(name)) {
            engine::Log::line("index.dat: refused the name \"%s\"", name.c_str());
            continue;
        }
        // Read as a wider type so that the clamp sees the real number: -5 becomes 0, and
        // 5,000,000,000 becomes the largest `unsigned`.
        const auto size = JsonUtil::GetWithDefault<long long>(row, "fsize", 0);
        entries.push_back(
            {name, JsonUtil::GetWithDefault(row, "v", 0),
             static_cast<unsigned>(std::clamp(size, 0LL, 0LL + std::numeric_limits<unsigned>::max()))});
    }
    return entries;
}

/// While resources are updated, the catalogue finds a file in its copy in the writable folder, and one that
/// has none in the package.
void redirect(const std::string& name, int version) {
    if (!APPConfig::_instance.syncRes) return;
    ResourceData* resource = ResourceData::GetResourceDataByRelativePath(name);
    // Versions of 0 and below, such as the -1 of a missing file, point back to the package.
    if (resource) resource->loadPath = version > 0 ? FileUtil::getWritablePath() + name : name;
}

}  // namespace

UpdateResConfig UpdateResConfig::_instance;

bool UpdateResConfig::loadFromFile(const std::string& path, bool compressed) {
    const std::string data = engine::Files::readText(path);
    // A file that is empty or cannot be read leaves the current index untouched.
    if (data.empty()) return false;
    const Json::Value document =
        compressed ? loadFromCompressedData(data.data(), data.size()) : JsonUtil::GetJsonFromString(data);
    if (!document.isObject()) engine::Log::line("%s: no resource index", path.c_str());
    // Also reached when the document is no object, so what was held is replaced even though the
    // method then returns false.
    fromJson(document, false);
    return document.isObject();
}

Json::Value UpdateResConfig::loadFromCompressedData(const void* data, std::size_t length) {
    const std::string text = engine::inflate(data, length);
    if (text.empty()) engine::Log::line("index.dat: does not unpack");
    return JsonUtil::GetJsonFromString(text);
}

// With `update` the document is only compared with the local index; without it, the document
// becomes the local index. Rows are parsed before the lock is taken, which keeps the time under
// the mutex short.
void UpdateResConfig::fromJson(const Json::Value& document, bool update) {
    const int version = JsonUtil::GetWithDefault(document, "v", 0);
    const std::vector<Entry> entries = readEntries(document);
    const std::lock_guard lock(m_versionsMutex);
    if (update) {
        m_newestVersion = version;
        m_downloads.clear();
        for (const Entry& entry : entries) {
            // A name that the local index lacks counts as version 0. With local version 3, a
            // server version of 3 is skipped and 4 is queued; a file marked -1 is queued even for
            // version 0.
            if (m_versions[entry.name] >= entry.version) continue;
            m_downloads.push_back({entry.name, entry.version, entry.size, entry.size});
        }
        // The stored document and `m_cfgVersion` keep describing the local files.
        return;
    }

    m_document = document;
    m_cfgVersion = version;
    m_versions.clear();
    for (const Entry& entry : entries) {
        m_versions[entry.name] = entry.version;
        // Every listed file gets its load path anew, so the catalogue follows the index just
        // loaded.
        redirect(entry.name, entry.version);
    }
}

bool UpdateResConfig::save() const {
    return FileUtil::writeStringToFile(FileUtil::getWritablePath() + getFileName(),
                                       JsonUtil::toStyledText(m_document));
}

// The number goes into the document too, since `save` writes nothing else.
void UpdateResConfig::setCfgVersion(int version) {
    m_cfgVersion = version;
    JsonBuilderRef(m_document).set("v", version);
    save();
}

int UpdateResConfig::getResVersion(const std::string& name) const {
    const std::lock_guard lock(m_versionsMutex);
    const auto found = m_versions.find(name);
    // -1 tells an unlisted file from one listed with version 0.
    return found == m_versions.end() ? -1 : found->second;
}

// Writes the whole index to disk on each call, so a file noted here is still known after a
// restart.
void UpdateResConfig::setResVersion(const std::string& name, int version) {
    noteResVersion(name, version);
    save();
}

// Lowers the files to -1 so that the next comparison with a server index queues them again. This
// changes memory only; nothing is saved here.
void UpdateResConfig::markMissing(const std::vector<std::string>& names) {
    if (names.empty()) return;
    // Must come before the loop, because `noteResVersion` copies this number into the document.
    m_cfgVersion = -1;
    for (const std::string& name : names)
        noteResVersion(name, -1);
}

// Brings the map, the catalogue's load path and the document to the same version, and leaves
// saving to the caller.
void UpdateResConfig::noteResVersion(const std::string& name, int version) {
    {
        // The inner block releases the mutex before the catalogue and the document are changed.
        const std::lock_guard lock(m_versionsMutex);
        m_versions[name] = version;
    }
    redirect(name, version);

    JsonBuilderRef(m_document).set("v", m_cfgVersion);
    Json::Value& list = m_document["l"];
    // A document without "l" gets a null value from the line above, which becomes an empty list
    // here.
    if (!list.isArray()) list = Json::Value(Json::arrayValue);
    bool listed = false;
    // There is no early exit, so duplicate rows of a name all get the new version.
    for (Json::Value& entry : list) {
        if (JsonUtil::GetWithDefault<std::string>(entry, "name", "") != name) continue;
        JsonBuilderRef(entry).set("v", version);
        listed = true;
    }
    if (!listed) {
        // A file that is new on the server: unlisted, it would be unknown after the next start.
        const auto download = std::find_if(m_downloads.begin(), m_downloads.end(),
                                           [&name](const UpdateResInfo& info) { return info.name == name; });
        // A file that is not among the downloads either is listed with size 0.
        const unsigned size = download == m_downloads.end() ? 0 : download->size;
        list.append(JsonBuilder().set("name", name).set("v", version).set("fsize", size).build());
    }
}
