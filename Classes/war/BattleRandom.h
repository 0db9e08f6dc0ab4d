#pragma once

#include <cstdint>

/// The battle's own dice. The same state gives the same numbers on every machine, so a fight can be replayed.
///
/// Every call draws exactly one value. Nothing but the simulation may draw: one more or one less changes
/// the whole fight. Where an expression needs several numbers, draw them in statements of their own, since
/// the order of evaluation within one is not fixed.
class BattleRandom {
public:
    /// Seeds from the clock.
    BattleRandom() { ResetRandomSeed(); }

    void SetRandomSeed(int seed) { m_state = static_cast<std::uint32_t>(seed); }
    void ResetRandomSeed();
    /// Where the generator stands now; a generator seeded with it goes on from here.
    [[nodiscard]] int random_seed() const { return static_cast<int>(m_state); }

    /// From 0 to 1; about one in 30 million draws is exactly 1.
    float random();
    float Random(float limit) { return random() * limit; }
    float Random(float from, float to) { return from + random() * (to - from); }
    /// From `from` to `to`, which itself comes up only when `random` gives 1.
    int RandomInt(int from, int to) {
        return from + static_cast<int>(random() * static_cast<float>(to - from));
    }
    int RandomInt(int limit) { return RandomInt(0, limit); }
    /// A place in a list of `count`, which must not be 0.
    int RandomIndex(int count);
    bool RandomBoolean(float chance = 0.5f) { return random() < chance; }

private:
    std::uint32_t m_state = 0;
};
