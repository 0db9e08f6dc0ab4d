#pragma once

#include "Classes/camp/ui/social/chat/ChatDialog.h"
#include "Classes/ui/controls/MyScrollView.h"

class ChatInput;
class ChatShowList;

/// What both pages of the chat have: the messages in "list", and below them "input_field" on "input_bg".
class ChatPage : public MyWidgetLayer {
public:
    [[nodiscard]] MyScrollView* getChatShowScrollPanel() const { return m_scroll; }

protected:
    /// Fills the layout, which is set already. `messages` is as large as "list".
    void addMessagesAndInput(ChatShowList* messages, ChatDialog* dialog, ChatDialog::ChatType type);
    /// After a `refresh`: what the player reads stays where it is. At the end he goes on seeing the newest.
    void keepPlace();
    [[nodiscard]] ChatInput* getInput() const { return m_input; }

private:
    ChatShowList* m_list = nullptr;
    MyScrollView* m_scroll = nullptr;
    ChatInput* m_input = nullptr;
};
