#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ClassAvatar;

/// A friend in the chat's list, with a mark while he waits to be read.
class ChatFriendsListItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "chat_friend_item";

    bool init();

    /// Of somebody who is no friend only the mark is shown.
    void setData(int uid);
    [[nodiscard]] int getUserId() const { return m_uid; }
    void setNewMsgFlagVisible(bool visible) { m_mark->setVisible(visible); }

private:
    int m_uid = 0;
    ClassAvatar* m_avatar = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_online = nullptr;
    engine::Node* m_mark = nullptr;
};
