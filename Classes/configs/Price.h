#pragma once

#include <vector>

class ClassType;

/// A cost, a refund or any other amount of the five countable resources. Parts may be negative.
class Price {
public:
    Price() = default;
    /// Takes pairs of resource id and amount. What a price cannot hold is left out.
    explicit Price(const std::vector<int>& pairs);

    /// Sets the part of `ClassType::coin`, `zeus`, `ruby`, `time` or `p` (population); ignores other types
    /// and null.
    void set(const ClassType* type, int value);

    [[nodiscard]] Price multiply(int n) const;
    [[nodiscard]] Price add(const Price& other) const;
    [[nodiscard]] Price del(const Price& other) const;

    [[nodiscard]] int getCoin() const { return m_coin; }
    [[nodiscard]] int getZeus() const { return m_zeus; }
    [[nodiscard]] int getRuby() const { return m_ruby; }
    [[nodiscard]] int getTime() const { return m_time; }
    [[nodiscard]] int getPopu() const { return m_popu; }

    bool operator==(const Price&) const = default;

private:
    int m_coin = 0;
    int m_zeus = 0;
    int m_ruby = 0;
    int m_time = 0;
    int m_popu = 0;
};
