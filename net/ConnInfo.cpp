/*
 * Drives one non-blocking TCP connection through its states. The network thread takes turns
 * between `getPoll`, which starts connecting and names the events to wait for, and `handle`, which
 * completes the connection, receives and then sends. Frames may be appended from other threads
 * meanwhile, so `m_sendLock` guards the unsent bytes and the setting of the socket.
 */
#include "net/ConnInfo.h"

#include "engine/base/Clock.h"
#include "net/NetResponse.h"

#include <cerrno>
#include <memory>
#include <netdb.h>
#include <sys/socket.h>

namespace {

constexpr std::int64_t kConnectMilliseconds = 5000;

}  // namespace

void ConnInfo::append(std::string_view frame) {
    const std::scoped_lock lock(m_sendLock);
    m_stream.append(frame);
}

void ConnInfo::abandon() {
    const std::scoped_lock lock(m_sendLock);
    // Lingering for zero seconds makes the later close drop unsent bytes and reset the connection.
    // Nothing is closed here.
    const linger atOnce{.l_onoff = 1, .l_linger = 0};
    setsockopt(m_stream.getDescriptor(), SOL_SOCKET, SO_LINGER, &atOnce, sizeof atOnce);
}

pollfd ConnInfo::getPoll() {
    // Must come before the lock, because `connectServer` takes the same mutex, which is not
    // recursive. If it fails, the state stays `NotConnected` and `handle` reports that.
    if (m_state == State::NotConnected && connectServer()) m_state = State::Connecting;
    const std::scoped_lock lock(m_sendLock);
    // A socket turns writable when its connecting is decided. Later this is asked for only with
    // bytes to send, or the poll would return at once each time.
    const bool wantsToWrite = m_state == State::Connecting || m_stream.hasUnsent();
    return {m_stream.getDescriptor(), static_cast<short>(wantsToWrite ? POLLIN | POLLOUT : POLLIN), 0};
}

int ConnInfo::handle(short events, std::vector<NetFrame>& frames) {
    if (m_state == State::NotConnected) return Error::NoConnection;
    if (m_state == State::Connecting) {
        const int result = finishConnecting(events);
        // Once connected, it goes on below, so the same events also serve for receiving and the
        // waiting frames go out right away.
        if (result != 0 || m_state != State::Connected) return result;
    }
    // Replies that have arrived count, even when the server has closed the connection after them.
    if (events & ~POLLOUT) {
        // The mask lets POLLHUP and POLLERR through as well as POLLIN.
        switch (m_stream.receive(frames)) {
            case FrameStream::Received::Fine:
                break;
            case FrameStream::Received::Lost:
                return Error::ConnectionLost;
            case FrameStream::Received::Broken:
                return Error::TimeOut;
        }
    }
    // Locked only now, so that receiving does not hold up `append`.
    const std::scoped_lock lock(m_sendLock);
    if (!m_stream.flush()) return Error::ConnectionLost;
    return 0;
}

/// Only looking up a host name can block here.
bool ConnInfo::connectServer() {
    addrinfo wanted{};
    wanted.ai_family = AF_INET;
    wanted.ai_socktype = SOCK_STREAM;
    addrinfo* found = nullptr;
    if (getaddrinfo(m_address.host.c_str(), std::to_string(m_address.port).c_str(), &wanted, &found) != 0) {
        return false;
    }
    const std::unique_ptr<addrinfo, void (*)(addrinfo*)> holder(found, freeaddrinfo);
    Socket socket(::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0));
    if (!socket) return false;
    // EINPROGRESS is the usual answer of a non-blocking connect; `finishConnecting` learns the
    // outcome.
    if (connect(socket.get(), found->ai_addr, found->ai_addrlen) != 0 && errno != EINPROGRESS) return false;
    m_connectStart = engine::Clock::get().steadyMilliseconds();
    const std::scoped_lock lock(m_sendLock);
    m_stream.setSocket(std::move(socket));
    return true;
}

int ConnInfo::finishConnecting(short events) {
    // No events means that the poll brought no news: after 4999 ms it waits on, at 5000 it gives
    // up.
    if (events == 0) {
        const std::int64_t waited = engine::Clock::get().steadyMilliseconds() - m_connectStart;
        if (waited >= kConnectMilliseconds) return Error::NoConnection;
        return 0;
    }
    int error = 0;
    socklen_t length = sizeof error;
    // A writable socket may also have failed to connect; SO_ERROR tells which.
    if (getsockopt(m_stream.getDescriptor(), SOL_SOCKET, SO_ERROR, &error, &length) != 0 || error != 0) {
        return Error::NoConnection;
    }
    m_state = State::Connected;
    return 0;
}
