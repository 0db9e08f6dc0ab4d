#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <memory>
#include <vector>

/// Which members of the player's union ask for help with their recruitment, the latest first.
class AlliaHelpsData {
public:
    struct HelpItem : DataRecord {
        std::int64_t tend = 0;  ///< when it is too late, in server seconds
        int from = 0;           ///< the member's uid
    };
    using Items = std::vector<std::shared_ptr<HelpItem>>;

    void fromJson(const Json::Value& json, Json::Value* mirror);
    /// Somebody asks just now. His request replaces all others.
    void onPushRecr(const Json::Value& push);
    /// Deletes the requests that are too old; returns how many.
    int clearExpire();

    [[nodiscard]] const Items& getItems() const { return m_items; }
    /// Null past the end.
    [[nodiscard]] std::shared_ptr<HelpItem> getItem(unsigned n) const;

private:
    void clear();
    void add(const Json::Value& json);

    Items m_items;
    DataRecord::Period m_period;
};
