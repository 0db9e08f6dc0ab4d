/*
 * Runs GameNet against a LocalServer in the same process and checks what becomes of each request:
 * its reply, time-out, error or loss. Time stands still on a MovableClock until a test moves it,
 * while frame() lets the server work and then the client deliver what has arrived. Callers note
 * the results, the hooks note in screens what the player would see, and a filter notes every
 * command that comes in. Faults set on the server delay, cut, damage, drop or replace its replies.
 * GameNet is a singleton, so SetUp and TearDown have to start and stop it around each test.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "engine/base/Clock.h"
#include "engine/stage/Director.h"
#include "net/ConnInfo.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"
#include "net/Requests.h"
#include "server/LocalServer.h"

#include <atomic>
#include <chrono>
#include <filesystem>
#include <functional>
#include <gmock/gmock.h>
#include <optional>
#include <thread>

namespace {

using testing::ElementsAre;

/// Stands still until a test moves it.
class MovableClock : public engine::Clock {
public:
    std::int64_t microseconds() const override { return m_now; }
    // Negative seconds set the clock back.
    void move(int seconds) { m_now += seconds * 1'000'000LL; }

private:
    // It starts at the real time, read from the base class. Atomic, so that another thread may
    // read it while a test moves it.
    std::atomic<std::int64_t> m_now{Clock::microseconds()};
};

// Notes the replies it is handed. It is counted by references, and isGone tells a test when the
// last of them has been let go.
class Caller : public engine::Object {
public:
    explicit Caller(bool* isGone = nullptr) : m_isGone(isGone) {}
    ~Caller() override {
        if (m_isGone) *m_isGone = true;
    }
    void onReply(NetResponse* response) {
        results.push_back(response->result);
        last = *response;
        // The callback is taken out before it runs, so it runs once and may put a new one, even
        // itself, in its place.
        if (then) std::exchange(then, nullptr)();
    }

    std::vector<int> results;
    NetResponse last;
    std::function<void()> then;

private:
    bool* m_isGone;
};

/// The client and a server of its own, with the main thread's frames in the test's hands.
class GameNetTest : public testing::Test {
protected:
    void SetUp() override {
        // The clock comes first, so that server and client both start on the test's time.
        engine::Clock::replace(&clock);
        // A test must not find players that an earlier one has left behind.
        std::filesystem::remove_all(folder);
        startServer();
        // The gap is fixed here because the heartbeat test counts on exactly these 30 seconds.
        APPConfig::_instance.heartBeatGap = 30;
        ASSERT_EQ(net.start(), 1);

        net.hooks().showWaiting = [this] { screens.push_back("wait"); };
        net.hooks().hideWaiting = [this] { screens.push_back("go on"); };
        net.hooks().returnToLogin = [this] {
            // Reading takes the values off the board, so a later case cannot mistake them for its
            // own.
            SharedMapManager& board = SharedMapManager::sharedManager();
            screens.push_back("login after " +
                              std::to_string(board.getAndRemoveValue<int>(SPara::kErrorCode)) + " of " +
                              std::to_string(board.getAndRemoveValue<int>(SPara::kCmd)));
        };
        net.hooks().showErrorAndReturnToLogin = [this](NetResponse* response) {
            screens.push_back("box for " + std::to_string(response->result));
        };
        net.hooks().requestSync = [this] { screens.push_back("sync"); };
        net.hooks().isMessageBoxShown = [this] { return isMessageBoxShown; };
        net.hooks().isLoginSceneRunning = [this] { return isLoginSceneRunning; };
        net.addRspFilter(noteCommand);
    }
    void TearDown() override {
        net.removeRspFilter(noteCommand);
        // The net has to stop while the clock still exists; the clock is a member and goes with
        // the test.
        net.stop();
        engine::Clock::replace(nullptr);
        std::filesystem::remove_all(folder);
    }

    void startServer() {
        // The old server has to be gone before the new one is made. A plain assignment would build
        // the new one first, and both would hold the same folder for a moment.
        server = nullptr;
        server = std::make_unique<LocalServer>(LocalServer::Options{.players = folder, .files = {}});
        // The new server has an address of its own, which the client has to learn before it
        // connects again.
        APPConfig::_instance.loginServers = {ServerAddr::parse(server->getAddress())};
        NetConfig::instance().reset();
    }

    static void noteCommand(NetResponse* response) { s_seen.push_back(response->command); }
    // The server works before the frame, so a reply that is already out can be delivered in the
    // same round.
    void frame() {
        server->pump();
        engine::Director::shared().frame(1.0f / 30);
    }
    /// Runs frames until it holds. Only a hanging test gets to the end of the time.
    template <class Condition>
    [[nodiscard]] bool runUntil(Condition holds) {
        // This needs the real clock, since the game's own stands still and would never end the
        // loop.
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (!holds() && std::chrono::steady_clock::now() < end) {
            frame();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        // The condition is asked once more, so it may be called any number of times and has to
        // bear that.
        return holds();
    }

    /// Sends one request and waits for the result.
    std::optional<int> ask(int command, const Json::Value& body = {}) {
        // Earlier results stay in the list, so the new one is recognised by the list having grown.
        const std::size_t before = caller->results.size();
        net.request(command, body, caller.get(), &Caller::onReply, false);
        return waitForResult(before);
    }
    std::optional<int> waitForResult(std::size_t before) {
        // An empty optional equals no result code, so a request that hangs fails the comparison in
        // the test.
        if (!runUntil([&] { return caller->results.size() > before; })) return std::nullopt;
        return caller->results.back();
    }
    std::optional<int> authenticate(const std::string& name, const Passwd& password, int type) {
        const std::size_t before = caller->results.size();
        net.reqDefAuth(name, password, Json::Value(), type, {caller.get(), &Caller::onReply});
        return waitForResult(before);
    }
    void logIn() {
        // The same 32 digits serve as the name and, read as hex, as the password, so every login
        // of a test means the same account.
        const std::string device = "00112233445566778899aabbccddeeff";
        net.reset();
        // The order matters: the version check, then the authentication, then the login to the
        // logic server, each one waiting for the one before.
        ASSERT_EQ(ask(Requests::kCheckVersion), 0);
        ASSERT_EQ(authenticate(device, Passwd::fromHex(device), 2), 0);
        const std::size_t before = caller->results.size();
        net.reqDefLogin({}, {caller.get(), &Caller::onReply});
        ASSERT_EQ(waitForResult(before), 0);
        // The traces of the login are wiped, so the tests can compare the whole lists.
        caller->results.clear();
        s_seen.clear();
    }

    // The process id keeps test programs that run side by side out of each other's folder.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("players" + std::to_string(getpid()));
    MovableClock clock;
    std::unique_ptr<LocalServer> server;
    GameNet& net = GameNet::instance();
    engine::Ref<Caller> caller = engine::Ref<Caller>::adopt(new Caller);
    /// What the player got to see.
    std::vector<std::string> screens;
    bool isMessageBoxShown = false;
    bool isLoginSceneRunning = false;
    /// Commands whose replies reached the filters.
    static inline std::vector<int> s_seen;
};

TEST_F(GameNetTest, LogsInAndFindsThePlayerAgainAfterTheServerHasRestarted) {
    logIn();
    const unsigned uid = net.getUid();
    EXPECT_NE(uid, 0U);
    // Both sides read the same standing clock, so the times agree to the second.
    EXPECT_EQ(net.serverTime(), clock.seconds());
    ASSERT_EQ(ask(Requests::kFetchUserData), 0);
    EXPECT_EQ(caller->last.json["base"]["uid"].asUInt(), uid);
    EXPECT_TRUE(caller->last.json["time"].isString());

    // The new server has only the folder in common with the old one, so the same uid must have
    // been read from there.
    startServer();
    logIn();
    EXPECT_EQ(net.getUid(), uid);
}

TEST_F(GameNetTest, KnowsAnAccountByItsPasswordOnly) {
    server->addAccount("anna", "secret");
    EXPECT_EQ(authenticate("anna", Passwd::fromRaw("guess"), 1), Error::WrongLogin);
    // An unknown name gets the same answer as a wrong password.
    EXPECT_EQ(authenticate("berta", Passwd::fromRaw("secret"), 1), Error::WrongLogin);
    EXPECT_EQ(authenticate("anna", Passwd::fromRaw("secret"), 1), 0);
}

TEST_F(GameNetTest, TellsTheCallerWhatBecameOfHisRequest) {
    struct Case {
        Fault fault;
        int result;
    };
    using Kind = Fault::Kind;
    for (const auto& [fault, result] : {
             Case{{Kind::Delay, 50}, 0},
             Case{{Kind::Cut, 0}, Error::ConnectionLost},
             Case{{Kind::Cut, 30}, Error::ConnectionLost},
             Case{{Kind::Damage, 3}, Error::TimeOut},      // the check word
             Case{{Kind::Damage, 20}, Error::Unreadable},  // the body
             Case{{Kind::Error, Error::BossIsDead}, Error::BossIsDead},
         }) {
        // The fault hits the first request. The same request without it must then succeed, which
        // shows that the client recovers from each kind of failure.
        server->setFaults({fault});
        EXPECT_EQ(ask(Requests::kCheckVersion), result)
            << static_cast<int>(fault.kind) << " " << fault.amount;
        server->setFaults({});
        EXPECT_EQ(ask(Requests::kCheckVersion), 0) << static_cast<int>(fault.kind) << " " << fault.amount;
    }
}

TEST_F(GameNetTest, GivesUpAfterFiveSecondsAndIgnoresTheReplyThen) {
    // A caller of its own, because ask() goes by the results of the other one.
    auto patient = engine::Ref<Caller>::adopt(new Caller);
    server->setFaults({{.kind = Fault::Kind::Delay, .amount = 1000, .command = Requests::kCheckVersion}});
    net.request(Requests::kCheckVersion, {}, patient.get(), &Caller::onReply, false);
    clock.move(5);
    // Any answer would do here. It proves that frames have run since the clock was moved, and
    // after exactly five seconds the request is still open.
    EXPECT_EQ(ask(150), Error::NoHandler);
    EXPECT_TRUE(patient->results.empty());
    clock.move(1);
    ASSERT_TRUE(runUntil([&] { return !patient->results.empty(); }));

    // This reply comes after the late one.
    EXPECT_EQ(ask(Requests::kCheckVersion), 0);
    // The late reply has come in by now, but its request was closed by the time-out, so it adds no
    // second result.
    EXPECT_THAT(patient->results, ElementsAre(Error::TimeOut));
}

TEST_F(GameNetTest, LeavesAConnectionThatHasFallenSilent) {
    logIn();
    isLoginSceneRunning = true;  // no silent login
    const auto isConnected = [this] {
        std::string host;
        unsigned port = 0;
        net.getLastServer(host, port);
        // An empty host means that there is no connection.
        return !host.empty();
    };
    // In the first case only kShowRival stays without a reply, and the answer to the other request
    // shows that the line is alive. In the second nothing comes back at all, so the client has to
    // leave the connection.
    for (const auto& [faults, staysConnected] :
         {std::pair{std::vector<Fault>{{.kind = Fault::Kind::Drop, .command = Requests::kShowRival}}, true},
          {std::vector<Fault>{{.kind = Fault::Kind::Drop}}, false}}) {
        server->setFaults(faults);
        net.request(Requests::kShowRival, {}, caller.get(), &Caller::onReply, false);
        const std::size_t before = caller->results.size();
        net.request(Requests::kReportLowMemory, {}, {}, false);
        // The clock may move only after the server has dealt with both requests; otherwise the
        // time-out could come before the one reply that keeps the connection.
        ASSERT_TRUE(runUntil([&] { return net.getTraffic().unanswered.size() == (staysConnected ? 1 : 2); }));
        clock.move(6);
        EXPECT_EQ(waitForResult(before), Error::TimeOut);
        EXPECT_EQ(isConnected(), staysConnected);
    }
    server->setFaults({});
    // The connection was left in the last case, so this request has to open a new one.
    EXPECT_EQ(ask(Requests::kReportLowMemory), 0);
}

TEST_F(GameNetTest, MatchesRepliesThatOvertakeOneAnother) {
    logIn();
    // Every second reply is held back, so those behind it arrive first.
    server->setFaults({{.kind = Fault::Kind::Delay, .amount = 30, .every = 2}});
    std::vector<engine::Ref<Caller>> callers;
    std::vector<int> sequences;
    for (int i = 0; i < 10; ++i) {
        callers.push_back(engine::Ref<Caller>::adopt(new Caller));
        // The two commands take turns, and only the user data has a "base". A mix-up would thus
        // show in the body as well as in the sequence number.
        net.request(i % 2 ? Requests::kFetchUserData : Requests::kHeartBeat, {}, callers.back().get(),
                    &Caller::onReply, false);
        sequences.push_back(net.getLastSequence());
    }
    ASSERT_TRUE(runUntil(
        [&] { return std::ranges::none_of(callers, [](Caller* each) { return each->results.empty(); }); }));
    for (std::size_t i = 0; i < callers.size(); ++i) {
        EXPECT_EQ(callers[i]->last.sequence, sequences[i]);
        EXPECT_EQ(callers[i]->last.json.isMember("base"), i % 2 == 1);
    }
}

TEST_F(GameNetTest, SendsManyLongRequestsWhole) {
    logIn();
    Json::Value body;
    body["text"] = std::string(60000, 'x');
    // Together more than a million bytes, queued before a single frame runs. Each body is still
    // below the limit of one frame.
    for (int i = 0; i < 18; ++i)
        net.request(Requests::kReportLowMemory, body, caller.get(), &Caller::onReply, false);
    ASSERT_TRUE(runUntil([&] { return caller->results.size() == 18; }));
    EXPECT_THAT(caller->results, testing::Each(0));

    // This body is longer than a frame can be, and the request ends with the connection.
    body["text"] = std::string(70000, 'x');
    isLoginSceneRunning = true;
    EXPECT_EQ(ask(Requests::kReportLowMemory, body), Error::ConnectionLost);
}

TEST_F(GameNetTest, KeepsTheNewestTwentyRepliesOfAFrame) {
    bool isGone = false;
    auto first = engine::Ref<Caller>::adopt(new Caller(&isGone));
    // Nobody has told yet where the logic server is.
    EXPECT_EQ(net.request(Requests::kFetchUserData, {}, first.get(), &Caller::onReply, false), -1);
    first = nullptr;
    std::vector<int> order;
    std::vector<engine::Ref<Caller>> callers;
    for (int i = 0; i < 20; ++i) {
        callers.push_back(engine::Ref<Caller>::adopt(new Caller));
        callers.back()->then = [&order, i] { order.push_back(i); };
        net.request(Requests::kFetchUserData, {}, callers.back().get(), &Caller::onReply, false);
    }
    // The test has let go of this caller, yet it lives on, so the waiting reply must hold a
    // reference to it.
    EXPECT_FALSE(isGone);
    frame();
    // With this one 21 replies were waiting. The oldest makes way for the newest twenty, and its
    // caller is released with it.
    EXPECT_TRUE(isGone);
    ASSERT_EQ(order.size(), 20U);
    EXPECT_TRUE(std::ranges::is_sorted(order));
    EXPECT_EQ(callers[0]->results[0], Error::NoConnection);
}

// Goes through the ways in which a request can end. The caller may be passed over, but the one
// registered with onFailure hears of every failure exactly once.
TEST_F(GameNetTest, KnowsOfEveryRequestWhetherItIsOpenAndTellsOfItsFailureOnce) {
    struct Case {
        const char* outcome;
        std::vector<Fault> faults;
        std::function<void()> then;
        int result;
        bool callerHears;
    };
    const auto nothing = [] {};
    // Only the server is pumped and no frame runs, so 30 pushes pile up behind the reply. That is
    // more than the twenty a frame keeps, and the reply is lost.
    const auto flood = [this] {
        while (!net.getTraffic().hasArrivals || net.getTraffic().pushes < 30)
            server->pump(1);
    };
    using Kind = Fault::Kind;
    for (const Case& each : {
             Case{"reply", {}, nothing, 0, true},
             Case{"error", {{Kind::Error, -350}}, nothing, -350, true},
             Case{"handled error", {{Kind::Error, -150}}, nothing, -150, false},
             Case{"lost among pushes", {{Kind::Flood, 30}}, flood, Error::Abandoned, false},
             Case{"reset", {}, [this] { net.reset(); }, Error::Abandoned, false},
             Case{"time-out", {{Kind::Drop}}, [this] { clock.move(6); }, Error::TimeOut, true},
         }) {
        SCOPED_TRACE(each.outcome);
        server->setFaults({});
        logIn();
        // The faults are set after the login, which would otherwise suffer from them.
        server->setFaults(each.faults);
        auto mourner = engine::Ref<Caller>::adopt(new Caller);
        const NetRequest request =
            net.send(Requests::kCheckVersion, {}, {caller.get(), &Caller::onReply}, false);
        request.onFailure({mourner.get(), &Caller::onReply});
        // The request must already be closed when its caller is called, so that the caller can ask
        // again from there.
        caller->then = [&] { EXPECT_FALSE(request.isOpen()) << "a callback may send it again"; };
        EXPECT_TRUE(request.isOpen());
        EXPECT_TRUE(net.isOpen(Requests::kCheckVersion));

        each.then();
        ASSERT_TRUE(runUntil([&] { return !request.isOpen(); }));
        // One more frame, so that a failure noted in the last one is delivered, and a second
        // report of it would show.
        frame();
        // The callback refers to the request of this round and must not outlive it.
        caller->then = nullptr;
        EXPECT_FALSE(net.isOpen(Requests::kCheckVersion));
        EXPECT_EQ(request.getResult(), each.result);
        EXPECT_EQ(!caller->results.empty(), each.callerHears);
        // Error -150 shows the difference: it is dealt with before the caller, who hears nothing,
        // while the mourner still gets it.
        EXPECT_EQ(mourner->results, each.result == 0 ? std::vector<int>() : std::vector{each.result});
    }
}

TEST_F(GameNetTest, ShowsOnceThatThePlayerHasToWait) {
    logIn();
    net.request(Requests::kFetchUserData, {}, caller.get(), &Caller::onReply, true);
    net.request(Requests::kHeartBeat, {}, caller.get(), &Caller::onReply, true);
    ASSERT_TRUE(runUntil([&] { return caller->results.size() == 2; }));
    // Two requests were waited for, but the sign goes up once and comes down once, after the last
    // reply.
    EXPECT_THAT(screens, ElementsAre("wait", "go on"));

    // Also when the reply is lost in a flood.
    server->setFaults({{Fault::Kind::Flood, 2000}});
    screens.clear();
    net.request(Requests::kHeartBeat, {}, caller.get(), &Caller::onReply, true);
    // If the lost reply did not count as an end, the player would wait for ever: "go on" would
    // never come.
    EXPECT_TRUE(runUntil([&] { return screens.size() == 2; }));
    server->setFaults({});
    EXPECT_EQ(ask(Requests::kHeartBeat), 0);
}

TEST_F(GameNetTest, HasOnePolicyForAllErrors) {
    // An empty screen means that nothing is shown, and callerHears whether the result reaches the
    // caller.
    struct Case {
        int result;
        int command;
        std::string screen;
        bool callerHears;
    };
    // The command matters as much as the code: -150 and -700 are shown or acted upon for
    // kReportLowMemory, while kFetchUserData gets them without anything on the screen.
    for (const Case& each : {
             Case{Error::LoggedOut, Requests::kReportLowMemory, "login after -101 of 339", true},
             Case{-150, Requests::kReportLowMemory, "box for -150", false},
             Case{-150, Requests::kFetchUserData, "", true},
             Case{-700, Requests::kReportLowMemory, "sync", true},
             Case{-700, Requests::kFetchUserData, "", true},
             Case{Error::BossIsDead, Requests::kReportLowMemory, "", true},
             Case{7, Requests::kReportLowMemory, "", true},
         }) {
        logIn();
        screens.clear();
        server->setFaults({{.kind = Fault::Kind::Error, .amount = each.result, .command = each.command}});
        net.request(each.command, {}, caller.get(), &Caller::onReply, false);
        // Some cases end with a screen and no result, others with a result and no screen, so
        // either one is enough.
        const auto isOver = [&] { return !caller->results.empty() || !screens.empty(); };
        ASSERT_TRUE(runUntil(isOver)) << each.result;
        EXPECT_EQ(screens, each.screen.empty() ? std::vector<std::string>() : std::vector{each.screen});
        EXPECT_EQ(!caller->results.empty(), each.callerHears) << each.result << " " << each.command;
        server->setFaults({});
    }

    logIn();
    screens.clear();
    // With a box already on the screen there is no second one, and -150 leads straight to the
    // login.
    isMessageBoxShown = true;
    server->setFaults({{Fault::Kind::Error, -150}});
    net.request(Requests::kReportLowMemory, {}, caller.get(), &Caller::onReply, false);
    ASSERT_TRUE(runUntil([&] { return !screens.empty(); }));
    EXPECT_THAT(screens, ElementsAre("login after -150 of 339"));
}

TEST_F(GameNetTest, LogsInSilentlyAfterALostConnectionUntilItHasFailedFiveTimes) {
    logIn();
    server->closeConnections();
    // The filter sees replies to the silent login too, which no caller of the test would hear of.
    const auto loginsSeen = [] { return std::ranges::count(s_seen, Requests::kLogIn); };
    // The client notices at its next request at the latest.
    server->setFaults({{.kind = Fault::Kind::Cut, .every = 1, .command = Requests::kReportLowMemory}});
    EXPECT_EQ(ask(Requests::kReportLowMemory), Error::ConnectionLost);
    ASSERT_TRUE(runUntil([&] { return loginsSeen() == 1; }));
    // The new login is complete only if a request for the player's data works again.
    EXPECT_EQ(ask(Requests::kFetchUserData), 0);

    // What the player has not waited for does not count.
    server->setFaults({{.kind = Fault::Kind::Error, .amount = -5}});
    // Four failures without waiting and four with it make eight, yet the login is not shown, for
    // only the latter four count.
    for (const bool waits : {false, true}) {
        for (int i = 0; i < 4; ++i) {
            const auto before = loginsSeen();
            net.request(Requests::kReportLowMemory, {}, {}, waits);
            // Each failure is followed by a silent login, whose failed reply is counted as well.
            // Waiting for it keeps the rounds apart.
            ASSERT_TRUE(runUntil([&] { return loginsSeen() > before; }));
        }
    }
    std::erase_if(screens, [](const std::string& each) { return each == "wait" || each == "go on"; });
    EXPECT_TRUE(screens.empty());
    // The fifth failure for which the player waits. The three entries are "wait", "go on" and the
    // way to the login, which names 201, the login's own command.
    net.request(Requests::kReportLowMemory, {}, {}, true);
    ASSERT_TRUE(runUntil([&] { return screens.size() == 3; }));
    EXPECT_EQ(screens.back(), "login after -5 of 201");
}

TEST_F(GameNetTest, ShowsThatItIsStillThereWhenItHasBeenSilent) {
    logIn();
    // Exactly the gap is not yet too long, and the request starts it anew. That is why the second
    // 30 seconds bring no heartbeat either, and 31 do.
    clock.move(30);
    EXPECT_EQ(ask(Requests::kReportLowMemory), 0);
    clock.move(30);
    EXPECT_EQ(ask(Requests::kReportLowMemory), 0);
    EXPECT_THAT(s_seen, ElementsAre(Requests::kReportLowMemory, Requests::kReportLowMemory));
    clock.move(31);
    EXPECT_TRUE(runUntil([] { return s_seen.size() == 3; }));
    EXPECT_THAT(s_seen,
                ElementsAre(Requests::kReportLowMemory, Requests::kReportLowMemory, Requests::kHeartBeat));
}

TEST_F(GameNetTest, HandsPushesToTheFilters) {
    logIn();
    // Static, because a filter is a plain function, and a lambda with captures could not become
    // one.
    static Json::Value s_body;
    const auto filter = [](NetResponse* response) { s_body = response->json; };
    net.addRspFilter(filter);
    Json::Value body;
    body["uid"] = 7;
    server->push(net.getUid(), Pushes::kFriendState, body);
    ASSERT_TRUE(runUntil([] { return !s_seen.empty(); }));
    EXPECT_THAT(s_seen, ElementsAre(Pushes::kFriendState));
    EXPECT_EQ(s_body, body);
    net.removeRspFilter(filter);
}

TEST_F(GameNetTest, KeepsItsPushesWhenAStrangerUsesItsUid) {
    logIn();
    ConnInfo stranger(ServerAddr::parse(server->getAddress()));
    // The stranger has a bare connection of his own and only writes the player's uid into the
    // frames, without a login that would make it his.
    for (const std::uint16_t command : {Requests::kLogIn, 250, Requests::kHeartBeat})
        stranger.append(NetFrame{.command = command, .subject = net.getUid()}.toBytes());
    std::vector<NetFrame> replies;
    ASSERT_TRUE(runUntil([&] {
        pollfd polled = stranger.getPoll();
        // The poll does not wait, so runUntil can go on pumping the server that has to answer.
        poll(&polled, 1, 0);
        // A result other than 0 ends the wait as well, in case the connection is closed before all
        // three replies are there.
        return stranger.handle(polled.revents, replies) != 0 || replies.size() == 3;
    }));
    server->push(net.getUid(), Pushes::kUnused, Json::objectValue);
    // The push still comes to the client that has logged in, not to the one that spoke last under
    // its uid.
    EXPECT_TRUE(runUntil([] { return !s_seen.empty(); }));
}

TEST_F(GameNetTest, OutlivesCallersThatThrowStopOrAskAgain) {
    caller->then = [] { throw std::runtime_error("a screen's bug"); };
    // The caller notes the result before it throws, so the 0 shows the reply came; the exception
    // must not get out of the frame.
    EXPECT_EQ(ask(Requests::kCheckVersion), 0);

    // Fails at once, every time: the frame must end all the same.
    int tries = 0;
    std::function<void()> again = [&] {
        ++tries;
        caller->then = again;
        net.request(Requests::kFetchUserData, {}, caller.get(), &Caller::onReply, false);
    };
    // The direct call makes one try, and its failure waits for the frame. There the callback makes
    // the second, whose failure waits for the next frame, so the count stops at 2.
    again();
    frame();
    EXPECT_EQ(tries, 2);

    // This takes the place of the callback that asks again, and the failure still waiting calls
    // it: the net is stopped from within its own delivery.
    caller->then = [&] { net.stop(); };
    frame();
    caller->results.clear();
    EXPECT_EQ(net.start(), 1);
    // A net that is already running answers 0 and goes on.
    EXPECT_EQ(net.start(), 0);
    EXPECT_EQ(ask(Requests::kCheckVersion), 0);
}

TEST_F(GameNetTest, FindsTheServersTimeAgainWhenTheDevicesClockWasSet) {
    logIn();
    // Ten hours back. The client reckons the server's time from the device's clock and is now
    // behind it.
    clock.move(-36'000);
    const std::int64_t servers = server->getWorld().getMilliseconds();
    EXPECT_LT(net.serverTime64(), servers);
    ASSERT_EQ(ask(Requests::kFetchUserData), 0);
    // One reply is enough to set the reckoning right, to the millisecond, as the clock stands
    // still.
    EXPECT_EQ(net.serverTime64(), servers);
}

TEST_F(GameNetTest, ForgetsEverythingButTheTimeWithAReset) {
    logIn();
    net.setSyncTime(5);
    // This request is still open when the reset comes, and its caller is never told.
    net.request(Requests::kFetchUserData, {}, caller.get(), &Caller::onReply, false);
    net.reset();
    EXPECT_EQ(net.getUid(), 0U);
    EXPECT_EQ(net.getSyncTime(), 0);
    EXPECT_EQ(net.request(Requests::kFetchUserData, {}, caller.get(), &Caller::onReply, false), -1);
    ASSERT_TRUE(runUntil([&] { return !caller->results.empty(); }));
    // The only result is that of the second request, which fails because the reset has also
    // forgotten where the logic server is.
    EXPECT_THAT(caller->results, ElementsAre(Error::NoConnection));
}

}  // namespace
