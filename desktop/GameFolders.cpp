/*
 * Chooses where the game finds its package and where it writes, and hands these paths to
 * engine::Files. The files lie in the user's folders, or with `fresh` all under one temporary
 * folder. A lock on a file in the game's folder is held as long as the object lives and keeps a
 * second game out.
 */
#include "desktop/GameFolders.h"

#include "Classes/configs/UpdateResConfig.h"
#include "engine/data/Files.h"

#include <cstdlib>
#include <iostream>
#include <stdexcept>
#include <sys/file.h>

namespace {

namespace fs = std::filesystem;

/// A folder that belongs to this user: the environment's, or one in their home.
fs::path userFolder(const char* variable, const char* inHome) {
    const char* set = std::getenv(variable);
    const char* home = std::getenv("HOME");
    // An empty variable counts as unset, and without HOME the path starts at the current folder.
    return set && *set ? fs::path(set) : fs::path(home ? home : ".") / inHome;
}

}  // namespace

GameFolders::GameFolders(bool fresh, bool prepared) {
    engine::Files::setPackagePath(findPackage());

    if (fresh) m_temporary.emplace();
    const fs::path data = fresh ? m_temporary->path() : userFolder("XDG_DATA_HOME", ".local/share");
    m_players = data / "brackenfray-server";
    m_keyFile = fresh ? data / "key" : userFolder("XDG_CONFIG_HOME", ".config") / "brackenfray/key";

    const fs::path saved = data / "brackenfray";
    const fs::path device = prepared ? saved / "prepared" : saved;
    std::error_code failed;
    fs::create_directories(device, failed);
    if (failed) std::cerr << device.string() << ": " << failed.message() << "\n";
    // The folder exists by now if it could be made, since the device's folder is the same one or
    // lies in it.
    lock(saved);  // both devices play on the same server's files
    engine::Files::setWritablePath(device);
}

fs::path GameFolders::findPackage() {
    // Goes by the running program and not by the current folder: /a/bin/game leads to /a/package.
    const fs::path package = fs::read_symlink("/proc/self/exe").parent_path().parent_path() / "package";
    if (!fs::exists(package / UpdateResConfig::getFileName()))
        throw std::runtime_error("the game's package is not in " + package.string() + "; ./run builds it");
    return package;
}

void GameFolders::lock(const fs::path& folder) {
    // In a folder that cannot be written, two games do each other no harm.
    m_lock.reset(std::fopen((folder / "lock").c_str(), "ae"));
    // LOCK_NB returns at once instead of waiting. Only EWOULDBLOCK means that another holds the
    // lock; other failures are let pass.
    if (m_lock && flock(fileno(m_lock.get()), LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        throw std::runtime_error("another game is using " + folder.string() +
                                 "; end it, or start with --fresh");
}
