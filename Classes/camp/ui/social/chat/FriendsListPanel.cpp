/*
 * Builds the panel from the list of chat friends, made to the size of its widget, and a button
 * that opens the dialog for choosing friends. The chat dialog is passed on to the list, while the
 * choosing dialog is given this panel.
 */
#include "Classes/camp/ui/social/chat/FriendsListPanel.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatFriendsSelDialog.h"

namespace {

constexpr char kLayout[] = "chat_friend_list";
constexpr float kLabelLift = 5;

}  // namespace

bool FriendsListPanel::init(ChatDialog* dialog) {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_chat_friendlist_bg);
    m_list = put("list", ChatFriendsList::create(dialog, widget("list")->getContentSize()));

    CCScaleButton* choose =
        addButton("choose_btn", image_chat_btn_red, {this, &FriendsListPanel::onChooseFriend});
    MyLabel* label = MyLabel::createByKey("str_choose_friends", 20);
    UIHelper::addNodeToCenter(choose, label);
    // Centring has to come first, since the lift is added to the centred position.
    label->setPositionY(label->getPositionY() + kLabelLift);
    return true;
}

void FriendsListPanel::onChooseFriend() {
    openDialog<ChatFriendsSelDialog>(this);
}

bool FriendsListPanel::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return hitTest(touch->getLocation());
}
