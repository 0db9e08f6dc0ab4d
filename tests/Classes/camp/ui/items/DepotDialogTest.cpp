/*
 * Tests the bag of the hero with its equipment, skills, materials and props, along with the list
 * of attributes and the preview of spells. Most tests set the server's record, open the bag,
 * choose an item through the grid and follow a button to the request and back into record, labels
 * and badges. The same record is changed behind an open page to see what stays chosen. Refused,
 * delayed and lost requests check that one intention leads to one effect.
 */
#include "Classes/camp/ui/items/DepotDialog.h"
#include "Classes/camp/ui/items/DepotPropLayer.h"
#include "Classes/camp/ui/items/HeroAttrInfoLayer.h"
#include "Classes/camp/ui/items/SkillUnitShow.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/controls/Subscript.h"
#include "Classes/war/UnitBattleData.h"
#include "net/Requests.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "tests/Classes/camp/ui/items/ItemPageTest.h"

namespace {

// The first three are the hero's own skills, and kFallingRock is a public one, which can be sold.
// After start the first two lie in his slots, while kWhirlwind is still to be learnt.
constexpr int kBurningBlow = 1500;
constexpr int kRisingSwords = 1501;
constexpr int kWhirlwind = 1502;
constexpr int kFallingRock = 1000;

class DepotDialogTest : public ItemPageTest {
protected:
    /// Gives the hero's first look for that place, and returns the piece's id.
    static int give(Player& player, HeroItemUIType& place) {
        // The type is read from the record, so the piece fits whichever hero the test has started
        // with.
        return givePiece(player, firstLook(player.hero.type, place), 2).id;
    }
    // Sets both values, since the record holds level and experience side by side and they must
    // agree.
    static void setLevel(Player& player, int level) {
        player.base.level = level;
        player.base.exp = expOfLevel(level);
    }
    // The cast cuts the fraction off, as the label ap_v does; without it the two texts would
    // differ for an attack such as 12.5.
    static std::string attack() {
        return std::to_string(
            static_cast<int>(DataManager::SharedManager().getHeroData().getHeroBattleData().at));
    }
    // The dialog has to be open, because its tabs are reached through the search result without a
    // check. Only a badge that can be seen counts: findShown passes over hidden nodes.
    static bool hasBadge(DepotDialog::Tab tab) {
        return findShown<Subscript>(findShown<DepotDialog>()->getMyTab()->getTabBtns().at(tab)) != nullptr;
    }
};

TEST_F(DepotDialogTest, AWeaponIsPutOnAndTakenOffAndTheStatsFollow) {
    start();
    int weapon = 0;
    changePlayer([&](Player& player) {
        player.hero.worn.erase("weapon");
        player.bag.pieces.resize(7);
        weapon = give(player, HeroItemUIType::el_weapon);
    });
    play("tap hud_bag; picture equipment; tap el_weapon; lacks str_remove_equip");
    // Taken with the place empty, as the value that must return once the weapon is off.
    const std::string bareHanded = attack();
    EXPECT_EQ(textOf("ap_v"), bareHanded);

    tapItem(weapon);
    play("picture piece; lacks hero_info; tap str_put_on_equip; shows hero_info");
    EXPECT_EQ(player().hero.worn.at("weapon").id, weapon);
    // The record alone would not do: the game's own stats and the label have to follow the change
    // too.
    EXPECT_NE(attack(), bareHanded);
    EXPECT_EQ(textOf("ap_v"), attack());

    play("tap ui_button_info; shows str_attack_distance; picture attributes; tap el_cloth");
    // A finger that goes down on the weapon and is lifted over the helmet has tapped neither, so
    // no board with a button may open.
    play("lacks str_remove_equip; tap returnBtn; drag el_weapon to el_helmet; lacks str_remove_equip");
    refuse(Requests::kTakeOff);
    play("tap el_weapon; lacks str_put_on_equip; tap str_remove_equip; tap ok");
    mendServer();
    play("tap str_remove_equip");
    EXPECT_FALSE(player().hero.worn.contains("weapon"));
    EXPECT_EQ(textOf("ap_v"), bareHanded);
}

TEST_F(DepotDialogTest, OrnamentsFillTheFirstPlaceAndThenReplaceTheSecond) {
    start({.language = "cn", .width = 1136});
    std::vector<int> ornaments;
    changePlayer([&](Player& player) {
        player.bag.pieces.clear();
        const auto looks = BattleConfigs::sharedConfigs()->getHeroEquipsByItemType(
            ClassType::getHeroClassType(player.hero.type)->toUnitType(), &HeroItemUIType::el_decorate);
        // Three ornaments for two places; at() throws if the hero's class has fewer looks.
        for (std::size_t i = 0; i < 3; ++i)
            ornaments.push_back(givePiece(player, *looks.at(i), 1).id);
    });
    play("tap hud_bag");
    // The first goes to decorate1 and the second to decorate2. The third finds no free place and
    // takes that of the second, so ornaments[1] is the one no longer worn.
    for (const int id : ornaments) {
        tapItem(id);
        play("tap str_put_on_equip");
    }
    EXPECT_EQ(player().hero.worn.at("decorate1").id, ornaments[0]);
    EXPECT_EQ(player().hero.worn.at("decorate2").id, ornaments[2]);
    play("picture worn; tap el_decorate2; picture ornament; tap str_remove_equip");
    EXPECT_FALSE(player().hero.worn.contains("decorate2"));
    play(
        "tap ui_button_info; picture attributes; tap tab_skill; picture skills; tap tab_sprop; picture "
        "props");
}

TEST_F(DepotDialogTest, ABeginnerKeepsHisWeaponsButSellsOtherPieces) {
    start();
    int weapon = 0;
    int helmet = 0;
    changePlayer([&](Player& player) {
        setLevel(player, 6);
        player.bag.pieces.clear();
        // From 0, whatever coins there are at the end come from the sale.
        player.finance.coin = 0;
        weapon = give(player, HeroItemUIType::el_weapon);
        helmet = give(player, HeroItemUIType::el_helmet);
    });
    show(DepotDialog::create());
    tapItem(weapon);
    // The weapon can be put on but offers no sale at this level; the helmet below does.
    play("shows str_put_on_equip; lacks str_sell_equip; tap back_btn; shows hero_info");
    tapItem(helmet);
    play("tap str_sell_equip; tap ok");
    ASSERT_EQ(sent(Requests::kSellItems).size(), 1U);
    EXPECT_EQ(sent(Requests::kSellItems)[0]["id"], helmet);
    EXPECT_GT(player().finance.coin, 0);
}

TEST_F(DepotDialogTest, ASkillIsLearntPlacedAndRemoved) {
    start({.width = 1024, .height = 768});
    play("tap hud_bag; tap tab_skill; shows Level:3; lacks str_buy_public_skills_tips; picture skills");
    EXPECT_TRUE(hasBadge(DepotDialog::kSkills));

    tapItem(kWhirlwind);
    play("shows str_uncivilized; lacks str_sell_skill; lacks str_load_skill; picture unlearnt");
    // Computes the expected rest from the price on the board, before the tap that makes the board
    // change.
    const int coinsLeft = player().finance.coin - std::stoi(textOf("glod_value"));
    play("tap str_open_the_skills; tap ok; shows Level:1; lacks str_open_the_skills");
    EXPECT_EQ(player().finance.coin, coinsLeft);

    refuse(Requests::kPlaceSkill);
    play("tap load_btn; tap ok");
    mendServer();
    // The refused try must leave the skill unplaced and the button usable, so that this second tap
    // fills the third slot.
    play("tap load_btn");
    EXPECT_EQ(player().hero.skillSlots, (std::vector{kBurningBlow, kRisingSwords, kWhirlwind}));
    EXPECT_FALSE(hasBadge(DepotDialog::kSkills));

    tapItem(kFallingRock);
    play("shows str_skill_load_full; picture full; tap back_btn; tap icon_2; tap str_unload_skill");
    // The removed skill leaves a 0 behind; the third does not move up, as the position in the list
    // is the slot.
    EXPECT_EQ(player().hero.skillSlots, (std::vector{kBurningBlow, 0, kWhirlwind}));
}

TEST_F(DepotDialogTest, ASkillLearntOnAnotherDeviceIsNotRaisedForTheOldPrice) {
    start();
    play("tap hud_bag; tap tab_skill");
    tapItem(kWhirlwind);
    play("tap str_open_the_skills");
    // The open question belongs to the first learning, but the record now says level 3. Tapping ok
    // must bring a question again instead of raising the skill at a price the player has not seen.
    changePlayer([](Player& player) { player.hero.skills.levels[kWhirlwind] = 3; });
    play("tap ok; shows confirmbox; tap cancel");
    EXPECT_EQ(player().hero.skills.levels.at(kWhirlwind), 3);
}

TEST_F(DepotDialogTest, APublicSkillIsSoldAndTheHerosOwnWaitForTheirLevel) {
    start();
    changePlayer([](Player& player) {
        player.finance.coin = 0;
        // Two levels below the 9 at which kWhirlwind opens.
        setLevel(player, 7);
        player.hero.skills.levels[kFallingRock] = 9;
    });
    show(DepotDialog::create());
    play("tap tab_skill");
    tapItem(kWhirlwind);
    play("shows Opens at level 9; lacks str_open_the_skills");
    tapItem(kFallingRock);
    play("shows Level:MAX; lacks Next at level; tap str_sell_skill; tap ok");
    // A sold skill loses its entry altogether, rather than keeping one with level 0.
    EXPECT_FALSE(player().hero.skills.levels.contains(kFallingRock));
    EXPECT_GT(player().finance.coin, 0);
    play("shows str_buy_public_skills_tips; lacks str_sell_skill; lacks str_unload_skill; picture sold");
}

TEST_F(DepotDialogTest, AGiftIsOpenedAndWhatItHeldCanBeSold) {
    start();
    changePlayer([](Player& player) {
        player.finance.coin = 0;
        // Replaces the whole bag, so the gift added next is the only thing that can account for
        // the badge on the props.
        player.bag = {.items = {{ClassType::at_totem1.id, 1}, {ClassType::shield_lv1_card.id, 1}}};
        giveGiftPack(player, {19001, "Chest of the north", {{11002, 7}}, 1});
    });
    DepotDialog* depot = show(DepotDialog::create());
    EXPECT_TRUE(hasBadge(DepotDialog::kProps));
    depot->getMyTab()->setActivatedIndex(DepotDialog::kProps);
    depot->getPropLayer()->getPropGroup()->setActiveUIByType(DepotPropUIGroup::kTotems);
    play("shows Attack totem; shows 5 more attack; shows str_sell; lacks str_use; tap icon");
    // A totem's icon leads nowhere; the same tap on a material opens its sources further down.
    EXPECT_FALSE(hasOpened("MaterialOrigin"));
    depot->getPropLayer()->getPropGroup()->setActiveUIByType(DepotPropUIGroup::kGifts);
    play("shows Chest of the north; picture gift; tap str_use");
    EXPECT_FALSE(hasBadge(DepotDialog::kProps));

    play("wait 5; tap tab_material; picture materials; tap icon");
    EXPECT_TRUE(hasOpened("MaterialOrigin"));
    play("tap str_sell; tap ok");
    ASSERT_EQ(sent(Requests::kSellItems).size(), 1U);
    EXPECT_EQ(sent(Requests::kSellItems)[0]["id"], 11002);
    // Takes the amount from the request, so the check holds for whatever number the board
    // proposes: 2 sold would leave 5.
    EXPECT_EQ(itemCount(player(), 11002), 7 - sent(Requests::kSellItems)[0]["count"].asInt());
}

TEST_F(DepotDialogTest, ADoubleTapUsesOneCardWhetherTheServerIsQuickOrSlow) {
    const int card = ClassType::vip_week_card.id;
    start();
    changePlayer([&](Player& player) { player.bag = {.items = {{card, 5}}}; });
    play("tap hud_bag; tap tab_sprop; picture card");
    // Here the server answers at once, and the second tap must still not use another card: 5
    // become 4.
    tapTwice("str_use");
    play("shows is now active; lacks ui_sel_yellow_big; picture used");
    EXPECT_EQ(itemCount(player(), card), 4);
    EXPECT_GT(player().base.vipEnd, 0);

    // Using a card has dropped the choice, so it must be chosen again before each further use.
    tapItem(card);
    // Now the second tap falls into the time in which the first request is still on its way. The
    // wait of 3 outlasts the delay of 2, and 4 become 3.
    delay(Requests::kUseItem, 2);
    tapTwice("str_use");
    play("wait 3");
    EXPECT_EQ(itemCount(player(), card), 3);

    mendServer();
    drop(Requests::kUseItem);
    tapItem(card);
    // No reply comes, so the game has to give up by itself within the wait and tell the player;
    // afterwards the card can be used as before.
    play("tap str_use; wait 20; picture lost; tap ok");
    mendServer();
    play("tap str_use; shows is now active");
}

TEST_F(DepotDialogTest, ThePieceOnTheBoardIsSoldAlsoWhenItHasScrolledAway) {
    start();
    changePlayer([](Player& player) {
        player.finance.coin = 0;
        player.bag.pieces.clear();
        give(player, HeroItemUIType::el_helmet);
        // Copies the last piece and raises the copy's id by one, which keeps the ids apart. From
        // the one helmet given before, this goes on until there are 500.
        while (player.bag.pieces.size() < 500)
            ++player.bag.pieces.emplace_back(PieceRecord(player.bag.pieces.back())).id;
    });
    play("tap hud_bag");
    // The last slots must be in view first, since tapSlot refuses a slot that is not.
    grid().setActiveUIByIndex(498);
    tapSlot(499);
    play("picture last");
    const int last = grid().getItems().at(499)->getID();
    // Scrolls the chosen piece out of sight; the sale must go by the piece on the board, not by
    // what the grid shows.
    grid().goToIndex(0);
    play("tap str_sell_equip");
    // Two taps on ok, yet one request and one piece fewer: 499 of 500.
    tapTwice("ok");
    ASSERT_EQ(sent(Requests::kSellItems).size(), 1U);
    EXPECT_EQ(sent(Requests::kSellItems)[0]["id"], last);
    EXPECT_EQ(grid().getDataSize(), 499);
}

TEST_F(DepotDialogTest, TheBoardStaysWithItsPieceUntilThatIsGone) {
    start();
    int weapon = 0;
    changePlayer([&](Player& player) {
        player.bag.pieces.clear();
        // The order counts: the erasures below take the first piece, which is the helmet the first
        // time and the weapon the second time.
        give(player, HeroItemUIType::el_helmet);
        weapon = give(player, HeroItemUIType::el_weapon);
    });
    play("tap hud_bag; tap el_cloth; tap back_btn");
    tapItem(weapon);
    const std::string name = textOf("text");
    changePlayer([](Player& player) {
        player.bag.pieces.erase(player.bag.pieces.begin());
        give(player, HeroItemUIType::el_cloth);
    });
    // The choice has to follow the piece by its id, as the pieces around it have changed.
    EXPECT_EQ(grid().getItems().at(static_cast<std::size_t>(grid().getActiveIndex()))->getID(), weapon);
    EXPECT_EQ(textOf("text"), name);
    play("shows str_put_on_equip; picture kept");
    // With the helmet gone the weapon is first, so this removes the very piece on the board, and
    // the page falls back to the hero.
    changePlayer([](Player& player) { player.bag.pieces.erase(player.bag.pieces.begin()); });
    play("lacks str_put_on_equip; shows hero_info");
}

TEST_F(DepotDialogTest, NewsChoosesNothingForThePlayer) {
    start();
    // Any change of the record brings news to the open page; a coin more touches nothing that is
    // listed there.
    const auto changeCoins = [this] { changePlayer([](Player& player) { ++player.finance.coin; }); };
    changePlayer([](Player& player) { player.bag = {.items = {{11000, 5}, {11001, 6}}}; });
    play("tap hud_bag; tap tab_material; shows str_sell");
    // With two materials in the bag slot 8 is empty, and tapping it clears the choice.
    tapSlot(8);
    play("lacks str_sell");
    changeCoins();
    // News must not choose the first item again; coming back to the tab does.
    play("lacks str_sell; tap tab_skill; tap tab_material; shows str_sell; tap tab_skill; tap icon_2");
    EXPECT_EQ(count("ui_sel_yellow_small"), 1);
    changeCoins();
    EXPECT_EQ(count("ui_sel_yellow_big"), 0) << "on a skill that no board tells of";
}

TEST_F(DepotDialogTest, WhatIsBoughtOnTheWayFromAMaterialIsInTheBagAtOnce) {
    start();
    changePlayer([](Player& player) { player.bag = {.items = {{11002, 7}}}; });
    play("tap hud_bag; tap tab_material; tap icon; picture sources; tap material_origin_item#1");
    play("picture store; tap sell_btn; tap ok; shows Bought; tap closeBtn; picture bought");
    // Asks the open grid, not the server: 7 and the one bought make 8 without opening the bag
    // anew.
    EXPECT_EQ(grid().getItems().at(0)->getCount(), 8);
}

TEST_F(DepotDialogTest, TheLessonOfTheFirstPieceComesThroughARefusal) {
    start({.player = "140"});
    followThroughRefusal(Requests::kPutOn, 150);
    EXPECT_TRUE(player().hero.worn.contains("cloth"));
    // One gesture more than the checkpoint needs leads out of the bag.
    play("follow; lacks hero_info");
}

TEST_F(DepotDialogTest, TheLessonOfTheWeaponPointsAtIt) {
    start({.player = "230:orcthunder"});
    play("follow 240; follow; lacks hero_info");
    EXPECT_TRUE(player().hero.worn.contains("weapon"));
}

TEST_F(DepotDialogTest, AttributesAreListedOnlyWhenTheyCount) {
    start();
    // Stats and the texts expected for them. Values are cut, not rounded: 90.7 gives 90, and 0.5
    // mp vanishes as 0. A positive cd shortens the wait and so appears with a minus. Rates of 1 or
    // more lose their fraction, so 3.5 is +3/s, while -0.5 keeps two places.
    const std::pair<UnitBattleData, std::vector<std::string>> cases[] = {
        {{}, {}},
        {{.hp = 90.7f, .mp = 0.5f, .at = 12, .crt = 0.25f, .aspd = 1.5f}, {"12", "90", "25%", "1.50"}},
        {{.range = 0.3f}, {"1"}},
        {{.range = 0.2f}, {}},
        {{.cd = 0.15f}, {"-15%"}},
        {{.cd = -0.15f}, {"+15%"}},
        {{.ahp = 3.5f, .amp = -0.5f}, {"+3/s", "-0.50/s"}},
    };
    for (const auto& [stats, expected] : cases) {
        std::vector<std::string> values;
        for (const HeroAttribute& attribute : listAttributes(stats))
            values.push_back(attribute.value);
        // Compares whole lists, so a surplus line or a different order fails as well.
        EXPECT_EQ(values, expected);
    }
}

TEST_F(DepotDialogTest, ASpellsPreviewPlaysAgainAfterAPause) {
    start();
    auto* stage = SkillUnitShow::create({300, 200});
    stage->setPosition({330, 220});
    show(stage);
    // 1500 comes last because the timing below goes on with the spell that is set when the loop
    // ends.
    for (const int spell : {1000, 1004, 1005, 1006, 1501, 1502, 1600, 1601, 1602, 1700, 1701, 1702, 1500}) {
        stage->setSpell(spell);
        EXPECT_TRUE(stage->isPlaying()) << spell;
        // One child means that the preview before it was removed and not covered.
        EXPECT_EQ(stage->getChildren().size(), 1U) << spell;
    }
    // Moves the stage on by hand in steps of 0.1 until it starts or stops playing, and returns the
    // time that took. It gives up at 10, so a result of 10 or more means that the change never
    // came.
    const auto secondsUntil = [&](bool playing) {
        float seconds = 0;
        for (; stage->isPlaying() != playing && seconds < 10; seconds += 0.1f)
            stage->update(0.1f);
        return seconds;
    };
    EXPECT_LT(secondsUntil(false), 5);
    // Follows straight on from the end of the preview, so it measures the pause alone; the
    // tolerance covers the steps of 0.1.
    EXPECT_NEAR(secondsUntil(true), SkillUnitShow::kIdleSeconds, 0.25f);
    play("picture hero");
    stage->setSpell(1702);
    driver().frames(20);
    play("picture effect");

    // A spell without a preview must clear the one before it and stay still however long the stage
    // runs.
    stage->setSpell(1010);
    EXPECT_TRUE(stage->getChildren().empty());
    EXPECT_GE(secondsUntil(true), 10);
}

}  // namespace
