/*
 * Provokes trouble around the login: bad downloads, forged replies, a lost session and secrets in
 * the log. Faults set on the local server spoil what it sends, while g_forge changes a reply
 * inside the client, through a filter that the fixture adds to GameNet and takes away again.
 * Either has to be set before the step that triggers the request. Where files are at stake, their
 * content is compared with a copy taken at the start.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/data/LoginData.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceUpdateManager.h"
#include "Classes/utils/SceneManager.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/testing/RecordingPlatform.h"
#include "login/AppChannel.h"
#include "login/MyAsyncRequest.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "net/VerCheckData.h"
#include "server/LocalServer.h"
#include "tests/ScreenTest.h"

#include <filesystem>
#include <gmock/gmock.h>
#include <thread>

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

// Stands outside the fixture because the filter is a plain function without an object of its own.
// While this is empty, replies pass unchanged.
std::function<void(NetResponse&)> g_forge;

void forgeReply(NetResponse* reply) {
    if (g_forge) g_forge(*reply);
}

class LoginTroubleTest : public ScreenTest {
protected:
    LoginTroubleTest() { GameNet::instance().addRspFilter(forgeReply); }
    // GameNet's instance outlives the fixture, so both the filter and the forging have to go, or
    // the next test would get changed replies.
    ~LoginTroubleTest() override {
        GameNet::instance().removeRspFilter(forgeReply);
        g_forge = nullptr;
    }

    /// The replies to this command get these members, which the local server never sends.
    static void forge(int command, const std::string& members) {
        // The members are parsed once and kept in the lambda. They replace those of the same name
        // in a matching reply and leave the rest. A second call to forge takes the place of the
        // first, so one command is forged at a time.
        g_forge = [command, added = JsonUtil::GetJsonFromString(members)](NetResponse& reply) {
            if (reply.command != command) return;
            for (const std::string& key : added.getMemberNames())
                reply.json[key] = added[key];
        };
    }
    void logOut() {
        AppChannel::sharedAppChannel()->logout();
        settle();
    }
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    static std::string stored(const std::string& name) {
        return engine::Files::readText(FileUtil::getWritablePath() + name);
    }
};

TEST_F(LoginTroubleTest, ACutOrDamagedUpdateIsToldAndCanBeTriedAgain) {
    const std::string table = "configs/warconfig.conf";
    start({.player = ""});
    const std::string sound = stored(table);
    APPConfig::_instance.syncRes = true;
    // The table is there already, so it is marked missing to give the update something to fetch.
    UpdateResConfig::_instance.markMissing({table});
    server().setFaults({{.kind = Fault::Kind::Cut, .amount = 30, .command = Requests::kCheckResources}});
    ResourceUpdateManager::sharedManager()->checkCfgVersion();
    logOut();
    play("shows str_update_failed; lacks play");

    for (const Fault::Kind kind : {Fault::Kind::Cut, Fault::Kind::Damage, Fault::Kind::Drop}) {
        SCOPED_TRACE(static_cast<int>(kind));
        server().setFaults({{.kind = kind, .amount = 100, .command = Requests::kFetchResource}});
        play("tap retry");
        if (kind == Fault::Kind::Drop) play("shows str_wait_for_resource_update; picture bar; wait 6");
        play("shows str_update_failed; lacks play; lacks str_wait_for_resource_update; picture failed");
        // Comparing inside EXPECT_TRUE keeps the whole table out of the output when the check
        // fails.
        EXPECT_TRUE(stored(table) == sound);
    }

    mendServer();
    // Removed, so that the equal content at the end has to come from the download.
    std::filesystem::remove(FileUtil::getWritablePath() + table);
    play("tap retry; shows play; lacks str_update_failed; tap play");
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);
    EXPECT_TRUE(stored(table) == sound);
}

TEST_F(LoginTroubleTest, ANewVersionIsOfferedAndOnlyAWebAddressOpened) {
    start({.player = ""});
    VerCheckData::instance() = {};
    // The %s has to appear as it stands, so the version must not be treated as a format. The
    // address is that of a file, and confirming must open nothing.
    forge(Requests::kCheckVersion, R"({"new_v": "1.1%s", "new_v_url": "file:///etc/passwd"})");
    logOut();
    play("shows Version 1.1%s is out; shows Latest version:1.1%s; wait 2; picture offered");
    play("tap ui_button_confirm; shows is out; tap ui_closebtn; lacks is out; tap play");
    EXPECT_THAT(platform().asked, Not(Contains(testing::StartsWith("open"))));
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);

    VerCheckData::instance() = {};
    // A forced version has no close button, and its message stays after the confirmation, which
    // does open this address.
    forge(Requests::kCheckVersion,
          R"({"new_v": "2.0", "new_v_url": "https://fray.test/get", "force": true})");
    logOut();
    play("shows Version 2.0 is needed; wait 2; picture forced; lacks ui_closebtn");
    play("tap ui_button_confirm; shows is needed");
    EXPECT_THAT(platform().asked, Contains("open https://fray.test/get"));
}

TEST_F(LoginTroubleTest, StoresNeitherAForeignFileNorADamagedTable) {
    start();
    const std::string sound = stored("configs/warconfig.conf");
    logOut();
    // Only the last of these entries may be requested; the first leads out of the folder and the
    // third is not even a string.
    forge(Requests::kLogIn, R"({"mconf": ["../app_setting.conf", "app.conf", 7, "warconfig.conf"]})");
    server().setFaults(
        {{.kind = Fault::Kind::Damage, .amount = 100, .command = Requests::kFetchConfiguration}});
    play("tap play; shows [304/11]; shows play");
    ASSERT_EQ(sent(Requests::kFetchConfiguration).size(), 1U);
    EXPECT_EQ(sent(Requests::kFetchConfiguration)[0]["name"], "warconfig.conf");
    EXPECT_TRUE(stored("configs/warconfig.conf") == sound);

    mendServer();
    play("tap play");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

bool isConnected() {
    std::string host;
    unsigned port = 0;
    // An empty host is the sign that there is no connection.
    GameNet::instance().getLastServer(host, port);
    return !host.empty();
}

TEST_F(LoginTroubleTest, ALostSessionLeadsToTheTitleAndBackToTheSamePlayer) {
    start();
    const unsigned uid = player().uid();
    server().closeConnections();
    // The network's thread learns of it in real time; a request before that would fail in another way.
    for (int naps = 0; isConnected() && naps < 10'000; ++naps) {
        server().pump();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_FALSE(isConnected());
    refuse(Requests::kFetchUserData, Error::LoggedOut);
    MyAsyncRequest::getInstance().getAllData();
    play("shows str_logged_out");
    EXPECT_EQ(scene(), SceneManager::kLogin);

    mendServer();
    // The delay keeps the login open long enough for str_please_wait to be seen.
    delay(Requests::kLogIn, 3);
    play("wait 2; tap play; shows str_please_wait; wait 3");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_EQ(player().uid(), uid);
}

TEST_F(LoginTroubleTest, KeepsSecretsOutOfTheLog) {
    const auto log = std::make_shared<std::string>();
    // The sink holds its own share of the string, so the text lives at least as long as the sink.
    engine::Log::setSink([log](const std::string& line) { *log += line + "\n"; });
    start({.player = ""});
    server().addAccount("ada", "secret1");
    play("tap play; tap back_btn");
    const std::string device = LoginData::instance().getCurrent().name;
    const std::string asAda =
        "tap ui_self_sign; tap switch_account; tap str_change_account; tap nameText; type ada; key return; "
        "tap pwdText; type ";
    play(asAda + "secret2; key return; " + asAda + "secret1; key return; shows str_hero_choose");

    engine::Log::setSink(nullptr);
    // Shows that the log was caught at all; with an empty one the checks below would pass without
    // meaning.
    EXPECT_THAT(*log, HasSubstr("createTempUser"));
    // "secret" begins both typed passwords and so finds either in plain text; their hashes and the
    // keys of the last requests are looked for as well. An empty entry would fail the check, since
    // every string contains it.
    for (const std::string& secret :
         {device, std::string("secret"), Passwd::fromRaw("secret1").getHex(),
          Passwd::fromRaw("secret2").getHex(), sent(Requests::kAuthenticate).back()["skey"].asString(),
          sent(Requests::kLogIn).back()["key"].asString()}) {
        EXPECT_THAT(*log, Not(HasSubstr(secret)));
    }
}

}  // namespace
