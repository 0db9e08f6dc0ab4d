#pragma once

#include "Classes/camp/ui/social/FriendsBoard.h"
#include "Classes/ui/controls/ListOf.h"

#include <memory>
#include <optional>
#include <set>

/// A list of players. Among friends a long press offers to delete one; in a picker a tap chooses one, or
/// lets go of him.
class FriendsList : public ListOf<FriendsBoard, std::shared_ptr<UserAccount>> {
public:
    using Account = std::shared_ptr<UserAccount>;
    using Wished = engine::Callback<void(FriendsBoard::Wish, const UserAccount&)>;
    enum FriendsType { kFriends = 0, kRecommended = 1, kEnemies = 2, kPicker = 3 };

    /// `wished` hears of the rows' buttons.
    bool init(engine::Size size, FriendsType type, bool showOnline, const Wished& wished = {});

    [[nodiscard]] FriendsType getFriendsType() const { return m_type; }
    [[nodiscard]] bool getIsShowOnline() const { return m_showsOnline; }
    /// In the order of the list. Who is chosen stays so when it gets new data.
    [[nodiscard]] std::vector<Account> getSelectedFriends() const;
    /// Takes away the delete button that a long press has brought.
    void cancelCloseBtn();
    /// For its rows. By value: the row may be gone before the call returns.
    void tell(FriendsBoard::Wish wish, Account account);

    bool gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override;
    void update(float seconds) override;

protected:
    void fill(FriendsBoard& row, const Account& account) override;

private:
    void toggle(const Account& account);
    /// Null while he is not in view.
    [[nodiscard]] FriendsBoard* rowOf(int uid) const;

    FriendsType m_type = kFriends;
    bool m_showsOnline = false;
    Wished m_wished;
    std::set<int> m_chosen;  ///< uids; the union's entry has 0

    std::optional<int> m_deletable;       ///< the uid of the friend whose delete button is shown
    int m_pressed = 0;                    ///< of the one who is under the finger
    engine::Ref<engine::Touch> m_finger;  ///< while it may still become a long press
    float m_heldSeconds = 0;
};
