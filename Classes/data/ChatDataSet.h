#pragma once

#include <cstdint>
#include <deque>
#include <json/forwards.h>
#include <map>
#include <memory>
#include <vector>

class ChatData;

/// A friend who has written, or to whom the player has, since the chat was last opened with him.
struct stFriendsChatInfo {
    int uid = 0;
    std::int64_t time = 0;  ///< of the first message
    int count = 0;          ///< unread messages
};

/// The player's talks with his friends, and who waits for an answer.
class ChatDataSet {
public:
    using Messages = std::deque<std::shared_ptr<const ChatData>>;

    /// Adds a message. `store` writes all talks to the player's file and lists the friend, `isNew` counts the
    /// message as unread.
    void chatMessage(const Json::Value& json, bool store, bool isNew);

    /// By the friend's uid. The latest messages of each talk, the oldest first.
    [[nodiscard]] const std::map<int, Messages>& getMessages() const { return m_messages; }
    /// In the order of their first message.
    [[nodiscard]] const std::vector<stFriendsChatInfo>& getLeaveMsgFriendList() const { return m_waiting; }
    /// The player opens the talk with this friend.
    void removeFromLeaveMsgFriendList(int uid);

    /// Something has come from a friend since the chat was last shown.
    [[nodiscard]] bool hasNewMessage() const { return m_hasNewMessage; }
    void setNewMessage(bool isNew) { m_hasNewMessage = isNew; }

    /// All messages as the player's file keeps them.
    [[nodiscard]] Json::Value toJson() const;
    /// Who waits for an answer still does.
    void clearMessages() { m_messages.clear(); }

private:
    void SetLeaveWodFriendsList(const ChatData& message, bool isNew);

    std::map<int, Messages> m_messages;
    std::vector<stFriendsChatInfo> m_waiting;
    bool m_hasNewMessage = false;
};
