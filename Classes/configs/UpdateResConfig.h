#pragma once

#include <json/value.h>
#include <map>
#include <mutex>
#include <string>
#include <vector>

/// One file to download.
struct UpdateResInfo {
    std::string name;
    int version = 0;
    unsigned size = 0;  ///< bytes
    unsigned cost = 0;  ///< its share of the update's progress
};

/// The resource index "index.dat": which packaged files newer copies can replace, with a version for each and
/// one for the whole set. The copy in the writable folder is the live one; every change saves it.
class UpdateResConfig {
public:
    static UpdateResConfig _instance;

    [[nodiscard]] static const char* getFileName() { return "index.dat"; }

    /// The packaged index is compressed, the live one is not. A file that cannot be read changes nothing.
    /// False when it is missing or no index.
    bool loadFromFile(const std::string& path, bool compressed);
    /// Null when the data is no compressed document.
    [[nodiscard]] static Json::Value loadFromCompressedData(const void* data, std::size_t length);

    /// Takes over an index: a local one as a whole; of one that the server sent (`update`) only the list of
    /// what is newer there. Names that would lead out of the game's folders are left out.
    void fromJson(const Json::Value& document, bool update);
    bool save() const;

    [[nodiscard]] int getCfgVersion() const { return m_cfgVersion; }
    void setCfgVersion(int version);
    /// The update is complete: the live index now has the version of the server's.
    void updateCfgVersion() { setCfgVersion(m_newestVersion); }

    /// -1 when the file is not in the index; 0 when the server has it and we have not got it yet. Any thread:
    /// resources are read on several.
    [[nodiscard]] int getResVersion(const std::string& name) const;
    /// The file has come: it is read from its new copy at once.
    void setResVersion(const std::string& name, int version);
    [[nodiscard]] const std::map<std::string, int>& getResVersionMap() const { return m_versions; }
    /// These files are not in the writable folder: the next update fetches them, and until then the packaged
    /// ones serve. Does not save.
    void markMissing(const std::vector<std::string>& names);

    /// What the last index from the server asks to download.
    [[nodiscard]] const std::vector<UpdateResInfo>& getUpdataResInfo() const { return m_downloads; }
    void setUpdataResInfo(std::vector<UpdateResInfo> downloads) { m_downloads = std::move(downloads); }

private:
    /// Changes the versions, the document and where the file is read, but does not save.
    void noteResVersion(const std::string& name, int version);

    int m_cfgVersion = 0;
    mutable std::mutex m_versionsMutex;
    std::map<std::string, int> m_versions;
    std::vector<UpdateResInfo> m_downloads;
    int m_newestVersion = 0;
    Json::Value m_document;  ///< the live index as it is saved
};
