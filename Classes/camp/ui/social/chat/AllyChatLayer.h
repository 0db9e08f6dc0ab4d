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

    /// Shows the messages anew, scrolled to the newest.
    void setData();

private:
    void onSyncData() { setData(); }

    AllyChatShowList* m_messages = nullptr;
};
