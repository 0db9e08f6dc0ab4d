/*
 * Drives a GameWorld the way a client does: requests go in as commands with a JSON body, and the
 * tests compare the error code, the reply, the client's copy in `data` and the server's own record
 * from player(). They cover sessions and accounts, saving and restarting, the clock, and how much
 * a reply or push tells and how large it may grow. A test begins with start(), which sets up a
 * prepared player, unless it needs only accounts or tables. change() edits the server's record
 * directly, so a test can reach a state without playing up to it.
 */
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/utils/FileUtil.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "server/rules/Chat.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Purse.h"
#include "server/rules/Raids.h"
#include "server/rules/Unions.h"
#include "tests/Classes/configs/pack.h"
#include "tests/server/ServerTest.h"

#include <gmock/gmock.h>

namespace {

class GameWorldTest : public ServerTest {
protected:
    // Takes the body as raw text and the keys as an argument, so that a test can send malformed
    // JSON or use keys that the session does not have. Of the answer only the subject comes back:
    // 0 or an Error.
    int ask(const CryptStep& keys, int command, const std::string& body) {
        return static_cast<int>(exchange(*world, uid, keys, command, body).subject);
    }
    // The time 5 goes into the request and into the hash of `skey`; both must stay the same
    // number, or the login fails for a reason that the tests do not mean.
    int authenticate(int kind, const std::string& name, const Passwd& password) {
        return send(Requests::kAuthenticate,
                    jsonObject({{"t", kind},
                                {"name", name},
                                {"time", 5},
                                {"skey", makeAuthKey(name, password.getDigest(), 5)}}));
    }
    void collectLog() {
        engine::Log::setSink([this](const std::string& line) { log += line; });
    }

