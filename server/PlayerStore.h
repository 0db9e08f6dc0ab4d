#pragma once

#include "net/Socket.h"
#include "server/Player.h"

#include <filesystem>
#include <functional>
#include <map>
#include <string>

/// All players, each in a file of his own.
class PlayerStore {
public:
    /// Reads the folder, which is made when it is missing, and moves the time on to where its players have
    /// been. Throws std::runtime_error when another server uses it or a file in it is damaged: its owner
    /// would silently begin anew.
    explicit PlayerStore(std::filesystem::path folder);

    /// Null when there is none. Players stay where they are.
    [[nodiscard]] const Player* find(unsigned uid) const;
    [[nodiscard]] const Player* findIf(const std::function<bool(const Player&)>& matches) const;
    [[nodiscard]] const Player* findByAccount(const std::string& name) const;

    /// A new player without a hero; without a password his device logs him in. Throws std::runtime_error when
    /// he cannot be written.
    const Player& create(const std::string& account, const std::string& passwordHex);
    /// Those below are the neighbours'.
    static constexpr unsigned kLeastUid = 1001;
    /// The next player's when there is none yet; the others' follow.
    void setFirstUid(unsigned uid) { m_firstUid = uid; }
    /// Replaces the player and his file. False, with both as they were, when it cannot be written.
    [[nodiscard]] bool save(const Player& player);

    /// How far the server's clock is ahead of the machine's.
    [[nodiscard]] Seconds getTimeAhead() const { return m_timeAhead; }
    void setTimeAhead(Seconds seconds);

    /// Without the wait, saving is much faster, and a failure of the power may break a file.
    void setWaitsForDisk(bool waits) { m_waitsForDisk = waits; }

private:
    [[nodiscard]] bool write(const std::string& name, const std::string& text) const;

    std::filesystem::path m_folder;
    /// The folder's descriptor, which holds the lock.
    Socket m_lock;
    std::map<unsigned, Player> m_players;
    unsigned m_firstUid = kLeastUid;
    Seconds m_timeAhead = 0;
    bool m_waitsForDisk = true;
};
