#include "Classes/camp/ui/social/chat/ChatFriendsSelDialog.h"

#include "Classes/camp/ui/social/chat/FriendsListPanel.h"

bool ChatFriendsSelDialog::init(FriendsListPanel* panel) {
    m_panel = panel;
    return FriendsSelDialog::init(false);
}

void ChatFriendsSelDialog::onSelecteOK(const Accounts& chosen) {
    if (m_panel) m_panel->addFriends(chosen);
    leaveNow();
}
