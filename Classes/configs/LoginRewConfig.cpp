/*
 * Keeps one reward a day in the order of the rows, so that a day's number is its index plus one.
 */
#include "Classes/configs/LoginRewConfig.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>

LoginRewConfig LoginRewConfig::_instance;

void LoginRewConfig::fromJson(const Json::Value& list) {
    m_days.clear();
    for (const Json::Value& row : list) {
        m_days.push_back(
            {JsonUtil::GetWithDefault(row, SPara::kType, 0), JsonUtil::GetWithDefault(row, "num", 0)});
    }
}

const LoginRewConfig::ConfItem* LoginRewConfig::getByLoginDays(int days) const {
    if (m_days.empty()) return nullptr;
    // Days below 1 count as the first: with 7 rows, day 0 reads index 0 and day 9 reads index 6.
    return &m_days[std::clamp(days, 1, static_cast<int>(m_days.size())) - 1];
}
