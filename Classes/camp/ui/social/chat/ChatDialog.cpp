/*
 * Switches between a union page and a friend page, which both exist from init on and are only
 * shown or hidden. Taps are sorted out in ccTouchEnded: on a tab, or outside the dialog to close
 * it. The dialog stands in for the chat icon, and shows that icon again when it finishes. The
 * selected friend is kept by the friend page, not here.
 */
#include "Classes/camp/ui/social/chat/ChatDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/AllyChatLayer.h"
#include "Classes/camp/ui/social/chat/ChatIcon.h"
#include "Classes/camp/ui/social/chat/FriendChatLayer.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr float kTabFontSize = 24;
constexpr int kMarkZ = 10;
constexpr float kMarkDrop = 4;

// An alliance id of 0 stands for no union.
bool isInUnion() {
    return DataManager::SharedManager().getUserAccount().getAlliaID() != 0;
}

}  // namespace

bool ChatDialog::init(ChatIcon* icon) {
    // The icon is checked first, so without one no layout is loaded and the dialog fails to open.
    if (!icon || !CloseButtonDialog::init("ui_chat.json")) return false;
    m_icon = icon;
    setPosition({});

    m_unionMark = addTab("ally_btn");
    addLabel("ally_text", LOC_STR("str_union"), kTabFontSize);
    m_friendMark = addTab("friend_btn");
    addLabel("friend_btn", LOC_STR("str_friends"), kTabFontSize);
    addButton("close_btn", image_chat_close_btn, {this, &CloseButtonDialog::closeCallback});

    setBackground("chat_layer", image_chat_dialog_frame);
    m_unionPage = put("chat_layer", AllyChatLayer::create(this));
    m_friendPage = put("chat_layer", FriendChatLayer::create(this));

    // The friend page comes first because it needs no union. Before this call both pages and both
    // marks are visible, so one call must follow their creation.
    showChat(kFriendChat);
    setAllyData();
    const auto first = DataManager::SharedManager().getFriendsData().getAdmin();
    // Without an admin among the friends, the page starts with kNobody selected.
    setSelectedFriend(first ? first->getUid() : kNobody);
    return true;
}

void ChatDialog::setContentBackground() {
    setBackground("content_bg", image_chat_bg);
}

engine::Node* ChatDialog::addTab(const std::string& name) {
    // The plain tab lies at -1, behind its caption, and the selection mark at 10, in front. Only
    // the mark is returned, as only it changes later.
    put(name, UIHelper::createSprite(image_chat_tab_btn), Align::Center, -1);
    engine::Node* mark = put(name, UIHelper::createSprite(image_chat_btn_selected), Align::Center, kMarkZ);
    mark->setPositionY(mark->getPositionY() - kMarkDrop);
    return mark;
}

void ChatDialog::showChat(ChatType type) {
    if (type != kUnionChat && type != kFriendChat) return;
    const bool isUnion = type == kUnionChat;
    // Refused before anything is hidden, so the page that was open stays as it was.
    if (isUnion && !isInUnion()) {
        ToastBox::show(LOC_STR("str_join_union_to_chat"));
        return;
    }
    m_unionPage->setVisible(isUnion);
    m_unionMark->setVisible(isUnion);
    m_friendPage->setVisible(!isUnion);
    m_friendMark->setVisible(!isUnion);
}

void ChatDialog::refresh() {
    // The player may have lost his union while its page is open; then he is moved to his friends.
    if (m_unionPage->isVisible() && !isInUnion()) showChat(kFriendChat);
}

void ChatDialog::setAllyData() {
    m_unionPage->setData();
}

void ChatDialog::setSelectedFriend(int uid) {
    m_friendPage->setSelectedFriend(uid);
}

int ChatDialog::getSelectedFriend() const {
    return m_friendPage->getSelectedFriend();
}

void ChatDialog::toFinish() {
    if (m_icon) m_icon->setVisible(true);
    CloseButtonDialog::toFinish();
}

// Claims every touch, wherever it begins; otherwise ccTouchEnded would not hear of those outside,
// which close the dialog.
bool ChatDialog::ccTouchBegan(engine::Touch* /*touch*/, engine::Event* /*event*/) {
    return true;
}

void ChatDialog::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    const engine::Point place = touch->getLocation();
    // The marks serve as the touch areas of the tabs. Closing takes a touch that both begins and
    // ends outside: a finger that slides out of the dialog leaves it open, and so does a tap
    // outside while text is being typed.
    if (UIHelper::hitTest(place, m_unionMark))
        showChat(kUnionChat);
    else if (UIHelper::hitTest(place, m_friendMark))
        showChat(kFriendChat);
    else if (!hitTest(place) && !hitTest(touch->getStartLocation()) && !UIHelper::isTyping())
        toFadeOut();
}
