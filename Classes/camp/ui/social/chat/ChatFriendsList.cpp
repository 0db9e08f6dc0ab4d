#include "Classes/camp/ui/social/chat/ChatFriendsList.h"

#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/camp/ui/social/chat/FriendChatLayer.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"

#include <algorithm>

namespace {

std::vector<int> withNewPeers(const std::vector<int>& listed) {
    const DataManager& player = DataManager::SharedManager();
    std::optional<int> first;
    if (const auto admin = player.getFriendsData().getAdmin()) first = admin->getUid();
    std::vector<int> unread;
    for (const stFriendsChatInfo& info : player.getChatDataSet().getLeaveMsgFriendList())
        unread.push_back(info.uid);
    return orderChatPeers(first, unread, listed);
}

}  // namespace

bool ChatFriendsList::init(ChatDialog* dialog, engine::Size size) {
    if (!ListOf::init(size, {.layout = ChatFriendsListItem::kLayout, .pitch = 1.05f})) return false;
    m_dialog = dialog;
    setOnTap({this, &ChatFriendsList::select});
    setData();
    return true;
}

void ChatFriendsList::setData() {
    ListOf::setData(withNewPeers({}));
}

void ChatFriendsList::refresh() {
    // A tap that is under way goes on only while everybody keeps his row.
    if (std::vector<int> peers = withNewPeers(getItems()); peers != getItems())
        updateData(std::move(peers));
    else
        refill();
}

void ChatFriendsList::addFriends(const Accounts& accounts) {
    std::vector<int> peers = getItems();
    for (const auto& account : accounts) {
        if (std::ranges::count(peers, account->getUid()) == 0) peers.push_back(account->getUid());
    }
    if (peers != getItems()) updateData(std::move(peers));
}

void ChatFriendsList::select(const int& uid) {
    if (!m_dialog) return;
    m_dialog->setSelectedFriend(uid);
    m_dialog->getFriendChatLayer()->setFriendsPanelVisible(false);
}
