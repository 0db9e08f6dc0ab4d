#include "Classes/camp/ui/social/chat/ChatFriendsListItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatColors.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"

#include <algorithm>

namespace {

constexpr float kFontSize = 20;

}  // namespace

bool ChatFriendsListItem::init() {
    setRootLayout(kLayout);
    setBackground(kLayout, image_chat_frienditem_bg);
    m_avatar = ClassAvatar::create(ClassAvatar::kSmall);
    m_avatar->setScale(widget("avatar")->getWidth() / m_avatar->getContentSize().width);
    put("avatar", m_avatar);
    m_name = addLabel("name", "", kFontSize, Align::Left);
    m_name->setColor(ChatColors::kOwnName);
    m_online = addLabel("online", "", kFontSize, Align::Left);
    m_mark = addPicture("flag", image_friend_new_msg_flag);
    return true;
}

void ChatFriendsListItem::setData(int uid) {
    m_uid = uid;
    const DataManager& player = DataManager::SharedManager();
    const auto& unread = player.getChatDataSet().getLeaveMsgFriendList();
    setNewMsgFlagVisible(std::ranges::count(unread, uid, &stFriendsChatInfo::uid) > 0);

    const FriendsData::Users& friends = player.getFriendsData().getVerified();
    const auto found = std::ranges::find(friends, uid, &UserAccount::getUid);
    // Rows are reused: what is left of a friend here would lead a tap to somebody else.
    const bool isFriend = found != friends.end();
    for (const char* part : {"avatar", "name", "online"})
        widget(part)->setVisible(isFriend);
    if (!isFriend) return;

    const UserAccount& account = **found;
    m_name->setString(account.getName());
    m_online->setStringByKey(account.getOnline() ? "str_online" : "str_offline");
    if (const ClassType* hero = account.getHeroClassType())
        m_avatar->setClassType(hero, account.getIconIndex(), account.isAdmin());
    m_avatar->setVip(account.isVip());
    m_avatar->setLevel(account.getLevel() + 1);
}
