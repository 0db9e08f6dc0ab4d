/*
 * Sends requests through a GameNetImpl and brings the replies back to their callers. A request
 * gets its extra members, goes to the engine and is kept in `m_open` under its sequence number.
 * The engine later calls `deliver`, which runs the policy and the filters, then the callback, then
 * the request's failure handler. The policy takes keys, clock offset and session flags from
 * certain replies, and meets errors with a silent login, a sync or the way back to the login
 * scene. `reqDefAuth` comes before `reqDefLogin`, whose key is made from the uid and keys that the
 * authentication brings.
 */
#include "net/GameNet.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/BufLib.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/stage/Director.h"
#include "net/Error.h"
#include "net/GameNetImpl.h"
#include "net/LoginKey.h"
#include "net/NetConfig.h"
#include "net/Requests.h"
#include "net/ServerTime.h"

#include <algorithm>
#include <optional>
#include <utility>

namespace {

/// So often the player may wait in vain before he has to log in himself.
constexpr int kMostVainWaits = 4;
/// Milliseconds by which the server's time may seem to be off: more than a reply can be under way.
constexpr std::int64_t kMaxTimeError = 10'000;

/// One screen that fails over a reply must not take the game down with it.
template <class Function>
void guarded(const NetResponse& response, Function function) {
    // Only exceptions derived from std::exception end here; the caller then goes on with its next
    // step as if the function had returned.
    try {
        function();
    } catch (const std::exception& error) {
        engine::Log::line("reply to %d: %s", response.command, error.what());
    }
}

}  // namespace

// Constructor and destructor are defined here, where GameNetImpl is complete: the header only
// declares it, and `m_engine` has to release it.
GameNet::GameNet() = default;
GameNet::~GameNet() = default;

GameNet& GameNet::instance() {
    static GameNet only;
    return only;
}

// `m_engine` is set only once its thread runs, so after a failed start there is none, and another
// call may try again.
int GameNet::start() {
    if (m_engine) return 0;
    auto engine = engine::Ref<GameNetImpl>::adopt(new GameNetImpl(
        [this](NetResponse* response, const Callback& callback) {
            // The number in a push belongs to no request of ours but may equal one that is open;
            // looking it up would take that request out of the table.
            const bool isPush = NetFrame::isPush(response->command);
            deliver(response, callback, isPush ? NetRequest() : takeOpen(response->sequence));
        },
        [this](int command, int sequence) { forget(command, sequence); }));
    if (!engine->start()) return 0;
    engine->setChanelID(m_chanelID);
    m_engine = engine;
    return 1;
}

// The reset comes first, while `m_engine` is still set, so that open requests are abandoned;
// stopping then joins the network thread before the engine is let go.
void GameNet::stop() {
    if (!m_engine) return;
    reset();
    m_engine->stop();
    m_engine = nullptr;
}

void GameNet::reset() {
    if (m_engine) m_engine->reset();
    NetConfig::instance().reset();
    // The table is emptied before its requests are abandoned. Their failure handlers run later
    // from the main queue, so none of them can send anything in the middle of this reset.
    for (const auto& [sequence, request] : std::exchange(m_open, {}))
        abandon(request, sequence);
    m_awaited.clear();
    m_loggingIn = false;
    m_firstFetch = true;
    m_reconnects = 0;
    m_vainWaits = 0;
    m_syncTime = 0;
    m_alliaSyncTime = 0;
}

// The state made here is shared by `m_lastRequest`, the table and whatever the caller copies, so
// all of them see the result. A held request gets a sequence number and a place in the table like
// one that is sent, but its body goes nowhere and the hooks do not hear of it as sent.
int GameNet::request(int command, const Json::Value& body, const Callback& callback, bool wait) {
    const bool isHeld = wait && m_engine && m_hooks.isTooEarly(command);
    Json::Value complete = body;
    filterRequest(command, complete);
    if (!isHeld) m_hooks.requestSent(command, complete);
    m_lastRequest.m_state = std::make_shared<NetRequest::State>();
    m_lastRequest.m_state->command = command;
    if (!m_engine) {
        const engine::Ref<engine::Object> target = callback.getTarget();
        // Posted rather than called, so that the callback never runs before this method has
        // returned. The captured reference keeps the target until then.
        engine::MainQueue::post([this, target, callback, command, request = m_lastRequest] {
            NetResponse response;
            response.result = Error::NoConnection;
            response.command = command;
            deliver(&response, callback, request);
        });
        return -1;
    }
    int result = 0;
    if (isHeld)
        m_lastSequence = m_engine->hold(command, callback);
    else
        result = m_engine->request(command, complete, callback, &m_lastSequence);
    // This also holds when the engine returned -1: its error waits in the queue of replies and is
    // delivered by a later update, which looks for the request here.
    m_open[m_lastSequence] = m_lastRequest;
    if (result == 0 && wait) {
        // The sign goes up with the first awaited request only; `endWaiting` takes it down with
        // the last.
        if (m_awaited.empty()) m_hooks.showWaiting();
        m_awaited.insert(m_lastSequence);
    }
    return result;
}

