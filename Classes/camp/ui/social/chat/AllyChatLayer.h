#pragma once

#include "Classes/camp/ui/social/chat/ChatPage.h"

class AllyChatShowList;

/// The chat's page for the union.
class AllyChatLayer : public ChatPage {
public:
    [[nodiscard]] static AllyChatLayer* create(ChatDialog* dialog) {
        return engine::make<AllyChatLayer>(dialog);
    }
    bool init(ChatDialog* dialog);

    /// Shows the messages, scrolled to the newest.
    void setData();
    void refresh() override;

private:
    AllyChatShowList* m_messages = nullptr;
};
