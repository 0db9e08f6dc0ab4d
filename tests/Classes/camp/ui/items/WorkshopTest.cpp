/*
 * Tests the forge, where pieces are made from materials, fed and strengthened, or taken apart, and
 * the lists that lead from a material to its sources. Tests of the workbench give the player exact
 * amounts computed from the recipe tables, so that success shows as an empty purse or bag. Many
 * make the server refuse, delay or lose a request, or change the bag while the page is open, and
 * then count requests and pieces. The last ones follow the tutorial.
 */
#include "Classes/camp/ui/items/OriginData.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/SceneManager.h"
#include "net/Requests.h"
#include "server/rules/Pieces.h"
#include "tests/Classes/camp/ui/items/ItemPageTest.h"

namespace {

// Stones are needed to strengthen a piece and are gained by taking one apart; the material is fed
// for experience.
constexpr int kStone = 10003;
constexpr int kMaterial = 11002;

class WorkshopTest : public ItemPageTest {
protected:
    // Needs a started game whose hero is chosen, because heroType is dereferenced.
    const EquipLooksConfig& recipe(HeroItemUIType& slot) { return firstLook(*player().base.heroType, slot); }
    static std::string icon(int item) { return "ui_item_" + std::to_string(item); }
    // Items that are used up lose their entry in the bag, so a missing one counts as 0.
    int held(int item) { return player().bag.items.contains(item) ? player().bag.items.at(item) : 0; }
    // Returns the shared table's own entry, creating it if needed; assigning to it changes what
    // the game reads.
    static auto& sourcesOf(int item) { return BattleConfigs::sharedConfigs()->rewardSources[item]; }
};

TEST_F(WorkshopTest, OpensOnWhatCanBeForgedAndTakesWhatItShows) {
    start();
    const EquipLooksConfig& shoes = recipe(HeroItemUIType::el_shoe);
    changePlayer([&](Player& player) {
        // Exactly the materials and coins of one pair of shoes. The shoes are then the only thing
        // that can be forged, so the page opens there, and forging leaves nothing over.
        player.bag = {.items = shoes.materials};
        player.finance.coin = shoes.identifyCoin;
    });
    play("tap forge; shows et_shoe_sel; picture recipes; tap et_weapon; tap equip_icon#1; lacks text_btn");
    play("picture lacking; tap ui_return_btn; tap et_shoe; tap " + icon(shoes.id) + "; picture recipe");

    refuse(Requests::kForge);
    // After the refusal the recipe must still be on the bench, ready for the same taps.
    play("tap sureBtn; picture question; tap ok; shows str_qt_noble");
    mendServer();
    play("tap sureBtn; tap ok; shows str_forging_success; lacks ui_return_btn; lacks ui_forge_hammer");
    ASSERT_EQ(player().bag.pieces.size(), 1U);
    EXPECT_EQ(player().bag.pieces[0].look, shoes.id);
    EXPECT_EQ(player().finance.coin, 0);
    EXPECT_TRUE(player().bag.items.empty());
}

TEST_F(WorkshopTest, FeedsAPieceAndLiftsItForTheShownPrice) {
    start({.width = 1136});
    const EquipLooksConfig& cloth = recipe(HeroItemUIType::el_cloth);
    const EquipLooksConfig& shoes = recipe(HeroItemUIType::el_shoe);
    const int full = cloth.strengthenExps[0];
    const int worth = Prices::expOfMaterial(kMaterial);
    changePlayer([&](Player& player) {
        player.hero.worn.clear();
        // One stone too few, so that the piece can be filled but at first not strengthened.
        player.bag = {.items = {{kMaterial, 7}, {kStone, cloth.stoneCounts[0] - 1}}};
        givePiece(player, shoes, 3);
        // Two units are needed: with 100 to reach and 30 a unit the piece starts at 69, the first
        // brings 99 and the second fills it.
        givePiece(player, cloth, 0).exp = full - worth - 1;
        player.finance.coin = cloth.getStrengthenCost(0);
    });
    const std::string add = "tap " + icon(kMaterial) + "#1; ";
    play("tap forge; tap ui_strengthen_btn; picture empty; tap " + icon(shoes.id));
    play("shows str_no_longer_reinforced; wait 4; tap " + icon(cloth.id));
    // Two units go in and the third is turned away, since the piece would already be full.
    play("tap strengthen; shows str_put_material; " + add + add + add + "shows str_no_more_materialcount");
    // Takes one of the two units back, so that the first feeding stops one point short.
    play("wait 4; picture feeding; tap material_board0");
    refuse(Requests::kInfuse);
    play("tap strengthen");
    mendServer();
    // The unit left on the board is fed first and 1 is still missing; another one fills the piece.
    // So 2 of the 7 are used, and the refused try has cost none.
    play("tap strengthen; shows 1 more experience; " + add + "tap strengthen; shows str_ready_to_strengthen");
    EXPECT_EQ(held(kMaterial), 5);

    play("picture fed; shows ui_lock; tap strengthen; shows str_strengthen_stone_no_enough");
    // Adds the missing stone while the page is open; the page must take notice without being
    // opened again.
    changePlayer([](Player& player) { ++player.bag.items[kStone]; });
    refuse(Requests::kStrengthen);
    play("tap strengthen; tap ok; shows ui_lock");
    mendServer();
    play("tap strengthen; tap ok; shows is now Noble; lacks ui_lock");
    // Index 1 is the cloth, as the shoes were given first.
    EXPECT_EQ(player().bag.pieces[1].quality, 1);
    EXPECT_EQ(player().finance.coin, 0);
    EXPECT_EQ(held(kStone), 0);
}

TEST_F(WorkshopTest, TakesAPieceApartOnceAndCelebratesThatOne) {
    start({.width = 1024, .height = 768});
    const EquipLooksConfig& cloth = recipe(HeroItemUIType::el_cloth);
    const EquipLooksConfig& shoes = recipe(HeroItemUIType::el_shoe);
    changePlayer([&](Player& player) {
        player.bag = {};
        givePiece(player, cloth, 2);
        givePiece(player, shoes, 0);
    });
    // The yield for the cloth at quality 2 alone; the shoes are taken apart only after this number
    // has been checked.
    const int stones = cloth.getBreakEngStoneNum(2);
    play("tap forge; tap ui_equip_decompose_btn; tap equip_quality_fabulous; picture apart");
    refuse(Requests::kTakeApart);
    play("tap sureBtn; shows Fabulous " + UIHelper::getItemName(cloth.id) + "; tap cancel");
    play("tap sureBtn; tap ok; tap ok");
    mendServer();

    // While the reply is on its way another tap on the button must not ask again, and choosing the
    // shoes must not change which piece is celebrated.
    delay(Requests::kTakeApart, 3);
    play("tap sureBtn; tap ok; tap sureBtn; lacks str_confirm_the_decomposition; tap " + icon(shoes.id));
    play("wait 2; shows str_decompose_success; shows X " + std::to_string(stones) + "; picture yield");
    // The refused request counts as sent too, so one refused and one delayed make two.
    EXPECT_EQ(sent(Requests::kTakeApart).size(), 2U);
    EXPECT_EQ(held(kStone), stones);

    mendServer();
    play("tap sureBtn; tap ok; lacks text_btn");
    EXPECT_TRUE(player().bag.pieces.empty());
}

TEST_F(WorkshopTest, TakesApartWhatItHasAskedAboutWhenAnotherFingerIsLifted) {
    start();
    const EquipLooksConfig& cloth = recipe(HeroItemUIType::el_cloth);
    const EquipLooksConfig& shoes = recipe(HeroItemUIType::el_shoe);
    changePlayer([&](Player& player) {
        player.bag = {};
        givePiece(player, cloth, 0);
        givePiece(player, shoes, 0);
    });
    play("tap forge; tap ui_equip_decompose_btn; tap " + icon(cloth.id));
    engine::InputQueue& input = engine::Director::shared().getInput();
    // Found before the question opens, while the shoes can still be reached. The second finger
    // goes down there now and is lifted only when the question about the cloth is up.
    const engine::Point other = driver().locate(icon(shoes.id));
    input.fingerDown(1, other);
    play("tap sureBtn; shows str_confirm_the_decomposition");
    input.fingerUp(1, other);
    // Lifting the finger would normally choose the shoes; ok must still take the cloth apart.
    play("tap ok");
    ASSERT_EQ(player().bag.pieces.size(), 1U);
    EXPECT_EQ(player().bag.pieces[0].look, shoes.id);
}

TEST_F(WorkshopTest, TakesDiamondsOnceWhenCoinsRunOut) {
    start();
    const EquipLooksConfig& shoes = recipe(HeroItemUIType::el_shoe);
    changePlayer([&](Player& player) {
        player.hero.worn.clear();
        player.bag = {.items = shoes.materials};
        // Stones and experience suffice, so the coins are all that is missing and diamonds must
        // pay for them.
        player.bag.items[kStone] = 99;
        givePiece(player, shoes, 0).exp = shoes.strengthenExps[0];
        player.finance = {.coin = 0, .zeus = 3000};
    });
    play("tap forge; tap " + icon(shoes.id) + "; tap sureBtn; tap ok; shows str_want_use_diamond_instead");
    // The second tap comes before the first has been dealt with, and yet must not pay twice.
    tapTwice("ok");
    EXPECT_EQ(sent(Requests::kForge).size(), 1U);
    // With no coins at all the whole price is converted, and the rest is the starting point for
    // the strengthening below.
    const int left = 3000 - ItemConfigs::convertToZeus(shoes.identifyCoin);
    EXPECT_EQ(player().finance.zeus, left);

    play("wait 5; tap ui_strengthen_btn; tap strengthen; lacks confirmbox");
    play("tap upgrade_btn; tap strengthen; tap ok; picture diamonds");
    tapTwice("ok");
    EXPECT_EQ(sent(Requests::kStrengthen).size(), 1U);
    EXPECT_EQ(player().finance.zeus, left - ItemConfigs::convertToZeus(shoes.getStrengthenCost(0)));
}

TEST_F(WorkshopTest, OffersNoPieceOnceMoreThatWasTakenApartWithoutAReply) {
    start();
    const std::string cloth = icon(recipe(HeroItemUIType::el_cloth).id);
    const std::string shoes = icon(recipe(HeroItemUIType::el_shoe).id);
    changePlayer([&](Player& player) {
        player.bag = {};
        givePiece(player, recipe(HeroItemUIType::el_cloth), 0);
        givePiece(player, recipe(HeroItemUIType::el_shoe), 0);
    });
    // The server does take the cloth apart; it is the reply that never arrives, so the game still
    // lists a piece that is gone.
    drop(Requests::kTakeApart);
    play("tap forge; tap ui_equip_decompose_btn; tap " + cloth + "; tap sureBtn; tap ok; wait 20");
    mendServer();
    // After the message the game has to catch up with the record: the cloth disappears, and
    // nothing is put on the bench in its place.
    play("picture lost; tap ok; wait 2; lacks " + cloth + "; shows " + shoes);
    EXPECT_EQ(player().bag.pieces.size(), 1U);
    play("lacks text_btn; tap " + shoes + "; shows text_btn");
}

TEST_F(WorkshopTest, ShowsWhatComesToTheBenchByItselfAndLeavesAClearedBenchAlone) {
    start();
    const std::string weapon = icon(recipe(HeroItemUIType::el_weapon).id);
    const auto changeCoins = [this] { changePlayer([](Player& player) { ++player.finance.coin; }); };
    changePlayer([&](Player& player) {
        player.bag = {};
        givePiece(player, recipe(HeroItemUIType::el_weapon), 3);
        // Two dozen helmets make the list long enough for the weapon to be scrolled out of view.
        for (int i = 0; i < 24; ++i)
            givePiece(player, recipe(HeroItemUIType::el_helmet), 0);
    });
    play("tap forge; tap ui_equip_decompose_btn; drag 670,130 to 670,500; wait 3; lacks " + weapon + "#2");
    // Takes a helmet apart. The weapon then comes to the bench by itself, and the list must scroll
    // to it, which makes two icons; 25 pieces less one are 24.
    play("tap 670,230; tap sureBtn; tap ok; picture next");
    EXPECT_EQ(count(weapon), 2) << "on the bench and in the list";
    EXPECT_EQ(player().bag.pieces.size(), 24U);

    play("drag 670,130 to 670,500; wait 3");
    changeCoins();
    // The weapon stays on the bench, but the list was scrolled away by hand and news must not pull
    // it back, so one icon is left.
    EXPECT_EQ(count(weapon), 1) << "the list has stayed where it was";
    play("tap waiting_equip; lacks text_btn");
    // The player has cleared the bench himself; news leaves it empty, and only entering the page
    // again fills it.
    changeCoins();
    play("lacks text_btn; tap ui_strengthen_btn; tap ui_equip_decompose_btn; shows text_btn");
}

TEST_F(WorkshopTest, KeepsTheChosenMaterialsWhenTheBagChanges) {
    start();
    const EquipLooksConfig& cloth = recipe(HeroItemUIType::el_cloth);
    changePlayer([&](Player& player) {
        player.hero.worn.clear();
        player.bag = {.items = {{kMaterial, 7}}};
        givePiece(player, cloth, 0);
    });
    play("tap forge; tap ui_strengthen_btn; tap " + icon(cloth.id) + "; tap " + icon(kMaterial) + "#1");
    play("tap " + icon(kMaterial) + "#1");
    changePlayer([](Player& player) { player.bag.items[kMaterial] = 9; });
    play("picture more; tap strengthen");
    // The two chosen units are fed out of 9. Had the change of the bag cleared the choice, 9 would
    // be left.
    EXPECT_EQ(held(kMaterial), 7);

    changePlayer([](Player& player) { player.bag.pieces.clear(); });
    play("shows str_choose_equipment; lacks " + icon(cloth.id));
}

TEST_F(WorkshopTest, ListsTheStoreFirstAndOnlyPlacesThatOneCanGoTo) {
    using Source = RewardSourceType;
    constexpr int kCollected = 14500;
    start();
    // Empties the table, so that the lists below depend on the entries made here alone.
    BattleConfigs::sharedConfigs()->rewardSources.clear();
    EXPECT_EQ(OriginData::listFor(kCollected), std::vector{OriginData()});
    sourcesOf(kCollected) = {{&Source::rs_map2, {1}}};
    // The store, which a default OriginData stands for, was only the last resort for this item:
    // with a source of its own it is no longer listed.
    EXPECT_EQ(OriginData::listFor(kCollected), (std::vector<OriginData>{{&Source::rs_map2, 1}}));
    sourcesOf(kStone) = {{&Source::rs_worldboss, {0}}};
    // A source that cannot be visited is left out, and the store does not step in for the stone.
    EXPECT_TRUE(OriginData::listFor(kStone).empty());
    // Entered out of order on purpose: the list must begin with the store, give each map number a
    // line of its own, put 3 before 7 and end with the wonder.
    sourcesOf(kMaterial) = {{&Source::rs_wonder, {2}}, {&Source::rs_map, {7, 3}}};
    EXPECT_EQ(
        OriginData::listFor(kMaterial),
        (std::vector<OriginData>{{}, {&Source::rs_map, 3}, {&Source::rs_map, 7}, {&Source::rs_wonder, 2}}));
}

TEST_F(WorkshopTest, LeadsToTheStoreAndToAnOpenMap) {
    start();
    play("tap forge; tap equip_icon#1; tap materialboard#1; picture sources; tap material_origin_item#1");
    // Going to the store must close both the list of sources and the forge below it.
    EXPECT_FALSE(hasOpened("EquipFrogeDecompose"));
    EXPECT_FALSE(hasOpened("MaterialOrigin"));
    EXPECT_TRUE(hasOpened("StoreDialog"));

    sourcesOf(kMaterial) = {{&RewardSourceType::rs_map, {1}}, {&RewardSourceType::rs_map2, {23}}};
    openMaterialOrigin(kMaterial);
    settle();
    refuse(Requests::kEnterMap);
    play("picture closed; tap str_uncivilized; tap material_origin_item#2");
    mendServer();
    play("tap material_origin_item#2");
    EXPECT_EQ(sent(Requests::kEnterMap).size(), 2U);
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kMap);
}

