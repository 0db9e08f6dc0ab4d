/*
 * Tests the start of the game in two parts. The first puts files into a package folder, runs
 * `GameApplication::updateRes` and checks what arrives in the writable folder and in the saved
 * index, also after upgrades, gaps and interruptions. The second runs the application up to the
 * login on screens of several shapes, and ends it while a resource is still being read. The
 * configs are singletons that outlive a test, so `RefreshTest` clears them before a start and
 * again when it is destroyed.
 */
#include "assets/catalogue.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/GameApplication.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/MyScene.h"
#include "engine/base/MainQueue.h"
#include "engine/draw/TextureCache.h"
#include "engine/stage/Director.h"
#include "engine/testing/RecordingPlatform.h"
#include "engine/testing/TestFolder.h"
#include "net/GameNet.h"
#include "tests/Classes/configs/pack.h"
#include "tests/skeleton/PackageStage.h"

#include <atomic>
#include <chrono>
#include <gtest/gtest.h>
#include <thread>

namespace {

// --- The files that are copied to the writable folder ---

class RefreshTest : public testing::Test {
protected:
    RefreshTest() {
        install("1.9", "packaged");
        // The index, a.txt and sub/b.txt have the versions 3, 2 and 1, so a mix-up among them
        // would show.
        m_folder.addToPackage(
            "index.dat",
            pack(R"({"v": 3, "l": [{"name": "a.txt", "v": 2}, {"name": "sub/b.txt", "v": 1}]})"));
    }
    ~RefreshTest() override { forget(); }

    void install(const std::string& version, const std::string& content) const {
        m_folder.addToPackage("configs/app.conf", R"({"version": ")" + version + "\"}");
        m_folder.addToPackage("a.txt", content);
        m_folder.addToPackage("sub/b.txt", content);
    }
    static void start() {
        // Stands for a new process: what the last start left in memory is dropped, and both
        // configs are read again before `updateRes` needs them.
        forget();
        APPConfig::_instance.loadFromFile();
        APPSetting::_instance.loadFromFile();
        GameApplication::updateRes();
    }
    /// As the next process finds it.
    static UpdateResConfig& savedIndex() {
        // Emptied first, so that a missing or unreadable file shows as an empty index and not as
        // what is still in memory.
        UpdateResConfig::_instance.fromJson({}, false);
        UpdateResConfig::_instance.loadFromFile(FileUtil::getWritablePath() + "index.dat", false);
        return UpdateResConfig::_instance;
    }
    static std::string read(const char* name) {
        return engine::Files::readText(FileUtil::getWritablePath() + name);
    }

    const engine::TestFolder m_folder;

private:
    static void forget() {
        APPConfig::_instance = {};
        APPSetting::_instance = {};
        UpdateResConfig::_instance.fromJson({}, false);
    }
};

TEST_F(RefreshTest, CopiesThePackagedFilesAtTheFirstStartAndAfterAnUpgrade) {
    start();
    EXPECT_EQ(read("a.txt"), "packaged");
    EXPECT_EQ(read("sub/b.txt"), "packaged");
    EXPECT_EQ(savedIndex().getCfgVersion(), 3);
    EXPECT_EQ(savedIndex().getResVersion("a.txt"), 2);

    // Marks the copy, so that copying it again would show.
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "a.txt", "downloaded");
    // Versions are compared number by number. Against 1.9, 1.8.7 loses at 8 < 9, 01.9 is equal and
    // 1 is lower. 1.10 further down is newer, as 10 > 9, though as text it would sort before 1.9.
    for (const char* version : {"1.9", "1.8.7", "01.9", "1"}) {
        install(version, "other");
        start();
        EXPECT_EQ(read("a.txt"), "downloaded") << version << " is not newer";
        EXPECT_EQ(APPSetting::_instance.version, "1.9");
    }
    install("1.10", "new");
    start();
    EXPECT_EQ(read("a.txt"), "new");
    // Read back from the file, to see that the new version was saved and not merely set in memory.
    APPSetting::_instance.loadFromFile();
    EXPECT_EQ(APPSetting::_instance.version, "1.10");
}

TEST_F(RefreshTest, HasTheNextUpdateFetchWhatThePackageLacks) {
    std::filesystem::remove(m_folder.package() / "a.txt");
    start();
    EXPECT_EQ(read("sub/b.txt"), "packaged");
    EXPECT_EQ(savedIndex().getResVersion("a.txt"), -1);
    EXPECT_EQ(savedIndex().getResVersion("sub/b.txt"), 1);
    // The index as a whole answers -1 too, so the 3 of the package does not hide the gap.
    EXPECT_EQ(savedIndex().getCfgVersion(), -1);
}

TEST_F(RefreshTest, SavesNoIndexThatItHasNotReadAndReplacesABrokenOne) {
    const std::filesystem::path index = m_folder.package() / "index.dat";
    std::filesystem::rename(index, m_folder.package() / "away");
    start();
    EXPECT_FALSE(FileUtil::isFileExist(FileUtil::getWritablePath() + "index.dat"));

    std::filesystem::rename(m_folder.package() / "away", index);
    start();
    // The file exists and the package is no newer, so only this unusable content can cause it to
    // be written again.
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "index.dat", "null");
    start();
    EXPECT_EQ(savedIndex().getResVersion("a.txt"), 2);
}

