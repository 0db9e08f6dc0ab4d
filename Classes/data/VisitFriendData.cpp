#include "Classes/data/VisitFriendData.h"

void VisitFriendData::fromJson(const Json::Value& json) {
    Json::Value target = JsonUtil::member(json, "target");
    // His battle reports would replace the player's own.
    if (target.isObject()) target.removeMember("mail");
    m_friend.fromJson(target, nullptr);
    const Json::Value& flags = JsonUtil::member(json, "flag");
    const auto take = [&flags](bool& field, std::string_view key) {
        if (const Json::Value* flag = JsonUtil::find(flags, key)) field = JsonUtil::asInt(*flag) != 0;
    };
    take(m_gainCoin, "coin");
    take(m_hasChest, "chest");
    take(m_cheerOn, "eng");
    take(m_canUpgBarrack, "barrack");
    take(m_canUpgLab, "lab");
    take(m_canUpgDepot, "depot");
    take(m_canFix, "canfix");
}
