/*
 * Keeps the talks by friend and the list of friends who wait for an answer. Messages come in
 * through chatMessage, which appends them and, when asked to store, updates the waiting list and
 * then saves all talks.
 */
#include "Classes/data/ChatDataSet.h"

#include "Classes/data/ChatData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/SaveChatData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>

void ChatDataSet::chatMessage(const Json::Value& json, bool store, bool isNew) {
    constexpr std::size_t kMost = 50;
    const auto message = std::make_shared<const ChatData>(json);
    Messages& talk = m_messages[message->getUid()];
    // The oldest message makes room, so a talk holds 50 at most.
    if (talk.size() >= kMost) talk.pop_front();
    talk.push_back(message);
    DataChanges::note();
    // Without store the unread count does not change either, whatever isNew says.
    if (!store) return;
    SetLeaveWodFriendsList(*message, isNew);
    SaveChatData::SharedChatData().saveChatData(toJson());
}

void ChatDataSet::SetLeaveWodFriendsList(const ChatData& message, bool isNew) {
    auto info = std::ranges::find(m_waiting, message.getUid(), &stFriendsChatInfo::uid);
    // Inserting may move the vector's elements, so info is taken anew from the result. The entry
    // starts with a count of 0, which a message that is not new leaves as it is.
    if (info == m_waiting.end()) info = m_waiting.insert(info, {message.getUid(), message.getTime()});
    if (!isNew) return;
    ++info->count;
    EventUtil::postEvent(MyProtocal::kNewLeaveWord);
}

void ChatDataSet::removeFromLeaveMsgFriendList(int uid) {
    if (std::erase_if(m_waiting, [uid](const stFriendsChatInfo& info) { return info.uid == uid; }) > 0)
        DataChanges::note();
}

Json::Value ChatDataSet::toJson() const {
    Json::Value list(Json::arrayValue);
    for (const auto& [uid, talk] : m_messages)
        for (const auto& message : talk)
            list.append(message->toJson());
    return list;
}
