#pragma once

#include "Classes/camp/ui/social/chat/ChatDialog.h"

class ChatInput;
class MyScrollView;

/// What both pages of the chat have: the messages in "list", and below them "input_field" on "input_bg".
class ChatPage : public MyWidgetLayer {
public:
    [[nodiscard]] MyScrollView* getChatShowScrollPanel() const { return m_scroll; }

protected:
    /// Fills the layout, which is set already. `messages` is as large as "list".
    void addMessagesAndInput(engine::Node* messages, ChatDialog* dialog, ChatDialog::ChatType type);
    [[nodiscard]] ChatInput* getInput() const { return m_input; }

private:
    MyScrollView* m_scroll = nullptr;
    ChatInput* m_input = nullptr;
};