NetRequest GameNet::send(int command, const Json::Value& body, const Callback& callback, bool wait) {
    request(command, body, callback, wait);
    return m_lastRequest;
}

// A request leaves the table before its reply is delivered, so in its own callback it no longer
// counts as open.
bool GameNet::isOpen(int command) const {
    return std::ranges::any_of(m_open,
                               [=](const auto& each) { return each.second.m_state->command == command; });
}

void GameNet::failHeld() {
    if (m_engine) m_engine->failHeld();
}

GameNet::Traffic GameNet::getTraffic() const {
    return m_engine ? m_engine->getTraffic() : Traffic();
}

// Taking the request out as it is looked up means that it can be ended only once.
NetRequest GameNet::takeOpen(int sequence) {
    const auto found = m_open.extract(sequence);
    return found ? found.mapped() : NetRequest();
}

// The result is set at once, so the request is no longer open when this returns, while the handler
// is only posted. The closure holds the state itself, since the table's entry is gone by then. The
// ordinary callback is not called.
void GameNet::abandon(const NetRequest& request, int sequence) {
    if (!request.isOpen()) return;
    request.m_state->result = Error::Abandoned;
    engine::MainQueue::post([state = request.m_state, sequence] {
        NetResponse response;
        response.result = Error::Abandoned;
        response.command = state->command;
        response.sequence = sequence;
        guarded(response, [&] { state->failure(&response); });
    });
}

// A null body turns into an object with the first member written; an array or a plain value is
// left as it is, for it has no room for members.
void GameNet::filterRequest(int command, Json::Value& body) {
    if (!body.isNull() && !body.isObject()) return;
    if (command == Requests::kCheckVersion) {
        body["client_v"] = m_clientVersion;
        body["tp"] = engine::Director::shared().getTargetPlatform();
        // `keepTimes` measures the round trip from this moment.
        m_checkSent = time64();
    }
    if (command == Requests::kHeartBeat || Requests::isOfAccount(command)) return;
    body["synct"] = std::to_string(m_syncTime);
    // Stays true until a fetch has succeeded, so a first fetch that fails is asked for again as a
    // first one.
    if (command == Requests::kFetchUserData) body["ff"] = m_firstFetch;
    if (Requests::isOfUnion(command)) body["a_sync_t"] = std::to_string(m_alliaSyncTime);
}

void GameNet::reqDefAuth(const std::string& name, const Passwd& password, const Json::Value& other, int type,
                         const Callback& callback) {
    // Must come before the request, which it would otherwise forget along with the rest.
    reset();
    // Needed again when the reply comes: `applyAuth` combines its digest with the session key.
    m_password = password;
    // Read once, because the body and the key must name the same second.
    const std::int64_t time = serverTime();
    Json::Value body;
    body["t"] = type;
    body["name"] = name;
    body["time"] = static_cast<int>(time);
    body["other"] = other;
    body["skey"] = makeAuthKey(name, password.getDigest(), static_cast<std::uint32_t>(time));
    request(Requests::kAuthenticate, body, callback, false);
}

// Serves both the first login and the silent one that `handleError` starts with an error code and
// no versions. `m_loggingIn` stays set until the login's reply is handled or dropped, and keeps
// other errors from starting a second login meanwhile.
void GameNet::reqDefLogin(const std::map<std::string, int>& confVersions, const Callback& callback,
                          int lastErr) {
    m_loggingIn = true;
    m_loginSent = time64();
    const LoginKey key{.time = static_cast<std::uint32_t>(serverTime()), .uid = getUid()};
    const std::string encrypted = encodeLoginKey(key, m_engine ? m_engine->getKeys().getLongKey() : "");

    Json::Value body;
    // The encrypted key is raw bytes, which JSON text cannot carry; hence the hexadecimal digits.
    body["key"] = YeltLib::BufLib::strHex(encrypted.data(), encrypted.size(), true);
    // Made an object beforehand, so that an empty map is sent as {} and not as null.
    Json::Value& versions = body["conf_vers"] = Json::Value(Json::objectValue);
    for (const auto& [file, version] : confVersions)
        versions[file] = version;
    body["de_t"] = m_deviceType;
    body["os_v"] = m_osVersion;
    body["client_v"] = m_clientVersion;
    body["lan"] = m_language;
    body["dt"] = static_cast<int>(m_halfRoundTrip);
    if (lastErr != 0) {
        ++m_reconnects;
        body["lasterr"] = lastErr;
    }
    if (m_reconnects > 0) body["reconn"] = m_reconnects;
    request(Requests::kLogIn, body, callback, false);
}

