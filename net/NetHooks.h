#pragma once

#include "Classes/configs/ServerAddr.h"

#include <functional>
#include <json/forwards.h>
#include <vector>

struct NetResponse;

/// What the network client asks of the screens and the player's data. Whoever owns such a thing puts its
/// function here at start-up; until then nothing happens. All are called on the main thread.
struct NetHooks {
    /// Around the time in which the player has to wait for replies.
    std::function<void()> showWaiting = [] {};
    std::function<void()> hideWaiting = [] {};

    std::function<bool()> isLoginSceneRunning = [] { return false; };
    std::function<bool()> isTransitionRunning = [] { return false; };
    std::function<bool()> isMessageBoxShown = [] { return false; };

    /// Back to the login scene. What went wrong lies on the value board, under `SPara::kErrorCode` and
    /// `SPara::kCmd`.
    std::function<void()> returnToLogin = [] {};
    /// Shows the error in a box that leads back to the login scene when it is closed.
    std::function<void(NetResponse*)> showErrorAndReturnToLogin = [](NetResponse*) {};
    /// Whether the player must not have this done yet, because he may have paid for it already. It is not
    /// sent then, and gets no answer.
    std::function<bool(int command)> isTooEarly = [](int) { return false; };
    /// Asks the server for all of the player's data again.
    std::function<void()> requestSync = [] {};
    /// The account servers of the login that the device remembers; none at first.
    std::function<std::vector<ServerAddr>()> rememberedServers = [] { return std::vector<ServerAddr>(); };
    /// For tools: sees every request but the heartbeat, with its body as it is sent.
    std::function<void(int command, const Json::Value& body)> requestSent = [](int, const Json::Value&) {};
};
