#pragma once

#include "Classes/camp/ui/social/chat/ChatPage.h"

class AnimationPlayer;
class FriendChatShowList;
class FriendsListPanel;

/// The chat's page for the talk with one friend. Its button unfolds the list of the others, and shakes while
/// one of them waits to be read.
class FriendChatLayer : public ChatPage {
public:
    [[nodiscard]] static FriendChatLayer* create(ChatDialog* dialog) {
        return engine::make<FriendChatLayer>(dialog);
    }
    bool init(ChatDialog* dialog);

    /// Shows the end of the talk with him, which counts as read. To `ChatDialog::kNobody` nothing can be
    /// said.
    void setSelectedFriend(int uid);
    void refresh() override;
    [[nodiscard]] int getSelectedFriend() const { return m_uid; }
    void setFriendsPanelVisible(bool visible);
    /// Chooses the button's animation.
    void updatePlayer();

    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void addListButton();
    void showTalk();

    int m_uid = ChatDialog::kNobody;
    FriendChatShowList* m_messages = nullptr;
    MyLabel* m_name = nullptr;
    FriendsListPanel* m_panel = nullptr;
    // Null when the skeleton is missing.
    AnimationPlayer* m_move = nullptr;
    AnimationPlayer* m_stand = nullptr;
    AnimationPlayer* m_playing = nullptr;
};
