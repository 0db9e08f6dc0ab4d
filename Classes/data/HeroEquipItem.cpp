/*
 * Reads a piece of equipment from two shapes, a row array or a bare record object, and hands the
 * record of either to the same reader.
 */
#include "Classes/data/HeroEquipItem.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/utils/JsonUtil.h"

void HeroEquipItem::fromJson(const Json::Value& json) {
    if (json.isObject()) {
        setID(JsonUtil::GetWithDefault(json, "id", 0));
        readRecord(json);
        return;
    }
    BattleItem::fromJson(json);
    setLookID(JsonUtil::asInt(JsonUtil::element(json, 1)));
    const Json::Value& record = JsonUtil::element(json, 3);
    if (record.isObject()) readRecord(record);
}

void HeroEquipItem::readRecord(const Json::Value& record) {
    setLookID(JsonUtil::GetWithDefault(record, "id", 0));
    // The server sends no more than the look of a piece that has no values yet.
    if (record.size() > 1) {
        // In a record "id" is the look, so the id that `fromJson` took from a bare one stands only
        // until "propid" replaces it.
        setID(JsonUtil::GetWithDefault(record, "propid", getID()));
        m_config.fromJson(record);
    } else if (const EquipLooksConfig* look =
                   BattleConfigs::sharedConfigs()->getEquipLookConfig(getLookID())) {
        m_config.setUIType(look->slot);
    }
}
