#pragma once

#include <json/forwards.h>

/// Units of one class that wait to be recruited.
class CallingUnitData {
public:
    CallingUnitData() = default;
    explicit CallingUnitData(int id) : m_id(id) {}
    void fromJson(const Json::Value& json);

    /// The class id.
    [[nodiscard]] int getID() const { return m_id; }
    /// How many are still to come.
    [[nodiscard]] int getCount() const { return m_count; }
    void setCount(int count) { m_count = count; }
    /// Seconds for one unit.
    [[nodiscard]] int getTimeUse1() const { return m_timeUse1; }

private:
    int m_count = 0;
    int m_timeUse1 = 0;
    int m_id = 0;
};
