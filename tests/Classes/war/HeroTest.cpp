/*
 * Checks what a hero brings into a fight through its row of numbers: potions, spells with their
 * first cooldown, and equipment that raises its values. enter() starts a battle with that row and
 * hands out the hero, and the tests then tap, run ticks and compare. Fifty ticks make one second.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroRedBlueItem.h"
#include "Classes/war/SpellLauncher.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct Heroes : BattleTest {
    /// The hero of the left army; its enemy never comes near.
    Hero& enter(std::vector<int> row) {
        // The fixture keeps the battle because the returned hero belongs to it. A second call
        // destroys the former battle, and with it the hero that an earlier reference points to.
        battle = begin({std::move(row)}, {{ClassType::orge_none.id, 0, 6, 5}});
        return *battle->getLogicLeftHero();
    }

    std::unique_ptr<BattleManager> battle;
};

TEST_F(Heroes, CarryTenPotionsOfEachKindAtMostAndPauseAfterEach) {
    Hero& hero = enter(BattleTest::hero(ClassType::hero_orc_none, 6, 0, {}, 12, 1));
    EXPECT_EQ(hero.getItem(true).getCount(), 10);
    hero.deltaHp(-900);
    hero.deltaMp(-90);
    // The taps come two seconds apart, at ticks 0 to 400. Just the first of each kind counts: life
    // goes from 100 to 400 and mana from 10 to 40.
    for (int tap = 0; tap < 5; ++tap) {
        hero.postUseHeroItem(true);
        hero.postUseHeroItem(false);
        run(*battle, 100);
    }
    EXPECT_EQ(hero.getCurrentData().hp, 400) << "the second tap that counted came after ten seconds";
    EXPECT_EQ(hero.getCurrentData().mp, 40);
    run(*battle, 600);
    // Twelve were asked for and ten carried, so red ones are left once the pause is over. The
    // single blue one is used up.
    EXPECT_EQ(hero.getItem(true).getState(), HeroRedBlueItem::kReady);
    EXPECT_EQ(hero.getItem(false).getState(), HeroRedBlueItem::kEmpty);
}

TEST_F(Heroes, HaveTheirFirstSpellReadyAndTheSecondHalfWay) {
    loadSpells(R"([{"t": 1000, "lt": 11, "cd": 10, "v": [{}]}, {"t": 1021, "lt": 11, "cd": 10, "v": [{}]},
        {"t": 1022, "lt": 11, "cd": 10, "v": [{}]}, {"t": 1010, "lt": 20, "v": [{"v": 0.2}]}])");
    const auto ready = [](Hero& hero) {
        std::vector<int> ids;
        for (const auto& launcher : hero.getLaunchers()) {
            if (launcher->getState() == SpellLauncher::kReady) ids.push_back(launcher->getSpellID());
        }
        return ids;
    };
    Hero& hero = enter(BattleTest::hero(ClassType::hero_orc_none, 6, 0, {1000, 1021, 1022, 1010}));
    // With braces this is a list holding the one id 1000; parentheses would make a thousand zeros.
    // The lists below need parentheses around them, or the macro would split them at their commas.
    EXPECT_EQ(ready(hero), std::vector{1000});
    run(*battle, 190);
    EXPECT_EQ(ready(hero), (std::vector{1000, 1010}));
    // 190 and 210 ticks lie on either side of the 200 that make 4 seconds. The third spell, 1022,
    // is still not ready then.
    run(*battle, 20);
    EXPECT_EQ(ready(hero), (std::vector{1000, 1021, 1010})) << "4 seconds: half of 10, a fifth shorter";

    Hero& ram = enter(BattleTest::hero(ClassType::rams_none, 6, 0, {1000, 1021}));
    EXPECT_TRUE(ready(ram).empty());
    // This hero gets no head start: both spells need the full 10 seconds, or 500 ticks, between
    // the 490 and 510 checked here.
    run(*battle, 490);
    EXPECT_TRUE(ready(ram).empty());
    run(*battle, 20);
    EXPECT_EQ(ready(ram), (std::vector{1000, 1021}));
}

TEST_F(Heroes, GrowByWhatTheyWearAndLearn) {
    loadSpells(R"([{"t": 1012, "lt": 20, "v": [{"v": 0.25}]}])");
    // Two pieces: 200 life; 50 attack and 0.5 for stunning blows. The number after the slot is the length.
    Hero& hero = enter({ClassType::hero_orc_none.id,
                        0,
                        6,
                        0,
                        -1,
                        1012,
                        0,
                        -1,
                        1,
                        0,  //
                        2,
                        1,
                        5,
                        6,
                        1,
                        1,
                        20000,
                        2,
                        7,
                        6,
                        2,
                        4,
                        5000,
                        14,
                        50,
                        -1});
    // 1000 and the 200 from the equipment; current and greatest life rise together.
    EXPECT_EQ(hero.getCurrentData().hp, 1200);
    EXPECT_EQ(hero.getMaxData().hp, 1200);
    EXPECT_EQ(hero.getExternalAttack(), 50);
    EXPECT_EQ(hero.getCurrentData().crt, 0.25f);
    EXPECT_EQ(hero.getAbiliTypeValue(&AbilityType::stun), 0.5f);
    hero.deltaHp(-800);
    hero.postUseHeroItem(true);
    run(*battle, 2);
    // 1200 - 800 leaves 400, and three tenths of 1200 add 360. Reckoned from the plain 1000 it
    // would be 700.
    EXPECT_EQ(hero.getCurrentData().hp, 760) << "a share of the raised life";
}

}  // namespace
