#pragma once

#include <cstdint>

/// Numbers that the client and its server have to agree on.
struct ProtocolSettings {
    /// Part of the check word in every frame.
    static constexpr std::uint32_t kCheckConstant = 0x5B1D39A7;
    /// Makes the short session key from the long one. Odd, or bytes would be lost.
    static constexpr std::uint32_t kKeyMultiplier = 131;
};
