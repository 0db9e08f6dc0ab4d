#pragma once

#include "engine/base/Object.h"

struct NetResponse;

/// Requests that no screen owns, and that nobody waits for.
class MyAsyncRequest : public engine::Object {
public:
    [[nodiscard]] static MyAsyncRequest& sharedInstance();

    /// Tells the server that the player has shared his invitation code; tries a few times.
    void sendInviteCode();

private:
    MyAsyncRequest() = default;
    void sendInviteCodeSel(float);
    void sendInviteCodeNetCallback(NetResponse* reply);

    int m_retries = 0;
};
