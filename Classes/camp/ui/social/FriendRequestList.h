#pragma once

#include "Classes/camp/ui/social/FriendRequestItem.h"
#include "Classes/ui/controls/ListOf.h"

/// Who asks for the player's friendship, and who has answered him. `Msg_UpdateReport` follows his own answer.
class FriendRequestList : public ListOf<FriendRequestItem, std::shared_ptr<FriendRequestData>> {
public:
    bool init(engine::Size size);

    // For its rows
    void accept(int uid);
    void reject(int uid);

private:
    void answer(int command, int uid);
    void answerNetCallback(NetResponse* reply);
};
