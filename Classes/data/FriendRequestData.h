#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <memory>
#include <string>

class UserAccount;

/// News about a friendship: somebody asks for it, or has answered the player.
class FriendRequestData : public DataRecord {
public:
    enum Type { kRequest = 0, kAccepted = 1, kRejected = 2 };

    explicit FriendRequestData(const Json::Value& json);

    [[nodiscard]] Type getType() const { return m_type; }
    [[nodiscard]] const std::shared_ptr<UserAccount>& getFromUser() const { return m_from; }
    [[nodiscard]] int getUid() const;
    /// Server seconds, and the same for the player to read.
    [[nodiscard]] std::int64_t getTime() const { return m_time; }
    [[nodiscard]] const std::string& getTimeStr() const { return m_timeStr; }
    [[nodiscard]] int getCommonFriendsNum() const { return m_commonFriends; }

private:
    Type m_type = kRequest;
    std::shared_ptr<UserAccount> m_from;
    std::int64_t m_time;
    std::string m_timeStr;
    int m_commonFriends;
};
