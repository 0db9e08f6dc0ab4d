#pragma once

#include "Classes/camp/ui/social/FriendsSelDialog.h"

class FriendsListPanel;

/// Adds the friends whom the player chooses to the chat's list.
class ChatFriendsSelDialog : public FriendsSelDialog {
public:
    [[nodiscard]] static ChatFriendsSelDialog* create(FriendsListPanel* panel) {
        return engine::make<ChatFriendsSelDialog>(panel);
    }
    bool init(FriendsListPanel* panel);

protected:
    void onSelecteOK(const Accounts& chosen) override;

private:
    engine::WeakRef<FriendsListPanel> m_panel;
};
