#include "Classes/configs/ItemConfigs.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>
#include <cmath>

ItemConfigs* ItemConfigs::sharedConfigs() {
    static ItemConfigs configs;
    return &configs;
}

std::shared_ptr<const PropConfig> ItemConfigs::getPropConfig(int id) const {
    for (const auto& prop : m_props) {
        if (prop->getID() == id) return prop;
    }
    return nullptr;
}

const LevelConfig* ItemConfigs::getLevelConfig(int level) const {
    return level >= 0 && static_cast<std::size_t>(level) < m_levels.size() ? &m_levels[level] : nullptr;
}

std::string ItemConfigs::getName(const ClassType* type) {
    return LOC_STR("str_" + type->name);
}

int ItemConfigs::convertToZeus(int coin) {
    const float zeus = static_cast<float>(coin) * ParamsConfig::coin_to_zeus_rate;
    return zeus > 1 ? static_cast<int>(std::ceil(zeus)) : 1;
}

int ItemConfigs::convertToCoin(float zeus, bool roundUp) {
    if (ParamsConfig::coin_to_zeus_rate <= 0) return 1;  // the parameters are not loaded yet
    const float coin = zeus / ParamsConfig::coin_to_zeus_rate;
    if (coin <= 1) return 1;
    return static_cast<int>(std::min(roundUp ? std::ceil(coin) : coin, 2e9F));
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
