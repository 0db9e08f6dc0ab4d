/*
 * Keeps a separate table of discounts for each shop and finds the last row whose time has passed.
 */
#include "Classes/configs/FreshPriceScale.h"

#include "Classes/configs/ConfigRow.h"
#include "net/GameNet.h"

ShopEquipConfig ShopEquipConfig::_instance;
ShopMaterConfig ShopMaterConfig::_instance;

void FreshPriceScale::fromJson(const Json::Value& rows) {
    m_costs.clear();
    for (const Json::Value& row : rows)
        m_costs[60LL * intOf(row, "elapse")] = intOf(row, "cost");
}

double FreshPriceScale::getFreshPriceScale(std::int64_t since) const {
    const std::int64_t elapsed = GameNet::instance().serverTime() - since;
    // With rows 600 s: 80 and 1800 s: 50, 600 s still costs 1 and 601 s costs 0.8.
    const auto next = m_costs.lower_bound(elapsed);  // a row counts once its time is over
    return next == m_costs.begin() ? 1 : std::prev(next)->second / 100.0;
}
