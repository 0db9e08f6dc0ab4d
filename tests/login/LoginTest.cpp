/*
 * Plays the ways from the title into the game: a new device, failed requests, new tables, several
 * accounts and worlds, and a platform's sign-in. A test that has started inside the game gets back
 * to the title with logOut, then taps through a script and compares the scene, the server's player
 * or the login remembered in the file. Faults and changed data have to be in place before the step
 * that makes the game use them.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LoginData.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/SceneManager.h"
#include "engine/testing/RecordingPlatform.h"
#include "login/AppChannel.h"
#include "login/AppChannelExports.h"
#include "net/Error.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "net/VerCheckData.h"
#include "server/LocalServer.h"
#include "tests/ScreenTest.h"

#include <filesystem>

namespace {

class LoginTest : public ScreenTest {
protected:
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    // Reads the file again first, so the result is what was stored, not what is in memory. Tests
    // that need a name later copy it into a string before another login changes it.
    static const LoginGroupItem& remembered() {
        LoginData::instance().readFile();
        return LoginData::instance().getCurrent();
    }
    void logOut() {
        AppChannel::sharedAppChannel()->logout();
        settle();
    }
    /// Makes every table of the game look older than the server's.
    static void outdateTables() {
        // getVersions hands the map out for reading only, hence the cast below; the paths stay and
        // only the numbers change.
        auto& versions = Singleton<ConfigsManager>::sharedInstance().getVersions();
        for (auto& [path, version] : const_cast<std::map<std::string, int>&>(versions))
            version = -1;
    }
};

TEST_F(LoginTest, LeadsANewDeviceToItsHeroAndKnowsThePlayerAtTheNextStart) {
    start({.player = ""});
    play("shows World: Local; picture title; tap play; shows str_hero_choose; shows Tough; picture heroes");
    play("tap Magister; shows Commands ice; tap start_btn; picture naming");
    play("tap nameText; type Ysolde; tap sure; wait 2");
    EXPECT_EQ(scene(), SceneManager::kStory);
    EXPECT_EQ(player().base.name, "Ysolde");
    EXPECT_EQ(DataManager::SharedManager().getHeroType()->name, "hero_magister_none");
    const unsigned uid = player().uid();

    for (const auto& [checkpoint, first] : {std::pair{70, SceneManager::kStory}, {80, SceneManager::kCamp}}) {
        // The checkpoint is changed on the server alone, so the restarted game has to learn it
        // there: with 70, play leads to the story, with 80 to the camp, both times as the same
        // player.
        server().getWorld().changePlayer(uid,
                                         [to = checkpoint](Player& known) { known.base.checkpoint = to; });
        restart();
        play("tap play");
        EXPECT_EQ(scene(), first);
        EXPECT_EQ(player().uid(), uid);
        EXPECT_EQ(remembered().nick, "Ysolde");
    }
}

TEST_F(LoginTest, OffersAnotherTryWhenTheServerIsAway) {
    start({.player = "", .language = "cn", .width = 1136});
    // Without the old result of the version check the title has to ask again, and that request is
    // the one dropped next.
    VerCheckData::instance() = {};
    drop(Requests::kCheckVersion);
    logOut();
    play("wait 6; shows str_update_failed; lacks play; picture retry");
    mendServer();
    play("tap retry; shows play; lacks str_update_failed; picture title; tap play; picture heroes");
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);
}

TEST_F(LoginTest, GivesTheTitleBackAfterAnyFailedRequestAndKeepsTheAccount) {
    start();
    const unsigned uid = player().uid();
    logOut();
    // The requests are refused one at a time, with the server mended in between. The bracket on
    // the screen starts with the number of the failed command, and the play button beside it shows
    // that the title can be used again.
    for (const auto& [command, error] : {std::pair{Requests::kAuthenticate, Error::AccountBarred},
                                         {Requests::kLogIn, Error::ServerFault},
                                         {Requests::kFetchUserData, Error::BossIsDead},
                                         {Requests::kListDrops, Error::ServerFault}}) {
        SCOPED_TRACE(command);
        refuse(command, error);
        play("tap play; shows [" + std::to_string(command) + "/; shows play");
        mendServer();
    }
    drop(Requests::kLogIn);
    play("tap play; shows str_please_wait; lacks play; picture waiting; wait 6; shows play");
    mendServer();
    play("tap play");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // The same uid shows that the failures did not make the game replace the account with a new
    // one.
    EXPECT_EQ(player().uid(), uid);
}

TEST_F(LoginTest, FetchesMoreNewTablesThanFitIntoOneFrame) {
    start();
    logOut();
    outdateTables();
    refuse(Requests::kFetchConfiguration);
    play("tap play; shows play");
    EXPECT_TRUE(sent(Requests::kFetchUserData).empty());

    mendServer();
    // The record still holds the requests of the refused attempt, so they are taken off before the
    // comparison.
    const std::size_t refused = sent(Requests::kFetchConfiguration).size();
    const std::string file = FileUtil::getWritablePath() + "configs/store.conf";
    // With the file gone, its presence at the end shows that the fetched table was written.
    std::filesystem::remove(file);
    play("tap play");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_GT(sent(Requests::kFetchConfiguration).size() - refused, 20U);
    EXPECT_TRUE(std::filesystem::exists(file));
}

TEST_F(LoginTest, RemembersATypedLoginOnlyWhenItIsAccepted) {
    start({.width = 1024, .height = 768});
    const std::string device = remembered().name;
    const std::string hero = player().base.name;
    const unsigned ada =
        server().getWorld().getPlayers().create("ada", Passwd::fromRaw("secret1").getHex()).uid();
    logOut();
    play("picture title; tap ui_self_sign; shows " + hero + "; lacks pwdText; picture device");
    // Ends in "type " so that each use can add its own password and the steps after it. The tap on
    // loginBtn in here comes before anything is typed and only brings the hint.
    const std::string asAda =
        "tap switch_account; picture accounts; tap str_change_account; tap loginBtn; "
        "shows str_login_hint; tap nameText; type ada; tap pwdText; type ";
    play(asAda + "wrong; picture typed; key return; shows Name or password is wrong");
    // A refused login leaves the file alone: the device's account is still current and the list
    // still has one entry.
    EXPECT_EQ(remembered().name, device);
    EXPECT_EQ(LoginData::instance().getList().size(), 1U);

    play("tap ui_self_sign; " + asAda + "secret1; tap 20,20; tap loginBtn");
    EXPECT_EQ(player().uid(), ada);

    // Nothing is typed this time; ada comes from the remembered login. That account has no hero
    // yet and leads to the choice, while the device's account, picked by its hero's name, leads to
    // the camp.
    play("tap back_btn; tap ui_self_sign; shows ada; shows ******; tap loginBtn");
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);
    play("tap back_btn; tap ui_self_sign; tap switch_account; tap " + hero + "; tap loginBtn");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_EQ(remembered().name, device);
}

TEST_F(LoginTest, AsksForNoUnionBehindTheTitle) {
    start();
    logOut();
    // Counted after the logout, because the game may have asked for the union while the player was
    // in it.
    const std::size_t before = sent(Requests::kFetchUnion).size();
    play("wait 400");
    EXPECT_EQ(sent(Requests::kFetchUnion).size(), before);
}

TEST_F(LoginTest, NeverShowsTheNameOfAnAccountWithoutAHero) {
    start({.player = ""});
    play("tap play; tap back_btn");
    // An account without a hero has no player name to show, so the screens must say str_guest
    // instead of this one.
    const std::string secret = remembered().name;
    play("tap ui_self_sign; shows str_guest; lacks " + secret);
    play("tap switch_account; shows str_guest; lacks " + secret);
}

TEST_F(LoginTest, TellsThatAForgottenPasswordCannotBeReplaced) {
    start({.language = "cn"});
    changePlayer([](Player& known) { known.base.email = "a@b.org"; });
    logOut();
    play("tap ui_self_sign; picture board; tap str_forget_pwd; tap getback; shows str_email_empty");
    play("tap mailText; type a@b.or; key return; picture mail; tap getback; shows [103/338]");
    play("tap mailText; type g; key return; tap getback; shows [103/342]; picture no_mail; shows a@b.org");
}

TEST_F(LoginTest, KeepsAnAccountForEachWorld) {
    start();
    const std::string device = remembered().name;
    Json::Value check;
    for (const int id : {1, 2}) {
        Json::Value& world = check["worlds"]["l"].append(Json::objectValue);
        world["id"] = id;
        world["name"] = id == 1 ? "Fernvale" : "Thornmoor";
        // Both worlds lead to the same local server, so the accounts have to be kept apart by
        // world and not by address.
        world["servers"].append(server().getAddress());
    }
    VerCheckData::instance().fromJson(check);
    logOut();
    // Thornmoor has no account yet and leads to the choice of a hero; going back to Fernvale must
    // find the device's account again.
    play(
        "tap server_bar; picture worlds; tap Thornmoor; shows World: Thornmoor; lacks server_list; tap play");
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);
    play("tap back_btn; tap server_bar; tap Fernvale; tap play");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_EQ(remembered().name, device);
}

TEST_F(LoginTest, SignsInThroughAPlatformOnThePartnersChannel) {
    start({.player = ""});
    platform().addJavaMethod(AppChannel::kJavaClass, "getChannelName", "()Ljava/lang/String;",
                             [](const auto&) { return std::string(AppChannel::kPartner); });
    platform().addJavaMethod(AppChannel::kJavaClass, "login", "(I)I", [](const auto& arguments) {
        // The platform reports the sign-in twice, and does so before login has returned. Only one
        // kAuthenticate may follow, carrying the token from the report.
        for (int times = 0; times < 2; ++times) {
            Java_com_quelvars_brackenfray_AppChannel_onLoginEnd(
                nullptr, nullptr, "00112233445566778899aabbccddeeff", "token", AppChannel::kPartner);
        }
        return arguments.at(0);
    });
    logOut();
    play("picture entrance; tap ui_googleplus_sign");
    EXPECT_EQ(scene(), SceneManager::kHeroChoose);
    ASSERT_EQ(sent(Requests::kAuthenticate).size(), 1U);
    EXPECT_EQ(sent(Requests::kAuthenticate)[0]["other"]["login_token"], "token");

    AppChannel::sharedAppChannel()->logout();
    settle();
    EXPECT_EQ(scene(), SceneManager::kLogin);
    EXPECT_EQ(remembered().channelType, AppChannel::kGooglePlus);
}

}  // namespace
