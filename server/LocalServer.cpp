/*
 * Serves a `GameWorld` over TCP on the loopback address, driven by calls of `pump`. A round sends
 * what is due, polls, reads frames into each connection's queue, answers them and sends again.
 * `answer` asks the world, or a fault in its place, and `reply` applies the remaining faults to
 * the bytes. Connections are only marked as lost or ending along the way; `send` alone removes
 * them.
 */
#include "server/LocalServer.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/Error.h"
#include "net/Passwd.h"
#include "net/Requests.h"

#include <algorithm>
#include <cerrno>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <system_error>

namespace {

/// A client that lets this many bytes of replies pile up is not listened to until it has read them.
constexpr std::size_t kMaxUnsent = 1 << 20;
/// Milliseconds without accepting when the descriptors have run out, unless a connection ends before.
constexpr int kAcceptPause = 1000;

std::int64_t getMilliseconds() {
    return engine::Clock::get().steadyMilliseconds();
}

// To be called straight after the failed call, before another one can change `errno`.
[[noreturn]] void fail(const char* what) {
    throw std::system_error(errno, std::generic_category(), what);
}

const char* nameOf(Fault::Kind mishap) {
    return mishap == Fault::Kind::Error ? "refused" : mishap == Fault::Kind::Delay ? "delayed" : "dropped";
}

/// Anybody can write a uid into a frame; only the keys show that it is his. Of the commands below 300, which
/// travel in the clear, only the login carries a key.
bool provesUid(const NetFrame& request, const NetFrame& reply) {
    // From 300 on even a refusal proves the uid, as long as it is not "logged out". A login has to
    // succeed, and the other commands below 300 prove nothing.
    const int result = static_cast<int>(reply.subject);
    return request.command == Requests::kLogIn ? result == 0
                                               : request.command >= 300 && result != Error::LoggedOut;
}

}  // namespace

LocalServer::LocalServer(const Options& options)
    : m_listener(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)),
      m_world(options.players, options.files) {
    if (!m_listener) fail("socket");
    const int on = 1;
    // Lets a restarted server bind its port again while old connections still linger in the
    // kernel.
    setsockopt(m_listener.get(), SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<std::uint16_t>(options.port));
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    socklen_t length = sizeof address;
    if (bind(m_listener.get(), generic, length) != 0) fail("bind");
    if (listen(m_listener.get(), SOMAXCONN) != 0) fail("listen");
    // With port 0 the system picks a free one. This call writes the real port into `address`, from
    // which the line below takes it.
    if (getsockname(m_listener.get(), generic, &length) != 0) fail("getsockname");
    m_world.setAddress("127.0.0.1:" + std::to_string(ntohs(address.sin_port)));
}

void LocalServer::addAccount(const std::string& name, const std::string& password) {
    m_world.getPlayers().create(name, Passwd::fromRaw(password).getHex());
}

// Counting starts afresh, so a fault with `every` 3 hits the third, sixth and ninth reply from
// here on.
void LocalServer::setFaults(std::vector<Fault> faults) {
    m_faults = std::move(faults);
    m_replies = 0;
}

// Only marks them. Requests still queued are then discarded unanswered, and `send` closes each
// connection once its unsent and delayed replies are out.
void LocalServer::closeConnections() {
    for (Connection& connection : m_connections)
        connection.isEnding = true;
}

// True for replies that a fault has dropped as well as for those still waiting out a delay.
bool LocalServer::isWithholding(int sequence) const {
    const auto number = static_cast<std::uint32_t>(sequence);
    return std::ranges::any_of(m_connections, [number](const Connection& each) {
        return each.dropped.contains(number) ||
               std::ranges::count(each.delayed, number, &Delayed::sequence) > 0;
    });
}

void LocalServer::pump(int milliseconds) {
    // Pushes and delayed replies that became due between two calls go out before the poll can
    // sleep.
    send();
    // A negative descriptor is passed over.
    std::vector<pollfd> polls{{getMilliseconds() < m_acceptsFrom ? -1 : m_listener.get(), POLLIN, 0}};
    for (const Connection& connection : m_connections) {
        // After `serve`, requests are left over only when too many bytes are unsent. Such a
        // connection is polled for writing alone, so its client cannot pile up more.
        const bool isBehind = !connection.requests.empty();
        const int events = isBehind ? POLLOUT : connection.stream.hasUnsent() ? POLLIN | POLLOUT : POLLIN;
        polls.push_back({connection.stream.getDescriptor(), static_cast<short>(events), 0});
    }
    poll(polls.data(), polls.size(), getPollTime(milliseconds));

    // Polls and connections run in step, with the listener in front. `accept` has to wait until
    // after the loop, since it appends a connection that has no poll entry.
    auto polled = polls.begin() + 1;
    for (Connection& connection : m_connections) {
        // Errors and hang-ups are reported unasked; they lead to a read too, which finds out that
        // the connection has ended.
        if ((polled++)->revents & ~POLLOUT) receive(connection);
        // Also without new input: requests held back earlier can go on when enough bytes have
        // left.
        serve(connection);
    }
    if (polls.front().revents != 0) accept();
    send();
}

void LocalServer::accept() {
    Socket socket(accept4(m_listener.get(), nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC));
    if (socket) {
        m_connections.emplace_back().stream.setSocket(std::move(socket));
    } else if (errno == EMFILE || errno == ENFILE) {
        // The waiting connection keeps the listener readable, so without a pause each poll would
        // return at once and the loop would spin.
        m_acceptsFrom = getMilliseconds() + kAcceptPause;
    }
}

