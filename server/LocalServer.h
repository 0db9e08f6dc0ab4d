#pragma once

#include "net/FrameStream.h"
#include "server/Fault.h"
#include "server/GameWorld.h"
#include "server/Mishaps.h"

#include <cstdint>
#include <deque>
#include <filesystem>
#include <list>
#include <map>
#include <set>
#include <vector>

/// A game server for this machine alone: it listens on the loopback address only.
///
/// It has no thread and works only inside `pump`. So in the game's process its handlers run between the
/// frames, and may read the same tables.
class LocalServer {
public:
    struct Options {
        /// Where the players' games are kept; made when missing.
        std::filesystem::path players;
        /// The package whose files clients can fetch; empty for none.
        std::filesystem::path files;
        /// 0 takes any free one.
        int port = 0;
    };

    /// Throws std::runtime_error when the port is taken or the players' folder cannot be used.
    explicit LocalServer(const Options& options);
    LocalServer(const LocalServer&) = delete;

    /// Answers what has arrived and sends what is due. With nothing to do it waits so long for something.
    void pump(int milliseconds = 0);

    [[nodiscard]] GameWorld& getWorld() { return m_world; }
    /// As "host:port".
    [[nodiscard]] const std::string& getAddress() const { return m_world.getAddress(); }
    /// An account with a password, for the login by name.
    void addAccount(const std::string& name, const std::string& password);
    /// Sends a push to a player who is connected.
    void push(unsigned uid, int command, const Json::Value& body) { m_world.push(uid, command, body); }
    /// Commands that nobody handles, and how often each came.
    [[nodiscard]] const std::map<int, int>& getUnhandled() const { return m_world.getUnhandled(); }

    // --- What goes wrong on purpose ---
    /// Replaces all faults; they hit replies from now on.
    void setFaults(std::vector<Fault> faults);
    void addFault(const Fault& fault) { m_faults.push_back(fault); }
    /// Besides those, faults by chance; none ends them.
    void setMishaps(std::optional<Mishaps> mishaps) { m_mishaps = std::move(mishaps); }
    /// Ends all connections, as a restart of the server would.
    void closeConnections();

    // --- For a client in the same process that waits until all has arrived ---
    /// A fault has dropped the reply with this sequence number, or still delays it.
    [[nodiscard]] bool isWithholding(int sequence) const;
    /// To all players, since the start.
    [[nodiscard]] int getPushesSent() const { return m_pushesSent; }

private:
    struct Delayed {
        /// On the steady clock.
        std::int64_t due;
        std::uint32_t sequence;
        std::string bytes;
    };
    struct Connection {
        FrameStream stream;
        /// Who has last proved to be at its other end, or 0.
        unsigned uid = 0;
        /// Received and not yet answered.
        std::deque<NetFrame> requests;
        std::vector<Delayed> delayed;
        std::set<std::uint32_t> dropped;
        /// Ends as soon as everything has been sent.
        bool isEnding = false;
        bool isLost = false;
    };

    void accept();
    void receive(Connection& connection);
    void serve(Connection& connection);
    void answer(Connection& connection, const NetFrame& request);
    /// `faults` are those that hit this reply.
    void reply(Connection& connection, const NetFrame& frame, const std::vector<Fault>& faults);
    void queuePushes();
    /// Sends what is due, and removes the connections that have ended.
    void send();
    [[nodiscard]] int getPollTime(int longest) const;

    Socket m_listener;
    /// On the steady clock; lies ahead while the process has no descriptor for another connection.
    std::int64_t m_acceptsFrom = 0;
    GameWorld m_world;
    std::list<Connection> m_connections;
    std::vector<Fault> m_faults;
    std::optional<Mishaps> m_mishaps;
    int m_replies = 0;
    int m_pushesSent = 0;
};
