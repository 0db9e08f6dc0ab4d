#pragma once

#include "Classes/camp/ui/social/chat/ChatFriendsListItem.h"
#include "Classes/ui/controls/ListOf.h"

#include <memory>

class ChatDialog;
class UserAccount;

/// The uids of those with whom the player chats; a tap turns to one of them. The list only grows.
class ChatFriendsList : public ListOf<ChatFriendsListItem, int> {
public:
    using Accounts = std::vector<std::shared_ptr<UserAccount>>;

    [[nodiscard]] static ChatFriendsList* create(ChatDialog* dialog, engine::Size size) {
        return engine::make<ChatFriendsList>(dialog, size);
    }
    bool init(ChatDialog* dialog, engine::Size size);

    /// The first of the player's friends, and who waits to be read.
    void setData();
    /// Who has written since comes right below the first.
    void refresh();
    /// At the end, unless they are listed.
    void addFriends(const Accounts& accounts);

private:
    void select(const int& uid);

    engine::WeakRef<ChatDialog> m_dialog;
};
