#pragma once

#include "Classes/camp/ui/social/FriendsBoardFront.h"

#include <memory>

class FriendsList;

/// A row of a `FriendsList`: the face, and the buttons that this kind of list has. It tells the list what
/// the player wishes.
class FriendsBoard : public FriendsBoardFront {
public:
    enum class Wish { Visit, Compare, AddFriend, Delete, Revenge };

    bool init(FriendsList* list);
    void setData(const std::shared_ptr<UserAccount>& account);

    /// Null outside the list of friends.
    [[nodiscard]] RectTextButton* getVisitBtn() const { return m_visit; }
    /// The delete button takes the place of the others, unless this friend cannot be deleted; and back.
    void toLongPress() { showCloseBtn(true); }
    void toCancelCloseBtn() { showCloseBtn(false); }

private:
    void updateBtns();
    void addFriendButtons();
    void showCloseBtn(bool shown);
    [[nodiscard]] Handler wishing(Wish wish);

    FriendsList* m_list = nullptr;
    std::shared_ptr<UserAccount> m_account;
    RectTextButton* m_visit = nullptr;
    CCScaleButton* m_close = nullptr;
};
