#pragma once

#include "Classes/data/DataRecord.h"

#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

class UserAccount;

/// The members of the player's union, himself among them, in the order of the server.
class AlliaMembersData {
public:
    using Members = std::vector<std::shared_ptr<UserAccount>>;

    /// The list names all members; those who have not changed only by their uid.
    void fromJson(const Json::Value& json, Json::Value* mirror);
    /// What the player himself is comes from his own data.
    void syncSelfData();

    [[nodiscard]] const Members& getMembers() const { return m_members; }
    /// Null when he is no member.
    [[nodiscard]] std::shared_ptr<UserAccount> getMemberByUid(int uid) const;
    /// Empty when he is no member.
    [[nodiscard]] std::string getMemberName(int uid) const;

private:
    Members m_members;
    DataRecord::Period m_period;
};
