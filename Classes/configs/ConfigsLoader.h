#pragma once

#include <map>
#include <string>

/// Reads the game's tables from the files "configs/*.conf", each a zlib or gzip stream of a JSON document
/// with a version "v". Which file fills which table is the list in the .cpp.
///
/// The files lie in the writable folder, where the login puts newer ones; what is missing there, or broken,
/// comes from the package.
class ConfigsLoader {
public:
    /// The server's tables are the package's own, whatever a game has stored.
    enum class From { StoredCopies, PackageOnly };

    /// Fills every table. Files without sound content leave theirs empty, and a line in the log.
    explicit ConfigsLoader(From from = From::StoredCopies);

    /// Fills the table of one file again, from the file's new content. False, with nothing changed, when
    /// there is no such file or the content is broken.
    bool loadConfig(const std::string& path, const std::string& content);

    /// The version of each file, by its path. (Class skins have none: they come with the resources.)
    std::map<std::string, int> versions;
};
