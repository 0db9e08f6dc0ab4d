#pragma once

#include "driver/TemporaryFolder.h"

#include <cstdio>
#include <filesystem>
#include <memory>
#include <optional>

/// Where the desktop program finds and keeps its files. No other game can use them while it lives.
class GameFolders {
public:
    /// Sets the paths of `engine::Files`. With `fresh`, all that is written goes to a temporary folder.
    /// With `prepared`, the game runs on a device of its own: a device remembers one guest, and nothing else
    /// leads to his game. Throws std::runtime_error, with one line for the player, without a package and for
    /// a folder in use.
    explicit GameFolders(bool fresh, bool prepared = false);

    /// Beside the folder of the program. Throws std::runtime_error when it is not there.
    [[nodiscard]] static std::filesystem::path findPackage();
    /// For the game's own server.
    [[nodiscard]] const std::filesystem::path& getPlayers() const { return m_players; }
    [[nodiscard]] const std::filesystem::path& getKeyFile() const { return m_keyFile; }

private:
    void lock(const std::filesystem::path& folder);

    std::optional<TemporaryFolder> m_temporary;
    std::filesystem::path m_players;
    std::filesystem::path m_keyFile;
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> m_lock{nullptr, std::fclose};
};
