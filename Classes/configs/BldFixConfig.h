#pragma once

#include <json/value.h>
#include <map>
#include <string>
#include <vector>

/// What it costs to repair a building, by its name ("smith", "barrack", "depot", "store", "lab", "ahall",
/// "wall", "mine") and the player's level.
class BldFixConfig {
public:
    [[nodiscard]] static BldFixConfig* sharedConfigs();

    /// Takes over the rows {"name", "l": [costs]}.
    void fromJson(const Json::Value& rows);

    /// 0 for an unknown building or level.
    [[nodiscard]] int getFixCost(const std::string& name, int index) const;

private:
    std::map<std::string, std::vector<int>> m_costs;
};
