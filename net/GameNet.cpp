#include "net/GameNet.h"

#include "engine/base/Clock.h"
#include "engine/base/MainQueue.h"

GameNet& GameNet::instance() {
    static GameNet only;
    return only;
}

int GameNet::request(int command, const Json::Value& /*body*/, const Callback& callback, bool /*wait*/) {
    // Not started: the caller hears of it as of any lost connection, after this call has returned.
    const engine::Ref<engine::Object> target = callback.getTarget();
    engine::MainQueue::post([target, callback, command] {
        NetResponse response;
        response.result = NetResponse::kNoConnection;
        response.command = command;
        callback(&response);
    });
    return -1;
}

unsigned GameNet::getUid() const {
    return 0;
}

std::int64_t GameNet::time64() {
    return engine::Clock::get().microseconds() / 1000;
}
