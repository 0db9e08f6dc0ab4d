/*
 * Sends a replay to the chosen friends in one request and to the union in another. Both success
 * handlers end in closeWhenAnswered, so the later answer closes the dialog. What goes to friends
 * is kept in m_message, from which storeLines enters it in the player's own chats after the reply.
 */
#include "Classes/war/ui/ReplayFriendsSelDialog.h"

#include "Classes/camp/ui/social/FriendsBoard.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr int kReplayMessage = 2;

}  // namespace

bool ReplayFriendsSelDialog::init(Json::Value replay) {
    m_replay = std::move(replay);
    return FriendsSelDialog::init(true);
}

void ReplayFriendsSelDialog::onSelecteOK(const Accounts& chosen) {
    // Lets go of the requests of an earlier choice, so that closeWhenAnswered waits for those of
    // this one alone.
    m_toFriends = m_toUnion = {};
    Json::Value uids;
    for (const auto& account : chosen) {
        if (FriendsBoard::isUnionEntry(*account))
            sendToUnion();
        else
            uids.append(account->getUid());
    }
    // Without an append the value is still null, which counts as empty: choosing only the union
    // sends nothing here.
    if (!uids.empty()) sendToFriends(uids);
}

void ReplayFriendsSelDialog::sendToUnion() {
    m_toUnion = request(Requests::kTellUnion,
                        JsonBuilder()
                            .set("aid", DataManager::SharedManager().getUserAccount().getAlliaID())
                            .setObject("content", m_replay)
                            .set("t", kReplayMessage)
                            .build(),
                        &ReplayFriendsSelDialog::union_sendMessage_back);
    m_toUnion.onFailure({this, &ReplayFriendsSelDialog::onFailed});
}

void ReplayFriendsSelDialog::sendToFriends(const Json::Value& uids) {
    // The division drops the remainder: 5999 goes out as 5.
    m_message = JsonBuilder()
                    .setObject("pear_uid", uids)
                    .setObject("content", m_replay)
                    .setObject("time", Json::Int64(GameNet::time64() / 1000))
                    .set("t", kReplayMessage)
                    .set("fromSelf", true)
                    .build();
    m_toFriends = request(Requests::kTellFriends, m_message, &ReplayFriendsSelDialog::sendMessage_back);
    m_toFriends.onFailure({this, &ReplayFriendsSelDialog::onFailed});
}

void ReplayFriendsSelDialog::sendMessage_back(NetResponse* /*reply*/) {
    storeLines();
    closeWhenAnswered();
}

// After a real refusal the dialog stays open for another try. Without an answer the message may
// still have arrived, so the friends' lines are stored as if it had, and the dialog closes without
// the toast of success.
void ReplayFriendsSelDialog::onFailed(NetResponse* reply) {
    if (!Error::isUnanswered(reply->result)) return;
    if (reply->command == Requests::kTellFriends) storeLines();
    toFadeOut();
}

// Splits the one message by receiver: for the uids 7 and 9 it enters two lines, alike but for
// `pear_uid`. The loop reads m_message while only the copy is changed.
void ReplayFriendsSelDialog::storeLines() {
    Json::Value line = m_message;
    for (const Json::Value& uid : m_message["pear_uid"]) {
        line["pear_uid"] = uid;
        DataManager::SharedManager().chatMessage(line, true, false);
    }
}

void ReplayFriendsSelDialog::union_sendMessage_back(NetResponse* /*reply*/) {
    closeWhenAnswered();
}

// Once it is gone, it would not hear the other reply.
void ReplayFriendsSelDialog::closeWhenAnswered() {
    // Relies on a request that was not made, and on the one just answered, not counting as open.
    if (m_toFriends.isOpen() || m_toUnion.isOpen()) return;
    toFadeOut();
    ToastBox::show(LOC_STR("str_toast_replay_share_succ"));
}
