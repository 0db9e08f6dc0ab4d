/*
 * Tests how the game brings its resources up to date, by downloading from a local server in the
 * same process. The fixture stores an old file and a version list that says 1; a test then puts
 * newer files and a packed index on the server with offer(), calls checkCfgVersion() and waits in
 * runToEnd() until the manager is done or has reported a failure. While waiting, runUntil() pumps
 * the server and steps the game by turns. The manager, the version list and the configurations are
 * shared objects that outlive a test, so the fixture sets them up and puts most of them back.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceUpdateManager.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/stage/Director.h"
#include "engine/testing/TestFolder.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"
#include "server/LocalServer.h"
#include "tests/Classes/configs/pack.h"

#include <gtest/gtest.h>
#include <thread>

namespace {

constexpr char kFile[] = "maps/first.tmx";

/// The game with one file, and a server that has a newer one.
class ResourceUpdateManagerTest : public testing::Test, public engine::Object {
protected:
    ResourceUpdateManagerTest() {
        APPConfig::_instance.syncRes = true;
        // Members are initialized before this body runs, so the server already has an address to
        // give.
        APPConfig::_instance.loginServers = {ServerAddr::parse(server.getAddress())};
        NetConfig::instance().reset();
        GameNet::instance().start();
        EventUtil::addListener(this, &ResourceUpdateManagerTest::onFailed, MyProtocal::kResUpdateFailed);

        FileUtil::creatDirectory("maps");
        FileUtil::writeStringToFile(FileUtil::getWritablePath() + kFile, "old");
        live.fromJson(JsonUtil::GetJsonFromString(R"({"v": 1, "l": [{"name": "maps/first.tmx", "v": 1}]})"),
                      false);
        // The list is saved as well as set in memory, because a start of the game reads it from
        // the file.
        live.save();
    }
    ~ResourceUpdateManagerTest() override {
        EventUtil::removeListener(this, MyProtocal::kResUpdateFailed);
        GameNet::instance().stop();
        live.fromJson({}, false);
        APPConfig::_instance = APPConfig();
        NetConfig::instance().reset();
    }

    void onFailed(engine::Object* /*object*/) { ++failures; }

    /// Puts a file on the server; `size` is what the index says.
    void offer(const std::string& name, const std::string& content, int version, std::size_t size) {
        // The content goes out before the index that names it. Each stream is a temporary that
        // closes at the end of its statement, so both files are complete before the server is next
        // pumped.
        std::filesystem::create_directories((files / name).parent_path());
        std::ofstream(files / name, std::ios::binary) << content;
        // The index grows with each call, so several offers make one list. Offering the same name
        // again adds a second entry unless the index is cleared first.
        index += (index.empty() ? "" : ",") + std::string(R"({"name": ")") + name + R"(", "v": )" +
                 std::to_string(version) + R"(, "fsize": )" + std::to_string(size) + "}";
        std::ofstream(files / "index.dat", std::ios::binary) << pack(R"({"v": 2, "l": [)" + index + "]}");
    }
    void offer(const std::string& name, const std::string& content, int version = 2) {
        offer(name, content, version, content.size());
    }
    template <class Condition>
    void runUntil(Condition condition) {
        // At most 10000 rounds of at least a millisecond, so a download that hangs fails the test
        // instead of blocking it. The condition is checked after every frame, which lets a test
        // stop at a state that lasts only briefly.
        for (int i = 0; i < 10'000 && !condition(); ++i) {
            server.pump();
            engine::Director::shared().frame(1.0f / 30);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        // A fatal assertion leaves only this function; the calling test goes on to its own
        // expectations.
        ASSERT_TRUE(condition());
    }
    void runToEnd() {
        // A failure ends the wait too, so the counter has to be 0 beforehand, or the loop stops
        // before its first round.
        runUntil([this] { return manager.getState() == ResourceUpdateManager::kDone || failures > 0; });
    }
    static std::string read(const std::string& name) {
        const auto data = FileUtil::getFileData(name, "rb", nullptr);
        // The text ends at the first zero byte, so this suits text files only. A missing file
        // gives "(none)", which keeps it apart from an empty one.
        return data ? reinterpret_cast<const char*>(data.get()) : "(none)";
    }

    const engine::TestFolder folder;
    // Lies beside the package, not in it, and is declared before the server, which takes this path
    // when it is built.
    const std::filesystem::path files = folder.package() / "../server";
    LocalServer server{{.players = folder.package() / "../players", .files = files}};
    std::string index;
    ResourceUpdateManager& manager = *ResourceUpdateManager::sharedManager();
    UpdateResConfig& live = UpdateResConfig::_instance;
    int failures = 0;
};

TEST_F(ResourceUpdateManagerTest, FetchesWhatIsNewer) {
    std::string content;
    // Each number is the offset at which it is written: "0123456789101214" and so on. A piece that
    // is lost, repeated or moved therefore changes the text.
    while (content.size() < 40000)
        content += std::to_string(content.size());
    offer(kFile, content);
    offer("maps/new/second.tmx", "second");
    offer("readme", "");
    manager.checkCfgVersion();
    runToEnd();
    EXPECT_EQ(failures, 0);
    // Compared inside EXPECT_TRUE so that a failure does not print 40000 characters.
    EXPECT_TRUE(read(kFile) == content);
    EXPECT_EQ(read("maps/new/second.tmx"), "second");
    EXPECT_EQ(read("readme"), "");
    EXPECT_EQ(manager.loadingProcess(1), 1);

    // The next start of the game
    live.fromJson({}, false);
    live.loadFromFile(FileUtil::getWritablePath() + UpdateResConfig::getFileName(), false);
    EXPECT_EQ(live.getCfgVersion(), 2);
    EXPECT_EQ(read("maps/new/second.tmx"), "second");
    manager.checkCfgVersion();
    runToEnd();
    EXPECT_EQ(manager.getState(), ResourceUpdateManager::kDone);
}

TEST_F(ResourceUpdateManagerTest, KeepsTheOldFileUntilTheNewOneHasCome) {
    offer(kFile, std::string(20000, 'n'));
    for (const char* fault : {"error:-300:2:105", "cut:5000:2:105", "damage:8:2:105", "error:-1:1:104"}) {
        SCOPED_TRACE(fault);
        // The faults come one after another on the same fixture, so each round also shows that the
        // manager can start again after the failure before it.
        server.setFaults({*Fault::parse(fault)});
        failures = 0;
        manager.checkCfgVersion();
        runToEnd();
        EXPECT_EQ(failures, 1);
        // Nine characters are enough to tell "old" from a longer text, and keep the message of a
        // failure short.
        EXPECT_EQ(read(kFile).substr(0, 9), "old");
        EXPECT_EQ(live.getResVersion(kFile), 1);
    }
    server.setFaults({});
    failures = 0;
    manager.checkCfgVersion();
    runToEnd();
    EXPECT_TRUE(read(kFile) == std::string(20000, 'n'));
}

TEST_F(ResourceUpdateManagerTest, TakesNoFileThatIsNotAsLongAsItShouldBe) {
    // One byte too many, one too few, and the same two errors with larger files.
    const struct { std::size_t length, listed; } kCases[] = {{6, 5}, {6, 7}, {17000, 20000}, {20000, 17000}};
    for (const auto& each : kCases) {
        SCOPED_TRACE(each.listed);
        // Without this the entry of the previous case, with its other size, would stay in the
        // index.
        index.clear();
        offer(kFile, std::string(each.length, 'n'), 2, each.listed);
        failures = 0;
        manager.checkCfgVersion();
        runToEnd();
        EXPECT_EQ(failures, 1);
        EXPECT_EQ(read(kFile).substr(0, 9), "old");
    }
}

TEST_F(ResourceUpdateManagerTest, FailsWhenAFileCannotBeWritten) {
    // A plain file takes the name that the download needs for a directory, so "blocked/file.tmx"
    // cannot be created.
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "blocked", "");
    offer("blocked/file.tmx", "new");
    manager.checkCfgVersion();
    runToEnd();
    EXPECT_EQ(failures, 1);
    EXPECT_EQ(live.getResVersion("blocked/file.tmx"), 0);
    // The list keeps its old version as a whole, so the next check still finds the server's index
    // newer.
    EXPECT_EQ(live.getCfgVersion(), 1);
}

