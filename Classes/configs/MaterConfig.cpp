/*
 * Keeps the materials in a map for look-up by id, and their ids in a separate list because the map
 * would sort them. Loading clears both, so pointers from getMaterConf do not outlive the next
 * fromJson.
 */
#include "Classes/configs/MaterConfig.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

MaterConfig* MaterConfig::sharedConfigs() {
    static MaterConfig configs;
    return &configs;
}

void MaterConfig::fromJson(const Json::Value& rows) {
    m_maters.clear();
    m_ids.clear();
    for (const Json::Value& row : rows) {
        const int id = JsonUtil::GetWithDefault(row, SPara::kID, 0);
        // Ids need to be unique: a second row with the same id replaces the first here but adds
        // another entry to m_ids.
        m_maters[id] = {.rarity = JsonUtil::GetWithDefault(row, SPara::kValue, 0),
                        .exp = JsonUtil::GetWithDefault(row, SPara::kUserExp, 0)};
        m_ids.push_back(id);
    }
}

const MaterConfig::Mater* MaterConfig::getMaterConf(int id) const {
    const auto mater = m_maters.find(id);
    return mater == m_maters.end() ? nullptr : &mater->second;
}

int MaterConfig::getExp(int id) const {
    const Mater* mater = getMaterConf(id);
    // An unknown id gives 0, just like a material worth nothing; getMaterConf tells them apart.
    return mater ? mater->exp : 0;
}

int MaterConfig::getRarity(int id) const {
    const Mater* mater = getMaterConf(id);
    return mater ? mater->rarity : 0;
}
