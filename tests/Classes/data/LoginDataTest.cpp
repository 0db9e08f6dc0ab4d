/*
 * Logs players in through the shared LoginData and checks what is kept in memory, in the file and
 * in the network settings. The usual path is to change the object behind getCurrent, call
 * saveFile, and read the file again or look at the list of remembered logins. A login belongs to a
 * world, and the world decides which servers are used. Since the singletons live on between tests,
 * the fixture sets up servers and worlds before it reads the file, and takes everything back at
 * the end.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/data/LoginData.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/TestFolder.h"
#include "net/NetConfig.h"
#include "net/VerCheckData.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// Old files hold this as it is; after a save it must not be found in the file.
constexpr char kCredential[] = "5f933566e6a228758725650790720349";

class LoginDataTest : public testing::Test {
protected:
    LoginDataTest() {
        APPConfig::_instance.loginServers = {{"default", 1}};
        setWorlds(
            R"([{"id": 1, "name": "First", "servers": ["one:1"]}, {"id": 2, "name": "Second", "servers": ["two:2"]}])");
        // There is no file yet, so this clears what the singleton may still hold. Worlds and
        // default servers have to be there first, because reading looks up the servers of a login.
        logins.readFile();
    }
    ~LoginDataTest() override {
        FileUtil::removeFile(path());
        // Reading after the removal empties the singleton. The body of the destructor runs before
        // m_folder is destroyed, so the path is still valid here.
        logins.readFile();
        setWorlds("[]");
        APPConfig::_instance.loginServers.clear();
        NetConfig::instance().reset();
    }

    static std::string path() { return FileUtil::getWritablePath() + "data/logindata.json"; }
    static void setWorlds(const std::string& worlds) {
        VerCheckData::instance().fromJson(
            JsonUtil::GetJsonFromString(R"({"worlds": {"l": )" + worlds + "}}"));
    }
    void writeFile(const std::string& text) {
        // Nothing may have been saved so far, in which case the folder does not exist. A failed
        // ASSERT in this helper leaves the helper but not the test that called it.
        FileUtil::creatDirectory("data/");
        ASSERT_TRUE(FileUtil::writeStringToFile(path(), text));
        ASSERT_TRUE(logins.readFile());
    }
    static std::string readFile() {
        unsigned long size = 0;
        const auto bytes = FileUtil::getFileData(path(), "rb", &size);
        // A file that cannot be read counts as empty text.
        return bytes ? std::string(reinterpret_cast<const char*>(bytes.get()), size) : "";
    }
    /// The player logs in with a name and a password.
    void logIn(const std::string& name, int world = 1) {
        LoginGroupItem& current = logins.getCurrent();
        // Starts from an empty login, so that nothing of the previous player is carried over. The
        // reference stays valid because the object is assigned and not replaced.
        current = {};
        current.authType = LoginGroupItem::kOwnAccount;
        current.name = current.nick = name;
        current.password = name + "'s credential";
        current.world = world;
        ASSERT_TRUE(logins.saveFile());
    }
    std::vector<std::string> names() const {
        std::vector<std::string> names;
        for (const LoginGroupItem& group : logins.getList())
            names.push_back(group.nick);
        return names;
    }

    const engine::TestFolder m_folder;
    LoginData& logins = LoginData::instance();
};

TEST_F(LoginDataTest, RemembersEveryoneWithoutShowingTheirCredentials) {
    logIn("Ann");
    logIn("Bob");
    // The passwords that logIn makes up all contain this word, so one search covers both players.
    EXPECT_EQ(readFile().find("credential"), std::string::npos);
    ASSERT_TRUE(logins.readFile());
    EXPECT_THAT(names(), ElementsAre("Ann", "Bob"));
    EXPECT_EQ(logins.getCurrent().password, "Bob's credential");
    EXPECT_EQ(logins.getList()[0].password, "Ann's credential");
    EXPECT_THAT(logins.getCurrent().loginServers, ElementsAre(ServerAddr{"one", 1}));
}

TEST_F(LoginDataTest, TakesUpOldFilesAndProtectsTheirCredentials) {
    // An old file has no list and no world. Its one login is put in the list, the empty nick is
    // filled from the name, and the default server is used.
    writeFile(std::string(R"({"auth_t": 1, "name": "Ann", "nick": "", "passwd": ")") + kCredential + R"("})");
    EXPECT_EQ(logins.getCurrent().password, kCredential);
    EXPECT_EQ(logins.getCurrent().nick, "Ann");
    EXPECT_THAT(logins.getCurrent().loginServers, ElementsAre(ServerAddr{"default", 1}));
    EXPECT_THAT(names(), ElementsAre("Ann"));
    ASSERT_TRUE(logins.saveFile());
    EXPECT_EQ(readFile().find(kCredential), std::string::npos);
    ASSERT_TRUE(logins.readFile());
    EXPECT_EQ(logins.getCurrent().password, kCredential);
}

TEST_F(LoginDataTest, TakesADeviceAccountWithoutItsNameForNobody) {
    // The list contains the same nameless account, which must not show up there either.
    writeFile(R"({"auth_t": 2, "ch_t": -1, "l": [{"auth_t": 2, "ch_t": -1}]})");
    EXPECT_EQ(logins.getCurrent().authType, LoginGroupItem::kNobody);
    EXPECT_THAT(names(), ElementsAre());
}

TEST_F(LoginDataTest, KeepsTheFileWhicheverOperationFails) {
    logIn("Ann");
    logins.getCurrent().world = 2;
    bool saved = false;
    // Lets the first file operation of a save fail, then the second and so on, until n is larger
    // than the number of operations and the save succeeds. After a failed attempt the file must
    // still hold its former bytes. Passing 0 turns the failures off, so that reading the file is
    // not affected.
    for (int n = 1; !saved; ++n) {
        const std::string before = readFile();
        FileUtil::failOperation(n);
        saved = logins.saveFile();
        FileUtil::failOperation(0);
        if (!saved) {
            EXPECT_EQ(readFile(), before) << n;
        }
    }
    ASSERT_TRUE(logins.readFile());
    // Ann in world 1 and Ann in world 2 are two logins, because the world is part of what tells
    // them apart.
    EXPECT_EQ(logins.getList().size(), 2U);

    // A file that breaks off makes readFile fail, and the login held in memory is dropped instead
    // of being kept.
    FileUtil::writeStringToFile(path(), R"({"auth_t": 1, "na)");
    EXPECT_FALSE(logins.readFile());
    EXPECT_EQ(logins.getCurrent().authType, LoginGroupItem::kNobody);
}

TEST_F(LoginDataTest, ListsATypedLoginOnlyWhenTheServerHasTakenIt) {
    logIn("Ann");
    logIn("Bob");
    const auto typeIn = [this](const std::string& name) {
        // The backup has to come before the change, or rollback would return to the typed login.
        // While the credentials are pending, saving must not touch the list.
        logins.backup();
        logins.getCurrent().name = logins.getCurrent().nick = name;
        logins.getCurrent().password = "typed";
        logins.setPendingCredentials(true);
        logins.saveFile();
    };
    // Ann is already listed, so a typed password could overwrite her good one. After the rollback
    // Bob is current again and her entry is unchanged.
    typeIn("Ann");
    logins.rollback();
    EXPECT_EQ(logins.getCurrent().nick, "Bob");
    EXPECT_EQ(logins.getList()[0].password, "Ann's credential");

    typeIn("Cid");
    EXPECT_THAT(names(), ElementsAre("Ann", "Bob"));
    // The server has accepted the login: the same current login is saved again and now enters the
    // list.
    logins.setPendingCredentials(false);
    logins.saveFile();
    EXPECT_THAT(names(), ElementsAre("Ann", "Bob", "Cid"));
}

TEST_F(LoginDataTest, OffersTheAccountsOfTheWorld) {
    logIn("Ann");
    logIn("Ann", 2);
    logIn("Bob");
    // The current login is in world 1, so Ann's login of world 2 is not offered. Without an
    // argument selectSelfLogin tells the position of the current login, 1 for Bob; with one it
    // picks that entry.
    EXPECT_THAT(logins.selfLoginNames(), ElementsAre("Ann", "Bob"));
    EXPECT_EQ(logins.selectSelfLogin(), 1);
    logins.selectSelfLogin(0);
    EXPECT_EQ(logins.getCurrent().password, "Ann's credential");
    // An index of -1 stands for a login yet to be typed: the password is emptied, but the kind of
    // account stays.
    logins.selectSelfLogin(-1);
    EXPECT_EQ(logins.getCurrent().password, "");
    EXPECT_EQ(logins.getCurrent().authType, LoginGroupItem::kOwnAccount);

    logins.selectSelfLogin(0);
    EXPECT_TRUE(logins.clearCur());
    EXPECT_THAT(logins.selfLoginNames(), ElementsAre("Bob"));
}

TEST_F(LoginDataTest, GoesToAnotherWorldWithTheLoginUsedThere) {
    logIn("Ann");
    logIn("Bob", 2);
    logins.selectWorld(1);
    EXPECT_EQ(logins.getCurrent().nick, "Ann");
    EXPECT_EQ(logins.getSelectedWorldName(), "First");
    EXPECT_EQ(NetConfig::instance().getServerAddr(0), (ServerAddr{"one", 1}));
    // Nobody has logged in to world 3 and it is not in the list of worlds, so the login becomes
    // nobody and the network falls back to the default server.
    logins.selectWorld(3);
    EXPECT_EQ(logins.getCurrent().authType, LoginGroupItem::kNobody);
    EXPECT_EQ(NetConfig::instance().getServerAddr(0), (ServerAddr{"default", 1}));
    logins.selectWorldImpl(2);
    EXPECT_EQ(logins.getCurrent().nick, "Bob");
}

TEST_F(LoginDataTest, LeavesAWorldThatIsNoMoreAndFollowsMovedServers) {
    logIn("Ann");
    logIn("Bob", 2);
    // World 2, where Bob is logged in, disappears, and world 1 gets a new address. The current
    // login has to move to world 1, and the remembered one must not keep the address one:1.
    setWorlds(R"([{"id": 1, "name": "First", "servers": ["moved:3"]}])");
    logins.initFromCheckData();
    ASSERT_TRUE(logins.readFile());
    EXPECT_EQ(logins.getCurrent().world, 1);
    EXPECT_THAT(logins.getCurrent().loginServers, ElementsAre(ServerAddr{"moved", 3}));
    EXPECT_THAT(logins.getList()[0].loginServers, ElementsAre(ServerAddr{"moved", 3}));
    // An empty list of worlds is no reason to leave the current one.
    setWorlds("[]");
    logins.initFromCheckData();
    EXPECT_EQ(logins.getCurrent().world, 1);
}

}  // namespace
