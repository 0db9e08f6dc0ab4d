#include "Classes/camp/ui/social/FriendsList.h"

#include "Classes/data/UserAccount.h"

bool FriendsList::init(engine::Size size, FriendsType type, bool showOnline) {
    m_type = type;
    m_showsOnline = showOnline;
    if (type == kPicker) setOnTap({this, &FriendsList::toggle});
    return ListOf::init(size, {.layout = FriendsBoard::kLayout, .pitch = 1.05f});
}

void FriendsList::fill(FriendsBoard& row, const Account& account) {
    row.setData(*account, m_showsOnline);
    row.setIsSelected(m_chosen.contains(account->getUid()));
}

void FriendsList::toggle(const Account& account) {
    const bool wasChosen = m_chosen.erase(account->getUid()) > 0;
    if (!wasChosen) m_chosen.insert(account->getUid());
    if (FriendsBoard* row = viewAt(static_cast<unsigned>(getSelectedIndex()))) row->setIsSelected(!wasChosen);
}

std::vector<FriendsList::Account> FriendsList::getSelectedFriends() const {
    std::vector<Account> chosen = getItems();
    std::erase_if(chosen, [this](const Account& account) { return !m_chosen.contains(account->getUid()); });
    return chosen;
}
