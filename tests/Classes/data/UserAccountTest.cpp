/*
 * Checks what UserAccount derives from the fields of the server: hero class, invite key, VIP
 * status, studies and damaged buildings. Accounts are parsed by read() and then asked at chosen
 * moments, for which the tests move the clock of PlayerTest.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/data/UserAccount.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

class UserAccountTest : public PlayerTest {
protected:
    UserAccount read(const std::string& text) {
        UserAccount account;
        account.fromJson(json(text), nullptr);
        return account;
    }
};

TEST_F(UserAccountTest, NamesTheHeroOnlyWhenThereIsSuchAHero) {
    EXPECT_EQ(read(R"({"herot": 1})").getHeroClassType(), &ClassType::hero_orc_none);
    // A missing, negative or too large number gives null, and so does the right number sent as a
    // string.
    for (const char* text : {"{}", R"({"herot": -1})", R"({"herot": 6})", R"({"herot": "1"})"})
        EXPECT_EQ(read(text).getHeroClassType(), nullptr) << text;
}

TEST_F(UserAccountTest, WritesTheInviteKeyInLetters) {
    // Base 26 with A as 0: 26 is 1 * 26 + 0, hence "BA", and 702 is 676 + 26 + 0, hence "BBA".
    const std::pair<int, const char*> keys[] = {{0, ""}, {25, "Z"}, {26, "BA"}, {27, "BB"}, {702, "BBA"}};
    for (const auto& [uid, key] : keys) {
        UserAccount account;
        account.setUid(uid);
        EXPECT_EQ(account.getInviteKey(), key);
    }
}

TEST_F(UserAccountTest, IsVipUpToTheLastSecond) {
    const UserAccount vip = read(R"({"vip_tend": 1700000000})");
    EXPECT_TRUE(vip.isVip());
    setServerTime(kNow + 1);
    EXPECT_FALSE(vip.isVip());
    EXPECT_FALSE(read("{}").isVip());
}

TEST_F(UserAccountTest, CompletesAStudyInItsSecond) {
    // The study ends 3600 seconds after kNow; one second earlier it is still running.
    UserAccount account = read(R"({"tech": {"tend": 1700003600, "upg": "recr", "l": {"store": 4}}})");
    setServerTime(kNow + 3599);
    EXPECT_EQ(account.getTeckLevel("recr"), 0);
    EXPECT_EQ(account.getTeckUpgName(), "recr");
    setServerTime(kNow + 3600);
    // Asked first on purpose of the check: the percentage must already belong to level 1, which is
    // 20 in the fixture's rows, before any other getter has noticed the end.
    EXPECT_EQ(account.recrCutPercent(), 20);
    EXPECT_EQ(account.getTeckUpgEnd(), 0);
    EXPECT_EQ(account.getTeckLevel("recr"), 1);
    EXPECT_EQ(account.getTeckLevel("store"), 4);
}

TEST_F(UserAccountTest, KnowsWhatIsLeftToRepair) {
    UserAccount friendly = read(R"({"worn": ["store", "mine"]})");
    // One repaired building is not enough; the account counts as broken until the last one is
    // done.
    friendly.repairBuilding("store");
    EXPECT_TRUE(friendly.hasBuildingBroken());
    friendly.repairBuilding("mine");
    EXPECT_FALSE(friendly.hasBuildingBroken());
}

}  // namespace
