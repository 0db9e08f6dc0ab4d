/*
 * Carries requests and replies between the main thread and one network thread. `request` enciphers
 * a frame, files a session under its sequence number and appends the bytes to the connection of
 * its channel; the network thread polls the connections and matches incoming frames to sessions.
 * Replies, pushes and local failures go into one queue, which `update` empties on the main thread.
 * `m_lock` guards the tables and queues that both threads use, and is not held while callbacks
 * run, since they may send again.
 */
#include "net/GameNetImpl.h"

#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/stage/Director.h"
#include "engine/stage/NotificationCentre.h"
#include "net/NetConfig.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

#include <algorithm>
#include <cstdlib>
#include <set>
#include <sys/eventfd.h>
#include <system_error>

namespace {

// Compared in whole seconds with "greater than", so a request ends between five and six seconds
// after sending: sent at 10.9 it ends at 16.0, and sent at 10.0 at 16.0 too.
constexpr int kTimeOutSeconds = 5;
constexpr std::size_t kMaxReplies = 20;
// Header and enciphered body together must fit the capacity of a FrameReader.
constexpr std::size_t kMaxRequestBody = FrameReader::kCapacity - NetFrame::kHeaderLength;
// The longest that one poll lasts; a write to `m_wake` ends it sooner.
constexpr int kPollMilliseconds = 15;
constexpr int kIdleMilliseconds = 10;

std::int64_t toSeconds(std::int64_t microseconds) {
    return microseconds / 1'000'000;
}

}  // namespace

// The event descriptor must not block: `handleNet` reads it after each poll, also when nobody has
// written to it.
GameNetImpl::GameNetImpl(Deliver deliver, Drop drop)
    : m_deliver(std::move(deliver)),
      m_drop(std::move(drop)),
      m_sequence(static_cast<int>(lrand48())),
      m_clock(engine::Clock::get().microseconds()),
      m_wake(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)) {}

GameNetImpl::~GameNetImpl() {
    stop();
}

bool GameNetImpl::start() {
    // Set before the thread exists, or its loop could end before it has begun.
    m_running = true;
    try {
        m_thread = std::thread(&GameNetImpl::run, this);
    } catch (const std::system_error& error) {
        engine::Log::line("no thread for the network: %s", error.what());
        m_running = false;
        return false;
    }
    engine::Director::shared().getScheduler().schedule(this, &GameNetImpl::update, 0);
    engine::NotificationCentre::shared().add(this, &GameNetImpl::onEnterForeground,
                                             MyProtocal::kEnterForeground);
    return true;
}

// The flag comes first and then the wake-up, so that the thread leaves its poll and sees it. Only
// after the join is everything cleared. The destructor calls this again, which is why the thread
// is joined only if it can be.
void GameNetImpl::stop() {
    m_running = false;
    eventfd_write(m_wake.get(), 1);
    if (m_thread.joinable()) m_thread.join();
    reset();
}

void GameNetImpl::reset() {
    // Gone only after the lock is free: a target's last release may run anything.
    std::map<int, Session> sessions;
    std::deque<Session> replies;
    std::vector<Session> dropped;
    {
        const std::scoped_lock lock(m_lock);
        // The network thread may hold its own copies of these pointers until its round is over;
        // `takeFrames` no longer finds them here and discards what they bring.
        m_connections.clear();
        m_lastConnection = nullptr;
        sessions.swap(m_sessions);
        replies.swap(m_replies);
        dropped.swap(m_dropped);
    }
    // `m_sequence` is not set back, so new requests do not repeat the numbers of those just
    // forgotten.
    m_uid = 0;
    m_keys = CryptStep();
    m_authed = false;
    m_logined = false;
}

// Numbers go up by one, and 2147483647 is followed by -2147483648. The frame carries the same bits
// unsigned, and `takeFrames` turns them back into this number.
GameNetImpl::Session GameNetImpl::makeSession(int command, const Callback& callback) {
    // Unsigned, so that it may wrap.
    m_sequence = static_cast<int>(static_cast<unsigned>(m_sequence) + 1);
    // A frame that loads a scene may be long: its requests must not start out as old as it is.
    m_clock = engine::Clock::get().microseconds();

    auto session = std::make_unique<SessionInfo>();
    // Keeps the target alive until the session itself is gone.
    session->target = callback.getTarget();
    session->callback = callback;
    session->command = command;
    session->sequence = m_sequence;
    session->sent = m_clock;
    return session;
}

