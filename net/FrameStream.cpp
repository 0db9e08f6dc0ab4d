#include "net/FrameStream.h"

#include <cerrno>
#include <netinet/tcp.h>
#include <sys/socket.h>

namespace {

bool isTemporary(int error) {
    return error == EAGAIN || error == EWOULDBLOCK || error == EINTR;
}

}  // namespace

void FrameStream::setSocket(Socket socket) {
    // Frames are short and somebody waits for them: none may be held back until the one before has arrived.
    const int on = 1;
    setsockopt(socket.get(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    m_socket = std::move(socket);
}

bool FrameStream::flush() {
    if (m_unsent.empty()) return true;
    // Without the flag, a peer that has gone would end the program.
    const ssize_t sent = send(m_socket.get(), m_unsent.data(), m_unsent.size(), MSG_NOSIGNAL);
    if (sent < 0) return isTemporary(errno);
    m_unsent.erase(0, static_cast<std::size_t>(sent));
    return true;
}

FrameStream::Received FrameStream::receive(std::vector<NetFrame>& frames) {
    const std::span<char> room = m_reader.room();
    const ssize_t count = recv(m_socket.get(), room.data(), room.size(), 0);
    if (count < 0 && isTemporary(errno)) return Received::Fine;
    if (count <= 0) return Received::Lost;
    return m_reader.received(static_cast<std::size_t>(count), frames) ? Received::Fine : Received::Broken;
}
