/*
 * Carries the Java shell's calls over to the main thread. Each function posts one task to
 * `MainQueue` and returns at once, so the shared channel, `UIHelper` and `MyAsyncRequest` are not
 * touched from the Java thread. Text is converted before the post, and the task owns its copy.
 */
#include "login/AppChannelExports.h"

#include "Classes/ui/UIHelper.h"
#include "engine/base/MainQueue.h"
#include "login/AppChannel.h"
#include "login/MyAsyncRequest.h"

using engine::JavaClass;
using engine::JavaEnvironment;
using engine::JavaString;
using engine::MainQueue;

void Java_com_quelvars_brackenfray_AppChannel_onLoginEnd(JavaEnvironment* environment, JavaClass*,
                                                         JavaString key, JavaString token,
                                                         JavaString channelName) {
    // Converted here and not inside the task: the environment belongs to the calling thread, and
    // the string references end with this call.
    MainQueue::post([key = toText(environment, key), token = toText(environment, token),
                     name = toText(environment, channelName)] {
        AppChannel::sharedAppChannel()->onLoginEnd(key, token, name);
    });
}

void Java_com_quelvars_brackenfray_AppChannel_onLoginCancel(JavaEnvironment*, JavaClass*) {
    MainQueue::post(UIHelper::removeScreenShotFromScene);
}

void Java_com_quelvars_brackenfray_AppChannel_onLogoutEnd(JavaEnvironment*, JavaClass*) {
    MainQueue::post(UIHelper::returnToLogin);
}

void Java_com_quelvars_brackenfray_AppChannel_onResume(JavaEnvironment*, JavaClass*) {
    MainQueue::post(UIHelper::removeScreenShotFromScene);
}

void Java_com_quelvars_brackenfray_AppChannel_onPayStart(JavaEnvironment*, JavaClass*) {
    // Puts up the cover that `onPayEnd` takes down. The answer is dropped because nothing here
    // depends on whether a cover was already up.
    MainQueue::post([] { (void)AppChannel::sharedAppChannel()->checkScreenShotToScene(); });
}

void Java_com_quelvars_brackenfray_AppChannel_onPayEnd(JavaEnvironment*, JavaClass*) {
    MainQueue::post(UIHelper::removeScreenShotFromScene);
}

void Java_com_quelvars_brackenfray_AppChannel_onPayState(JavaEnvironment* environment, JavaClass*, int state,
                                                         JavaString msg) {
    // `state` is a plain number and can be captured as it is; only `msg` needs converting.
    MainQueue::post(
        [state, msg = toText(environment, msg)] { MyAsyncRequest::getInstance().sendPayState(state, msg); });
}

void Java_com_quelvars_brackenfray_AppChannel_onAndroidPay(JavaEnvironment* environment, JavaClass*,
                                                           JavaString data, JavaString sign) {
    // Receipt and signature travel in one task, so they reach the request as a pair.
    MainQueue::post([data = toText(environment, data), sign = toText(environment, sign)] {
        MyAsyncRequest::getInstance().createAndroidPay(data, sign);
    });
}