void LocalServer::receive(Connection& connection) {
    std::vector<NetFrame> frames;
    // Frames that came before the end are still queued and served in this round; `send` tries one
    // last flush before it removes the connection.
    connection.isLost = connection.stream.receive(frames) != FrameStream::Received::Fine;
    std::ranges::move(frames, std::back_inserter(connection.requests));
}

void LocalServer::serve(Connection& connection) {
    // One read can bring thousands of requests, so the limit holds between them.
    while (!connection.requests.empty() && connection.stream.countUnsent() < kMaxUnsent) {
        if (!connection.isEnding) answer(connection, connection.requests.front());
        connection.requests.pop_front();
    }
}

void LocalServer::answer(Connection& connection, const NetFrame& request) {
    ++m_replies;
    std::vector<Fault> faults = m_faults;
    // The count runs over the replies to all commands. "delay:200:2:303" therefore hits a 303 only
    // when it falls on an even number, not every second 303.
    std::erase_if(faults, [&](const Fault& fault) {
        return m_replies % fault.every != 0 || (fault.command != 0 && fault.command != request.command);
    });
    if (const auto mishap = m_mishaps ? m_mishaps->draw(request.command) : std::nullopt) {
        engine::Log::line("server: command %d is %s (%d)", request.command, nameOf(mishap->kind),
                          mishap->amount);
        faults.push_back(*mishap);
    }

    NetFrame frame{.command = request.command, .sequence = request.sequence};
    // The world never sees such a request, so nothing changes in the game. The first error in the
    // list wins.
    if (const auto error = std::ranges::find(faults, Fault::Kind::Error, &Fault::kind);
        error != faults.end()) {
        frame.subject = static_cast<std::uint32_t>(error->amount);
    } else {
        frame = m_world.answer(request);
        if (provesUid(request, frame)) connection.uid = request.subject;
    }
    reply(connection, frame, faults);
}

// Faults act in list order on the same bytes: a flood after a cut still adds its frames, and a
// drop discards everything at once. Several delays add up, 200 and 300 to 500 milliseconds.
void LocalServer::reply(Connection& connection, const NetFrame& frame, const std::vector<Fault>& faults) {
    std::string bytes = frame.toBytes();
    int delay = 0;
    for (const Fault& fault : faults) {
        // A negative amount would become a huge size in the cast.
        const auto amount = static_cast<std::size_t>(std::max(fault.amount, 0));
        switch (fault.kind) {
            case Fault::Kind::Delay:
                delay += fault.amount;
                break;
            case Fault::Kind::Drop:
                connection.dropped.insert(frame.sequence);
                return;
            case Fault::Kind::Cut:
                bytes.resize(std::min(bytes.size(), amount));
                // From now on the connection's further requests are discarded, and it closes when
                // the shortened reply is out.
                connection.isEnding = true;
                break;
            case Fault::Kind::Damage:
                // The mask is not zero, so the byte is sure to change. An amount past the end
                // leaves the reply whole.
                if (amount < bytes.size()) bytes[amount] = static_cast<char>(bytes[amount] ^ 0x55);
                break;
            case Fault::Kind::Flood:
                for (std::size_t i = 0; i < amount; ++i)
                    bytes += NetFrame{.command = Pushes::kUnused}.toBytes();
                break;
            case Fault::Kind::Error:
                break;
        }
    }
    if (delay > 0) {
        connection.delayed.push_back({getMilliseconds() + delay, frame.sequence, std::move(bytes)});
    } else {
        connection.stream.append(bytes);
    }
}

// Runs from `send`, after `serve` has appended the replies, so a push follows the reply of the
// command that caused it, unless that reply is delayed. Pushes for a uid without a connection are
// dropped.
void LocalServer::queuePushes() {
    for (const GameWorld::Push& push : m_world.takePushes()) {
        // The newest connection is the one that the player listens on.
        const auto found = std::find_if(m_connections.rbegin(), m_connections.rend(),
                                        [&](const Connection& each) { return each.uid == push.uid; });
        if (found == m_connections.rend()) continue;
        found->stream.append(push.frame.toBytes());
        ++m_pushesSent;
    }
}

void LocalServer::send() {
    queuePushes();
    const std::int64_t now = getMilliseconds();
    const auto ended = std::erase_if(m_connections, [now](Connection& connection) {
        // Due replies must join the stream before the flush below. Those due in the same round
        // leave in the order in which they were queued.
        std::erase_if(connection.delayed, [&](const Delayed& each) {
            if (each.due > now) return false;
            connection.stream.append(each.bytes);
            return true;
        });
        if (!connection.stream.flush() || connection.isLost) return true;
        return connection.isEnding && !connection.stream.hasUnsent() && connection.delayed.empty();
    });
    // A closed connection has freed a descriptor, so accepting need not wait for the pause to end.
    if (ended > 0) m_acceptsFrom = 0;
}

// Shortens the sleep to the next delayed reply: with 100 allowed and one due in 30 it gives 30,
// with one overdue 0. `longest` must not be negative, as `clamp` needs its bounds in order.
int LocalServer::getPollTime(int longest) const {
    std::int64_t time = longest;
    const std::int64_t now = getMilliseconds();
    for (const Connection& connection : m_connections) {
        for (const Delayed& each : connection.delayed)
            time = std::clamp<std::int64_t>(each.due - now, 0, time);
    }
    return static_cast<int>(time);
}
