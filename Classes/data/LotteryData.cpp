/*
 * Rebuilds the prize list from the pairs of numbers under "l", in the order they come.
 */
#include "Classes/data/LotteryData.h"

void LotteryData::fromJson(const Json::Value& json) {
    m_prizes.clear();
    for (const Json::Value& prize : JsonUtil::member(json, "l")) {
        m_prizes.emplace_back(JsonUtil::asInt(JsonUtil::element(prize, 0)),
                              JsonUtil::asInt(JsonUtil::element(prize, 1)));
    }
}