TEST_F(ResourceUpdateManagerTest, BeginsAnewWhenItIsAskedAgain) {
    offer(kFile, std::string(1000, 'n'));
    offer("maps/second.tmx", std::string(3000, 'n'));
    manager.checkCfgVersion();
    // The second request comes before any frame has run, the third in the middle of the download.
    manager.checkCfgVersion();
    runUntil([this] { return manager.getState() == ResourceUpdateManager::kDownloading; });
    manager.checkCfgVersion();
    runUntil([this] { return live.getResVersion(kFile) == 2; });
    // The first file has 1000 of 4000 bytes, which is 0.25. Bytes counted before the restart would
    // make it more.
    EXPECT_FLOAT_EQ(manager.loadingProcess(0), 0.25f);
    runToEnd();
    EXPECT_EQ(failures, 0);
    EXPECT_EQ(live.getResVersion("maps/second.tmx"), 2);
}

TEST_F(ResourceUpdateManagerTest, AsksNobodyWhenUpdatesAreSwitchedOff) {
    APPConfig::_instance.syncRes = false;
    offer(kFile, "new");
    manager.checkCfgVersion();
    // No frame has run since the call, so the manager has to be done at once.
    EXPECT_EQ(manager.getState(), ResourceUpdateManager::kDone);
    EXPECT_EQ(manager.loadingProcess(0), 1);
}

}  // namespace
