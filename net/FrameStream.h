#pragma once

#include "net/FrameReader.h"
#include "net/Socket.h"

#include <string>
#include <string_view>
#include <vector>

/// Frames over a connected socket that never blocks.
class FrameStream {
public:
    enum class Received {
        Fine,
        /// Closed by the other side, failed, or full of a frame that is too long.
        Lost,
        /// What has come is no row of frames.
        Broken,
    };

    void setSocket(Socket socket);
    [[nodiscard]] int getDescriptor() const { return m_socket.get(); }

    /// Takes the bytes; they leave with `flush`.
    void append(std::string_view bytes) { m_unsent += bytes; }
    [[nodiscard]] bool hasUnsent() const { return !m_unsent.empty(); }
    [[nodiscard]] std::size_t countUnsent() const { return m_unsent.size(); }
    /// Sends as much as goes out at once. False when the connection is lost.
    [[nodiscard]] bool flush();

    /// Reads once, and appends the frames that are complete.
    [[nodiscard]] Received receive(std::vector<NetFrame>& frames);

private:
    Socket m_socket;
    FrameReader m_reader;
    std::string m_unsent;
};
