#pragma once

#include "Classes/camp/ui/social/chat/ChatFriendsList.h"
#include "Classes/ui/MyWidgetLayer.h"

/// Unfolds over the talk: the friends with whom the player chats, and a button to choose more.
class FriendsListPanel : public MyWidgetLayer {
public:
    [[nodiscard]] static FriendsListPanel* create(ChatDialog* dialog) {
        return engine::make<FriendsListPanel>(dialog);
    }
    bool init(ChatDialog* dialog);

    void addFriends(const ChatFriendsList::Accounts& accounts) { m_list->addFriends(accounts); }
    void refreshList() { m_list->refresh(); }
    void refresh() override { refreshList(); }
    [[nodiscard]] ChatFriendsList* getFriendsList_chat() const { return m_list; }

    /// Keeps every finger that lands on it from the page below.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    void onChooseFriend();

    ChatFriendsList* m_list = nullptr;
};