// A session without a connection marks a request that was never sent. It ends through `failHeld`
// or by the ordinary time limit, in both cases with `NoConnection`.
int GameNetImpl::hold(int command, const Callback& callback) {
    Session session = makeSession(command, callback);
    const std::scoped_lock lock(m_lock);
    m_sessions[m_sequence] = std::move(session);
    return m_sequence;
}

void GameNetImpl::failHeld() {
    const std::scoped_lock lock(m_lock);
    endSessions(Error::NoConnection, [](const SessionInfo& session) { return !session.connection; });
}

int GameNetImpl::request(int command, const Json::Value& body, const Callback& callback, int* sequence) {
    Session session = makeSession(command, callback);
    // Given out before anything can fail, since the error is delivered under this number too.
    if (sequence) *sequence = m_sequence;

    NetFrame frame{.command = static_cast<std::uint16_t>(command),
                   .sequence = static_cast<std::uint32_t>(m_sequence),
                   .subject = m_uid,
                   .channel = static_cast<std::uint16_t>(m_chanelID),
                   .body = JsonUtil::toCompactText(body) + "\n"};
    // The line break is enciphered with the text, and the size is tested only afterwards, on the
    // bytes that would really be sent.
    m_keys.cryptReq(command, frame.body);

    const int channel = NetConfig::cmdToChanel(command);
    ServerAddr address = NetConfig::instance().getServerAddr(channel);
    if (address.host.empty() && channel == 0) address = NetConfig::instance().getBackupAddr();

    const std::scoped_lock lock(m_lock);
    const std::shared_ptr<ConnInfo> connection = openConnection(channel, address);
    if (!connection || frame.body.size() > kMaxRequestBody) {
        // A failure found here takes the same queue as a reply, so the callback runs from `update`
        // and not from inside this call.
        session->result = connection ? Error::ConnectionLost : Error::NoConnection;
        pushResponse(std::move(session));
        return -1;
    }
    // Only compared, not followed: the session does not keep the connection alive. Whoever removes
    // a connection from the table ends its sessions under the same lock.
    session->connection = connection.get();
    m_sessions[m_sequence] = std::move(session);
    connection->append(frame.toBytes());
    // Any request puts off the next heartbeat, not only a heartbeat itself.
    m_lastSend = toSeconds(m_clock);
    eventfd_write(m_wake.get(), 1);
    return 0;
}

// The caller holds `m_lock`. A channel keeps its connection once it has one, so another address
// counts only after that connection has been removed.
std::shared_ptr<ConnInfo> GameNetImpl::openConnection(int channel, const ServerAddr& address) {
    if (address.host.empty()) return nullptr;
    std::shared_ptr<ConnInfo>& connection = m_connections[channel];
    if (!connection) connection = std::make_shared<ConnInfo>(address);
    return m_lastConnection = connection;
}

std::shared_ptr<const ConnInfo> GameNetImpl::getLastConnection() {
    const std::scoped_lock lock(m_lock);
    return m_lastConnection;
}

void GameNetImpl::update(float /*seconds*/) {
    if (!m_running) return;
    // Heartbeat and time limits come before the replies are counted, so what they end is still
    // delivered in this frame.
    readClock();
    checkSessionTimeout();

    std::vector<Session> dropped;
    std::size_t count;
    {
        const std::scoped_lock lock(m_lock);
        dropped.swap(m_dropped);
        count = m_replies.size();
    }
    for (const Session& session : dropped)
        m_drop(session->command, session->sequence);
    // What fails at once while these are delivered waits for the next frame, or a caller that tries again on
    // every error would never let this one end.
    for (; count > 0; --count) {
        Session session;
        {
            const std::scoped_lock lock(m_lock);
            // A callback may have reset everything since the replies were counted.
            if (m_replies.empty()) return;
            session = std::move(m_replies.front());
            m_replies.pop_front();
        }
        handleRspData(*session);
    }
}

