/*
 * Adds, subtracts and scales amounts part by part, each time into a new Price, so the operands
 * stay as they were. Products and sums are formed in long long and only then cut to int.
 */
#include "Classes/configs/Price.h"

#include "Classes/configs/ClassType.h"

namespace {

/// Sums of absurd prices wrap around instead of being undefined.
int wrap(long long value) {
    return static_cast<int>(value);
}

}  // namespace

Price::Price(const std::vector<int>& pairs) {
    // A last id without an amount is dropped. When an id comes twice, the later amount replaces
    // the earlier one; they are not summed.
    for (std::size_t i = 0; i + 1 < pairs.size(); i += 2)
        set(ClassType::Get(pairs[i]), pairs[i + 1]);
}

void Price::set(const ClassType* type, int value) {
    if (type == &ClassType::coin) m_coin = value;
    if (type == &ClassType::zeus) m_zeus = value;
    if (type == &ClassType::ruby) m_ruby = value;
    if (type == &ClassType::time) m_time = value;
    if (type == &ClassType::p) m_popu = value;
}

Price Price::multiply(int n) const {
    Price result;
    result.m_coin = wrap(1LL * m_coin * n);
    result.m_zeus = wrap(1LL * m_zeus * n);
    result.m_ruby = wrap(1LL * m_ruby * n);
    result.m_time = wrap(1LL * m_time * n);
    result.m_popu = wrap(1LL * m_popu * n);
    return result;
}

Price Price::add(const Price& other) const {
    Price result;
    result.m_coin = wrap(1LL * m_coin + other.m_coin);
    result.m_zeus = wrap(1LL * m_zeus + other.m_zeus);
    result.m_ruby = wrap(1LL * m_ruby + other.m_ruby);
    result.m_time = wrap(1LL * m_time + other.m_time);
    result.m_popu = wrap(1LL * m_popu + other.m_popu);
    return result;
}

Price Price::del(const Price& other) const {
    // 3 coins less 10 become 3 + (-10) = -7: nothing stops at 0, so a caller must test the sign.
    return add(other.multiply(-1));
}
