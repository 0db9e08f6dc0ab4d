/*
 * Loads the places and limits of the mystery land, replacing what an earlier document set. Rows
 * are stored in file order without comparing ids to positions, so the file must list the nodes by
 * id, starting from 0.
 */
#include "Classes/configs/MysteryLandConfig.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/utils/JsonUtil.h"

MysteryLandConfig MysteryLandConfig::_instance;

MysteryLandNodeConfig::MysteryLandNodeConfig(const Json::Value& row)
    : m_id(JsonUtil::GetWithDefault(row, "id", 0)),
      m_parentId(JsonUtil::GetWithDefault(row, "p_id", -1)),
      m_x(JsonUtil::GetWithDefault(row, "x", 0)),
      m_y(JsonUtil::GetWithDefault(row, "y", 0)),
      m_warSkin(JsonUtil::GetWithDefault<std::string>(row, "war_bg", "")),
      m_isWar(JsonUtil::GetWithDefault(row, "is_war", false)) {}

void MysteryLandConfig::fromJson(const Json::Value& document) {
    nodes.clear();
    for (const Json::Value& row : JsonUtil::member(document, "l"))
        nodes.emplace_back(row);
    openLevel = JsonUtil::GetWithDefault(document, "openlv", 0);
    failMax = limitedCount(JsonUtil::GetWithDefault(document, "failmax", 5));
    // Names in JSON are case-sensitive: this one has a capital letter, "failmax" has none.
    failReset = JsonUtil::GetWithDefault(document, "failReset", 10);
}