// Each step is guarded by itself, so a filter that throws does not cost the caller his callback.
// `handled` holds back only the callback: the failure handler runs for any result but 0, handled
// or not.
void GameNet::deliver(NetResponse* response, const Callback& callback, const NetRequest& request) {
    NetRequest::State* state = request.m_state.get();
    if (state) state->result = response->result;
    guarded(*response, [&] { filterReponse(response); });
    if (state) state->result = response->result;  // the policy may have found the reply unreadable
    if (!response->handled) guarded(*response, [&] { callback(response); });
    if (state && state->result != 0) guarded(*response, [&] { state->failure(response); });
}

// The order matters: the session values settle `m_loggingIn`, and `endWaiting` settles `isAwaited`
// and `m_awaited`, all of which `handleError` reads. The early return passes over the policy and
// the filters, but the caller still gets the reply.
void GameNet::filterReponse(NetResponse* response) {
    keepSessionValues(response);
    response->isAwaited = endWaiting(response->sequence);
    if (response->command == Requests::kSetCheckpoint ||
        (response->result == Error::NotLoggedIn && m_loggingIn))
        return;
    keepTimes(*response);
    if (handleError(response)) return;
    // Runs over a copy, because a filter may add or remove filters; one removed meanwhile still
    // sees this reply.
    for (const Filter filter : std::vector(m_filters)) {
        if (response->handled) return;
        guarded(*response, [&] { filter(response); });
    }
}

void GameNet::keepSessionValues(NetResponse* response) {
    const bool succeeded = response->result == 0;
    switch (response->command) {
        case Requests::kAuthenticate:
            if (succeeded) applyAuth(response);
            break;
        case Requests::kLogIn:
            // Cleared after a failure too, or `handleError` would pass over all later errors.
            m_loggingIn = false;
            if (!succeeded) break;
            // The game's timers run on the server's clock, so it stays as it is through a silent login.
            if (m_reconnects == 0) {
                if (const auto time = readTime(response->json, "time")) {
                    // The server's time is taken to be that of the middle between sending and
                    // handling. Sent at 1,000 and handled at 1,400, a reply that says 5,200 gives
                    // 5,200 - 1,200 = 4,000.
                    m_serverTimeOffset = *time - (m_loginSent + time64()) / 2;
                }
                m_timeZone = JsonUtil::GetWithDefault(response->json, "tz_s", std::string());
            }
            m_reconnects = 0;
            m_vainWaits = 0;
            // Heartbeats begin only after this.
            if (m_engine) m_engine->setLogined(true);
            break;
        case Requests::kFetchUserData:
            if (succeeded) m_firstFetch = false;
            break;
        default:
            break;
    }
}

// Everything is read from the body before anything is applied, so a member that throws leaves uid,
// keys and address as they were. The failure then shows as `Unreadable`, which `deliver` copies
// into the request's state.
void GameNet::applyAuth(NetResponse* response) {
    if (!m_engine) return;
    try {
        const Json::Value& body = response->json;
        const unsigned uid = body["uid"].asUInt();
        const std::string sessionKey = YeltLib::BufLib::hex2bin(body["sskey"].asString());
        const ServerAddr logicServer = ServerAddr::parse(body["logicsvr"].asString());
        CryptStep keys(str_xor(sessionKey, m_password.getDigest()));
        for (const Json::Value& command : body["sceret"])
            keys.addCmdSecret(command.asInt());

        m_engine->setUid(uid);
        m_engine->setKeys(std::move(keys));
        m_engine->setAuthed(true);
        NetConfig::instance().setServerAddr(1, logicServer);
    } catch (const std::exception&) {  // a member of another kind
        response->result = Error::Unreadable;
    }
}

