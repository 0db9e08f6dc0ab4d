/*
 * Sends requests that belong to no single screen: player data, sharing, low memory and payments.
 * Most go straight to `GameNet`, and player data flows into `DataManager` unless the caller brings
 * a callback. Two of them are more stubborn: the shared invitation is repeated through the
 * scheduler, and a top-up goes through `LineRecovery`.
 */
#include "login/MyAsyncRequest.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/platform/Platform.h"
#include "engine/stage/Director.h"
#include "login/AppChannel.h"
#include "login/LineRecovery.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr int kMostRetries = 4;
constexpr float kRetrySeconds = 1;

engine::Scheduler& scheduler() {
    return engine::Director::shared().getScheduler();
}

GameNet::Callback intoPlayerData() {
    // The cast picks the `syncData` that takes a reply, since the bare name does not say which
    // overload is meant.
    return {&DataManager::SharedManager(),
            static_cast<void (DataManager::*)(NetResponse*)>(&DataManager::syncData)};
}

}  // namespace

MyAsyncRequest& MyAsyncRequest::getInstance() {
    // Made at the first call and kept until the program ends, so callbacks that point to it stay
    // valid.
    static MyAsyncRequest only;
    return only;
}

// --- The player's data ---

void MyAsyncRequest::getAllData() {
    getAllData(intoPlayerData());
}

NetRequest MyAsyncRequest::getAllData(const GameNet::Callback& callback) {
    // The request is handed back so that the caller can attach a failure handler, as
    // `LoginProcessBoard` does.
    return GameNet::instance().send(Requests::kFetchUserData, JsonBuilder().set("keys", "all").build(),
                                    callback, false);
}

void MyAsyncRequest::getSpecifiedData(const std::vector<std::string>& keys) {
    GameNet::instance().request(Requests::kFetchUserData,
                                JsonBuilder().setObject("keys", JsonUtil::CreateArray(keys)).build(),
                                intoPlayerData(), false);
}

// --- Sharing and memory ---

void MyAsyncRequest::sendInviteCode() {
    // A new share starts with a fresh count and cancels a waiting retry, or two series would share
    // one counter.
    m_shareRetries = 0;
    scheduler().unschedule(this, &MyAsyncRequest::sendInviteCodeSel);
    sendInviteCodeSel(0);
}

void MyAsyncRequest::sendInviteCodeSel(float) {
    GameNet::instance().request(Requests::kReportShared, Json::objectValue, this,
                                &MyAsyncRequest::sendInviteCodeNetCallback, false);
}

void MyAsyncRequest::sendInviteCodeNetCallback(NetResponse* reply) {
    if (reply->result == 0) {
        engine::Platform::get().showMessageBox(LOC_STR("str_share_success"), LOC_STR("str_notify"));
    } else if (++m_shareRetries <= kMostRetries) {
        // Failures one to four each plan another attempt; the fifth raises the count to 5, which
        // is over the limit, and the series ends without a message.
        scheduler().schedule(this, &MyAsyncRequest::sendInviteCodeSel, kRetrySeconds, 1);
    }
}

void MyAsyncRequest::warnMemory() {
    // Nothing is sent while nobody is logged in, as on the title screen.
    if (DataManager::SharedManager().getIsLogined())
        GameNet::instance().request(Requests::kReportLowMemory, Json::objectValue, nullptr, false);
}

// --- Payment ---

void MyAsyncRequest::sendPayState(int state, const std::string& msg) {
    GameNet::instance().request(
        Requests::kReportPayState,
        JsonBuilder().set("key", "payinit").set("state", state).set("msg", msg).build(), nullptr, false);
}

void MyAsyncRequest::createAndroidPay(const std::string& data, const std::string& sign) {
    LineRecovery::instance().sendUntilAnswered(Requests::kTopUp,
                                               JsonBuilder().set("data", data).set("sign", sign).build(),
                                               {this, &MyAsyncRequest::createAndroidPayNetCallback});
}

void MyAsyncRequest::createAndroidPayNetCallback(NetResponse* reply) {
    // On a failed result the store is not told of a success.
    if (reply->result != 0) return;
    AppChannel::sharedAppChannel()->onAndroidPaySuccess(
        JsonUtil::GetWithDefault<std::string>(reply->json, "orderId", ""));
}