/// Ends the process when the second file is read.
class PowerCut : public CCFileDecoderBase {
public:
    bool checkFilter(const std::string& path, unsigned char*, unsigned long&) override {
        // `_exit` runs no destructors and no exit handlers, so nothing is tidied up or saved on
        // the way out.
        if (path.ends_with("b.txt")) _exit(7);
        return false;
    }
};

TEST_F(RefreshTest, BeginsAgainWhenItWasInterrupted) {
    const auto startWithPowerCut = [] {
        PowerCut cut;
        engine::Files::setDecoder(&cut);
        start();
    };
    // This runs in a child process, so the start after it learns of the interruption only from the
    // files on disk.
    EXPECT_EXIT(startWithPowerCut(), testing::ExitedWithCode(7), "");
    start();
    EXPECT_EQ(read("sub/b.txt"), "packaged");

    install("2.0", "new");
    EXPECT_EXIT(startWithPowerCut(), testing::ExitedWithCode(7), "");
    start();
    EXPECT_EQ(read("sub/b.txt"), "new");
}

TEST_F(RefreshTest, BeginsAgainWhenTheIndexCouldNotBeWritten) {
    start();
    install("2.0", "new");
    m_folder.addToPackage("index.dat", pack(R"({"v": 4, "l": [{"name": "a.txt", "v": 3}]})"));
    // A folder of this name cannot be opened as a file, so saving the index fails while the other
    // files can still be copied. The start after its removal must notice that and bring in version
    // 3 of a.txt.
    const std::string blocked = FileUtil::getWritablePath() + "index.dat.new";
    std::filesystem::create_directory(blocked);
    start();
    std::filesystem::remove(blocked);
    start();
    EXPECT_EQ(savedIndex().getResVersion("a.txt"), 3);
}

// --- The whole start ---

class Listener : public engine::Object {
public:
    Listener() {
        EventUtil::addListener(this, &Listener::toBackground, MyProtocal::kEnterBackground);
        EventUtil::addListener(this, &Listener::toForeground, MyProtocal::kEnterForeground);
    }
    void toBackground(engine::Object*) { heard += "background "; }
    void toForeground(engine::Object*) { heard += "foreground "; }
    // Both calls add to one string, so the order of the events is checked as well.
    std::string heard;
};

TEST(GameApplication, ShowsTheLoginOnScreensOfAnyShape) {
    const struct {
        // The visible size is the screen divided by the smaller of width / 960 and height / 640.
        // 1280x640 gives 1.33 and 1, so it stays as it is; 1024x768 gives 1.07 and 1.2, so it
        // becomes 960x720.
        engine::Size screen, visible;
    } cases[] = {{{1500, 1000}, {960, 640}}, {{1280, 640}, {1280, 640}}, {{1024, 768}, {960, 720}}};
    (void)DataManager::SharedManager();  // puts its own hook
    // Copied only once the manager exists; otherwise restoring the copy after a round would drop
    // the manager's hook.
    const NetHooks hooks = GameNet::instance().hooks();
    for (const auto& [screen, visible] : cases) {
        PackageStage stage(screen.width, screen.height);
        stage.platform().addJavaMethod("com.quelvars.brackenfray.AppChannel", "getClientLan",
                                       "()Ljava/lang/String;",
                                       [](const auto&) { return engine::JavaValue(std::string("cn")); });
        GameApplication game;
        EXPECT_TRUE(game.applicationDidFinishLaunching());
        stage.stepFrames(2);
        EXPECT_EQ(engine::Director::shared().getWindowSize(), visible);
        EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
        EXPECT_TRUE(engine::TextureCache::shared().get(engine::Files::fullPath(image_login_bg.loadPath)));
        EXPECT_EQ(LOC_STR("str_notify"), "提示");

        Listener listener;
        game.applicationDidEnterBackground();
        game.applicationWillEnterForeground();
        EXPECT_EQ(listener.heard, "background foreground ");

        GameNet::instance().hooks() = hooks;
        // The loader is shared and outlives the round, so the group is let go before the next
        // stage is built.
        ResourceLoader::sharedLoader()->unloadGroup("login");
    }
}

/// A resource that takes its time.
class SlowUnit : public ResourceUnit {
public:
    // Refuses a null flag, because `read` writes through it unchecked.
    bool init(std::atomic<bool>* hasRead) { return (m_hasRead = hasRead) != nullptr; }
    [[nodiscard]] std::string uniqName() const override { return "slow"; }

protected:
    void read() override {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        *m_hasRead = true;
    }
    void letGo() override {}

private:
    std::atomic<bool>* m_hasRead = nullptr;
};

TEST(GameApplication, EndsWhenNothingIsBeingReadAnyMore) {
    const engine::AutoreleaseScope scope;
    std::atomic<bool> hasRead = false;
    {
        // The read sleeps for 50 ms, so it is most likely still under way when the application
        // goes out of scope. The flag is sure to be set after that only if the destructor waits
        // for it.
        const GameApplication game;
        engine::make<SlowUnit>(&hasRead)->asyncLoadStart({});
    }
    EXPECT_TRUE(hasRead);
    // Whatever the loading has queued for the main thread runs here, while the flag and the
    // autorelease scope still exist.
    engine::MainQueue::run();
}

}  // namespace
