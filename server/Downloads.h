#pragma once

#include <filesystem>
#include <json/value.h>
#include <optional>
#include <string>

/// The files that clients can fetch: a package folder.
class Downloads {
public:
    /// With an empty path there are none.
    explicit Downloads(std::filesystem::path folder) : m_folder(std::move(folder)) {}

    /// A whole file; none when it is missing or its name leads out of the folder.
    [[nodiscard]] std::optional<std::string> read(const std::string& name) const;
    /// "v" of a packed JSON file; -1 when there is no such file.
    [[nodiscard]] int readVersion(const std::string& name) const;
    /// Those of the configuration files (name to version) that have another version here. It need not be a
    /// higher one: the packaged tables' follow from their content.
    [[nodiscard]] Json::Value findChanged(const Json::Value& versions) const;

private:
    std::filesystem::path m_folder;
};
