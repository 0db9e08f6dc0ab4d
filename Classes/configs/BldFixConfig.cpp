/*
 * Keeps a list of repair costs for each building name and answers from it by plain position, so
 * index 0 is the first cost of the list.
 */
#include "Classes/configs/BldFixConfig.h"

#include "Classes/utils/JsonUtil.h"

BldFixConfig* BldFixConfig::sharedConfigs() {
    static BldFixConfig configs;
    return &configs;
}

void BldFixConfig::fromJson(const Json::Value& rows) {
    m_costs.clear();
    for (const Json::Value& building : rows) {
        // Rows with the same name share one list, the later row's costs following the earlier's.
        std::vector<int>& costs = m_costs[JsonUtil::GetWithDefault<std::string>(building, "name", "")];
        for (const int cost : JsonUtil::AsVector<int>(JsonUtil::member(building, "l")))
            costs.push_back(cost);
    }
}

int BldFixConfig::getFixCost(const std::string& name, int index) const {
    const auto found = m_costs.find(name);
    if (found == m_costs.end() || index < 0 || index >= static_cast<int>(found->second.size())) return 0;
    return found->second[index];
}
