#pragma once

namespace Json {
class Value;
}

/// An item of the shop that is neither equipment nor material: what it costs and who can buy it.
class PropConfig {
public:
    void fromJson(const Json::Value& row);

    [[nodiscard]] int getID() const { return m_id; }
    /// 0: the value is in coin; 1: in zeus.
    [[nodiscard]] int getCurType() const { return m_currency; }
    [[nodiscard]] int getValue() const { return m_value; }
    /// How many fit into the bag.
    [[nodiscard]] int getBagMax() const { return m_bagMax; }
    [[nodiscard]] bool getCanSell() const { return m_canSell; }
    /// The player's level from which it is on sale.
    [[nodiscard]] int getOpenLevel() const { return m_openLevel; }

private:
    int m_id = 0;
    int m_currency = 0;
    int m_value = 0;
    int m_bagMax = 0;
    bool m_canSell = false;
    int m_openLevel = 0;
};
