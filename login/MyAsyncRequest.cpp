#include "login/MyAsyncRequest.h"

#include "Classes/utils/CCLocalizedString.h"
#include "engine/platform/Platform.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"

namespace {

constexpr int kShared = 350;
constexpr int kMostRetries = 4;
constexpr float kRetrySeconds = 1;

}  // namespace

MyAsyncRequest& MyAsyncRequest::sharedInstance() {
    static MyAsyncRequest only;
    return only;
}

void MyAsyncRequest::sendInviteCode() {
    m_retries = 0;
    engine::Director::shared().getScheduler().unschedule(this, &MyAsyncRequest::sendInviteCodeSel);
    sendInviteCodeSel(0);
}

void MyAsyncRequest::sendInviteCodeSel(float) {
    GameNet::instance().request(kShared, Json::objectValue, this, &MyAsyncRequest::sendInviteCodeNetCallback,
                                false);
}

void MyAsyncRequest::sendInviteCodeNetCallback(NetResponse* reply) {
    if (reply->result == 0) {
        engine::Platform::get().showMessageBox(LOC_STR("str_share_success"), LOC_STR("str_notify"));
    } else if (++m_retries <= kMostRetries) {
        engine::Director::shared().getScheduler().schedule(this, &MyAsyncRequest::sendInviteCodeSel,
                                                           kRetrySeconds, 1);
    }
}
