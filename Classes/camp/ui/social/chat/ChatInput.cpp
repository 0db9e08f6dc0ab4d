#include "Classes/camp/ui/social/chat/ChatInput.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/configs/DirtyWordsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/base/Clock.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr int kMaxCharacters = 100;
constexpr std::int64_t kUnionPause = 5;  // seconds
/// A finger that lands so far to the left of the field or below it means the field too.
constexpr engine::Point kReach{30, 30};

std::int64_t now() {
    return engine::Clock::get().seconds();
}

/// A line on its way to a friend. Only this device keeps the talk, so it is stored even when the chat has
/// been closed meanwhile.
class FriendLine : public engine::Object {
public:
    bool init(ChatInput* input, const Json::Value& message) {
        m_input = input;
        m_message = message;
        return true;
    }
    void onReply(NetResponse* reply) {
        if (reply->result == 0) keep(reply);
    }
    void onFailed(NetResponse* reply) {
        if (Error::isUnanswered(reply->result)) keep(reply);
    }

private:
    void keep(NetResponse* reply) {
        DataManager::SharedManager().chatMessage(m_message, true, false);
        if (!UIHelper::hasLeftStage(m_input.get())) m_input->sendMessage_callback(reply);
    }

    engine::WeakRef<ChatInput> m_input;
    Json::Value m_message;
};

}  // namespace

bool ChatInput::init(ChatDialog* dialog, engine::Size size, ChatDialog::ChatType type) {
    MyWidgetLayer::init();
    m_dialog = dialog;
    m_type = type;
    setContentSize(size);

    m_field = MyTextField::textFieldWithPlaceHolder("", size, UIHelper::createNineSlice(image_chat_input_bg));
    m_field->setDelegate(this);
    m_field->setAnchorPoint({});
    m_field->setInputFlag(MyTextField::InputFlag::Sensitive);
    m_field->setInputMode(MyTextField::InputMode::SingleLine);
    m_field->setReturnType(MyTextField::ReturnType::Send);
    m_field->setMaxLength(kMaxCharacters);
    addChild(m_field);
    return true;
}

// --- Sending ---

void ChatInput::editBoxReturn(engine::EditBox* /*box*/) {
    if (m_type == ChatDialog::kUnionChat && now() - m_lastAnswered <= kUnionPause) {
        ToastBox::show(LOC_STR("str_speak_frequently"));
    } else if (DirtyWordsConfig::_instance.isDirty(getMessage())) {
        ToastBox::show(LOC_STR("str_word_shield"));
        return;  // the text stays, to be corrected
    } else {
        sendMsg(getMessage());
    }
    m_field->clearUp();
}

void ChatInput::sendMsg(const std::string& text) {
    if (HString(text).trim().empty()) return;
    m_type == ChatDialog::kUnionChat ? sendToUnion(text) : sendToFriend(text);
}

void ChatInput::sendToUnion(const std::string& text) {
    Json::Value body;
    body["aid"] = DataManager::SharedManager().getUserAccount().getAlliaID();
    body["t"] = ChatRow::kText;
    body["content"] = text;
    request(Requests::kTellUnion, body, &ChatInput::sendMessage_callback);
}

void ChatInput::sendToFriend(const std::string& text) {
    const int uid = m_dialog ? m_dialog->getSelectedFriend() : ChatDialog::kNobody;
    if (uid == ChatDialog::kNobody) return;
    Json::Value message;
    message["content"] = text;
    message["time"] = Json::Int64(now());
    message["t"] = ChatRow::kText;
    message["fromSelf"] = true;

    Json::Value body = message;
    body["pear_uid"].append(uid);
    message["pear_uid"] = uid;
    const auto line = engine::make<FriendLine>(this, message);
    GameNet::instance()
        .send(Requests::kTellFriends, body, {line, &FriendLine::onReply}, true)
        .onFailure({line, &FriendLine::onFailed});
}

void ChatInput::sendMessage_callback(NetResponse* /*reply*/) {
    m_lastAnswered = now();
    m_field->clearUp();
    if (!m_dialog) return;
    // Wherever the player was reading, he sees his own line.
    m_type == ChatDialog::kFriendChat ? m_dialog->setSelectedFriend(m_dialog->getSelectedFriend())
                                      : m_dialog->setAllyData();
}

// --- The keyboard ---

void ChatInput::editBoxEditingDidBegin(engine::EditBox* /*box*/) {
    moveForKeyboard((getParent()->getContentSize().height - getContentSize().height) / 2);
}

void ChatInput::editBoxEditingDidEnd(engine::EditBox* /*box*/) {
    moveForKeyboard(m_originY);
}

void ChatInput::moveForKeyboard(float y) {
    setPositionY(y);
    EventUtil::postEvent(MyProtocal::kkeyBoardChange);
    m_field->setImplPosition({});
}

bool ChatInput::isNearField(const engine::Touch& touch) const {
    return UIHelper::hitTest(touch.getLocation() + kReach, m_field);
}

bool ChatInput::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return isNearField(*touch);
}

void ChatInput::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    if (isNearField(*touch)) m_field->openKeyBoard();
}
