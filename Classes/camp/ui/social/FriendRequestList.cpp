#include "Classes/camp/ui/social/FriendRequestList.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"
#include "net/Requests.h"

bool FriendRequestList::init(engine::Size size) {
    return ListOf::init(size, {.layout = FriendRequestItem::kLayout, .pitch = 1.05f}, this);
}

void FriendRequestList::accept(int uid) {
    answer(Requests::kAcceptFriendship, uid);
}

void FriendRequestList::reject(int uid) {
    answer(Requests::kRejectFriendship, uid);
}

void FriendRequestList::answer(int command, int uid) {
    GameNet::instance().request(command, JsonBuilder().set(SPara::kPearUid, uid).build(), this,
                                &FriendRequestList::answerNetCallback, true);
}

void FriendRequestList::answerNetCallback(NetResponse* reply) {
    if (reply->result == 0) EventUtil::postEvent(MyProtocal::Msg_UpdateReport);
}
