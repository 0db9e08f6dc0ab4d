#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <memory>
#include <vector>

class UserAccount;

/// Who asks to join the player's union, the latest first.
class AlliaReqsData {
public:
    struct ReqItem : DataRecord {
        std::int64_t time = 0;  ///< server seconds
        std::shared_ptr<UserAccount> from;
    };
    using Items = std::vector<std::shared_ptr<ReqItem>>;

    void fromJson(const Json::Value& json, Json::Value* mirror);

    [[nodiscard]] const Items& getItems() const { return m_items; }
    /// Null past the end.
    [[nodiscard]] std::shared_ptr<ReqItem> getItem(unsigned n) const;
    /// The player has accepted or rejected him.
    void removeByUid(int uid);

private:
    Items m_items;
    DataRecord::Period m_period;
};
