/*
 * Holds one player's table of map drops, in memory and in a file. The file and the server's answer
 * both run through fromJson, which fills the two item maps, passes the reward sources to
 * BattleConfigs and remembers the table's MD5. loadFromFile has to come before fromNet, because
 * the hash it leaves decides whether an answer is new.
 */
#include "Classes/data/DropData.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "net/Md5.h"

DropData DropData::_instance;

MapDescItem::MapDescItem(const Json::Value& json)
    : m_dropItems(JsonUtil::AsVector<int>(JsonUtil::member(json, "drop"))) {
    if (JsonUtil::GetWithDefault(json, "box", false)) m_dropItems.push_back(0);
}

void DropData::reset() {
    *this = {};
    // The reward sources live in BattleConfigs, out of reach of the assignment above.
    BattleConfigs::sharedConfigs()->initRewardSourceFromJson(Json::Value());
}

void DropData::loadFromFile(unsigned uid) {
    reset();
    fromJson(m_file.load(uid));
}

void DropData::fromNet(const Json::Value& json) {
    const std::string known = m_md5;
    fromJson(json);
    // A rejected answer leaves the hash alone, so it ends here too and never replaces the file.
    if (m_md5 == known) return;
    Json::Value table = json;
    // Without the flag, fromJson falls back to 1 and accepts the file at the next load.
    table.removeMember("flag");
    m_file.save(table);
}

void DropData::fromJson(const Json::Value& json) {
    if (!json.isObject() || JsonUtil::GetWithDefault(json, "flag", 1) < 1) return;
    if (const Json::Value* maps = JsonUtil::find(json, "pve_drop")) {
        m_items = readItems(JsonUtil::member(*maps, "l"));
        m_itemsEx = readItems(JsonUtil::member(*maps, "l2"));
    }
    if (const Json::Value* sources = JsonUtil::find(json, "l"))
        BattleConfigs::sharedConfigs()->initRewardSourceFromJson(*sources);
    m_md5 = JsonUtil::GetWithDefault<std::string>(json, "md5", "");
    // The next logins send it back, and all would fail if the server refused it.
    if (!isMd5(m_md5)) m_md5.clear();
}

DropData::Items DropData::readItems(const Json::Value& json) {
    Items items;
    for (auto item = json.begin(); item != json.end(); ++item) {
        // In an object the member's name is the map id; in an array the position is, so the third
        // element belongs to map 2.
        const int id = json.isObject() ? HString(item.name()).to<int>() : static_cast<int>(item.index());
        items.emplace(id, std::make_shared<MapDescItem>(*item));
    }
    return items;
}

std::shared_ptr<const MapDescItem> DropData::getItemByID(int mapId) const {
    const auto item = m_items.find(mapId);
    return item == m_items.end() ? nullptr : item->second;
}

std::shared_ptr<const MapDescItem> DropData::getItemByIDEx(int mapId) const {
    const auto item = m_itemsEx.find(mapId);
    return item == m_itemsEx.end() ? nullptr : item->second;
}
