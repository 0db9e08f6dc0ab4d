/*
 * Steps a 32-bit state that wraps on overflow; the absolute value of it read as signed, scaled by
 * 2^-31, is the draw.
 */
#include "Classes/war/BattleRandom.h"

#include "engine/base/Clock.h"

#include <algorithm>
#include <cmath>

void BattleRandom::ResetRandomSeed() {
    m_state = static_cast<std::uint32_t>(engine::Clock::get().seconds());
}

float BattleRandom::random() {
    m_state = m_state * 214013 + 2531011;
    const auto value = static_cast<float>(static_cast<std::int32_t>(m_state));
    return std::fabs(value * -0x1p-31f);
}

int BattleRandom::RandomIndex(int count) {
    // A draw of exactly 1 gives count itself, one past the end.
    return std::min(RandomInt(count), count - 1);
}
