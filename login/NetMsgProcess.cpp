#include "login/NetMsgProcess.h"

#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/TutorialManager.h"
#include "net/GameNet.h"
#include "net/NetFrame.h"

#include <algorithm>

namespace {

enum Push {
    kUserData = 60001,
    kTips = 60002,
    kFriendState = 60003,
    kChat = 60004,
    kUnused = 60005,
    kUnionAccepted = 60006,
    kUnionRecruitment = 60007,
};

constexpr int kLogin = 201;
constexpr int kHeartBeat = 301;
constexpr int kUserDataRequest = 303;
constexpr int kLoggedOut = -101;
constexpr int kBossIsDead = -324;
constexpr int kIsFriend = 1;
constexpr char kReplyLost[] = "ReplyLost";

/// Their callers deal with their errors themselves. In rising order.
constexpr int kSilentCommands[] = {101, 102, 104, 105, 201, 303, 304, 310, 311, 316, 319, 320, 321,
                                   322, 324, 332, 342, 345, 347, 348, 350, 351, 361, 370, 371, 606,
                                   706, 806, 819, 820, 901, 902, 904, 905, 906, 907, 999};
static_assert(std::ranges::is_sorted(kSilentCommands));

void filterError(NetResponse* reply) {
    if (reply->result == kBossIsDead) {
        reply->handled = true;
        return;
    }
    if (std::ranges::binary_search(kSilentCommands, reply->command)) return;
    const bool concernsPlayer = reply->result != kLoggedOut && reply->command != kHeartBeat;
    if (concernsPlayer && !GameNet::instance().hooks().isTransitionRunning())
        UIHelper::showErrorMessage(reply, false);
    reply->handled = true;
}

bool isInLesson() {
    const TutorialStage* stage = TutorialManager::SharedManager().getCurrTutorialStage();
    return stage && stage->hasStarted() && !stage->isDone();
}

/// The server may have done what it did not get to answer. Unless the player sees that as soon as he is
/// logged in again, he orders and pays once more.
void catchUpAfterLoss(const NetResponse& reply) {
    SharedMapManager& board = SharedMapManager::sharedManager();
    DataManager& data = DataManager::SharedManager();
    if (reply.command == kLogin) {
        if (reply.result != 0 || !board.getAndRemoveValue<bool>(kReplyLost) || !data.getIsLogined()) return;
        if (!isInLesson()) data.requestSync();  // a lesson repeats its request instead
        EventUtil::postEvent(MapPvEData::Msg_Outdated);
    } else if (reply.result < 0 && reply.result > -100 && reply.command != kHeartBeat &&
               reply.command != kUserDataRequest) {
        board.putValue(kReplyLost, true);
    }
}

void takeChat(const Json::Value& messages) {
    DataManager& data = DataManager::SharedManager();
    for (Json::Value message : messages) {
        if (!message.isObject()) continue;
        data.getChatDataSet().setNewMessage(true);
        message["fromSelf"] = false;
        data.chatMessage(message, true, true);
    }
    EventUtil::postEvent(MyProtocal::kChatUpdata);
}

void takePush(NetResponse* push) {
    const Json::Value& body = push->json;
    switch (push->command) {
        case kUserData:
        case kUnused:
            break;
        case kTips:
            for (const Json::Value& tip : body)
                NetMsgProcess::show_tips(tip);
            break;
        case kFriendState:
            DataManager::SharedManager().friendStateChange(JsonUtil::GetWithDefault(body, "uid", 0),
                                                           JsonUtil::GetWithDefault(body, "state", 0));
            break;
        case kChat:
            takeChat(body);
            break;
        case kUnionAccepted:
            EventUtil::postEvent(MyProtocal::Msg_AlliaAccepted);
            break;
        case kUnionRecruitment:
            AlliaManager::SharedManager().onPushRecr(body);
            break;
        default:
            push->handled = true;
    }
}

}  // namespace

void NetMsgProcess::def_netrsp_filter(NetResponse* reply) {
    if (const Json::Value* userData = JsonUtil::find(reply->json, "userdata"))
        DataManager::SharedManager().syncData(*userData);
    if (const Json::Value* unionData = JsonUtil::find(reply->json, "allia_data"))
        AlliaManager::SharedManager().syncData(*unionData);
    catchUpAfterLoss(*reply);

    if (NetFrame::isPush(reply->command)) {
        takePush(reply);
    } else if (reply->result != 0) {
        filterError(reply);
    }
}

void NetMsgProcess::show_tips(const Json::Value& tip) {
    TipMsgType* type = TipMsgType::Get(JsonUtil::GetWithDefault<std::string>(tip, "t", ""));
    if (!type) return;
    DataManager& data = DataManager::SharedManager();
    const std::vector<int> senders = JsonUtil::AsVector<int>(JsonUtil::member(tip, "from"));
    const FriendsData& friends = data.getOwnData().getFriendsData();  // not those of a host
    std::string names;
    for (std::size_t i = 0; i < senders.size(); ++i)
        names += (i > 0 ? "," : "") + friends.getFriendName(senders[i]);

    const Json::Value& info = JsonUtil::member(tip, "info");
    data.getTipMsgData().messages.push_back({type, names, info.isObject() ? info : Json::Value()});
    EventUtil::postEvent(MyProtocal::kTipMsg);
    if (type == &TipMsgType::friend_acc && !senders.empty())
        data.friendStateChange(senders.front(), kIsFriend);
}