TEST_F(WorkshopTest, LeadsNeitherToABurningStoreNorTooEarlyToTheMysteryLand) {
    start();
    // Kept so that the player can be put back to a level at which the mystery land is open.
    const int level = player().base.level;
    changePlayer([](Player& player) {
        player.base.level = 6;
        player.base.burning = {"store"};
    });
    play("tap ui_button_confirm");
    sourcesOf(kMaterial) = {{&RewardSourceType::rs_wonder, {2}}};
    openMaterialOrigin(kMaterial);
    settle();
    play("tap material_origin_item#1; shows First put out the fire; picture burning");
    // Waits for the message about the fire to go before it looks for the next one.
    play("wait 5; tap ui_mystery_fight; shows The mystery land opens at level");

    changePlayer([&](Player& player) { player.base.level = level; });
    play("tap ui_button_confirm; tap ui_mystery_fight; picture land; shows ui_backcamp");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kMystery);
}

TEST_F(WorkshopTest, KeepsABeginnerAtForging) {
    start({.language = "cn"});
    play("tap forge; picture recipes_cn; tap equip_icon#1; picture recipe_cn; tap materialboard#1");
    play("picture sources_cn; tap ui_closebtn; tap ui_equip_decompose_btn; picture apart_cn");
    play("tap ui_strengthen_btn; tap ui_weared_equipment#1; picture feeding_cn");
    changePlayer([](Player& player) { player.base.level = 6; });
    // At level 6 the page may be looked at and lists the pieces, but names level 8 as the one that
    // opens it.
    play(
        "tap ui_button_confirm; tap ui_equip_decompose_btn; shows 8级开放; shows equiplist; lacks "
        "decompose_arrow");
}

TEST_F(WorkshopTest, TeachesForging) {
    start({.player = "130"});
    play("follow 140; follow");
    EXPECT_EQ(player().bag.pieces.size(), 1U);
    EXPECT_FALSE(hasOpened("EquipFrogeDecompose"));
}

TEST_F(WorkshopTest, TeachesStrengtheningAlsoAfterANewLogin) {
    // Two ways into the same lesson: one start lies before its opening and the other in the midst
    // of it.
    for (const char* checkPoint : {"300+", "310"}) {
        start({.player = checkPoint});
        // A better weapon comes first in the list, but takes more material than there is.
        changePlayer([this](Player& player) { givePiece(player, recipe(HeroItemUIType::el_weapon), 1); });
        play("follow 320; follow");
        EXPECT_EQ(player().hero.worn.at("weapon").quality, 1) << checkPoint;
        // The better weapon was added last. Its experience still at 0 shows that the lesson has
        // fed the worn one.
        EXPECT_EQ(player().bag.pieces.back().exp, 0) << checkPoint;
        EXPECT_FALSE(hasOpened("EquipFrogeDecompose"));
    }
}

}  // namespace
