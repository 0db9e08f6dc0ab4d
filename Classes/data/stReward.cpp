/*
 * Turns a JSON list of awards into rows, in the list's order.
 */
#include "Classes/data/stReward.h"

#include "Classes/utils/JsonUtil.h"

std::vector<stReward> stReward::listFromJson(const Json::Value& list) {
    std::vector<stReward> rows;
    if (!list.isArray()) return rows;
    for (const Json::Value& row : list) {
        std::vector<int> pairs = JsonUtil::AsVector<int>(JsonUtil::member(row, "rew"));
        // Integer division drops an unpaired last number: five numbers become four.
        pairs.resize(pairs.size() / 2 * 2);
        rows.push_back({JsonUtil::GetWithDefault<std::string>(row, "desc", ""), std::move(pairs)});
    }
    return rows;
}
