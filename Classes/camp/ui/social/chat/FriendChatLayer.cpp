/*
 * Runs the page for the talk with one friend: the messages, the friend's name, the input, and a
 * panel of friends that takes turns with the button that opens it. Choosing a friend and
 * refreshing both go through showTalk and differ only in what happens to the scroll position
 * afterwards. Once scheduled, update advances the button's animation and changes it when the list
 * of unread friends becomes empty or stops being so.
 */
#include "Classes/camp/ui/social/chat/FriendChatLayer.h"

#include "Classes/camp/ui/social/chat/ChatColors.h"
#include "Classes/camp/ui/social/chat/ChatInput.h"
#include "Classes/camp/ui/social/chat/ChatShowList.h"
#include "Classes/camp/ui/social/chat/FriendsListPanel.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/ViewUtil.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kFontSize = 20;

}  // namespace

bool FriendChatLayer::init(ChatDialog* dialog) {
    MyWidgetLayer::init("friend_chat_layer");
    m_messages = engine::make<FriendChatShowList>(widget("list")->getContentSize());
    addMessagesAndInput(m_messages, dialog, ChatDialog::kFriendChat);
    addLabel("to_label", LOC_STR("str_to"), kFontSize, Align::Left)->setColor(ChatColors::kOwnName);
    m_name = addLabel("friend_name", "", kFontSize);
    m_name->setColor(ChatColors::kOtherName);
    addListButton();
    m_panel = put("friend_list", FriendsListPanel::create(dialog));
    setFriendsPanelVisible(false);
    scheduleUpdate();
    return true;
}

// Without the skeleton both players stay null, which updatePlayer and update allow for. The first
// animation is chosen here, before the first frame.
void FriendChatLayer::addListButton() {
    Skeleton* button = SkeletonFactory::sharedManager()->createSkeleton("chat_open_list");
    if (!button) return;
    button->setPosition(pointInSize(widget("list_btn")->getContentSize(), 0.5f, 0.5f));
    widget("list_btn")->addChild(button);
    m_move = button->createAnimationPlayer("move", true);
    m_stand = button->createAnimationPlayer("stand", false);
    updatePlayer();
}

// --- The talk ---

void FriendChatLayer::setSelectedFriend(int uid) {
    m_uid = uid;
    showTalk();
    // Comes after showTalk, because the rows set the height of the container that is being moved.
    getChatShowScrollPanel()->reset_ContainerPos();
}

// Takes the friend off the unread list, so that the next updatePlayer no longer counts him. The
// input field is enabled only when a friend is chosen, as otherwise a message would have no
// receiver.
void FriendChatLayer::showTalk() {
    const DataManager& player = DataManager::SharedManager();
    player.getChatDataSet().removeFromLeaveMsgFriendList(m_uid);
    m_messages->setdata(m_uid);
    m_name->setString(player.getFriendsData().getFriendName(m_uid));
    getInput()->getTalkTextField()->setEnabled(m_uid != ChatDialog::kNobody);
}

void FriendChatLayer::refresh() {
    showTalk();
    keepPlace();
}

// --- The other friends ---

void FriendChatLayer::setFriendsPanelVisible(bool visible) {
    m_panel->setVisible(visible);
    widget("list_btn")->setVisible(!visible);
}

void FriendChatLayer::updatePlayer() {
    const bool isAllRead = DataManager::SharedManager().getChatDataSet().getLeaveMsgFriendList().empty();
    AnimationPlayer* wanted = isAllRead ? m_stand : m_move;
    // update comes here each frame, so an animation that is already playing must be left alone;
    // resetting it each time would hold it at its start.
    if (!wanted || wanted == m_playing) return;
    m_playing = wanted;
    m_playing->reset(false);
    m_playing->play();
}

void FriendChatLayer::update(float seconds) {
    if (m_playing) m_playing->update(seconds);
    updatePlayer();
}

bool FriendChatLayer::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    const engine::Point place = touch->getLocation();
    // Claims only touches that begin on the button or on the message area, the two places that
    // ccTouchEnded acts on.
    return UIHelper::hitTest(place, widget("list_btn")) || UIHelper::hitTest(place, widget("list"));
}

void FriendChatLayer::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    const engine::Point place = touch->getLocation();
    // The place where the finger lifts decides, not where it went down. The button is tested
    // first, so it wins where the two areas overlap.
    if (UIHelper::hitTest(place, widget("list_btn")))
        setFriendsPanelVisible(true);
    else if (UIHelper::hitTest(place, widget("list")))
        setFriendsPanelVisible(false);
}
