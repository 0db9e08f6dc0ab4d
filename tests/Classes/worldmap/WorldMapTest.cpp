/*
 * Plays the world map: turning its pages, switching to the elite maps, entering a map, and what it
 * shows when the player's progress changes meanwhile. Progress is set at the server with
 * changePlayer(), which lets the game fetch it before the next steps look at flags and texts. The
 * tests of entering refuse the command first and then mend the server, to see that a second try
 * works.
 */
#include "assets/catalogue.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/testing/RecordingAudio.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class WorldMapTest : public ScreenTest {
protected:
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    // The map file that the game has noted, or an empty string when there is none.
    static std::string mapFile() {
        return SharedMapManager::sharedManager().getValue(SPara::kTmxName, "").value<std::string>();
    }
};

TEST_F(WorldMapTest, TurnsItsPagesAsFarAsMapsAreOpenAndLeadsBackToTheCamp) {
    start();
    changePlayer([](Player& player) {
        player.maps = {.normal = {.open = {0, 1, 2, 3, 4}, .done = {0, 1, 2, 3}, .unseen = {4}},
                       .elite = {.open = {0}, .unseen = {0}}};
    });
    play("tap hud_map; shows Meadow; picture first");
    // Maps 0 to 3 are done, one flag for each. On the first page there is a single arrow, as
    // nothing lies to its left.
    EXPECT_EQ(count("worldmap_flag_done"), 4);
    EXPECT_EQ(count("worldmap_arrow"), 1);

    play("tap rightarrow; shows Snowfield; shows worldmap_new_node; picture second");
    EXPECT_EQ(count("worldmap_flag_closed"), 3);
    // No further page is open, so a second tap on the arrow stays on this one.
    play("tap rightarrow; shows Snowfield");
    // On this page the button brings only a text and no elite flags; on the first page, further
    // down, the same button does switch to them.
    play("tap str_elite; shows The elite maps of Meadow; lacks worldmap_flag_closed_elite");
    play("tap flag_of_map_5; shows First beat everybody");
    // A touch that starts on the open map 4 but ends elsewhere is a drag and must not open its
    // description.
    play("drag flag_of_map_4 to flag_of_map_5; lacks str_enter");

    play("tap leftarrow; tap str_elite; shows worldmap_flag_new_elite; picture elite");
    play("tap flag_of_map_0; shows The way out of the valley; picture description; tap closeBtn");
    play("tap closebtn");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(WorldMapTest, FollowsTheProgressThatComesWhileItIsOpen) {
    start({.player = "280"});
    play("tap hud_map; shows worldmap_flag_new");
    // Map 2 becomes done while the screen is open, and the flag has to go without the screen being
    // entered again.
    changePlayer([](Player& player) { player.maps.normal.done = {0, 1, 2}; });
    play("wait 1; lacks worldmap_flag_new");
}

TEST_F(WorldMapTest, HasTheSameMusicWhenTheGameComesBackFromTheBackground) {
    start({.player = "novice"});
    play("scene world_map; away 3");
    // Compares with the load path of the sound, which is what the recording audio is given to
    // play.
    EXPECT_EQ(audio().music, sound_forest_back.loadPath);
    play("scene mystery; away 3");
    EXPECT_EQ(audio().music, "") << "the mystery land is silent";
}

TEST_F(WorldMapTest, EntersAMapAfterARefusalThatHasChangedNothing) {
    start({.language = "cn", .width = 1136});
    play("tap hud_map; picture cn; tap flag_of_map_23; shows str_uncivilized");
    play("tap flag_of_map_20; drag 780,238 to 380,238; shows treasure_box_close; picture description_cn");
    play("tap treasure_box_close; shows str_map_treasure_desc");

    refuse(Requests::kEnterMap);
    // Noted before the attempt, because an earlier map may already be set; the refusal must leave
    // exactly that value.
    const std::string before = mapFile();
    play("tap str_enter; shows [320/300]");
    EXPECT_EQ(mapFile(), before);
    mendServer();
    play("tap str_enter");
    EXPECT_EQ(scene(), SceneManager::kMap);
    EXPECT_EQ(mapFile(), "maplevel1020.tmx");
}

TEST_F(WorldMapTest, TheTutorialLeadsToTheFirstMapAlsoAfterARefusal) {
    start({.player = "240", .width = 1024, .height = 768});
    play("follow; wait 1; picture flag; follow; picture enter");
    refuse(Requests::kEnterMap);
    // This step of the lesson is refused; after the mending the tutorial has to lead on to the map
    // from there.
    play("follow");
    mendServer();
    play("follow 250");
    EXPECT_EQ(scene(), SceneManager::kMap);
    EXPECT_EQ(player().maps.normal.current.id, 0);
}

}  // namespace
