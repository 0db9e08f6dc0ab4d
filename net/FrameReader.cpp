/*
 * Cuts the complete frames off the front of the buffer and moves the incomplete rest to its start,
 * where the next bytes join it.
 */
#include "net/FrameReader.h"

#include <cstring>

bool FrameReader::received(std::size_t count, std::vector<NetFrame>& frames) {
    m_held += count;
    std::size_t taken = 0;
    int length;
    while ((length = net_complete_func(m_buffer.get() + taken, static_cast<int>(m_held - taken))) > 0) {
        frames.push_back(NetFrame::fromBytes({m_buffer.get() + taken, static_cast<std::size_t>(length)}));
        taken += static_cast<std::size_t>(length);
    }
    m_held -= taken;
    // The two ranges can overlap, which `memcpy` does not allow.
    std::memmove(m_buffer.get(), m_buffer.get() + taken, m_held);
    return length == 0;
}
