#pragma once

#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/FileUtil.h"
#include "engine/base/Clock.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "server/Refusal.h"
#include "tests/package/PackagedTables.h"
#include "tests/server/exchange.h"

/// The server with the package's tables and a clock that stands still, and a client without screens or
/// sockets: what the server tells arrives in `data`, to be read there as the game does.
///
///     start("veteran");
///     ASSERT_TRUE(accepts(Requests::kBuyItems, {{"id", 10000}, {"count", 2}, {"t", "coin"}}));
///     EXPECT_EQ(data.getPropCount(10000), ...);
///     EXPECT_TRUE(refuses(Error::BagFull, Requests::kBuyItems, {{"id", 10000}, {"count", 99}, {"t",
///     "coin"}}));
class ServerTest : public PackagedTables {
protected:
    using Members = std::initializer_list<JsonMember>;
    /// A morning.
    static constexpr Seconds kStart = 1'700'000'000 / 86400 * 86400 + 8 * 3600;
    static constexpr char kSessionKey[] = "0123456789abcdef";

    ServerTest() {
        engine::Clock::replace(&m_clock);
        restart();
    }
    ~ServerTest() override {
        forgetPlayer();
        engine::Clock::replace(nullptr);
    }

    [[nodiscard]] std::filesystem::path playersFolder() const { return m_folder.writable() / "players"; }
    void restart() {
        world.reset();
        world.emplace(playersFolder(), "");
        world->setSeed(1);
        world->getPlayers().setWaitsForDisk(false);
    }

    /// Logs a prepared player in (see `PreparedPlayers.h`).
    void start(const std::string& preparation) {
        uid = world->preparePlayer("tester", preparation);
        ASSERT_NE(uid, 0U) << preparation;
        logIn();
    }
    void logIn() {
        forgetPlayer();
        // As on a new device.
        std::filesystem::remove_all(FileUtil::getWritablePath() + "data");
        SaveUserData::SharedUserData().load(uid);
        world->openSession(uid, CryptStep(kSessionKey));
        ASSERT_TRUE(accepts(Requests::kLogIn, {{"key", makeLoginKey(uid, kSessionKey)}}));
        sync();
    }
    void sync() {
        ASSERT_TRUE(accepts(Requests::kFetchUserData, {{"keys", "all"}}));
        data.syncData(reply);
    }

    /// Returns the result; the body is in `reply`, what came behind it in `pushes`.
    int send(int command, Json::Value body) {
        body["synct"] = std::to_string(GameNet::instance().getSyncTime());
        const NetFrame frame = exchange(*world, uid, CryptStep(kSessionKey), command, toFrameText(body));
        reply = JsonUtil::GetJsonFromString(frame.body);
        takeNews(reply);
        takePushes();
        return static_cast<int>(frame.subject);
    }
    [[nodiscard]] testing::AssertionResult accepts(int command, Members body = {}) {
        const int result = send(command, jsonObject(body));
        return testing::AssertionResult(result == 0) << command << " got " << result;
    }
    /// Also: the player is as he was.
    [[nodiscard]] testing::AssertionResult refuses(Error::Code error, int command, Members body = {}) {
        change([](Player&) {});  // what time alone does is no change
        const Json::Value before = toJson(player());
        const int result = send(command, jsonObject(body));
        if (toJson(player()) != before)
            return testing::AssertionFailure() << command << " changed the player";
        return testing::AssertionResult(result == error) << command << " got " << result;
    }

    /// As the server keeps him.
    [[nodiscard]] const Player& player() { return *world->getPlayers().find(uid); }
    void change(const std::function<void(Player&)>& how) {
        world->changePlayer(uid, how);
        takePushes();
    }
    void wait(Seconds seconds) { m_clock.now += seconds; }

    std::optional<GameWorld> world;
    DataManager& data = DataManager::SharedManager();
    unsigned uid = 0;
    Json::Value reply;
    /// Commands and bodies.
    std::vector<std::pair<int, Json::Value>> pushes;

private:
    struct StandingClock : engine::Clock {
        std::int64_t microseconds() const override { return now * 1'000'000; }
        Seconds now = kStart;
    };

    void forgetPlayer() {
        data.reset();
        GameNet::instance().setSyncTime(0);
    }
    void takeNews(const Json::Value& body) {
        if (const Json::Value* news = JsonUtil::find(body, "userdata")) data.syncData(*news);
    }
    void takePushes() {
        pushes.clear();
        for (GameWorld::Push& push : world->takePushes()) {
            CryptStep(kSessionKey).cryptRsp(push.frame.command, push.frame.body);
            takeNews(
                pushes.emplace_back(push.frame.command, JsonUtil::GetJsonFromString(push.frame.body)).second);
        }
    }

    StandingClock m_clock;
};
