#include "Classes/camp/ui/social/chat/ChatPage.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatInput.h"
#include "Classes/camp/ui/social/chat/ChatShowList.h"

void ChatPage::addMessagesAndInput(ChatShowList* messages, ChatDialog* dialog, ChatDialog::ChatType type) {
    m_list = messages;
    m_scroll = MyScrollView::addTo(widget("list"), messages);
    m_scroll->setBounceable(false);
    setBackground("input_bg", image_chat_input_panel_bg);
    m_input = put("input_field", ChatInput::create(dialog, widget("input_field")->getContentSize(), type));
}

void ChatPage::keepPlace() {
    m_scroll->changeUnderWay([this] {
        engine::Point offset = m_scroll->getContentOffset();
        if (offset.y < 0) offset.y -= m_list->getArrivedHeight();
        m_scroll->setContentOffset(offset);
    });
}
