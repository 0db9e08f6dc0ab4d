#pragma once

#include "engine/base/Callback.h"
#include "net/NetHooks.h"
#include "net/NetRequest.h"
#include "net/NetResponse.h"
#include "net/Passwd.h"

#include <cstdint>
#include <json/value.h>
#include <map>
#include <set>
#include <string>
#include <vector>

class GameNetImpl;

/// The game's line to its servers: numbered requests out, their replies back on the main thread.
///
/// Every reply and push first passes one policy for the whole game (`filterReponse`), then the filters, then
/// it reaches the caller. Everything here is for the main thread.
class GameNet {
public:
    using Callback = engine::Callback<void(NetResponse*)>;
    using Filter = void (*)(NetResponse*);

    [[nodiscard]] static GameNet& instance();
    GameNet(const GameNet&) = delete;
    virtual ~GameNet();

    /// Begins to work on the network. Returns 1, or 0 when it already does or cannot.
    int start();
    /// Forgets all requests without calling back; `start` may follow.
    void stop();
    /// Closes the connections and forgets requests, user and keys. The server's time stays known.
    void reset();

    // --- Requests ---
    /// Sends `command` and later calls `callback` on `target` with the reply, or with the client's own error
    /// when none comes. The target is held until then; both may be null. Returns 0, or -1 when it cannot be
    /// sent (the callback still hears of it).
    ///
    /// `wait` is for what the player himself wishes: he sees that he has to wait, reads of a fault of the
    /// line (the fifth leads to the title), and cannot wish for more before he sees what has become of it
    /// (`NetHooks::isTooEarly`).
    ///
    /// No callback comes when a filter has handled the reply, after a reset, or when more than 20 replies
    /// arrive in one frame: send fewer at once.
    template <std::derived_from<engine::Object> Target, class Owner>
    int request(int command, const Json::Value& body, Target* target, void (Owner::*callback)(NetResponse*),
                bool wait) {
        return request(command, body, Callback(target, callback), wait);
    }
    int request(int command, const Json::Value& body, const Callback& callback, bool wait);
    /// `NetResponse::sequence` of the reply to the last request.
    [[nodiscard]] int getLastSequence() const { return m_lastSequence; }

    /// As `request`, for whoever has to know whether it is still open, or that it has failed.
    NetRequest send(int command, const Json::Value& body, const Callback& callback, bool wait);
    /// The last request, also when somebody else has sent it for the caller.
    [[nodiscard]] const NetRequest& getLastRequest() const { return m_lastRequest; }
    /// Whether any request with this command is open, whoever has sent it.
    [[nodiscard]] bool isOpen(int command) const;
    /// Ends those that `NetHooks::isTooEarly` has kept back.
    void failHeld();

    /// What is on its way, heartbeats included: for tools that wait for the network.
    struct Traffic {
        /// Sequence numbers of the requests whose reply has not arrived.
        std::vector<int> unanswered;
        /// Replies or pushes have arrived and wait for the next frame.
        bool hasArrivals = false;
        /// All that have arrived since the start.
        int pushes = 0;
    };
    [[nodiscard]] Traffic getTraffic() const;

    /// Shows the account server who the player is. Starts a new session.
    /// `type` and `other` are the login's kind and what its platform adds.
    void reqDefAuth(const std::string& name, const Passwd& password, const Json::Value& other, int type,
                    const Callback& callback);
    /// Opens the game with the logic server, which then tells what configuration files are out
    /// of date. `lastErr` is the error that made a new login necessary, or 0.
    void reqDefLogin(const std::map<std::string, int>& confVersions, const Callback& callback,
                     int lastErr = 0);

    /// Filters see every reply and push before its caller, in order of adding, until one has handled it.
    void addRspFilter(Filter filter) { m_filters.push_back(filter); }
    void removeRspFilter(Filter filter) { std::erase(m_filters, filter); }

    [[nodiscard]] NetHooks& hooks() { return m_hooks; }

