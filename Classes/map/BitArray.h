#pragma once

#include <string>
#include <string_view>
#include <vector>

/// A fixed number of flags, all off at first. Flags past the end are off and stay so.
class BitArray {
public:
    explicit BitArray(unsigned bitCount) : m_bits(bitCount) {}

    [[nodiscard]] unsigned getBitCount() const { return static_cast<unsigned>(m_bits.size()); }
    [[nodiscard]] bool get(unsigned i) const { return i < m_bits.size() && m_bits[i]; }
    void set(unsigned i, bool on = true) {
        if (i < m_bits.size()) m_bits[i] = on;
    }

    /// One character a flag: "1" is on, any other off. Of a longer text the rest is ignored.
    [[nodiscard]] std::string toString() const;
    void fromString(std::string_view text);

private:
    std::vector<bool> m_bits;
};
