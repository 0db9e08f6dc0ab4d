#pragma once

#include "Classes/camp/ui/social/chat/ChatDialog.h"
#include "Classes/ui/controls/MyTextField.h"

#include <cstdint>

/// Where the player types a line, which the return key sends to his union or to the selected friend.
class ChatInput : public MyWidgetLayer, public engine::EditBoxDelegate {
public:
    [[nodiscard]] static ChatInput* create(ChatDialog* dialog, engine::Size size, ChatDialog::ChatType type) {
        return engine::make<ChatInput>(dialog, size, type);
    }
    bool init(ChatDialog* dialog, engine::Size size, ChatDialog::ChatType type);

    /// Sends nothing for blanks alone.
    void sendMsg(const std::string& text);
    /// The line is said. One for a friend is in the player's chat by then.
    void sendMessage_callback(NetResponse* reply);

    [[nodiscard]] MyTextField* getTalkTextField() const { return m_field; }
    [[nodiscard]] const std::string& getMessage() const { return m_field->getText(); }
    /// Where it goes back to when the typing ends.
    [[nodiscard]] float getOriginPositionY() const { return m_originY; }
    void setOriginPositionY(float y) { m_originY = y; }

    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox* box) override;
    void editBoxReturn(engine::EditBox* box) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void sendToUnion(const std::string& text);
    void sendToFriend(const std::string& text);
    void moveForKeyboard(float y);
    [[nodiscard]] bool isNearField(const engine::Touch& touch) const;

    engine::WeakRef<ChatDialog> m_dialog;
    ChatDialog::ChatType m_type = ChatDialog::kFriendChat;
    MyTextField* m_field = nullptr;
    std::int64_t m_lastAnswered = 0;  ///< seconds of the device's clock
    float m_originY = 0;
};
