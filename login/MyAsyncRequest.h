#pragma once

#include "engine/base/Callback.h"
#include "net/NetRequest.h"

#include <string>
#include <vector>

/// Requests that no screen owns, and that nobody waits for. Main thread only.
class MyAsyncRequest : public engine::Object {
public:
    [[nodiscard]] static MyAsyncRequest& getInstance();

    // --- The player's data; without a callback they go to `DataManager` ---
    void syncData() { getAllData(); }
    void getAllData();
    NetRequest getAllData(const engine::Callback<void(NetResponse*)>& callback);
    /// Only these sections: "hero", "army", ...
    void getSpecifiedData(const std::vector<std::string>& keys);

    // --- News of the platform ---
    /// The player has shared his invitation code; tries a few times.
    void sendInviteCode();
    void warnMemory();
    /// How far a payment has come, in the channel's own numbers and words.
    void sendPayState(int state, const std::string& msg);
    /// Has the server check a store's receipt and hand out what was bought; only then the store is told.
    void createAndroidPay(const std::string& data, const std::string& sign);

private:
    MyAsyncRequest() = default;
    void sendInviteCodeSel(float);
    void sendInviteCodeNetCallback(NetResponse* reply);
    void createAndroidPayNetCallback(NetResponse* reply);

    int m_shareRetries = 0;
};