    std::string log;
};

// Strange keys, an empty body and a JSON array end alike in LoggedOut. Command 400 stands in the
// list beside the named ones to show that the answer does not depend on which command was asked.
TEST_F(GameWorldTest, ServesOnlyWhoHoldsTheKeysAndHasLoggedIn) {
    start("novice");
    const CryptStep keys(kSessionKey);
    const CryptStep strangers("fedcba9876543210");
    for (const int command : {Requests::kHeartBeat, Requests::kFetchUserData, Requests::kBuyCoins, 400}) {
        EXPECT_EQ(ask(strangers, command, R"({"synct": "0"})"), Error::LoggedOut) << command;
        EXPECT_EQ(ask(keys, command, ""), Error::LoggedOut) << command;
        EXPECT_EQ(ask(keys, command, "[1]"), Error::LoggedOut) << command;
    }
    EXPECT_EQ(ask(strangers, 250, "{}"), Error::LoggedOut) << "it travels in the clear";
    // The text "null" passes as a body where an empty text and an array do not.
    EXPECT_EQ(ask(keys, Requests::kHeartBeat, "null"), 0);

    // A newly opened session is not logged in, so the right keys alone are refused. The login key
    // made from another session key fails too, and the last request shows that this failed attempt
    // has not opened the session.
    world->openSession(uid, keys);
    EXPECT_EQ(ask(keys, Requests::kHeartBeat, "{}"), Error::LoggedOut);
    EXPECT_EQ(send(Requests::kLogIn, jsonObject({{"key", makeLoginKey(uid, "fedcba9876543210")}})),
              Error::LoggedOut);
    EXPECT_EQ(ask(keys, Requests::kHeartBeat, "{}"), Error::LoggedOut);
}

// Follows one account from having no password of its own to having one, and checks at each stage
// which kind of login opens it.
TEST_F(GameWorldTest, OpensAnAccountOnlyByALoginOfItsKind) {
    world->getPlayers().create("anna", Passwd::fromRaw("secret").getHex());
    // Here kind 2 goes with a password made from the account name itself, kind 1 with one that the
    // player chose. Anna was created with "secret", so only the second opens her account.
    EXPECT_EQ(authenticate(2, "anna", Passwd::fromHex("anna")), Error::WrongLogin);
    EXPECT_EQ(authenticate(1, "anna", Passwd::fromRaw("secret")), 0);

    start("novice");
    const std::string hero = data.getUserName();
    const Passwd own = Passwd::fromRaw("own_word");
    // Until a password is bound, the hero's name must not open the account with an empty one.
    EXPECT_EQ(authenticate(1, hero, Passwd()), Error::WrongLogin);
    EXPECT_TRUE(refuses(Error::UnknownEmail, Requests::kRecoverPassword, {{"email", "me@camp.org"}}));
    EXPECT_TRUE(refuses(Error::BadEmail, Requests::kBindAccount, {{"email", "me"}, {"pass", own.getHex()}}));
    ASSERT_TRUE(
        accepts(Requests::kBindAccount, {{"email", "me@camp.org"}, {"pass", own.getHex()}, {"code", ""}}));
    EXPECT_TRUE(data.getUserAccount().getOwnPasswd());
    // The same request brought UnknownEmail before the binding. Now the address is known, and the
    // answer changes to NoMail.
    EXPECT_TRUE(refuses(Error::NoMail, Requests::kRecoverPassword, {{"email", "me@camp.org"}}));
    // The hero's name and the bound address are two names for one account, so both must lead to
    // the same uid, and both must refuse a wrong password.
    for (const std::string& name : {hero, std::string("me@camp.org")}) {
        EXPECT_EQ(authenticate(1, name, Passwd::fromRaw("guess")), Error::WrongLogin);
        ASSERT_EQ(authenticate(1, name, own), 0);
        EXPECT_EQ(reply["uid"].asUInt(), uid);
    }
    ASSERT_EQ(authenticate(2, "tester", Passwd::fromHex("tester")), 0) << "his device goes on as before";
    EXPECT_EQ(reply["uid"].asUInt(), uid);
}

// A change that could not be saved must be answered with ServerFault and must not stay in memory
// either. The coins are therefore compared after sync(), once the file operations work again.
TEST_F(GameWorldTest, ConfirmsNothingThatIsNotOnTheDisk) {
    start("novice");
    collectLog();
    FileUtil::failOperation(1);
    const int coins = data.getCoin();
    EXPECT_EQ(send(Requests::kBuyCoins, {}), Error::ServerFault);
    FileUtil::failOperation(0);
    sync();
    EXPECT_EQ(data.getCoin(), coins);

    // Without the folder the new account cannot be written. It must not be found afterwards, or it
    // would exist only until the next restart.
    std::filesystem::remove_all(playersFolder());
    EXPECT_EQ(authenticate(2, "newcomer", Passwd::fromHex("newcomer")), Error::ServerFault);
    EXPECT_EQ(world->getPlayers().findByAccount("newcomer"), nullptr);
}

// Within one server uids count upwards, so Berta, the second player of `one`, gets first + 1. The
// first uid of another server must differ although the names are the same.
TEST_F(GameWorldTest, GivesPlayersOfTwoServersDifferentUids) {
    GameWorld one(m_folder.writable() / "one", "");
    GameWorld two(m_folder.writable() / "two", "");
    const unsigned first = one.getPlayers().create("anna", "").uid();
    EXPECT_NE(two.getPlayers().create("anna", "").uid(), first);
    EXPECT_EQ(one.getPlayers().create("berta", "").uid(), first + 1);
}

// Compares the whole record as text, so a field that is lost or altered by saving and loading
// shows up without being named here. The 500 seconds are an offset to the clock and must be kept
// as well.
TEST_F(GameWorldTest, KeepsPlayersAndTheMovedClockOverARestart) {
    start("veteran");
    world->moveTime(500);
    const std::string before = toFrameText(toJson(player()));
    restart();
    EXPECT_EQ(toFrameText(toJson(player())), before);
    EXPECT_EQ(world->getSeconds(), kStart + 500);
}

TEST_F(GameWorldTest, LetsTimeGoOnWhenTheMachinesClockIsSetBack) {
    start("novice");
    // Empties the energy, lets an hour pass and reports whether some has come back. The empty
    // change() gives the world a turn after the hour, before the energy is read.
    const auto gainsEnergy = [this] {
        change([](Player& each) { each.hero.energy = 0; });
        wait(3600);
        change([](Player&) {});
        return player().hero.energy > 0;
    };
    wait(100 * kDay);
    EXPECT_TRUE(gainsEnergy());
    wait(-kDay);
    EXPECT_TRUE(gainsEnergy());
    // With the steps above this makes 100 - 1 - 50 - 50 = -1 day, to which the four calls of
    // gainsEnergy() add four hours. The clock thus ends earlier than it began, and restarts fall
    // in between, so the server cannot rely on what it remembers in memory.
    for (int i = 0; i < 2; ++i) {
        wait(-50 * kDay);
        restart();
        EXPECT_TRUE(gainsEnergy());
    }
    const Seconds now = world->getSeconds();
    wait(kDay);
    restart();
    EXPECT_EQ(world->getSeconds(), now + kDay) << "it also goes on while no server runs";
}

TEST_F(GameWorldTest, DoesNotStartOnAFolderThatIsInUseOrDamaged) {
    // `world` still has this folder open, so a second world on it must throw.
    EXPECT_THROW(GameWorld(playersFolder(), ""), std::runtime_error);
    // Three kinds of damage: text that is no JSON, JSON without the player's data, and a level of
    // the wrong type. Each text replaces the one before in the same file, and the error must name
    // that file.
    for (const char* text : {"{ broken", "{}", R"({"base": {"uid": 2000, "level": "high"}})"}) {
        std::ofstream(playersFolder() / "2000.json") << text;
        EXPECT_THAT([this] { restart(); },
                    testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("2000.json")));
    }
}

