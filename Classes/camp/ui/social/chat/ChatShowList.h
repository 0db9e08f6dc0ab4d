#pragma once

#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "engine/sprites/ColorLayer.h"

/// The rows of a chat with the newest at the bottom: the container of a scroll view, and at least as large.
class ChatShowList : public engine::ColorLayer {
public:
    bool init(engine::Size viewSize);

    /// How high the rows are that the latest change has brought in below the newest one before.
    [[nodiscard]] float getArrivedHeight() const { return m_arrivedHeight; }

protected:
    /// In place of those that it has; the same ones stay as they are.
    void showRows(const ChatRows& rows);

private:
    [[nodiscard]] engine::Node* createRow(const ChatRow& row) const;

    engine::Size m_viewSize;
    ChatRows m_rows;
    float m_arrivedHeight = 0;
};

/// What the union's members have said.
class AllyChatShowList : public ChatShowList {
public:
    /// The messages count as read from then on.
    void setdata();
};

/// The talk with one friend.
class FriendChatShowList : public ChatShowList {
public:
    void setdata(int uid) { showRows(friendChatRows(uid)); }
};
