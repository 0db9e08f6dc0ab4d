/*
 * Keeps the running improvement as a class id and an end time, and completes it when `check` finds
 * that the server's clock has reached the end.
 */
#include "Classes/data/UnitUpgradeData.h"

#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/ServerNumbers.h"
#include "net/GameNet.h"

void UnitUpgradeData::fromJson(const Json::Value& json) {
    m_unit = JsonUtil::GetWithDefault(json, "v", 0);
    m_end = m_unit == 0 ? 0 : timeOf(json, "tend");
}

std::int64_t UnitUpgradeData::getTimeLeft() const {
    return std::max<std::int64_t>(m_end - GameNet::instance().serverTime(), 0);
}

void UnitUpgradeData::check(ArmyData& army) {
    if (m_end == 0 || getTimeLeft() > 0) return;
    // The end is cleared along with the unit, so the next `check` returns early and the level
    // rises once.
    m_completed = std::exchange(m_unit, 0);
    m_end = 0;
    DataChanges::note();
    army.updateUnitLevel(ClassType::Get(m_completed));
}