TEST_F(GameWorldTest, RefusesAndLogsWhatNobodyHandles) {
    start("novice");
    collectLog();
    EXPECT_TRUE(refuses(Error::NoHandler, 499));
    EXPECT_THAT(log, testing::HasSubstr("499"));
    EXPECT_EQ(world->getUnhandled(), (std::map<int, int>{{499, 1}}));
}

// The oversized push is left out as a whole; nothing of it waits in the queue.
TEST_F(GameWorldTest, DropsAPushThatTheClientCouldNotTake) {
    start("novice");
    collectLog();
    world->push(uid, Pushes::kChat, std::string(70000, 'x'));
    EXPECT_TRUE(world->takePushes().empty());
}

TEST_F(GameWorldTest, TellsWhatHasChangedAndNothingElse) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kBuyCoins));
    EXPECT_THAT(reply["userdata"].getMemberNames(), testing::ElementsAre("finance"));
    EXPECT_THAT(reply["userdata"]["finance"].getMemberNames(),
                testing::ElementsAre("coin", "coin_ex", "zeus"));
    ASSERT_TRUE(accepts(Requests::kListPacks));

    // The hour lets arena coins build up. The refused claim must carry them to the client, because
    // news is not tied to success.
    wait(3600);
    EXPECT_EQ(send(Requests::kClaimTask, jsonObject({{"id", 999}})), Error::NotFound);
    EXPECT_GT(data.getFinanceData().getPkCoin(), 0) << "a refusal brings news too";
}

// A change of the deputies sends the basic data without the messages. A new message sends the
// list, with the two earlier ones beside it, and a purchase mentions the union not at all.
TEST_F(GameWorldTest, TellsOfTheUnionsChatOnlyWhenItHasNews) {
    start("veteran");
    change([](Player& each) { each.hidden.alliance->deputies.insert(kMemberUid); });
    ASSERT_EQ(pushes.size(), 1U);
    EXPECT_EQ(pushes[0].second["allia_data"]["basic"]["vice"][0], kMemberUid);
    EXPECT_FALSE(pushes[0].second["allia_data"].isMember("msg"));
    change([](Player& each) {
        each.hidden.alliance->messages.push_back({.id = each.newId(), .uid = kMemberUid});
    });
    EXPECT_EQ(pushes.at(0).second["allia_data"]["msg"]["l"].size(), 3U);
    ASSERT_TRUE(accepts(Requests::kBuyCoins));
    EXPECT_FALSE(reply.isMember("allia_data"));
}

// Thirty rounds go beyond what the lists keep: the tests below find only 20 union events. The
// player must already have a defence report and a piece in the bag, since front() and back() are
// read unchecked; "veteran" has both.
void fillAllLists(Player& player) {
    for (int i = 0; i < 30; ++i) {
        raidCamp(player);
        fileReport(player, Side::Attack, player.mail.defences.front(), {});
        sendLetter(player, "补给", std::string(200, 'x'), {{101, 1}});
        noteUnionEvent(player, "join", player.base.uid);
        sayInUnion(player, player.base.uid, {.content = std::string(1000, 'x')});
    }
    for (const auto& prop : ItemConfigs::sharedConfigs()->getPropConfigs())
        give(player, {{prop->getID(), 9999}});
    // A piece is given by the id of its look. A thousand of them do not fit, and give() answers
    // with a Refusal.
    const int look = player.bag.pieces.back().look;
    EXPECT_THROW(give(player, {{look, 1000}}), Refusal);
}

