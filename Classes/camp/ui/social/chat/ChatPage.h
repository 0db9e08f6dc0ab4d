#pragma once

#include "Classes/camp/ui/social/chat/ChatDialog.h"
#include "Classes/ui/controls/MyScrollView.h"

class ChatInput;

/// What both pages of the chat have: the messages in "list", and below them "input_field" on "input_bg".
class ChatPage : public MyWidgetLayer {
public:
    [[nodiscard]] MyScrollView* getChatShowScrollPanel() const { return m_scroll; }

protected:
    /// Fills the layout, which is set already. `messages` is as large as "list".
    void addMessagesAndInput(engine::Node* messages, ChatDialog* dialog, ChatDialog::ChatType type);
    /// After a `refresh`: the messages stay where they are scrolled to, as far as they still reach.
    void keepPlace() { m_scroll->setContentOffset(m_scroll->getContentOffset()); }
    [[nodiscard]] ChatInput* getInput() const { return m_input; }

private:
    MyScrollView* m_scroll = nullptr;
    ChatInput* m_input = nullptr;
};
