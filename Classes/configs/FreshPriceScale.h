#pragma once

#include <cstdint>
#include <map>

namespace Json {
class Value;
}

/// A shop that shows new goods gets cheaper the longer the player has waited since the last time.
class FreshPriceScale {
public:
    /// Replaces the table by the file's list of rows {"elapse": minutes, "cost": percent}.
    void fromJson(const Json::Value& rows);

    /// The share of the full price for new goods now, when the last ones came at the server's time `since`,
    /// in seconds.
    [[nodiscard]] double getFreshPriceScale(std::int64_t since) const;

private:
    std::map<std::int64_t, int> m_costs;  ///< percent, by the seconds that must have passed
};

struct ShopEquipConfig : FreshPriceScale {
    static ShopEquipConfig _instance;
};

struct ShopMaterConfig : FreshPriceScale {
    static ShopMaterConfig _instance;
};