TEST_F(GameWorldTest, LetsAPlayerLogInWhoseListsAreAllFull) {
    start("veteran");
    change(fillAllLists);
    EXPECT_EQ(player().hidden.replays.size(), 40U);
    logIn();
    EXPECT_LT(toFrameText(reply).size(), 56000U);
}

TEST_F(GameWorldTest, FitsAFullUnionAndAllNewsIntoOneReply) {
    start("veteran");
    change(fillAllLists);
    // Each of these letters takes six bytes in a frame.
    const std::string longest(400, '\x01');
    // The motto makes 400 * 6 = 2400 bytes, and each formation name below, being 200 letters long,
    // another 1200.
    ASSERT_TRUE(accepts(Requests::kSetMotto, {{"v", longest}}));
    for (int slot = 0; slot < std::ssize(player().layouts.slots); ++slot)
        ASSERT_TRUE(
            accepts(Requests::kSaveFormation, {{"idx", slot}, {"name", longest.substr(200)}, {"v", Rows()}}));
    // The connection has been lost, and with it perhaps any reply.
    ASSERT_TRUE(accepts(Requests::kLogIn, {{"key", makeLoginKey(uid, kSessionKey)}}));
    // The client forgets everything after the login was answered. The reply about the union
    // therefore has to bring the player's full data along, which the count of item 10000 confirms.
    data.reset();

    ASSERT_TRUE(accepts(Requests::kFetchUnion, {{"mmid", 0}}));
    EXPECT_EQ(reply["events"]["l"].size(), 20U);
    EXPECT_EQ(data.getPropCount(10000), itemCount(player(), 10000));
    logIn();
}

TEST_F(GameWorldTest, GivesNothingToWhoGoesBackIntoTheTutorial) {
    start("veteran");
    change([](Player& each) { each.finance = {}; });
    ASSERT_TRUE(accepts(Requests::kListEquipment));
    // Copied now, because the requests below overwrite `reply`.
    const Json::Value weapon = reply["l"][0]["id"];
    // Both checkpoints are set on a player without money, and neither may fill his purse. Nor does
    // naming a tutorial step make the weapon free.
    for (const int checkpoint : {260, 80}) {
        ASSERT_TRUE(accepts(Requests::kSetCheckpoint, {{"v", checkpoint}}));
        EXPECT_EQ(player().finance.coin + player().finance.ruby, 0) << checkpoint;
    }
    EXPECT_TRUE(refuses(Error::NoZeus, Requests::kBuyEquipment, {{"id", weapon}, {"new_tut", 230}}));
}

TEST_F(GameWorldTest, ReadsItsTablesFromThePackageWhateverAGameHasStored) {
    const auto limit = [] { return StoreConfig::sharedConfigs()->getInfoByStoreLv(0)->v; };
    const int packaged = limit();
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "configs/store.conf",
                                pack(R"({"store_l": [{"v": 7}]})"));
    ConfigsManager& tables = Singleton<ConfigsManager>::sharedInstance();
    // First proves that the stored table with the limit 7 is really read. Without this the last
    // check would hold even if the stored file had no effect at all.
    tables.loadConfig();
    ASSERT_EQ(limit(), 7);
    tables.loadPackagedConfig();
    EXPECT_EQ(limit(), packaged);
}

TEST_F(GameWorldTest, CarriesOutAStepOfTheTutorialOnce) {
    start("120");
    const int task = player().tasks.open.at(0).id;
    // Neither a wrong task nor a wrong step may use the step up; the right claim after them still
    // succeeds.
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kClaimTask, {{"id", 999}, {"new_tut", 130}}));
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kClaimTask, {{"id", task}, {"new_tut", 131}}));
    ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", task}, {"new_tut", 130}}));
    EXPECT_EQ(data.getUserAccount().getTutorialFlag(), 130);
    const int exp = data.getXp();

    // The client has not heard the reply.
    data.reset();
    // Repeating the claim with the same step is accepted and tells the experience again without
    // adding to it. Without `new_tut` it is an ordinary claim for a task that is gone.
    ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", task}, {"new_tut", 130}}));
    EXPECT_EQ(data.getXp(), exp);
    EXPECT_EQ(data.getLevel(), 1);
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kClaimTask, {{"id", task}}));
}

}  // namespace
