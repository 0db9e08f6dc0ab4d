/*
 * Fills two separate lists of purchase steps from one document, each keeping the order of its
 * rows.
 */
#include "Classes/configs/BuyExtendedConfig.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

BuyExtendedConfig* BuyExtendedConfig::sharedConfigs() {
    static BuyExtendedConfig configs;
    return &configs;
}

void BuyExtendedConfig::fromJson(const Json::Value& document) {
    const Json::Value& eng = JsonUtil::member(document, SPara::kEngList);
    // An empty array passes this test and so removes all steps, while a value of another kind
    // leaves the old ones in place.
    if (eng.isArray()) {
        m_engSteps.clear();
        for (const Json::Value& row : eng) {
            // The values are matched to the struct by position, so they must follow the order t,
            // v, cost.
            m_engSteps.push_back({JsonUtil::GetWithDefault(row, "t", 0),
                                  JsonUtil::GetWithDefault(row, SPara::kValue, 0),
                                  JsonUtil::GetWithDefault(row, "cost", 0)});
        }
    }
    const Json::Value& popu = JsonUtil::member(document, SPara::kPopuList);
    if (popu.isArray()) {
        m_popuSteps.clear();
        for (const Json::Value& row : popu) {
            // Positional as well: lv, popu, price.
            m_popuSteps.push_back({JsonUtil::GetWithDefault(row, SPara::kLv, 0),
                                   limitedCount(JsonUtil::GetWithDefault(row, SPara::kPopu, 0)),
                                   JsonUtil::GetWithDefault(row, SPara::kPrice, 0)});
        }
    }
}
