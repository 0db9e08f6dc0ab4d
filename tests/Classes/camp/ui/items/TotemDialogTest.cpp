/*
 * Tests placing and removing totems at the gate: a totem moves from the bag into one of three
 * places and back. Both requests are refused once first, which must leave totem and button as they
 * were, and then the record is compared.
 */
#include "Classes/configs/ClassType.h"
#include "net/Requests.h"
#include "server/rules/Purse.h"
#include "tests/Classes/camp/ui/items/ItemPageTest.h"

namespace {

class TotemDialogTest : public ItemPageTest {};

TEST_F(TotemDialogTest, ATotemTakesTheFreePlaceAndComesBackIntoTheBag) {
    const int attack = ClassType::at_totem1.id;
    const int armour = ClassType::df_totem2.id;
    const int life = ClassType::hp_totem3.id;
    start();
    changePlayer([&](Player& player) {
        // The 0 marks the free place, in the middle, so the new totem must fill the gap and not go
        // to the end.
        player.army.totems = {attack, 0, armour};
        player.bag = {.items = {{life, 2}, {ClassType::wall_totem1.id, 1}}};
    });
    play("tap gate; tap ui_button_totem; shows str_unload_totem; picture open");

    tapItem(life);
    refuse(Requests::kSetTotem);
    play("picture owned; tap str_load_totem; shows [324/300]");
    mendServer();
    play("tap str_load_totem; shows str_toast_totem_load_succ");
    EXPECT_EQ(player().army.totems, (std::vector{attack, life, armour}));

    // One of the two is left in the bag, but now all three places are taken, so it can be viewed
    // and not loaded.
    tapItem(life);
    play("wait 5; shows str_toast_totem_load_full; lacks str_load_totem; picture full; tap back_btn");
    refuse(Requests::kRemoveTotem);
    play("tap icon_3; tap str_unload_totem; tap ok");
    mendServer();
    play("tap str_unload_totem; shows str_toast_totem_unload_succ");
    EXPECT_EQ(player().army.totems, (std::vector{attack, life, 0}));
    EXPECT_EQ(itemCount(player(), armour), 1);
    // The remaining life totem, the wall totem and the armour totem that has come back.
    EXPECT_EQ(grid().getDataSize(), 3);
    play("wait 5; tap closeBtn; picture field");
}

TEST_F(TotemDialogTest, TheLessonComesThroughARefusalAndLeadsBackToTheCamp) {
    start({.player = "340", .language = "cn"});
    followThroughRefusal(Requests::kSetTotem, 350);
    EXPECT_EQ(player().army.totems.at(0), ClassType::at_totem1.id);
    play("picture loaded; follow; follow; wait 3; shows hud_bag");
}

}  // namespace
