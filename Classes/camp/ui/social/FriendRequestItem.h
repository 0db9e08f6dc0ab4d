#pragma once

#include "Classes/camp/ui/social/SocialRow.h"

#include <memory>

class FriendRequestData;
class FriendRequestList;

/// The row of somebody who asks for friendship, or of his answer to the player.
class FriendRequestItem : public SocialRow {
public:
    static constexpr char kLayout[] = "friend_request_item";

    bool init(FriendRequestList* list);
    void setData(const std::shared_ptr<FriendRequestData>& notice);

private:
    void showRequest(const FriendRequestData& notice, const std::string& age);
    void showReceipt(const FriendRequestData& notice, const std::string& age);
    void acceptBtnCallback();
    void rejectBtnCallback();

    FriendRequestList* m_list = nullptr;
    int m_sender = 0;
};