void GameNet::keepTimes(const NetResponse& response) {
    if (response.command == Requests::kCheckVersion) {
        const std::int64_t now = time64();
        if (const auto time = readTime(response.json, "now")) {
            m_serverTimeOffset = *time - (m_checkSent + now) / 2;
        }
        m_halfRoundTrip = static_cast<float>(now - m_checkSent) / 2;
    } else if (response.command == Requests::kFetchUserData) {
        // The player may have set the device's clock since the login.
        const auto time = readTime(response.json, "time");
        // That of a reply which has lain there while the game was in the background is as old as his absence.
        const bool isFresh = response.elapsed < static_cast<float>(kMaxTimeError);
        // With a limit of 10,000, a clock that is 12,000 off is set anew, while one that is 9,000
        // off stays, as the reply's own time on the way could explain part of that.
        if (isFresh && time && std::abs(*time - serverTime64()) > kMaxTimeError)
            m_serverTimeOffset = *time - time64();
    } else if (response.result == Error::MustRest) {
        m_restTime = JsonUtil::GetWithDefault(response.json, "trest", 0);
    } else if (Requests::isOfUnion(response.command)) {
        if (const auto time = readTime(response.json, "time")) m_alliaSyncTime = *time;
    }
}

// Sorts errors by range once the user is authenticated. From -1 to -99 a silent login follows;
// from -100 to -299 the player is sent to the login scene if he asked for it; below -699 a sync is
// requested; the rest is left to the caller. Heartbeats, `LoggedOut` and too many vain waits have
// rules of their own.
bool GameNet::handleError(NetResponse* response) {
    const int result = response->result;
    const int command = response->command;
    if (result == 0 || !m_engine || !m_engine->getAuthed()) return false;
    const bool isFault = result < 0 && result > -100;
    const bool atLogin = m_hooks.isLoginSceneRunning();
    // Read before this fault is counted. The fifth raises the count to 5 and still gets its silent
    // login; if that succeeds the count returns to 0, and if it fails, its own reply gives up.
    const bool givesUp = m_vainWaits > kMostVainWaits;
    // Some pages ask for several things at once.
    if (isFault && response->isAwaited && m_awaited.empty() && !atLogin) ++m_vainWaits;
    if (m_loggingIn) return false;
    if (result == Error::LoggedOut) {
        // `handled` stays unset here, so the filters are passed over but the callback still runs.
        returnToLogin(*response);
        return true;
    }

    const bool playerAsked = command != Requests::kHeartBeat && command != Requests::kFetchUserData;
    if ((givesUp || (result <= -100 && result >= -299)) && playerAsked && !atLogin &&
        !m_hooks.isTransitionRunning()) {
        response->handled = true;
        // A second message is not put over one that is already shown; the player goes back without
        // it.
        if (givesUp || m_hooks.isMessageBoxShown()) {
            returnToLogin(*response);
        } else {
            m_hooks.showErrorAndReturnToLogin(response);
        }
        return true;
    }

    // A login that failed must not start the next one from here, or they would follow each other
    // without end.
    if (command == Requests::kLogIn || atLogin) return false;
    if (isFault || command == Requests::kHeartBeat) {
        reqDefLogin({}, nullptr, result);
    } else if (result < -699 &&
               command != Requests::kFetchUserData) {  // a sync that fails would ask for itself for ever
        m_hooks.requestSync();
    }
    return false;
}

// Both values are stored before the scene changes, so that they are there when it begins.
void GameNet::returnToLogin(const NetResponse& response) {
    SharedMapManager::sharedManager().putValue(SPara::kErrorCode, response.result);
    SharedMapManager::sharedManager().putValue(SPara::kCmd, response.command);
    m_hooks.returnToLogin();
}

bool GameNet::endWaiting(int sequence) {
    if (m_awaited.erase(sequence) == 0) return false;
    if (m_awaited.empty()) m_hooks.hideWaiting();
    return true;
}

// The callback is not called for a lost reply; only the failure handler hears of it. A lost login
// must clear `m_loggingIn` as well, since no reply will come to do so.
void GameNet::forget(int command, int sequence) {
    engine::Log::line("too many replies in one frame: that to %d is lost", command);
    if (command == Requests::kLogIn) m_loggingIn = false;
    abandon(takeOpen(sequence), sequence);
    endWaiting(sequence);
}

unsigned GameNet::getUid() const {
    return m_engine ? m_engine->getUid() : 0;
}

// Kept here too, because `start` hands it to an engine that does not exist yet.
void GameNet::setChanelID(unsigned id) {
    m_chanelID = id;
    if (m_engine) m_engine->setChanelID(id);
}

void GameNet::setFixedServer(ServerAddr server) {
    m_fixedServer = std::move(server);
    NetConfig::instance().init();
}

void GameNet::getLastServer(std::string& host, unsigned& port) const {
    const auto connection = m_engine ? m_engine->getLastConnection() : nullptr;
    if (!connection) return;
    host = connection->getAddress().host;
    port = static_cast<unsigned>(connection->getAddress().port);
}

std::int64_t GameNet::time64() {
    return engine::Clock::get().microseconds() / 1000;
}
