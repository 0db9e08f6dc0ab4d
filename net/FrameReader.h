#pragma once

#include "net/NetFrame.h"

#include <memory>
#include <span>
#include <vector>

/// Cuts what a connection receives into frames.
class FrameReader {
public:
    /// Longer frames can never arrive.
    static constexpr std::size_t kCapacity = 65536;

    FrameReader() : m_buffer(std::make_unique<char[]>(kCapacity)) {}

    /// Where the next bytes go. Empty when a frame is too long.
    [[nodiscard]] std::span<char> room() { return {m_buffer.get() + m_held, kCapacity - m_held}; }
    /// Tells that `count` bytes were put there, and appends the frames that are complete now. False when the
    /// stream is no row of frames: nothing after that can be trusted.
    [[nodiscard]] bool received(std::size_t count, std::vector<NetFrame>& frames);

private:
    std::unique_ptr<char[]> m_buffer;
    std::size_t m_held = 0;
};
