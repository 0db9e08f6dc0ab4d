#pragma once

#include "Classes/ui/CloseButtonDialog.h"

#include <memory>

class FriendsList;
class UserAccount;

/// Lets the player choose some of his friends, and maybe his union. What for is up to the subclass.
class FriendsSelDialog : public CloseButtonDialog {
public:
    using Accounts = std::vector<std::shared_ptr<UserAccount>>;

    /// `withUnion` puts his union first, when he has one.
    bool init(bool withUnion);
    void refresh() override;

protected:
    /// Never with none; in the order of the list. The dialog stays open.
    virtual void onSelecteOK(const Accounts& /*chosen*/) {}

private:
    void selConfirmBtnCallback();

    bool m_withUnion = false;
    FriendsList* m_list = nullptr;
    MyLabel* m_noFriends = nullptr;
};
