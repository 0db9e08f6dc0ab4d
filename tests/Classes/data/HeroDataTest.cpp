/*
 * Sends hero messages and checks energy, skills, equipment, battle values and progress that
 * HeroData derives from them. The results also depend on configuration, on the player's base data
 * and, for energy, on the server time that a test moves forward. Updates may bring a part of the
 * hero, and objects handed out before must keep their old values. A check at compile time guards
 * the way in which items are initiated.
 */
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/war/UnitBattleData.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class HeroDataTest : public PlayerTest {
protected:
    HeroData& hero() { return data.getHeroData(); }
    static std::vector<std::pair<int, int>> levels(const HeroData::Skills& skills) {
        std::vector<std::pair<int, int>> levels;
        // An empty slot becomes the pair 0, 0, which keeps the positions of the slots visible.
        for (const auto& skill : skills)
            levels.emplace_back(skill ? skill->getID() : 0, skill ? skill->getLevel() : 0);
        return levels;
    }
};

TEST_F(HeroDataTest, RegainsEnergyAlsoInTheBackground) {
    ParamsConfig::hero_eng_recover = 6;
    receive(R"({"base": {"tech": {"l": {"eng_max": 1}}}, "hero": {"eng": 10, "eng_t": 1699999000}})");
    // With hero_eng_recover at 6 a point takes 360 seconds. From eng_t to kNow 1000 seconds have
    // passed, which gives two points (720) and leaves 80 seconds until the third at 1080.
    EXPECT_EQ(hero().updateGetEng(), 12);
    EXPECT_EQ(hero().getNextEngWait(), 80);
    setServerTime(kNow + 79);
    EXPECT_EQ(hero().updateGetEng(), 12);
    setServerTime(kNow + 80);
    EXPECT_EQ(hero().updateGetEng(), 13);
    setServerTime(kNow + 24 * 3600);
    // A whole day would bring far more, but energy stops at its maximum of 20, and then there is
    // nothing to wait for.
    EXPECT_EQ(hero().updateGetEng(), 20);
    EXPECT_EQ(hero().getNextEngWait(), 0);

    // With a rate of zero energy stands still and the wait is zero; the rate must not be used as a
    // divisor.
    ParamsConfig::hero_eng_recover = 0;
    receive(R"({"hero": {"eng": 10}})");
    EXPECT_EQ(hero().updateGetEng(), 10);
    EXPECT_EQ(hero().getNextEngWait(), 0);
}

TEST_F(HeroDataTest, SortsSkillsIntoSlotsAndTheRest) {
    receive(R"({"hero": {"t": 1, "skills": {"v": {"1601": 2, "1000": 0}}, "skill": [0, 1601, 1602]}})");
    // Slot 1602 names a skill without a level, so the slot counts as empty and the skill is listed
    // below with level -1. Level 0, as for 1000, is a different state from -1.
    EXPECT_THAT(levels(hero().getActiveSkills()),
                ElementsAre(std::pair(0, 0), std::pair(1601, 2), std::pair(0, 0)));
    EXPECT_THAT(levels(hero().getInactiveSkills()),
                ElementsAre(std::pair(1600, -1), std::pair(1602, -1), std::pair(1000, 0)));
    EXPECT_THAT(hero().getSpellReplayData(), ElementsAre(1601, 2));
    EXPECT_TRUE(hero().hasSkillNeedEquip());
    EXPECT_TRUE(hero().isHavePublicSkills());

    const auto shown = hero().getActiveSkills()[1];
    // The slots are not sent again and stay as they were. With 1000 gone from the levels, no skill
    // is left that could go into an empty slot.
    receive(R"({"hero": {"skills": {"v": {"1601": 3}}}})");
    EXPECT_EQ(hero().getActiveSkills()[1]->getLevel(), 3);
    EXPECT_FALSE(hero().hasSkillNeedEquip());
    EXPECT_EQ(shown->getLevel(), 2);
    EXPECT_FALSE(shown->isCurrent());
}

TEST_F(HeroDataTest, WearsOnlyWhatTheGameKnows) {
    receive(
        R"({"hero": {"equip": {"weapon": {"id": 22000, "propid": 7}, "decorate2": {"id": 22001, "propid": 8},
                                   "helmet": {"id": 5}, "tail": {"id": 22001}, "shoe": 3}}})");
    // The helmet has an unknown id and the shoe is no object, so both are dropped. The tail is
    // kept here and counts for the group, but not in the replay data.
    EXPECT_THAT(hero().getActiveEquipsID(), ElementsAre(22001, 22001, 22000));
    EXPECT_EQ(hero().getActiveEquip("helmet"), nullptr);
    EXPECT_TRUE(hero().isActivedEquipment(8));
    EXPECT_TRUE(hero().hasExistActiveEquip(22001, &HeroItemUIType::el_decorate));
    EXPECT_FALSE(hero().hasExistActiveEquip(22001, &HeroItemUIType::el_weapon));
    EXPECT_EQ(hero().getActiveCountInGroup(1), 3);
    EXPECT_EQ(hero().getEquipReplayData()[0], 2) << "the tail is no slot that a battle knows";
}

TEST_F(HeroDataTest, FightsWithHisLevelAndHisEquipment) {
    receive(R"({"base": {"herot": 1, "level": 3}, "hero": {"t": 1, "equip": {"weapon":
                {"id": 22000, "propid": 7, "v": {"hp": 25}}}}})");
    const UnitBattleData stats = hero().getHeroBattleData();
    // The 25 hp from the weapon's "v" are part of this sum.
    EXPECT_EQ(stats.hp, 1325);
    EXPECT_EQ(stats.mp, 90);
    EXPECT_EQ(stats.range, 2);
}

TEST_F(HeroDataTest, ReadsTheWayThroughTheMysteryLand) {
    receive(R"({"hero": {"wonder": {"l": [0, 1, 4], "failed": 2, "retry_n": 1, "rew": [101, 50]}}})");
    // The current place is the last entry of "l", and an empty list gives -1.
    EXPECT_EQ(hero().getMysteryLand().current, 4);
    EXPECT_EQ(hero().getMysteryLand().rewards, (std::vector<Reward>{{101, 50}}));
    receive(R"({"hero": {"wonder": {"l": []}}})");
    EXPECT_EQ(hero().getMysteryLand().current, -1);
}

// The check has to be a template: there a call that does not compile makes the requires expression
// false, while outside it would be an error.
template <class Item>
constexpr bool kTakesACount = requires(Item item) {
    item.initiate(1000, 3);
};
static_assert(kTakesACount<BattleItem> && !kTakesACount<HeroSpellItem>,
              "a skill's level would become its count");

}  // namespace
