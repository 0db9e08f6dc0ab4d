#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <map>

/// A task that the player has, and how far he is with it. See `TaskConfig` for what it asks.
class TaskDatasubSet : public DataRecord {
public:
    explicit TaskDatasubSet(const Json::Value& json);

    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] std::int64_t getTime() const { return m_time; }
    [[nodiscard]] int getMissionType() const { return m_missionType; }
    [[nodiscard]] bool getIsDone() const { return m_isDone; }
    /// How much there is of one of the task's targets. Tasks without targets count under 0.
    [[nodiscard]] int getCurCount(int target) const;
    /// How many different things are counted: the friends made, for a task that asks for friends.
    [[nodiscard]] int getCurSize() const { return static_cast<int>(m_counts.size()); }

private:
    int m_id;
    std::int64_t m_time;
    int m_missionType;
    bool m_isDone;
    std::map<int, int> m_counts;
};
