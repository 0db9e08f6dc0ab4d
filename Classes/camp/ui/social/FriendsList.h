#pragma once

#include "Classes/camp/ui/social/FriendsBoard.h"
#include "Classes/ui/controls/ListOf.h"

#include <memory>
#include <set>

/// A list of players. In a picker a tap chooses one, or lets go of him.
class FriendsList : public ListOf<FriendsBoard, std::shared_ptr<UserAccount>> {
public:
    using Account = std::shared_ptr<UserAccount>;
    enum FriendsType { kFriends = 0, kRecommended = 1, kEnemies = 2, kPicker = 3 };

    bool init(engine::Size size, FriendsType type, bool showOnline);

    [[nodiscard]] FriendsType getFriendsType() const { return m_type; }
    /// In the order of the list. Who is chosen stays so when it gets new data.
    [[nodiscard]] std::vector<Account> getSelectedFriends() const;

protected:
    void fill(FriendsBoard& row, const Account& account) override;

private:
    void toggle(const Account& account);

    FriendsType m_type = kFriends;
    bool m_showsOnline = false;
    std::set<int> m_chosen;  ///< uids; the union's entry has 0
};
