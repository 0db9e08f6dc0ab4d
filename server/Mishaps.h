#pragma once

#include "server/Fault.h"

#include <cstdint>
#include <map>
#include <optional>

/// A bad day on the network: now and then a request is refused, or its reply is late or lost.
class Mishaps {
public:
    explicit Mishaps(unsigned seed) : m_seed(seed) {}

    /// What befalls the next request with this command; mostly nothing. It follows from the seed and from how
    /// often the command has come, so the order in which connections are read does not matter.
    [[nodiscard]] std::optional<Fault> draw(int command);

private:
    std::uint64_t m_seed;
    std::map<int, std::uint64_t> m_requests;
};
