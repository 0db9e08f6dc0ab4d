#pragma once

#include "Classes/data/DataRecord.h"

#include <json/forwards.h>
#include <memory>
#include <vector>

/// What the player's union asks its members to give.
class AlliaDonatData {
public:
    struct DonatItem : DataRecord {
        int id = 0;         ///< of the item
        int count = 0;      ///< how many it asks for
        int v = 0;          ///< what the player gains in popularity
        bool flag = false;  ///< the player has given
    };
    using Items = std::vector<std::shared_ptr<const DonatItem>>;

    void fromJson(const Json::Value& json, Json::Value* mirror);
    [[nodiscard]] const Items& getItems() const { return m_items; }

private:
    Items m_items;
    DataRecord::Period m_period;
};
