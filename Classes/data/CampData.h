#pragma once

#include "Classes/data/JsonSerializable.h"

#include <cstdint>
#include <memory>
#include <set>
#include <vector>

class UserAccount;

/// Somebody who has been in the player's camp, and the looks of what he wore.
struct VisitorInfo {
    std::shared_ptr<UserAccount> user;
    std::vector<int> eqList;
};

/// What friends do in the player's camp, and he in theirs.
class CampData : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] const std::vector<VisitorInfo>& getVisitors() const { return m_visitors; }
    /// The friends whom the player has visited today.
    [[nodiscard]] const std::set<int>& getVisited() const { return m_visited; }
    /// Whether the player has repaired this friend's building.
    [[nodiscard]] bool isBuldingFixed(int uid) const { return m_fixedBuildings.contains(uid); }
    /// Seconds until the next free draw of the lottery; 0 when it is open.
    [[nodiscard]] int getLotteryNext() const;

private:
    std::vector<VisitorInfo> m_visitors;
    std::set<int> m_visited;
    std::set<int> m_fixedBuildings;
    std::int64_t m_lotteryNext = 0;
};
