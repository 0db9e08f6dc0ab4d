/*
 * Owns a file descriptor and closes it on destruction; a move hands the descriptor over instead of
 * copying it.
 */
#pragma once

#include <unistd.h>
#include <utility>

/// A file descriptor that closes itself; -1 is none.
class Socket {
public:
    explicit Socket(int descriptor = -1) : m_descriptor(descriptor) {}
    Socket(Socket&& other) noexcept : m_descriptor(std::exchange(other.m_descriptor, -1)) {}
    Socket& operator=(Socket&& other) noexcept {
        // The old descriptor goes to other, whose destructor closes it.
        std::swap(m_descriptor, other.m_descriptor);
        return *this;
    }
    ~Socket() {
        if (m_descriptor >= 0) close(m_descriptor);
    }

    [[nodiscard]] int get() const { return m_descriptor; }
    explicit operator bool() const { return m_descriptor >= 0; }

private:
    int m_descriptor;
};
