#pragma once

#include <cstdint>

/// The server's chance. The same seed gives the same numbers everywhere, and seeds that lie close together
/// give unrelated ones.
class Dice {
public:
    explicit Dice(std::uint64_t seed) : m_state(seed) {}

    /// From 0 to `limit` - 1; the limit is above 0.
    [[nodiscard]] int below(int limit) { return static_cast<int>(next() % static_cast<unsigned>(limit)); }
    [[nodiscard]] bool chance(int percent) { return below(100) < percent; }
    /// One element of a list that is not empty.
    template <class List>
    [[nodiscard]] const auto& pick(const List& list) {
        return list[static_cast<std::size_t>(below(static_cast<int>(list.size())))];
    }

private:
    std::uint64_t next() {
        std::uint64_t mixed = m_state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }

    std::uint64_t m_state;
};
