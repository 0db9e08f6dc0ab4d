#pragma once

#include "Classes/data/DataRecord.h"
#include "Classes/data/JsonSerializable.h"

#include <memory>
#include <set>
#include <vector>

class UserAccount;

/// The player's friends, and who might become one.
class FriendsData : public JsonSerializable {
public:
    using Users = std::vector<std::shared_ptr<UserAccount>>;

    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    /// The friends: the game's service account first, then who is online, then by medals.
    [[nodiscard]] const Users& getVerified() const { return m_verified; }
    /// The same, but those come first whose building burns and waits for the player's help.
    [[nodiscard]] Users getVerifiedSorted() const;
    /// Players whom the server recommends.
    [[nodiscard]] const Users& getRecom() const { return m_recom; }
    /// Ids of the unions that the player has asked to join.
    [[nodiscard]] const std::set<int>& getAlliaInApply() const { return m_alliaInApply; }

    /// The first of the friends, or null.
    [[nodiscard]] std::shared_ptr<UserAccount> getAdmin() const;
    /// Empty when it is no friend.
    [[nodiscard]] std::string getFriendName(int uid) const;
    [[nodiscard]] bool isFriend(int uid) const { return find(uid) != nullptr; }
    /// How many friends wait for the player to repair a building.
    [[nodiscard]] int fireFriendsCount() const;

    /// A friend has come (1) or gone (0).
    void friendStateChange(int uid, int state);
    /// Adds a copy, at the end.
    void addFriend(const UserAccount& account);
    /// By value: it may be an element of the list itself.
    void removeFriend(std::shared_ptr<UserAccount> account);

private:
    [[nodiscard]] UserAccount* find(int uid) const;
    static Users loadUsers(const Json::Value& list, DataRecord::Period& period);
    void sort();

    Users m_verified;
    Users m_recom;
    std::set<int> m_alliaInApply;
    DataRecord::Period m_verifiedPeriod;
    DataRecord::Period m_recomPeriod;
};
