#include "Classes/camp/ui/social/chat/ChatPage.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatInput.h"

void ChatPage::addMessagesAndInput(engine::Node* messages, ChatDialog* dialog, ChatDialog::ChatType type) {
    m_scroll = MyScrollView::addTo(widget("list"), messages);
    m_scroll->setBounceable(false);
    setBackground("input_bg", image_chat_input_panel_bg);
    m_input = put("input_field", ChatInput::create(dialog, widget("input_field")->getContentSize(), type));
}
