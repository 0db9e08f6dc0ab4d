/*
 * Buys from each tab of the store and compares the purse, the belongings and the requests on the
 * server. buy() taps the sell button and confirms, and giveZeus() sets the diamonds beforehand.
 * The store can be opened by the shop button or by StoreDialog::show() on a chosen tab. Refusals,
 * late and lost answers are laid over the purchases to see that nothing is sold twice or paid for
 * in vain, and the tutorial's purchase is played as well.
 */
#include "Classes/camp/ui/store/GiftSaleBuyDialog.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/GiftDatas.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "driver/Driver.h"
#include "driver/View.h"
#include "engine/stage/Node.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/ScreenTest.h"

#include <algorithm>

namespace {

class StoreDialogTest : public ScreenTest {
protected:
    void buy() { play("tap sell_btn; tap ok"); }
    void giveZeus(int zeus) {
        changePlayer([=](Player& player) { player.finance.zeus = zeus; });
    }
};

TEST_F(StoreDialogTest, SellsEquipmentOnceAndComesThroughARefusal) {
    start();
    // Without diamonds the purchase leads to the top-up instead, and no request may go out.
    giveZeus(0);
    play("tap shop; shows str_equip; picture equipment");
    buy();
    play("shows str_confirm_to_buy_diamond; tap ok; shows str_diamond_buying; tap closeBtn");
    EXPECT_TRUE(sent(Requests::kBuyEquipment).empty());

    giveZeus(5000);
    const std::size_t pieces = player().bag.pieces.size();
    refuse(Requests::kBuyEquipment);
    buy();
    play("shows str_ERR_300");
    mendServer();

    delay(Requests::kBuyEquipment, 3);
    buy();
    // The sell button is tapped again while the answer is still on its way. The total of two
    // requests is the refused one and this one.
    driver().tap(driver().locate("sell_btn"));
    play("wait 3; lacks ok");
    EXPECT_EQ(sent(Requests::kBuyEquipment).size(), 2U);
    EXPECT_EQ(player().bag.pieces.size(), pieces + 1);

    // Neither changing the tab nor reopening the store asks for the equipment again.
    play("tap tab_material; tap tab_stequip; tap closeBtn; tap shop; shows str_buy");
    EXPECT_EQ(sent(Requests::kListEquipment).size(), 1U) << "the stock is kept";
}

TEST_F(StoreDialogTest, LeadsBackToTheTitleWhenItsStockIsRefused) {
    start();
    // Without its stock the store cannot go on, so the message leads to the title screen with its
    // play button.
    refuse(Requests::kListEquipment);
    play("tap shop; shows str_ERR_300; tap ok; wait 2; shows play");
}

TEST_F(StoreDialogTest, OpensOnTheMaterialThatWasAskedForAndSellsIt) {
    start();
    const int wanted = 11012;
    const int owned = itemCount(player(), wanted);
    // The wanted id must be stored before the dialog is made, as the dialog picks its material by
    // it.
    SharedMapManager::sharedManager().putValue(MyProtocal::kCurMaterialID, wanted);
    StoreDialog::show(StoreDialog::kMaterials);
    settle();
    EXPECT_EQ(textOf("text"), UIHelper::getItemName(wanted));

    // Going to another tab and back keeps the choice: the purchase below still asks for the wanted
    // id.
    play("picture materials; tap tab_skill; tap tab_material");
    buy();
    EXPECT_EQ(sent(Requests::kBuyItems).at(0)["id"].asInt(), wanted);
    EXPECT_EQ(itemCount(player(), wanted), owned + 1);
}

TEST_F(StoreDialogTest, SellsPropsAndTotemsForDiamondsWhenCoinsRunOut) {
    start({.width = 1136});
    changePlayer([](Player& player) { player.finance = {.coin = 3000, .zeus = 3000}; });
    play("tap shop; tap tab_sprop; shows str_prop; picture props");
    buy();
    play("shows Bought; wait 5");
    // Five drags bring the end of the list with the totems into view.
    for (int i = 0; i < 5; ++i)
        play("drag 780,130 to 780,520");
    play("wait 1; tap ui_item_10100; picture totems");
    buy();
    play("shows str_want_use_diamond_instead; tap ok");
    ASSERT_EQ(sent(Requests::kBuyItems).size(), 2U);
    // The price was in coins, but the request says diamonds after the player has agreed to the
    // exchange.
    EXPECT_EQ(sent(Requests::kBuyItems)[1]["t"], "zeus");
    // Dividing by 10 accepts any id from 10100 to 10109, so the totem's last digit is left open.
    EXPECT_EQ(sent(Requests::kBuyItems)[1]["id"].asInt() / 10, 1010);
}

TEST_F(StoreDialogTest, SellsEachSkillOnceAndNoneAboveThePlayersLevel) {
    start();
    changePlayer([](Player& player) {
        player.finance.zeus = 5000;
        // Skills below 1100 are forgotten and also taken out of their slots, so that no slot names
        // a skill that the player lacks. The store then has none to show as sold.
        std::erase_if(player.hero.skills.levels, [](const auto& skill) { return skill.first < 1100; });
        std::ranges::replace_if(
            player.hero.skillSlots, [](int id) { return id < 1100; }, 0);
    });
    play("tap shop; tap tab_skill; lacks ui_store_soldout_mask; picture skills");
    buy();
    play("wait 5; lacks str_buy; shows str_already_bought; picture learnt");
    EXPECT_EQ(count("ui_store_soldout_mask"), 1);
    const View view = View::look();
    // The frame of the selection has to lie above the mask of the sold skill, or the mask would
    // cover it.
    EXPECT_TRUE(
        view.find("ui_sel_yellow_big")->node->isDrawnAfter(*view.find("ui_store_soldout_mask")->node));
    EXPECT_TRUE(player().hero.skills.levels.contains(sent(Requests::kLearnSkill).at(0)["id"].asInt()));

    // At level 0 the skills are locked: a locked one tells its level and has no buy button.
    changePlayer([](Player& player) { player.base.level = 0; });
    restart();
    StoreDialog::show(StoreDialog::kSkills);
    play("wait 1; tap ui_lock; shows Opens at level; lacks str_buy; picture locked");
}

TEST_F(StoreDialogTest, SellsAGiftPackUpToItsLimit) {
    start();
    giveZeus(500);
    play("tap shop; tap ui_gift_icon; shows str_overflow_gift; picture packs");
    play("tap Smith's pack; shows Limit: 1 (1 left); picture pack");
    // Kept to see that the countdown goes on while the purchase is refused.
    const std::string countdown = textOf("time");
    refuse(Requests::kBuyPack);
    play("tap buyBtn; tap ok; shows str_ERR_300; tap ok; shows Limit: 1 (1 left)");
    EXPECT_NE(textOf("time"), countdown);
    mendServer();

    play("tap buyBtn; tap ok; shows str_sell_out; tap buyBtn; lacks ok");
    // The pack costs 80 and was paid once: 500 - 80 = 420. The refused attempt took nothing, and a
    // tap after the sale asks no question.
    EXPECT_EQ(player().finance.zeus, 420);
    play("tap closeBtn; tap Smith's pack; shows str_sell_out; shows Limit: 1 (0 left); picture sold_out");
    // 25 hours later the limit is renewed, also in the dialog that is still open.
    play("wait 90000; wait 2; shows Limit: 1 (1 left); lacks str_sell_out");

    EXPECT_EQ(GiftSaleBuyDialog::getTimeLeft(90000), "01d 01h 00min 00s");
    // 24 and a half hours are still written in hours, while the 25 hours above are split into a
    // day and an hour. A time that has run out counts as zero.
    EXPECT_EQ(GiftSaleBuyDialog::getTimeLeft(88200), "24h 30m 00s");
    EXPECT_EQ(GiftSaleBuyDialog::getTimeLeft(-5), "00h 00m 00s");
}

TEST_F(StoreDialogTest, HasTheTabOfGiftPacksOnlyWhileThereAreSome) {
    start({.language = "cn"});
    play("tap shop; picture equipment; tap tab_skill; picture skills");
    play("tap ui_gift_icon; tap x30; picture pack; tap closeBtn; tap closeBtn");

    // Empties the client's own gift data. The store is then asked for a tab that it does not have
    // and falls back to equipment.
    DataManager::SharedManager().getGiftDatas() = {};
    StoreDialog::show(StoreDialog::kGifts);
    play("wait 1; lacks ui_gift_icon; shows str_equip; shows str_buy");
}

TEST_F(StoreDialogTest, GivesThePupilHisWeaponWhetherTheStockComesEarlyOrLate) {
    for (const bool isLate : {false, true}) {
        start({.player = "220+"});
        const int zeus = player().finance.zeus;
        const std::size_t pieces = player().bag.pieces.size();
        // Set before the store is opened, so that the tutorial arrives there ahead of the stock.
        if (isLate) delay(Requests::kListEquipment, 2);
        // Follows the tutorial's steps up to the store; a failure ends the loop, which could
        // otherwise run for ever.
        while (!shows("str_equip") && !HasFailure())
            play("follow");
        play("wait 3; picture weapon; shows x0");
        if (isLate) {
            // The late round also has its purchase refused once, and the tutorial must let the
            // pupil try again.
            refuse(Requests::kBuyEquipment);
            while (sent(Requests::kBuyEquipment).empty() && !HasFailure())
                play("follow");
            mendServer();
        }
        play("follow 230; follow; lacks str_equip");
        EXPECT_TRUE(Tutorial::isShown());
        EXPECT_EQ(player().bag.pieces.size(), pieces + 1);
        // The weapon is shown for x0 and may cost no diamonds, even after the refusal.
        EXPECT_EQ(player().finance.zeus, zeus);
    }
}

TEST_F(StoreDialogTest, SellsSeveralAtOnceAndGoesOnAfterALostReply) {
    start();
    const int coin = player().finance.coin;
    // Two taps on plus raise the count from 1 to 3, and 3 at 60 coins each make 180.
    play("tap shop; tap tab_material; tap sell_btn; tap plus; tap plus; shows 180; tap ok");
    EXPECT_EQ(sent(Requests::kBuyItems).at(0)["count"], 3);
    EXPECT_EQ(player().finance.coin, coin - 180);

    // The server sells although the answer is lost, so this purchase is paid as well.
    drop(Requests::kBuyItems);
    buy();
    play("wait 6; shows str_notify; tap ok");
    mendServer();
    buy();
    EXPECT_EQ(sent(Requests::kBuyItems).size(), 3U);
    // The client's own count has to include the lost purchase: 180 + 60 + 60 = 300.
    EXPECT_EQ(DataManager::SharedManager().getCoin(), coin - 300);
}

}  // namespace
