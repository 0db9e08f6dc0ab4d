#pragma once

#include "net/FrameStream.h"
#include "server/Fault.h"
#include "server/GameWorld.h"

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <list>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

/// A game server for this machine alone: it listens on the loopback address only.
///
/// Runs on a thread of its own from its construction to its destruction. All functions are for any thread.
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

    /// Throws std::system_error when the port is taken.
    explicit LocalServer(const Options& options);
    ~LocalServer();
    LocalServer(const LocalServer&) = delete;

    /// As "host:port".
    [[nodiscard]] std::string getAddress();
    /// An account with a password, for the login by name.
    void addAccount(const std::string& name, const std::string& password);
    /// Sends a push to a player who is connected.
    void push(unsigned uid, int command, const Json::Value& body);
    /// Replaces all faults; they hit replies from now on.
    void setFaults(std::vector<Fault> faults);
    /// Ends all connections, as a restart of the server would.
    void closeConnections();
    /// Commands that nobody handles yet (they are answered with success), and how often each came.
    [[nodiscard]] std::map<int, int> getUnhandled();

private:
    struct Delayed {
        std::int64_t due;
        std::string bytes;
    };
    struct Connection {
        FrameStream stream;
        /// Who sent the last request; 0 for the account server's part.
        unsigned uid = 0;
        std::vector<Delayed> delayed;
        /// Ends as soon as everything has been sent.
        bool isEnding = false;
    };

    void run();
    void accept();
    /// False when the connection has ended.
    [[nodiscard]] bool serve(Connection& connection, short events);
    void reply(Connection& connection, NetFrame frame);
    void sendPushes();
    [[nodiscard]] int getPollTime() const;
    void wake();

    Socket m_listener;
    Socket m_wake;
    std::atomic<bool> m_running{true};

    /// Guards what follows.
    std::mutex m_lock;
    GameWorld m_world;
    std::list<Connection> m_connections;
    std::vector<Fault> m_faults;
    int m_replies = 0;

    std::thread m_thread;
};
