#pragma once

#include "Classes/data/DataRecord.h"

#include <json/forwards.h>
#include <set>
#include <string>

/// What a union is: the player's own, or one that he might join.
class AlliaBasicData : public DataRecord {
public:
    /// Members that are missing keep their value.
    void fromJson(const Json::Value& json, Json::Value* mirror);

    /// 0 for none.
    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] const std::string& getName() const { return m_name; }
    /// 0 to 7.
    [[nodiscard]] int getLogo() const { return m_logo; }
    [[nodiscard]] int getMemberCount() const { return m_memberCount; }
    /// The uid of the leader, and those of his deputies.
    [[nodiscard]] int getAdmin() const { return m_admin; }
    [[nodiscard]] const std::set<int>& getVice() const { return m_vice; }
    /// The leader or a deputy.
    [[nodiscard]] bool isManager(int uid) const { return uid == m_admin || m_vice.contains(uid); }

private:
    int m_id = 0;
    std::string m_name;
    int m_logo = 0;
    int m_memberCount = 0;
    int m_admin = 0;
    std::set<int> m_vice;
};
