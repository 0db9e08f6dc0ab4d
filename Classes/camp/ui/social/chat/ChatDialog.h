#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class AllyChatLayer;
class ChatIcon;
class FriendChatLayer;

/// The chat in the screen's lower left corner: a tab for the union and one for friends. A tap beside it
/// closes it.
class ChatDialog : public CloseButtonDialog {
public:
    enum ChatType { kUnionChat = 1, kFriendChat = 2 };
    /// The selected friend of a player who has none.
    static constexpr int kNobody = 0;

    /// Null without an icon, which it shows again when it has finished.
    [[nodiscard]] static ChatDialog* create(ChatIcon* icon) { return engine::make<ChatDialog>(icon); }
    bool init(ChatIcon* icon);

    /// The union's tab is for members only.
    void showChat(ChatType type);
    /// Shows the union's messages anew.
    void setAllyData();
    void setSelectedFriend(int uid);
    [[nodiscard]] int getSelectedFriend() const;
    [[nodiscard]] FriendChatLayer* getFriendChatLayer() const { return m_friendPage; }

    /// Leaves the union's tab when the player has left his union.
    void refresh() override;
    void toFinish() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    // It has its own.
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;

private:
    /// Returns the mark that shows while the tab is chosen.
    engine::Node* addTab(const std::string& name);

    engine::WeakRef<ChatIcon> m_icon;
    AllyChatLayer* m_unionPage = nullptr;
    FriendChatLayer* m_friendPage = nullptr;
    engine::Node* m_unionMark = nullptr;
    engine::Node* m_friendMark = nullptr;
};
