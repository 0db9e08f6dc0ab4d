/*
 * Fills a prop from one table row; a missing member gets its default, so reading another row
 * leaves nothing of the old one.
 */
#include "Classes/configs/PropConfig.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

void PropConfig::fromJson(const Json::Value& row) {
    m_id = JsonUtil::GetWithDefault(row, SPara::kID, 0);
    // Only the exact text "coin" gives 0; other texts give 1.
    m_currency = JsonUtil::GetWithDefault(row, SPara::kCurType, std::string("coin")) == "coin" ? 0 : 1;
    m_value = JsonUtil::GetWithDefault(row, SPara::kValue, 0);
    m_bagMax = JsonUtil::GetWithDefault(row, SPara::kBagMax, 0);
    m_canSell = JsonUtil::GetWithDefault(row, SPara::kCanSell, false);
    m_openLevel = JsonUtil::GetWithDefault(row, SPara::kOpenLevel, 0);
}
