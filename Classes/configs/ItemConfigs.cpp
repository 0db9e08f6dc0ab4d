/*
 * Holds the tables of props and levels, which the load methods replace as a whole, and converts
 * between coin and zeus. Both conversions give at least 1 and depend on the rate in
 * `ParamsConfig`.
 */
#include "Classes/configs/ItemConfigs.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/CCLocalizedString.h"

#include <algorithm>
#include <cmath>

namespace {

/// Of either currency; more is a mistake in a table.
constexpr float kMost = 2e9F;

}  // namespace

ItemConfigs* ItemConfigs::sharedConfigs() {
    static ItemConfigs configs;
    return &configs;
}

// Whoever keeps the result keeps the prop alive, even after the table is loaded again.
std::shared_ptr<const PropConfig> ItemConfigs::getPropConfig(int id) const {
    for (const auto& prop : m_props) {
        if (prop->getID() == id) return prop;
    }
    return nullptr;
}

// The row's place is the level, counted from 0; the pointer ends with the next `loadLevelConfigs`.
const LevelConfig* ItemConfigs::getLevelConfig(int level) const {
    return rowAt(m_levels, level);
}

std::string ItemConfigs::getName(const ClassType* type) {
    return type ? LOC_STR("str_" + type->name) : "";
}

// At a rate of 0.5, 5 coins are 2.5 and cost 3 zeus; 0 coins still give 1.
int ItemConfigs::convertToZeus(int coin) {
    const float zeus = static_cast<float>(coin) * ParamsConfig::coin_to_zeus_rate;
    return zeus > 1 ? static_cast<int>(std::min(std::ceil(zeus), kMost)) : 1;
}

int ItemConfigs::convertToCoin(float zeus, bool roundUp) {
    if (ParamsConfig::coin_to_zeus_rate <= 0) return 1;  // the parameters are not loaded yet
    const float coin = zeus / ParamsConfig::coin_to_zeus_rate;
    if (coin <= 1) return 1;
    // At a rate of 0.5, 1.75 zeus are 3.5 coins: 4 when rounded up, otherwise 3.
    return static_cast<int>(std::min(roundUp ? std::ceil(coin) : coin, kMost));
}

void ItemConfigs::loadPropConfigs(const Json::Value& rows) {
    m_props.clear();
    for (const Json::Value& row : rows) {
        const auto prop = std::make_shared<PropConfig>();
        prop->fromJson(row);
        m_props.push_back(prop);
    }
}

void ItemConfigs::loadLevelConfigs(const Json::Value& rows) {
    m_levels.clear();
    for (const Json::Value& row : rows)
        m_levels.push_back({JsonUtil::GetWithDefault(row, SPara::kXp, 0)});
}
