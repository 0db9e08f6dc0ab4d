#pragma once

#include "Classes/configs/ServerAddr.h"
#include "net/FrameStream.h"

#include <cstdint>
#include <mutex>
#include <poll.h>
#include <string_view>
#include <vector>

/// One TCP connection to a server. It connects by itself once the network thread takes care of it.
class ConnInfo {
public:
    explicit ConnInfo(ServerAddr address) : m_address(std::move(address)) {}

    [[nodiscard]] const ServerAddr& getAddress() const { return m_address; }

    /// Any thread: the frame goes out as soon as it can.
    void append(std::string_view frame);
    /// Any thread: once this is gone, the system no longer delivers what has not got through.
    void abandon();

    // --- Network thread only ---
    /// What to wait for now.
    [[nodiscard]] pollfd getPoll();
    /// Goes on with what `getPoll` has waited for. Returns 0, or the result that all requests on this
    /// connection get because it has ended.
    [[nodiscard]] int handle(short events, std::vector<NetFrame>& frames);

private:
    enum class State { NotConnected, Connecting, Connected };

    [[nodiscard]] bool connectServer();
    /// 0 while there is hope.
    [[nodiscard]] int finishConnecting(short events);

    const ServerAddr m_address;
    State m_state = State::NotConnected;
    std::int64_t m_connectStart = 0;

    /// Guards what has not been sent.
    std::mutex m_sendLock;
    FrameStream m_stream;
};
