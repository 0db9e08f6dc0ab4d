/*
 * Takes over what the server tells about visits in the camp, and turns the time of the next
 * lottery draw into seconds left. A list that the JSON lacks stays as it was; one that it has
 * replaces the former list whole, so an empty one clears it.
 */
#include "Classes/data/CampData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/HString.h"
#include "net/GameNet.h"

#include <algorithm>

void CampData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (const Json::Value* visitors = JsonUtil::find(json, "visitor")) {
        m_visitors.clear();
        for (const Json::Value& visitor : *visitors) {
            m_visitors.push_back(
                {UserAccount::create(visitor), JsonUtil::AsVector<int>(JsonUtil::member(visitor, "eq_l"))});
        }
    }
    if (const Json::Value* visited = JsonUtil::find(json, "visited")) {
        m_visited.clear();
        // Some uids come as texts.
        for (const Json::Value& uid : *visited)
            m_visited.insert(HString(JsonUtil::valueString(uid)).to<int>());
    }
    if (const Json::Value* fixed = JsonUtil::find(json, "bld_fixed")) m_fixedBuildings = idsOf(*fixed);
    m_lotteryNext = timeOf(json, "lott_next", m_lotteryNext);
    copyToMirror(json, mirror, "camp");
}

int CampData::getLotteryNext() const {
    // Once the time has passed the result stays at 0: a draw due at 1000 gives 0 at 1200, not
    // -200.
    return toInt(std::max<std::int64_t>(m_lotteryNext - GameNet::instance().serverTime(), 0));
}
