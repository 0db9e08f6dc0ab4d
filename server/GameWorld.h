#pragma once

#include "net/CryptStep.h"
#include "net/NetFrame.h"
#include "server/PlayerStore.h"

#include <filesystem>
#include <map>
#include <string>
#include <utility>
#include <vector>

/// The game as the server knows it: who has logged in, what the players own, and the answer to every command.
/// Knows nothing of sockets.
class GameWorld {
public:
    /// `files` is what clients can download: a package folder, or empty for none.
    GameWorld(const std::filesystem::path& players, std::filesystem::path files);

    /// Where clients reach the server, as "host:port".
    void setAddress(std::string address) { m_address = std::move(address); }
    [[nodiscard]] const std::string& getAddress() const { return m_address; }
    [[nodiscard]] const std::filesystem::path& getFiles() const { return m_files; }
    [[nodiscard]] PlayerStore& getPlayers() { return m_players; }

    /// Every request gets an answer.
    [[nodiscard]] NetFrame answer(const NetFrame& request);

    /// Tells a player something that he has not asked for. Lost when he is not connected.
    void push(unsigned uid, int command, const Json::Value& body);
    struct Push {
        unsigned uid;
        NetFrame frame;
    };
    [[nodiscard]] std::vector<Push> takePushes() { return std::exchange(m_pushes, {}); }

    /// Begins a session; it lasts until the player's next one, on whatever connections.
    void openSession(unsigned uid, CryptStep keys) { m_sessions[uid] = std::move(keys); }
    [[nodiscard]] const CryptStep& getKeys(unsigned uid) const { return m_sessions.at(uid); }

    /// Commands that came and have no handler, and how often each.
    [[nodiscard]] const std::map<int, int>& getUnhandled() const { return m_unhandled; }

private:
    PlayerStore m_players;
    std::filesystem::path m_files;
    std::string m_address;
    std::map<unsigned, CryptStep> m_sessions;
    std::vector<Push> m_pushes;
    std::map<int, int> m_unhandled;
};
