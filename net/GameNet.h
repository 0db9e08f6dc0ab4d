#pragma once

#include "engine/base/Callback.h"
#include "net/NetHooks.h"
#include "net/NetResponse.h"

#include <cstdint>
#include <json/value.h>
#include <string>

/// The game's line to its servers: numbered requests out, their replies back on the main thread.
///
/// Everything here is for the main thread.
class GameNet {
public:
    using Callback = engine::Callback<void(NetResponse*)>;

    [[nodiscard]] static GameNet& instance();
    virtual ~GameNet() = default;

    // --- Requests ---
    /// Sends `command` and later calls `callback` on `target` with the reply, or with the client's own error
    /// when none comes. The target is held until then; both may be null. With `wait` the player sees that he
    /// has to wait. Returns 0, or -1 when there is no server to send to (the callback is still called).
    template <std::derived_from<engine::Object> Target, class Owner>
    int request(int command, const Json::Value& body, Target* target, void (Owner::*callback)(NetResponse*),
                bool wait) {
        return request(command, body, Callback(target, callback), wait);
    }
    int request(int command, const Json::Value& body, const Callback& callback, bool wait);

    [[nodiscard]] NetHooks& hooks() { return m_hooks; }

    // --- The player and the channel ---
    /// 0 before the authentication.
    [[nodiscard]] unsigned getUid() const;

    // --- Time ---
    /// The device's clock, in milliseconds since 1970.
    [[nodiscard]] static std::int64_t time64();
    /// The server's clock in milliseconds, and in the whole seconds that all the game's timers use.
    [[nodiscard]] std::int64_t serverTime64() const { return time64() + m_serverTimeOffset; }
    [[nodiscard]] std::int64_t serverTime() const { return serverTime64() / 1000; }

    /// The server's time of the player's data, and of the union's, as last received: requests carry them,
    /// and the server answers with what has changed since.
    [[nodiscard]] virtual std::int64_t getSyncTime() const { return m_syncTime; }
    virtual void setSyncTime(std::int64_t time) { m_syncTime = time; }
    [[nodiscard]] virtual std::int64_t getAlliaSyncTime() const { return m_alliaSyncTime; }
    virtual void setAlliaSyncTime(std::int64_t time) { m_alliaSyncTime = time; }

private:
    NetHooks m_hooks;
    std::int64_t m_serverTimeOffset = 0;
    std::int64_t m_syncTime = 0;
    std::int64_t m_alliaSyncTime = 0;
};