GameNet::Traffic GameNetImpl::getTraffic() {
    const std::scoped_lock lock(m_lock);
    GameNet::Traffic traffic{.unanswered = {}, .hasArrivals = !m_replies.empty(), .pushes = m_pushes};
    for (const auto& [sequence, session] : m_sessions) {
        // Held requests are left out: nothing of theirs is on its way.
        if (session->connection) traffic.unanswered.push_back(sequence);
    }
    return traffic;
}

void GameNetImpl::readClock() {
    m_clock = engine::Clock::get().microseconds();
    checkHeartBeat();
}

void GameNetImpl::checkHeartBeat() {
    if (m_uid == 0 || !m_authed || !m_logined) return;
    const std::int64_t now = toSeconds(m_clock);
    // Without this, a clock set back by an hour would stop the heartbeats for that hour.
    m_lastSend = std::min(m_lastSend, now);  // the device's clock may have been set back
    if (now - m_lastSend > NetConfig::instance().getHeartBeatGap()) {
        // Sent past GameNet, which therefore has no open request for it; its reply still goes
        // through the policy.
        request(Requests::kHeartBeat, Json::Value(Json::objectValue), nullptr);
    }
}

// Deciphers when a reply's turn comes and not when it arrives, so that keys brought by an earlier
// reply in the queue already apply. A server's error outlasts a failed deciphering, but text that
// cannot be parsed replaces any result.
void GameNetImpl::handleRspData(SessionInfo& session) {
    NetResponse response;
    response.result = session.result;
    response.command = session.command;
    response.sequence = session.sequence;
    response.elapsed = static_cast<float>(m_clock - session.sent) / 1000;
    response.raw = session.reply.raw;
    response.text = std::move(session.reply.body);
    const bool deciphered = m_keys.cryptRsp(session.reply.command, response.text);
    if (!deciphered && response.result == 0) response.result = Error::Unreadable;
    // A reply marked raw is not parsed; its bytes stay in `text`.
    if (!response.text.empty() && response.raw == 0 && !JsonUtil::parse(response.text, response.json)) {
        response.result = Error::Unreadable;
    }
    m_deliver(&response, session.callback);
}

void GameNetImpl::run() {
    while (m_running)
        handleNet();
}

// Does its work once for each new second, though it is called in every frame. A request that is
// over takes its connection along only if nothing has arrived there since it was sent.
void GameNetImpl::checkSessionTimeout() {
    const std::int64_t clock = m_clock;
    const std::int64_t now = toSeconds(clock);
    if (now == m_checkedSecond) return;
    m_checkedSecond = now;
    const std::scoped_lock lock(m_lock);
    // Collected first and removed afterwards, because removing a connection erases sessions, which
    // must not happen while `endSessions` walks through them.
    std::set<const ConnInfo*> silent;
    endSessions(Error::TimeOut, [&](SessionInfo& session) {
        session.sent = std::min(session.sent, clock);  // the device's clock may have been set back
        const bool isOver = now - toSeconds(session.sent) > kTimeOutSeconds;
        if (isOver && !session.isLineAlive) silent.insert(session.connection);
        return isOver;
    });
    // The player reads that it has failed, and may do it again: what a tunnel still holds back must not be
    // carried out besides. And a connection that has died unnoticed would fail all that follows.
    for (const auto& [channel, connection] : std::map(m_connections)) {
        // The loop runs over a copy, since `removeConnection` erases from the table itself.
        if (!silent.contains(connection.get())) continue;
        connection->abandon();
        removeConnection(connection.get(), Error::TimeOut);
    }
}

