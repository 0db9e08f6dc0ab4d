/*
 * Fills a joint from its row, giving a default to what the row leaves out; the owner was set by
 * the constructor and stays.
 */
#include "Classes/configs/MapJointConfig.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

void MapJointConfig::fromJson(const Json::Value& row) {
    m_x = JsonUtil::GetWithDefault(row, SPara::kX, 0);
    m_y = JsonUtil::GetWithDefault(row, SPara::kY, 0);
    m_insid = JsonUtil::GetWithDefault<std::string>(row, SPara::kInsid, "");
    m_mapId = JsonUtil::GetWithDefault<std::string>(row, SPara::kMapId, "");
    m_mapFile = JsonUtil::GetWithDefault<std::string>(row, SPara::kMapFile, "");
    m_id = JsonUtil::GetWithDefault(row, SPara::kID, 0);
    // The default is -1 because 0 would name the joint with id 0 as the one before.
    m_parentId = JsonUtil::GetWithDefault(row, SPara::kParentId, -1);
    m_openLevel = JsonUtil::GetWithDefault(row, SPara::kLv, 1);
}
