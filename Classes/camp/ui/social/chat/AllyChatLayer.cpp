/*
 * Connects the union's message list with the shared chat page. Both methods reload the messages;
 * they differ in where the reader ends up. Setting the data resets the scroll position, while a
 * refresh keeps the place.
 */
#include "Classes/camp/ui/social/chat/AllyChatLayer.h"

#include "Classes/camp/ui/social/chat/ChatShowList.h"
#include "Classes/ui/controls/MyScrollView.h"

bool AllyChatLayer::init(ChatDialog* dialog) {
    setRootLayout("ally_chat_layer");
    m_messages = engine::make<AllyChatShowList>(widget("list")->getContentSize());
    addMessagesAndInput(m_messages, dialog, ChatDialog::kUnionChat);
    return true;
}

void AllyChatLayer::setData() {
    m_messages->setdata();
    getChatShowScrollPanel()->reset_ContainerPos();
}

void AllyChatLayer::refresh() {
    m_messages->setdata();
    keepPlace();
}
