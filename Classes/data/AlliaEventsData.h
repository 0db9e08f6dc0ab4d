#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <deque>
#include <json/value.h>
#include <memory>

class AlliaEventType;
class AlliaMembersData;
class UserAccount;

/// What has happened in the player's union, the latest first.
class AlliaEventsData {
public:
    struct EventItem : DataRecord {
        AlliaEventType* type = nullptr;  ///< never null in the list
        std::int64_t time = 0;           ///< server seconds
        std::shared_ptr<UserAccount> from;
        int id = 0;
        Json::Value info{Json::objectValue};  ///< more about it, by type
    };
    using Items = std::deque<std::shared_ptr<EventItem>>;

    /// Adds what is new; members may be named by their uid alone. When somebody has helped the player, the
    /// data manager gets a tip message; returns how many.
    int fromJson(const Json::Value& json, Json::Value* mirror, const AlliaMembersData& members);

    [[nodiscard]] const Items& getItems() const { return m_items; }
    /// Null past the end.
    [[nodiscard]] std::shared_ptr<EventItem> getItem(unsigned n) const;
    [[nodiscard]] std::shared_ptr<EventItem> getItemByID(int id) const;
    /// False when there is none.
    bool delItemByID(int id);

private:
    Items m_items;
    DataRecord::Period m_period;
};
