#include "server/LocalServer.h"

#include "net/NetConfig.h"
#include "net/Passwd.h"

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <netinet/in.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <system_error>

namespace {

constexpr int kHarmlessPush = 60005;

/// The machine's own: a test may have stopped the game's clock.
std::int64_t getMilliseconds() {
    using namespace std::chrono;
    return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

[[noreturn]] void fail(const char* what) {
    throw std::system_error(errno, std::generic_category(), what);
}

}  // namespace

LocalServer::LocalServer(const Options& options)
    : m_listener(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)),
      m_wake(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)),
      m_world(options.players, options.files) {
    if (!m_listener || !m_wake) fail("socket");
    const int on = 1;
    setsockopt(m_listener.get(), SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<std::uint16_t>(options.port));
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    socklen_t length = sizeof address;
    if (bind(m_listener.get(), generic, length) != 0) fail("bind");
    if (listen(m_listener.get(), SOMAXCONN) != 0) fail("listen");
    if (getsockname(m_listener.get(), generic, &length) != 0) fail("getsockname");
    m_world.setAddress("127.0.0.1:" + std::to_string(ntohs(address.sin_port)));
    m_thread = std::thread(&LocalServer::run, this);
}

LocalServer::~LocalServer() {
    m_running = false;
    wake();
    m_thread.join();
}

std::string LocalServer::getAddress() {
    const std::scoped_lock lock(m_lock);
    return m_world.getAddress();
}

void LocalServer::addAccount(const std::string& name, const std::string& password) {
    const std::scoped_lock lock(m_lock);
    m_world.getPlayers().create(name, Passwd::fromRaw(password).getHex());
}

void LocalServer::push(unsigned uid, int command, const Json::Value& body) {
    const std::scoped_lock lock(m_lock);
    m_world.push(uid, command, body);
    wake();
}

void LocalServer::setFaults(std::vector<Fault> faults) {
    const std::scoped_lock lock(m_lock);
    m_faults = std::move(faults);
    m_replies = 0;
}

void LocalServer::closeConnections() {
    const std::scoped_lock lock(m_lock);
    for (Connection& connection : m_connections)
        connection.isEnding = true;
    wake();
}

std::map<int, int> LocalServer::getUnhandled() {
    const std::scoped_lock lock(m_lock);
    return m_world.getUnhandled();
}

void LocalServer::wake() {
    eventfd_write(m_wake.get(), 1);
}

void LocalServer::run() {
    while (m_running) {
        std::vector<pollfd> polls{{m_wake.get(), POLLIN, 0}, {m_listener.get(), POLLIN, 0}};
        int time;
        {
            const std::scoped_lock lock(m_lock);
            for (const Connection& connection : m_connections) {
                const bool wantsToWrite = connection.stream.hasUnsent();
                polls.push_back({connection.stream.getDescriptor(),
                                 static_cast<short>(wantsToWrite ? POLLIN | POLLOUT : POLLIN), 0});
            }
            time = getPollTime();
        }
        poll(polls.data(), polls.size(), time);
        eventfd_t wakes;
        eventfd_read(m_wake.get(), &wakes);

        // Only this thread adds and removes connections, so they still are those of the list above.
        const std::scoped_lock lock(m_lock);
        auto events = polls.begin() + 2;
        std::erase_if(m_connections, [&](Connection& each) { return !serve(each, (events++)->revents); });
        if (polls[1].revents != 0) accept();
        sendPushes();
    }
}

void LocalServer::accept() {
    Socket socket(accept4(m_listener.get(), nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC));
    if (socket) m_connections.emplace_back().stream.setSocket(std::move(socket));
}

bool LocalServer::serve(Connection& connection, short events) {
    const std::int64_t now = getMilliseconds();
    std::erase_if(connection.delayed, [&](const Delayed& each) {
        if (each.due > now) return false;
        connection.stream.append(each.bytes);
        return true;
    });
    if (events & ~POLLOUT) {
        std::vector<NetFrame> frames;
        const FrameStream::Received received = connection.stream.receive(frames);
        for (const NetFrame& frame : frames) {
            if (NetConfig::cmdToChanel(frame.command) != 0) connection.uid = frame.subject;
            reply(connection, m_world.answer(frame));
        }
        if (received != FrameStream::Received::Fine) return false;
    }
    if (!connection.stream.flush()) return false;
    return !connection.isEnding || connection.stream.hasUnsent() || !connection.delayed.empty();
}

void LocalServer::reply(Connection& connection, NetFrame frame) {
    if (connection.isEnding) return;
    ++m_replies;
    const auto hits = [&](const Fault& fault) {
        return m_replies % fault.every == 0 && (fault.command == 0 || fault.command == frame.command);
    };
    for (const Fault& fault : m_faults) {
        if (fault.kind != Fault::Kind::Error || !hits(fault)) continue;
        frame.subject = static_cast<std::uint32_t>(fault.amount);
        frame.body.clear();
    }
    std::string bytes = frame.toBytes();
    int delay = 0;
    for (const Fault& fault : m_faults) {
        if (!hits(fault)) continue;
        const auto amount = static_cast<std::size_t>(std::max(fault.amount, 0));
        switch (fault.kind) {
            case Fault::Kind::Delay:
                delay += fault.amount;
                break;
            case Fault::Kind::Drop:
                return;
            case Fault::Kind::Cut:
                bytes.resize(std::min(bytes.size(), amount));
                connection.isEnding = true;
                break;
            case Fault::Kind::Damage:
                if (amount < bytes.size()) bytes[amount] = static_cast<char>(bytes[amount] ^ 0x55);
                break;
            case Fault::Kind::Flood:
                for (std::size_t i = 0; i < amount; ++i)
                    bytes += NetFrame{.command = kHarmlessPush}.toBytes();
                break;
            case Fault::Kind::Error:
                break;
        }
    }
    if (delay > 0) {
        connection.delayed.push_back({getMilliseconds() + delay, std::move(bytes)});
    } else {
        connection.stream.append(bytes);
    }
}

void LocalServer::sendPushes() {
    for (const GameWorld::Push& push : m_world.takePushes()) {
        // The newest connection is the one that the player listens on.
        const auto found = std::find_if(m_connections.rbegin(), m_connections.rend(),
                                        [&](const Connection& each) { return each.uid == push.uid; });
        if (found != m_connections.rend()) found->stream.append(push.frame.toBytes());
    }
}

int LocalServer::getPollTime() const {
    std::int64_t time = -1;
    const std::int64_t now = getMilliseconds();
    for (const Connection& connection : m_connections) {
        for (const Delayed& each : connection.delayed) {
            const std::int64_t left = std::max<std::int64_t>(each.due - now, 0);
            time = time < 0 ? left : std::min(time, left);
        }
    }
    return static_cast<int>(time);
}