    // --- The player and the device ---
    /// 0 before the authentication.
    [[nodiscard]] unsigned getUid() const;
    /// The distribution channel.
    [[nodiscard]] unsigned getChanelID() const { return m_chanelID; }
    void setChanelID(unsigned id);
    /// The server that was asked last; both stay as they are when there is none.
    void getLastServer(std::string& host, unsigned& port) const;

    /// The one account server, whatever the application file and the remembered login say. An empty host
    /// gives them their say again.
    void setFixedServer(ServerAddr server);
    [[nodiscard]] const ServerAddr& getFixedServer() const { return m_fixedServer; }

    void setDeviceType(std::string type) { m_deviceType = std::move(type); }
    void setOSVersion(std::string version) { m_osVersion = std::move(version); }
    void setClientVersion(std::string version) { m_clientVersion = std::move(version); }
    void setLanguage(std::string language) { m_language = std::move(language); }

    // --- Time ---
    /// The device's clock, in milliseconds since 1970.
    [[nodiscard]] static std::int64_t time64();
    /// The server's clock in milliseconds, and in the whole seconds that all the game's timers use.
    [[nodiscard]] std::int64_t serverTime64() const { return time64() + m_serverTimeOffset; }
    [[nodiscard]] std::int64_t serverTime() const { return serverTime64() / 1000; }
    /// The server's time zone for the player to read; empty until known.
    [[nodiscard]] const std::string& getTimeZone() const { return m_timeZone; }
    /// Seconds until a player who was told to rest (`Error::MustRest`) may go on.
    [[nodiscard]] int getRestTime() const { return m_restTime; }

    /// The server's time of the player's data, and of the union's, as last received: requests carry them,
    /// and the server answers with what has changed since.
    [[nodiscard]] virtual std::int64_t getSyncTime() const { return m_syncTime; }
    virtual void setSyncTime(std::int64_t time) { m_syncTime = time; }
    [[nodiscard]] virtual std::int64_t getAlliaSyncTime() const { return m_alliaSyncTime; }
    virtual void setAlliaSyncTime(std::int64_t time) { m_alliaSyncTime = time; }

private:
    GameNet();

    /// Adds what the server wants to find in every request.
    void filterRequest(int command, Json::Value& body);
    void deliver(NetResponse* response, const Callback& callback, const NetRequest& request);
    /// The policy for every reply and push.
    void filterReponse(NetResponse* response);
    void keepSessionValues(NetResponse* response);
    void applyAuth(NetResponse* response);
    void keepTimes(const NetResponse& response);
    /// True when nobody else may see the reply.
    [[nodiscard]] bool handleError(NetResponse* response);
    void returnToLogin(const NetResponse& response);
    /// False when nobody has waited.
    bool endWaiting(int sequence);
    /// A reply was lost because too many came at once.
    void forget(int command, int sequence);
    /// Ends a request that gets no reply. Who wants to hear of it does so between the calls of a frame.
    static void abandon(const NetRequest& request, int sequence);
    [[nodiscard]] NetRequest takeOpen(int sequence);

    engine::Ref<GameNetImpl> m_engine;
    NetHooks m_hooks;
    std::vector<Filter> m_filters;
    unsigned m_chanelID = 0;
    ServerAddr m_fixedServer;

    std::string m_deviceType = "PC";
    std::string m_osVersion = "0";
    std::string m_clientVersion;
    std::string m_language;

    Passwd m_password;
    // Since the last good login
    int m_reconnects = 0;  ///< silent logins
    int m_vainWaits = 0;   ///< requests that the player has waited for, and that got no answer
    bool m_loggingIn = false;
    /// The player's data have not been fetched since the reset.
    bool m_firstFetch = true;
    int m_lastSequence = 0;
    NetRequest m_lastRequest;
    /// By their sequence numbers.
    std::map<int, NetRequest> m_open;
    /// Requests that the player waits for.
    std::set<int> m_awaited;

    std::int64_t m_serverTimeOffset = 0;
    std::int64_t m_checkSent = 0;
    std::int64_t m_loginSent = 0;
    float m_halfRoundTrip = 0;
    std::string m_timeZone;
    int m_restTime = 0;
    std::int64_t m_syncTime = 0;
    std::int64_t m_alliaSyncTime = 0;
};
