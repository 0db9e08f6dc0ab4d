#pragma once

#include "engine/platform/Java.h"

// What the Java shell calls, on any thread. Each takes effect in the next frame, in the order of the calls.
extern "C" {

void Java_com_quelvars_brackenfray_AppChannel_onLoginEnd(engine::JavaEnvironment* environment,
                                                         engine::JavaClass*, engine::JavaString key,
                                                         engine::JavaString token,
                                                         engine::JavaString channelName);
void Java_com_quelvars_brackenfray_AppChannel_onLoginCancel(engine::JavaEnvironment*, engine::JavaClass*);
void Java_com_quelvars_brackenfray_AppChannel_onLogoutEnd(engine::JavaEnvironment*, engine::JavaClass*);
/// The player is back from the browser, the mail or whatever else has covered the game.
void Java_com_quelvars_brackenfray_AppChannel_onResume(engine::JavaEnvironment*, engine::JavaClass*);

void Java_com_quelvars_brackenfray_AppChannel_onPayStart(engine::JavaEnvironment*, engine::JavaClass*);
void Java_com_quelvars_brackenfray_AppChannel_onPayEnd(engine::JavaEnvironment*, engine::JavaClass*);
void Java_com_quelvars_brackenfray_AppChannel_onPayState(engine::JavaEnvironment* environment,
                                                         engine::JavaClass*, int state,
                                                         engine::JavaString msg);
/// The store's receipt and its signature.
void Java_com_quelvars_brackenfray_AppChannel_onAndroidPay(engine::JavaEnvironment* environment,
                                                           engine::JavaClass*, engine::JavaString data,
                                                           engine::JavaString sign);
}
