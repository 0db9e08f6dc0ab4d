/*
 * Plays the laboratory of the camp through scripted taps: training of units, study of techs and
 * improving of skills. A test starts the game, sets the server's record of the player with
 * changePlayer, lets play tap and look at the screen, and then compares the record or the requests
 * sent. Between refuse and mendServer the server turns the named request down, so the same button
 * is tried once in vain and then again. Several tests change the record while a question is open,
 * to see that the answer still fits what was asked.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "driver/View.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/Classes/camp/CampTest.h"

namespace {

constexpr int kPikeman = 20;
constexpr int kOgre = 10;

class UnitlabTest : public CampTest {
protected:
    // Call this after start. Levels of 0 make a later level of 1 proof of the test's own upgrade,
    // and the 500 rubies are the mark that a price is measured against. Coins stay as they are.
    void beginAfresh() {
        changePlayer([](Player& player) {
            player.army.unitLevels[kPikeman] = player.army.unitLevels[kOgre] = 0;
            player.army.upgrade = {};
            player.army.techs = {};
            player.finance.ruby = 500;
            player.bag.items.clear();
        });
    }
    // Asks the game's own data, not the server's record, so a check also shows that the finished
    // upgrade has reached the game.
    static int levelOf(int unit) {
        return DataManager::SharedManager().getArmyData().getUnitLevel(ClassType::Get(unit));
    }
};

TEST_F(UnitlabTest, UpgradesOneClassAtATime) {
    start();
    beginAfresh();
    const int coins = player().finance.coin;
    refuse(Requests::kUpgradeUnit);
    play(
        "tap unitlab; shows Pikeman; picture lab; tap warrior_stat_cell#2; tap str_training; tap ok; lacks "
        "str_speedup");
    // The refused try has left the page on the Ogre, so the button can be tapped again without
    // choosing the class anew.
    mendServer();
    play("tap str_training; tap ok; shows str_speedup; shows warrior_time; picture lab_running");
    EXPECT_EQ(player().army.upgrade.unit, kOgre);
    EXPECT_LT(player().finance.coin, coins);
    // While the Ogre trains, the other class offers no training and shows none of the Ogre's time.
    play("tap warrior_stat_cell#1; shows Pikeman; lacks str_training; lacks str_speedup; lacks warrior_time");

    // Without an upgrade the laboratory opened on the Pikeman; after a new start it must open on
    // the class in training.
    restart();
    play("tap unitlab; shows Ogre; tap str_speedup; tap ok; lacks warrior_time");
    EXPECT_EQ(levelOf(kOgre), 1);

    play("shows Pikeman; tap str_training; shows Upgrade: Pikeman; tap ok");
    // Waits until 8 are left: with an end 100 ahead that is 92, and the time must still show. The
    // next 8 bring the end.
    play("wait " + std::to_string(player().army.upgrade.end - player().now - 8) + "; shows warrior_time");
    play("wait 8; lacks warrior_time; shows str_training");
    EXPECT_EQ(levelOf(kPikeman), 1);
}

TEST_F(UnitlabTest, UpgradesTheClassThatTheQuestionNamesThoughThePageHasTurned) {
    start();
    beginAfresh();
    play("tap unitlab; tap warrior_stat_cell#2; tap str_training; shows Upgrade: Ogre");
    // On another device.
    changePlayer([](Player& player) { player.army.upgrade = {.unit = kPikeman, .end = player.now + 2}; });
    // The wait of 4 outlasts the 2 that the Pikeman still needs, so the laboratory is free again
    // when ok is tapped. The page now shows the Pikeman, yet the open question was about the Ogre.
    play("wait 4; lacks warrior_time; shows Pikeman; tap ok");
    EXPECT_EQ(player().army.upgrade.unit, kOgre);
}

TEST_F(UnitlabTest, StudiesForRubiesAndNeverSpeedsUpForFree) {
    start();
    beginAfresh();
    refuse(Requests::kStudyForArmy);
    play("tap unitlab; tap ui_soldier_tech; shows 0%=>; tap str_study#1; tap ok; tap ok; lacks str_speedup");
    mendServer();
    play("tap str_study#1; tap ok; shows str_speedup; picture lab_tech");
    EXPECT_LT(player().finance.ruby, 500);

    // With one study still running, the second asks about doing it immediately. Both then count as
    // studied, and the time of the second still runs, as the next tap speeds it up.
    play("tap str_study#1; shows str_study_tech_immediately; tap ok; tap ok");
    EXPECT_EQ(player().army.techs.studied, 2);
    // Read only now, so that nothing paid for the immediate study passes for the price of speeding
    // up.
    const int zeus = player().finance.zeus;
    play("tap str_speedup; tap ok; shows str_toast_accelerate_succ; lacks str_speedup");
    EXPECT_LT(player().finance.zeus, zeus);
    play("tap armys_transfer; shows str_so_stay_tuned; lacks str_study");
}

TEST_F(UnitlabTest, ImprovesASkillOnlyWithItsBooks) {
    start();
    const auto& skills = DataManager::SharedManager().getHeroData().getAllSkill();
    // The first skill with an id of 1200 or more; the list must hold one, as the result is
    // dereferenced at once.
    const int skill =
        (*std::ranges::find_if(skills, [](const auto& one) { return one->getID() >= 1200; }))->getID();
    const SpellConfig& spell = *BattleConfigs::sharedConfigs()->getSpellConfig(skill);
    changePlayer([&](Player& player) {
        // The page shows two more than the record holds: 0 appears as Level:2, and 1 as Level:3
        // further down.
        player.hero.skills.levels[skill] = 0;
        player.bag.items.erase(spell.getBookType(1));
    });
    play(
        "tap unitlab; tap tab_upgrade_spell; shows Level:2; picture skills; tap sell_btn; lacks "
        "str_confirm_to_purchase");
    play("tap currency_icon2");
    EXPECT_TRUE(hasOpened("MaterialOrigin"));

    // Exactly as many books as the step needs, so that learning uses them up and their entry
    // leaves the bag.
    changePlayer([&](Player& player) { player.bag.items[spell.getBookType(1)] = spell.getBookNum(1); });
    refuse(Requests::kLearnSkill);
    play("tap myItemUI#1; tap sell_btn; tap ok; tap ok");
    mendServer();
    play("tap sell_btn; tap ok; shows Level:3");
    EXPECT_EQ(player().hero.skills.levels.at(skill), 1);
    EXPECT_FALSE(player().bag.items.contains(spell.getBookType(1)));

    play("tap myItemUI#4; picture skills_public");
    // One frame in all: choosing a public skill must take the frame off the one chosen before.
    EXPECT_EQ(count("ui_sel_yellow_big"), 1);
}

TEST_F(UnitlabTest, AsksAgainWhenTheSkillHasBecomeDearerMeanwhile) {
    constexpr int kSkill = 1000;
    start();
    const SpellConfig& spell = *BattleConfigs::sharedConfigs()->getSpellConfig(kSkill);
    // Plenty of books for the levels 1 to 3, so that only the price differs between the two
    // questions.
    const auto setLevel = [&](int level) {
        changePlayer([&](Player& player) {
            player.hero.skills.levels[kSkill] = level;
            for (int next = 1; next < 4; ++next)
                player.bag.items[spell.getBookType(next)] = 99;
        });
    };
    setLevel(0);
    play("tap unitlab; tap tab_upgrade_spell; tap myItemUI#4; tap sell_btn");
    const int coins = player().finance.coin;
    // The question was asked at level 0. Now its price is out of date, so ok must send nothing and
    // ask again with the price of the step to level 2.
    setLevel(1);
    play("tap ok; picture dearer; shows " + std::to_string(spell.getOpenCost(2, 2)));
    EXPECT_TRUE(sent(Requests::kLearnSkill).empty());
    // News that leaves the price alone must not make the question start over: the next ok has to
    // buy.
    changePlayer([](Player& player) { ++player.finance.ruby; });
    play("tap ok; lacks confirmbox");
    EXPECT_EQ(player().hero.skills.levels.at(kSkill), 2);
    EXPECT_EQ(player().finance.coin, coins - spell.getOpenCost(2, 2));
}

TEST_F(UnitlabTest, SaysSoWhenTheHighestLevelWasReachedWhileItAsked) {
    constexpr int kHighest = 99;
    start();
    play("tap unitlab; tap str_training");
    changePlayer([](Player& player) { player.army.unitLevels[kPikeman] = kHighest; });
    // The wait lets the first toast vanish; otherwise the one looked for at the end could be the
    // old one.
    play(
        "tap ok; shows str_toast_level_is_max; tap tab_upgrade_spell; wait 5; lacks ui_toast_back; tap "
        "sell_btn");
    changePlayer([](Player& player) {
        for (auto& [skill, level] : player.hero.skills.levels)
            level = kHighest;
    });
    play("tap ok; shows ui_toast_back");
    // In both cases the game itself has to notice the highest level, before it sends a request.
    EXPECT_TRUE(sent(Requests::kUpgradeUnit).empty() && sent(Requests::kLearnSkill).empty());
}

TEST_F(UnitlabTest, CountsTheBooksThatAreBoughtByWayOfTheirIcon) {
    start();
    changePlayer([](Player& player) { player.bag.items = {{10005, 1}}; });
    play("tap unitlab; tap tab_upgrade_spell; shows 1/3; tap currency_icon2; tap 670,355");
    // One to begin with and two taps on plus buy three; with the one in the bag that makes 4,
    // shown as 4/3 and not cut to what is needed.
    play("tap ui_item_10005; tap sell_btn; tap plus; tap plus; tap ok; wait 3; tap closeBtn; shows 4/3");
}

TEST_F(UnitlabTest, TellsABeginnerWhatIsNotOpenYet) {
    start({.player = "300", .language = "cn"});
    changePlayer([](Player& player) { player.army.unitLevels[kPikeman] = 8; });
    ASSERT_TRUE(TaskGuideManager::SharedManager().getGuideLayer()->isVisible()) << "the arrow takes no tap";
    // At level 8 the next step depends on the hero, so that condition stands where the button was.
    play("tap unitlab; picture lab_cn; tap warrior_stat_cell#1; lacks str_training; shows 需要英雄");
    play("tap warrior_stat_cell#9; lacks str_training; lacks 需要英雄");
    EXPECT_EQ(View::look().find("ui_sel_yellow_big")->node->getDisplayedColor(), engine::Color3B())
        << "the frame is dimmed with the closed class";
    play(
        "tap tab_upgrade_spell; tap myItemUI#3; picture skills_cn; tap ui_soldier_tech; shows 级开放; lacks "
        "str_study");
}

}  // namespace
