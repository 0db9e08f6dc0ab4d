#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>

/// An achievement and how far the player is with it. See `AchieveConfig`.
class AchieveDatasubSet : public DataRecord {
public:
    explicit AchieveDatasubSet(const Json::Value& json);

    /// -1 when all of its kind have been achieved.
    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] std::int64_t getTime() const { return m_time; }
    [[nodiscard]] int getAchieveType() const { return m_type; }
    [[nodiscard]] bool getIsDone() const { return m_isDone; }
    [[nodiscard]] int getcurProcess() const { return m_current; }
    [[nodiscard]] int getMaxProcess() const { return m_max; }

private:
    int m_id;
    std::int64_t m_time;
    int m_type;
    bool m_isDone;
    int m_current;
    int m_max;
};
