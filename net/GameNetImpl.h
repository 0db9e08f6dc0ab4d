#pragma once

#include "engine/base/Callback.h"
#include "net/ConnInfo.h"
#include "net/CryptStep.h"
#include "net/GameNet.h"

#include <atomic>
#include <deque>
#include <functional>
#include <json/value.h>
#include <map>
#include <memory>
#include <thread>

/// The engine behind `GameNet`: one thread with one connection for each channel, the requests that wait for
/// their reply, and the replies that wait for the next frame.
///
/// All of it is for the main thread, save what is marked. The thread never touches targets, keys or screens.
class GameNetImpl : public engine::Object {
public:
    using Callback = engine::Callback<void(NetResponse*)>;
    /// Takes a reply, and whom to call with it.
    using Deliver = std::function<void(NetResponse*, const Callback&)>;
    /// Hears of a reply that nobody will get, because too many came in one frame.
    using Drop = std::function<void(int command, int sequence)>;

    GameNetImpl(Deliver deliver, Drop drop);
    ~GameNetImpl() override;

    /// False when the system gives no thread.
    [[nodiscard]] bool start();
    /// Ends the thread and forgets all requests.
    void stop();
    /// Closes all connections and forgets all requests, keys and the user, without any callback.
    void reset();

    /// Sends a request, and tells its sequence number. Returns 0, or -1 when there is no server for it or it
    /// is too long; the callback then gets its error in the next frame.
    int request(int command, const Json::Value& body, const Callback& callback, int* sequence = nullptr);
    /// Keeps a request to itself: it ends with `NoConnection`, as late as one without an answer or with
    /// `failHeld`. Returns its number.
    int hold(int command, const Callback& callback);
    void failHeld();
    /// One frame: the clock, the heartbeat, time-outs, and all replies that have arrived.
    void update(float seconds) override;
    [[nodiscard]] GameNet::Traffic getTraffic();

    // --- Session ---
    [[nodiscard]] unsigned getUid() const { return m_uid; }
    void setUid(unsigned uid) { m_uid = uid; }
    [[nodiscard]] const CryptStep& getKeys() const { return m_keys; }
    void setKeys(CryptStep keys) { m_keys = std::move(keys); }
    /// Written into every frame.
    void setChanelID(unsigned id) { m_chanelID = id; }
    [[nodiscard]] bool getAuthed() const { return m_authed; }
    void setAuthed(bool authed) { m_authed = authed; }
    [[nodiscard]] bool getLogined() const { return m_logined; }
    void setLogined(bool logined) { m_logined = logined; }
    /// Null when no connection is in use.
    [[nodiscard]] std::shared_ptr<const ConnInfo> getLastConnection();

private:
    /// A request on its way, its reply, or a push.
    struct SessionInfo {
        engine::Ref<engine::Object> target;
        Callback callback;
        const ConnInfo* connection = nullptr;  // none when it is held
        int command = 0;
        int sequence = 0;
        /// In microseconds.
        std::int64_t sent = 0;
        /// Something has come on its connection since.
        bool isLineAlive = false;
        int result = 0;
        NetFrame reply;
    };
    using Session = std::unique_ptr<SessionInfo>;

    [[nodiscard]] Session makeSession(int command, const Callback& callback);
    void onEnterForeground(engine::Object* /*object*/) { readClock(); }
    /// Also sends the heartbeat when it is due.
    void readClock();
    void checkHeartBeat();
    void checkSessionTimeout();
    void handleRspData(SessionInfo& session);

    // --- Network thread ---
    void run();
    void handleNet();
    void takeFrames(const std::shared_ptr<ConnInfo>& connection, std::vector<NetFrame>& frames);
    void closeConnection(const std::shared_ptr<ConnInfo>& connection, int result);

    // --- Under the lock ---
    /// The channel's connection, a new one when it has none; null without an address.
    [[nodiscard]] std::shared_ptr<ConnInfo> openConnection(int channel, const ServerAddr& address);
    void pushResponse(Session session);
    /// Its requests get this result.
    void removeConnection(const ConnInfo* connection, int result);
    /// Ends the waiting requests for which `isOver` holds.
    template <class Condition>
    void endSessions(int result, Condition isOver);

    const Deliver m_deliver;
    const Drop m_drop;

    unsigned m_uid = 0;
    unsigned m_chanelID = 0;
    CryptStep m_keys;
    bool m_authed = false;
    bool m_logined = false;
    int m_sequence;
    std::int64_t m_lastSend = 0;
    std::int64_t m_checkedSecond = 0;

    /// Microseconds; the time of the current frame.
    std::atomic<std::int64_t> m_clock;
    std::atomic<bool> m_running{false};
    std::thread m_thread;
    /// Wakes the thread when there is something to send.
    Socket m_wake;

    /// Guards what follows. A connection's own lock may be taken under it.
    std::mutex m_lock;
    std::map<int, std::shared_ptr<ConnInfo>> m_connections;
    std::shared_ptr<ConnInfo> m_lastConnection;
    std::map<int, Session> m_sessions;
    std::deque<Session> m_replies;
    int m_pushes = 0;
    /// Their targets must not be released on the network thread.
    std::vector<Session> m_dropped;
};
