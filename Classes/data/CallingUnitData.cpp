/*
 * Reads one recruitment entry; the class id is taken as text and then converted, "0" when absent.
 */
#include "Classes/data/CallingUnitData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/HString.h"

void CallingUnitData::fromJson(const Json::Value& json) {
    m_count = countOf(json, "count");
    m_timeUse1 = countOf(json, "tused1");
    m_id = HString(JsonUtil::GetWithDefault<std::string>(json, "id", "0")).to<int>();
}
