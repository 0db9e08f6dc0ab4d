/*
 * Opens the board that stands between the hero and a fight on the map, and checks its buttons for
 * fighting, for sweeping and for buying more chances. The player's energy, money and used fights
 * are changed on the server's side, after which the map is entered again where the board must know
 * of them. Refused and lost requests check that the count on the board follows what the server has
 * really done.
 */
#include "Classes/configs/MapItemType.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/utils/SceneManager.h"
#include "net/Requests.h"
#include "server/rules/Expedition.h"
#include "tests/Classes/map/MapTest.h"

namespace {

class EnemyBoardTest : public MapTest {
protected:
    // Three tiles away the visit still includes a short walk, and the script goes on only when the
    // line-up is shown. The type's name doubles as the word for it in the script.
    MapItemForHeroAction& openBoardOf(const MapItemType& type) {
        MapItemForHeroAction& enemy = *objects(type).front();
        putHeroNear(enemy, {-3, 0});
        play("visit " + type.name + "; shows str_enemy_lineup");
        return enemy;
    }
};

TEST_F(EnemyBoardTest, SendsTheHeroIntoTheFightOnceHeHasTheEnergy) {
    startOn(0);
    changePlayer([](Player& player) { player.hero.energy = 0; });
    openBoardOf(MapItemType::creep);
    // The creep still stands, so sweeping only brings up a hint.
    play("picture creep; tap str_sweep; shows str_sweep_tips");
    play("tap str_tofight; shows str_energy_insufficient; picture tired");
    play("tap str_fill_up_now; tap ui_button_confirm");
    // Neither the attempt without energy nor filling it up may start the fight; that takes another
    // tap.
    EXPECT_TRUE(sent(Requests::kShowMapEnemy).empty());

    play("tap str_tofight; wait 4");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kFight);
}

TEST_F(EnemyBoardTest, SweepsUntilTheChancesAreUsedUpAndThenSellsMore) {
    start({.language = "cn"});
    enterAnew(0, kBeaten);
    const int creep = objects(MapItemType::creep).front()->getID();
    changePlayer([=](Player& player) {
        // Lifts the creep from the 2 that enterAnew has set to 3, so that it can be swept. The
        // script then enters the map again to bring the change to the game.
        Expedition(player).setState(creep, 3);
        player.hero.energy = 100;
    });
    play("map 0");
    openBoardOf(MapItemType::creep);
    const int most = MapPvEData::instance().getCreepInfo(creep)->getFightMax();
    const std::string all = std::to_string(most) + "/" + std::to_string(most);

    // A refused sweep must not cost a chance on the board.
    refuse(Requests::kSweep);
    play("tap str_sweep; tap ui_button_confirm");
    EXPECT_EQ(textOf("chance_count"), all);
    mendServer();
    // One sweep uses one chance, so as many taps as there are chances end at 0.
    for (int i = 0; i < most; ++i)
        play("tap str_sweep");
    play("picture swept");
    EXPECT_EQ(textOf("chance_count"), "0/" + std::to_string(most));

    // First 10 are too few for the purchase, then 500 are enough. A refusal in between must leave
    // the count at 0, and only the purchase that succeeds fills it and takes the money.
    changePlayer([](Player& player) { player.finance.zeus = 10; });
    play("tap str_sweep; shows str_ERR_314");
    changePlayer([](Player& player) { player.finance.zeus = 500; });
    refuse(Requests::kBuyMapFights);
    play("tap str_sweep; tap ui_button_confirm; shows str_notify; tap ui_button_confirm");
    EXPECT_EQ(textOf("chance_count"), "0/" + std::to_string(most));
    mendServer();
    play("tap str_sweep; tap ui_button_confirm");
    EXPECT_EQ(textOf("chance_count"), all);
    EXPECT_LT(player().finance.zeus, 500);
}

TEST_F(EnemyBoardTest, ShowsTheChancesThatWereBoughtAlthoughTheReplyWasLost) {
    startOn(0, kBeaten);
    const int creep = objects(MapItemType::creep).front()->getID();
    const int most = MapPvEData::instance().getCreepInfo(creep)->getFightMax();
    changePlayer([=](Player& player) {
        Expedition expedition(player);
        expedition.setState(creep, 3);
        expedition.fightsToday(creep) = most;
    });
    play("map 0");
    openBoardOf(MapItemType::creep);
    // The server carries the purchase out and only the reply is missing. The game has to find that
    // out without sending the request again, or the player would pay twice.
    drop(Requests::kBuyMapFights);
    play("tap str_sweep; tap ui_button_confirm; wait 8; tap ui_button_confirm; wait 2");
    EXPECT_EQ(sent(Requests::kBuyMapFights).size(), 1U);
    EXPECT_EQ(textOf("chance_count"), std::to_string(most) + "/" + std::to_string(most));
}

TEST_F(EnemyBoardTest, HasAllChancesAgainWhenADayBegins) {
    startOn(0, kBeaten);
    const int creep = objects(MapItemType::creep).front()->getID();
    const int most = MapPvEData::instance().getCreepInfo(creep)->getFightMax();
    changePlayer([=](Player& player) { Expedition(player).fightsToday(creep) = most; });
    play("map 0");
    openBoardOf(MapItemType::creep);
    EXPECT_EQ(textOf("chance_count"), "0/" + std::to_string(most));
    // 90000 seconds are 25 hours, so a new day begins at whatever hour the test runs. The board
    // stays open meanwhile and has to renew its count by itself.
    play("wait 90000; wait 3");
    EXPECT_EQ(textOf("chance_count"), std::to_string(most) + "/" + std::to_string(most));
    play("tap str_tofight; wait 4");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kFight);
}

TEST_F(EnemyBoardTest, ATravellerCannotBeSwept) {
    // He counts as beaten, so the sweep is missing because of his kind and not because he still
    // stands.
    startOn(3, kBeaten);
    openBoardOf(MapItemType::npc_hero);
    play("shows str_npc_title; lacks str_sweep; picture traveller; tap closeBtn; lacks str_tofight");
    EXPECT_TRUE(hero().isStand());
}

}  // namespace
