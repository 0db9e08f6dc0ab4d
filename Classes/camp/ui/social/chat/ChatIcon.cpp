#include "Classes/camp/ui/social/chat/ChatIcon.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatDialog.h"
#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ChatData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/SceneManager.h"

namespace {

constexpr int kFontSize = 20;

}  // namespace

engine::Node* createChatIcon() {
    return ChatIcon::create();
}

bool ChatIcon::init() {
    MyWidgetLayer::init("chat_icon");
    setBackground("msg_banner", image_chat_icon_msgframe);
    addPicture("icon", image_camp_chat);
    m_message = addLabel("msg", "", kFontSize, Align::Left);
    return true;
}

// --- The preview ---

void ChatIcon::refresh() {
    std::int64_t unionTime = 0;
    std::int64_t friendTime = 0;
    const std::string ofUnion = getLatestAllyMsg(unionTime);
    const std::string ofFriend = getLatestFriendMsg(friendTime);
    setPreview(!ofUnion.empty() && friendTime < unionTime ? ofUnion : ofFriend);
}

void ChatIcon::setPreview(const std::string& text) {
    m_message->setString(text);
    widget("msg_banner")->setVisible(!text.empty());
}

std::string ChatIcon::getLatestAllyMsg(std::int64_t& time) {
    const AlliaData& alliance = AlliaManager::SharedManager().getAlliaData();
    const AlliaMessagesData::Items& messages = alliance.getMessagesData().getItems();
    if (!alliance.getHasMessages() || messages.empty()) return {};
    const std::string text = toPreview(messages.back()->type, messages.back()->content);
    if (!text.empty()) time = messages.back()->time;
    return text;
}

std::string ChatIcon::getLatestFriendMsg(std::int64_t& time) {
    const ChatDataSet& talks = DataManager::SharedManager().getChatDataSet();
    if (talks.getLeaveMsgFriendList().empty()) return {};
    const auto talk = talks.getMessages().find(talks.getLeaveMsgFriendList().back().uid);
    if (talk == talks.getMessages().end() || talk->second.empty()) return {};
    const ChatData& message = *talk->second.back();
    const std::string text = toPreview(message.getType(), message.getContent());
    if (!text.empty()) time = message.getTime();
    return text;
}

std::string ChatIcon::toPreview(int type, const Json::Value& content) {
    const ChatRow row = readChatContent(type, content);
    if (row.kind != ChatRow::kText) return {};
    std::string rest;
    return UIHelper::subString(row.content.asString(), rest, widget("msg")->getWidth(), kFontSize, true);
}

// --- Touches ---

bool ChatIcon::isHit(const engine::Touch& touch) {
    const engine::Point place = touch.getLocation();
    return widget("msg_banner")->isVisible() ? hitTest(place) : UIHelper::hitTest(place, widget("icon"));
}

bool ChatIcon::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return canTouch() && isHit(*touch);
}

void ChatIcon::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    // Hidden: another finger has opened the dialog.
    if (!isVisible() || !isHit(*touch)) return;
    if (SceneManager::sharedManager().getCurrentSceneType() != SceneManager::kCamp) return;
    if (openDialog<ChatDialog>(this)) setVisible(false);
}
