/*
 * The filter works in a fixed order: first it stores the player and union data that a message
 * carries, then `LineRecovery` hears it, then changes are noted, and only after that does it split
 * into pushes and failed replies. Pushes go to the data managers, the chat or the tip queue, and
 * screens learn of them through posted events. Failed replies are either shown here or left to the
 * caller, depending on the command. The `handled` flag on the reply is how both branches mark that
 * a message is done with.
 */
#include "login/NetMsgProcess.h"

#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "login/LineRecovery.h"
#include "net/GameNet.h"
#include "net/NetFrame.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

// The state handed to `friendStateChange` when a `friend_acc` tip comes in.
constexpr int kIsFriend = 1;

/// Whether the caller deals with errors himself.
bool isSilent(int command) {
    using namespace Requests;
    constexpr int kSilent[] = {kCheckVersion,
                               kAuthenticate,
                               kCheckResources,
                               kFetchResource,
                               kLogIn,
                               kFetchUserData,
                               kFetchConfiguration,
                               kListDrops,
                               kRecruit,
                               kEndRivalFight,
                               kChooseHero,
                               kChangePassword,
                               kEnterMap,
                               kUpgradeUnit,
                               kSpeedUpRecruiting,
                               kSetTotem,
                               kSpeedUpUpgrade,
                               kWinDrill,
                               kDescribeBoss,
                               kStudyInCamp,
                               kSpeedUpCampStudy,
                               kReportShared,
                               kForge,
                               kShowRival,
                               kInfuse,
                               kStrengthen,
                               kEndMapFight,
                               kEndMysteryFight,
                               kPutOn,
                               kListEquipment,
                               kBuyEquipment,
                               kClaimTask,
                               kShowTaskEnemy,
                               kEndTaskFight,
                               kShowBoss,
                               kStartBossFight,
                               kEndBossFight,
                               kTopUp};
    // A command missing from this list has its errors shown by `filterError` and its reply marked
    // handled, so a caller that wants to see its own failures must have its command listed.
    return std::ranges::find(kSilent, command) != std::end(kSilent);
}

// Runs only for replies whose result is not 0. The dead boss is tested before the silent commands,
// so that reply is marked handled even when the command is a listed one such as `kEndBossFight`.
void filterError(NetResponse* reply) {
    if (reply->result == Error::BossIsDead) {
        reply->handled = true;
        return;
    }
    // Leaves `handled` untouched, so the failure goes on to the caller.
    if (isSilent(reply->command)) return;
    // That the line is away he learns when he wants something himself.
    const bool isUnnoticed = Error::isFaultOfTheLine(reply->result) && LineRecovery::isOwn(*reply);
    // Three failures stay without a message: being logged out, a failed heartbeat, and a fault of
    // the line on a request that `LineRecovery` made itself.
    const bool concernsPlayer =
        reply->result != Error::LoggedOut && reply->command != Requests::kHeartBeat && !isUnnoticed;
    // While a transition runs the message is dropped, not put off.
    if (concernsPlayer && !GameNet::instance().hooks().isTransitionRunning())
        UIHelper::showErrorMessage(reply, false);
    // Also reached when nothing was shown: a failed heartbeat ends here just like an error the
    // player has seen.
    reply->handled = true;
}

// Marks each message as coming from others and stores it. The event is posted once for the whole
// batch, after the loop, so listeners find all of it stored.
void takeChat(const Json::Value& messages) {
    DataManager& data = DataManager::SharedManager();
    // A copy on purpose: "fromSelf" is written into it below, and the reply's own data is const.
    for (Json::Value message : messages) {
        // JsonCpp lets a key be set only on an object or null, so other entries are passed over
        // before "fromSelf" is written.
        if (!message.isObject()) continue;
        data.getChatDataSet().setNewMessage(true);
        message["fromSelf"] = false;
        data.chatMessage(message, true, true);
    }
    EventUtil::postEvent(MyProtocal::kChatUpdata);
}

// The known kinds leave `handled` as it was; only an unknown command sets it.
void takePush(NetResponse* push) {
    const Json::Value& body = push->json;
    switch (push->command) {
        // Nothing is left to do: a "userdata" member has already been synced by
        // `def_netrsp_filter` before it calls this.
        case Pushes::kUserData:
        case Pushes::kUnused:
            break;
        case Pushes::kTips:
            for (const Json::Value& tip : body)
                NetMsgProcess::show_tips(tip);
            break;
        case Pushes::kFriendState:
            // A missing "uid" or "state" is passed on as 0.
            DataManager::SharedManager().friendStateChange(JsonUtil::GetWithDefault(body, "uid", 0),
                                                           JsonUtil::GetWithDefault(body, "state", 0));
            break;
        case Pushes::kChat:
            takeChat(body);
            break;
        case Pushes::kUnionAccepted:
            EventUtil::postEvent(MyProtocal::Msg_AlliaAccepted);
            break;
        case Pushes::kUnionRecruitment:
            AlliaManager::SharedManager().onPushRecr(body);
            break;
        default:
            push->handled = true;
    }
}

}  // namespace

void NetMsgProcess::def_netrsp_filter(NetResponse* reply) {
    // Both syncs come before the look at `result`, so data that arrives with a failed reply is
    // taken too.
    if (const Json::Value* userData = JsonUtil::find(reply->json, "userdata"))
        DataManager::SharedManager().syncData(*userData);
    if (const Json::Value* unionData = JsonUtil::find(reply->json, "allia_data"))
        AlliaManager::SharedManager().syncData(*unionData);
    LineRecovery::instance().hear(*reply);
    // Also for what the caller will take from it. Most syncs bring nothing; `DataManager` sees what they
    // bring.
    if (reply->command != Requests::kHeartBeat && reply->command != Requests::kFetchUserData)
        DataChanges::note();

    // A push is recognised first, so its `result` is not looked at here.
    if (NetFrame::isPush(reply->command)) {
        takePush(reply);
    } else if (reply->result != 0) {
        filterError(reply);
    }
}

void NetMsgProcess::show_tips(const Json::Value& tip) {
    TipMsgType* type = TipMsgType::Get(JsonUtil::GetWithDefault<std::string>(tip, "t", ""));
    // An unknown type drops the whole tip: no message, no event and no change of friend state.
    if (!type) return;
    DataManager& data = DataManager::SharedManager();
    // The sender ids become one text of names parted by commas. Ids 7 and 9 give the name of 7, a
    // comma and the name of 9; no ids give an empty text.
    const std::vector<int> senders = JsonUtil::AsVector<int>(JsonUtil::member(tip, "from"));
    const FriendsData& friends = data.getOwnData().getFriendsData();  // not those of a host
    std::string names;
    for (std::size_t i = 0; i < senders.size(); ++i)
        names += (i > 0 ? "," : "") + friends.getFriendName(senders[i]);

    const Json::Value& info = JsonUtil::member(tip, "info");
    // Anything but an object is stored as a null value, so readers of the queue meet either an
    // object or null.
    data.getTipMsgData().messages.push_back({type, names, info.isObject() ? info : Json::Value()});
    EventUtil::postEvent(MyProtocal::kTipMsg);
    // Types are compared by address. Only the first sender becomes a friend, and a tip without
    // senders changes nothing.
    if (type == &TipMsgType::friend_acc && !senders.empty())
        data.friendStateChange(senders.front(), kIsFriend);
}