// One round of the network thread. The connections are copied under the lock and polled without
// it, so the main thread can send meanwhile; one opened after the copy is polled in the next
// round.
void GameNetImpl::handleNet() {
    std::vector<std::shared_ptr<ConnInfo>> connections;
    {
        const std::scoped_lock lock(m_lock);
        for (const auto& [channel, connection] : m_connections)
            connections.push_back(connection);
    }
    // The wake-up descriptor takes the first place, so connection i has its events at i + 1.
    std::vector<pollfd> polls{{m_wake.get(), POLLIN, 0}};
    for (const auto& connection : connections)
        polls.push_back(connection->getPoll());
    poll(polls.data(), polls.size(), connections.empty() ? kIdleMilliseconds : kPollMilliseconds);

    eventfd_t wakes;
    // Sets the counter back to 0; otherwise each following poll would return at once.
    eventfd_read(m_wake.get(), &wakes);
    for (std::size_t i = 0; i < connections.size(); ++i) {
        std::vector<NetFrame> frames;
        const int result = connections[i]->handle(polls[i + 1].revents, frames);
        // Before the closing, because a last reply may arrive together with the end of the
        // connection, and its session would already have failed.
        takeFrames(connections[i], frames);
        if (result != 0) closeConnection(connections[i], result);
    }
}

void GameNetImpl::takeFrames(const std::shared_ptr<ConnInfo>& connection, std::vector<NetFrame>& frames) {
    if (frames.empty()) return;
    const std::scoped_lock lock(m_lock);
    // After a reset, what an old connection still brings belongs to nobody.
    if (std::ranges::none_of(m_connections, [&](const auto& each) { return each.second == connection; }))
        return;
    for (NetFrame& frame : frames) {
        Session session;
        if (frame.isPush()) {
            session = std::make_unique<SessionInfo>();
            session->command = frame.command;
            session->sequence = static_cast<int>(frame.sequence);
            session->sent = m_clock;
            ++m_pushes;
        } else if (auto found = m_sessions.extract(static_cast<int>(frame.sequence))) {
            session = std::move(found.mapped());
        } else {
            continue;  // its request has timed out
        }
        // A reply carries its result where a request carries the uid. The field is unsigned:
        // 4294967295 is read as -1.
        session->result = static_cast<int>(frame.subject);
        session->reply = std::move(frame);
        pushResponse(std::move(session));
    }
    // Marks the sessions still waiting on this connection: if one of them runs out of time, the
    // connection stays.
    for (const auto& [sequence, session] : m_sessions)
        session->isLineAlive |= session->connection == connection.get();
}

void GameNetImpl::closeConnection(const std::shared_ptr<ConnInfo>& connection, int result) {
    const std::scoped_lock lock(m_lock);
    removeConnection(connection.get(), result);
}

// The caller holds `m_lock`. Searches by pointer and not by channel, which may have a new
// connection by now. If the other thread has already removed this one, nothing is found and
// nothing happens.
void GameNetImpl::removeConnection(const ConnInfo* connection, int result) {
    std::erase_if(m_connections, [=](const auto& each) { return each.second.get() == connection; });
    if (m_lastConnection.get() == connection) m_lastConnection = nullptr;
    endSessions(result, [=](const SessionInfo& session) { return session.connection == connection; });
}

// The caller holds `m_lock`. With 20 waiting, one more pushes out the oldest. A lost push vanishes
// silently; a lost reply moves to `m_dropped`, so that `update` can report it, and its target is
// released there and not under the lock.
void GameNetImpl::pushResponse(Session session) {
    m_replies.push_back(std::move(session));
    if (m_replies.size() <= kMaxReplies) return;
    Session oldest = std::move(m_replies.front());
    m_replies.pop_front();
    if (oldest->reply.isPush()) return;  // has no target
    oldest->reply = {};
    m_dropped.push_back(std::move(oldest));
}

// The caller holds `m_lock`. The condition may change the session it is given, as the time limit
// does, but must not touch the table. If more than 20 end at once, the first of them go to
// `m_dropped`.
template <class Condition>
void GameNetImpl::endSessions(int result, Condition isOver) {
    for (auto each = m_sessions.begin(); each != m_sessions.end();) {
        if (isOver(*each->second)) {
            // What was held back is nowhere: nobody may take it for done.
            each->second->result = each->second->connection ? result : Error::NoConnection;
            pushResponse(std::move(each->second));
            each = m_sessions.erase(each);
        } else {
            ++each;
        }
    }
}
