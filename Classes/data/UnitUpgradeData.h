#pragma once

#include <cstdint>
#include <json/forwards.h>
#include <utility>

class ArmyData;

/// The improvement of a unit class that the laboratory works on.
class UnitUpgradeData {
public:
    void fromJson(const Json::Value& json);

    /// The class id, 0 for none.
    [[nodiscard]] int getUnitData() const { return m_unit; }
    /// Server second, 0 for none.
    [[nodiscard]] std::int64_t getEntTime() const { return m_end; }
    [[nodiscard]] bool isUpgradeing() const { return m_unit != 0 && m_end > 0; }
    /// Seconds, never below 0.
    [[nodiscard]] std::int64_t getTimeLeft() const;

    /// Completes the improvement when its time has come, and raises the class in the army that it belongs to.
    void check(ArmyData& army);
    /// The class whose improvement has ended here since the last call, or 0.
    [[nodiscard]] int takeCompleted() { return std::exchange(m_completed, 0); }

private:
    int m_unit = 0;
    int m_completed = 0;
    std::int64_t m_end = 0;
};
