#pragma once

#include <string>

/// Where a server listens: a dotted address or a host name, and a port.
struct ServerAddr {
    std::string host;
    int port = 0;

    /// Reads "host:port". The port is 0 when there is none, or none that exists.
    [[nodiscard]] static ServerAddr parse(const std::string& text);
    [[nodiscard]] std::string toString() const { return host + ":" + std::to_string(port); }

    bool operator==(const ServerAddr&) const = default;
};
