#pragma once

#include "net/CryptStep.h"
#include "net/NetFrame.h"
#include "server/ClientView.h"
#include "server/Dice.h"
#include "server/PlayerStore.h"

#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

struct Command;

/// The game as the server knows it: who has logged in, what the players own, and the answer to every command.
/// Knows nothing of sockets.
///
/// A command happens whole or not at all, and is saved before it is confirmed. The rules read the game's
/// tables, which must be loaded before a player has a hero, and on the thread that asks here.
class GameWorld {
public:
    /// `files` is what clients can download: a package folder, or empty for none. Throws what `PlayerStore`
    /// does.
    GameWorld(const std::filesystem::path& players, std::filesystem::path files);

    /// Where clients reach the server, as "host:port".
    void setAddress(std::string address) { m_address = std::move(address); }
    [[nodiscard]] const std::string& getAddress() const { return m_address; }
    [[nodiscard]] const std::filesystem::path& getFiles() const { return m_files; }
    [[nodiscard]] PlayerStore& getPlayers() { return m_players; }

    /// Every request gets an answer. Above 200, any other than "logged out" shows that the sender holds the
    /// keys of the player in the request's header.
    [[nodiscard]] NetFrame answer(const NetFrame& request);

    /// Tells a player something that he has not asked for. Lost when he is not connected.
    void push(unsigned uid, int command, const Json::Value& body);
    struct Push {
        unsigned uid;
        NetFrame frame;
    };
    [[nodiscard]] std::vector<Push> takePushes() { return std::exchange(m_pushes, {}); }

    /// Begins a session, which a login then opens; it lasts until the player's next one, on whatever
    /// connections.
    void openSession(unsigned uid, CryptStep keys) { m_sessions[uid] = {.keys = std::move(keys)}; }

    /// The server's time: that of `engine::Clock`, and what it has been moved by. It never goes back.
    [[nodiscard]] std::int64_t getMilliseconds();
    [[nodiscard]] Seconds getSeconds() { return getMilliseconds() / 1000; }
    /// Kept over a restart. A client learns of it when it next fetches its data; within one process,
    /// move `engine::Clock`.
    void moveTime(Seconds seconds) { m_players.setTimeAhead(m_players.getTimeAhead() + seconds); }
    /// Makes all that is drawn from now on repeatable.
    void setSeed(unsigned seed);

    /// Gives a device's account, which is made when it is missing, the game of a prepared player (see
    /// `PreparedPlayers.h`). Returns his uid, or 0 when there is no such preparation.
    unsigned preparePlayer(const std::string& account, const std::string& preparation);
    /// Changes a player from outside, with all that follows by the rules, and pushes it to his client. Throws
    /// std::runtime_error when there is no such player or he cannot be saved.
    void changePlayer(unsigned uid, const std::function<void(Player&)>& change);

    /// Commands that came and have no handler, and how often each.
    [[nodiscard]] const std::map<int, int>& getUnhandled() const { return m_unhandled; }
    /// Commands that were carried out, not refused. Whoever watches for one takes it out.
    [[nodiscard]] std::set<int>& getServed() { return m_served; }

private:
    struct Session {
        CryptStep keys{};
        bool isLoggedIn = false;
        ClientView view{};
    };

    /// `session` is null for the commands that come before there is one.
    [[nodiscard]] NetFrame dispatch(const NetFrame& request, const Json::Value& body, Session* session);
    [[nodiscard]] NetFrame play(const Command& command, const NetFrame& request, const Json::Value& body,
                                Session& session);
    void pushNews(const Player& player, ClientView& view);

    PlayerStore m_players;
    std::filesystem::path m_files;
    std::string m_address;
    Dice m_dice;
    /// What `engine::Clock` said last, and how far it has been set back since the start, in milliseconds.
    std::int64_t m_lastClock = 0;
    std::int64_t m_setBack = 0;
    std::map<unsigned, Session> m_sessions;
    std::vector<Push> m_pushes;
    std::map<int, int> m_unhandled;
    std::set<int> m_served;
};
