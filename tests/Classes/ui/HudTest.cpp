/*
 * Checks the HUD by itself on a bare screen, and in the last test within the camp: folding
 * buttons, timers, counts, and the purchases that start from the resource bars. HudScreen passes
 * time and touches on to the HUD and records which buttons answered. The tests change the player's
 * record, play steps, and compare the texts on the screen with that record or with the requests
 * that were sent.
 */
#include "assets/catalogue.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/ResourcesBar.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/Classes/ui/OnEmptyScene.h"

namespace {

/// A main screen with nothing but the HUD.
class HudScreen : public MyWidgetLayer {
public:
    bool init() {
        MyWidgetLayer::init();
        hud = MainUI::create();
        addChild(hud);
        add(image_daily_task_btn, ScreenLayout::kLeftTop);
        add(image_achieve_btn, ScreenLayout::kLeftTop);
        add(image_camp_map, ScreenLayout::kRightTop);
        add(image_ui_maptask_complete, ScreenLayout::kRightTop);
        add(image_camp_pvp, ScreenLayout::kRightBottom);
        add(image_camp_mission, ScreenLayout::kRightBottom);
        add(image_ui_mapbag, ScreenLayout::kRightBottom, ScreenLayout::kHorizontal);
        add(image_camp_mail, ScreenLayout::kRightBottom, ScreenLayout::kHorizontal);
        scheduleUpdate();
        return true;
    }
    // The HUD gets its time and its touches through this screen, so without these four overrides
    // its timers would stand still and its buttons would not answer.
    void update(float seconds) override { hud->update(seconds); }
    bool ccTouchBegan(engine::Touch* touch, engine::Event*) override { return hud->ccTouchBegan(touch, {}); }
    void ccTouchMoved(engine::Touch* touch, engine::Event*) override { hud->ccTouchMoved(touch, {}); }
    void ccTouchEnded(engine::Touch* touch, engine::Event*) override { hud->ccTouchEnded(touch, {}); }

    MainUI* hud = nullptr;
    // The images of the buttons that answered, in the order of the taps. The tests compare
    // addresses, so these must be the catalogue's own objects and not copies.
    std::vector<const ImageData*> pressed;

private:
    // The callback keeps a reference to the image and runs long after this call, so the image must
    // outlive the screen. A temporary must not be passed.
    void add(const ImageData& image, ScreenLayout::LayoutPosition position,
             ScreenLayout::LayoutDirection direction = ScreenLayout::kVertical) {
        hud->addButton(CCScaleButton::create(image, [this, &image] { pressed.push_back(&image); }), position,
                       direction);
    }
};

class HudTest : public OnEmptyScene {
protected:
    // Loads the face of the player's hero before the screen is made, so that the picture is there
    // when the HUD is built.
    HudScreen& open(const Start& how = {}) {
        start(how);
        ResourceDataHelper::loadHeroFace("faces", DataManager::SharedManager().getHeroType()->toUnitType());
        ResourceLoader::sharedLoader()->loadGroup("faces");
        return *show(engine::make<HudScreen>());
    }
};

TEST_F(HudTest, ButtonsAnswerOnlyWhileUnfoldedAndOnlyToATap) {
    HudScreen& screen = open({.width = 1136});
    EXPECT_FALSE(shows("ui_mapbag"));
    // The drag begins on one button and ends on another and must press neither, which is why just
    // the two tapped buttons are expected below.
    play(
        "tap ui_circle_board; wait 1; picture open; tap ui_mapbag; drag camp_mail to ui_mapbag; tap "
        "camp_map");
    EXPECT_EQ(screen.pressed, (std::vector<const ImageData*>{&image_ui_mapbag, &image_camp_map}));

    screen.hud->setScale(0.2f);
    settle();
    EXPECT_FALSE(shows("ui_mapbag") || shows("achieve_btn"));
    screen.hud->setScale(1);
    // Unfolds the buttons at once, so the tap needs no wait as it did after ui_circle_board.
    screen.hud->showMoreRB_NoAction();
    play("tap achieve_btn");
    EXPECT_EQ(screen.pressed.back(), &image_achieve_btn);
}

TEST_F(HudTest, ANewButtonTakesThePlaceThatAnotherHasLeft) {
    MainUI& hud = *open().hud;
    // Measured before the button goes, since afterwards there is nothing left to measure.
    const engine::Rect place = rectOf("ui_maptask_complete");
    hud.getRTButtonVertical().back()->removeFromParent();
    hud.deleteRTBtn(1);
    hud.deleteRTBtn(1);
    hud.addButton(CCScaleButton::create(image_ui_maptask_acceptable), ScreenLayout::kRightTop,
                  ScreenLayout::kVertical);
    settle();
    EXPECT_EQ(rectOf("ui_maptask_acceptable"), place);
}

TEST_F(HudTest, TimersRunAndAScreenCanHoldTheCounts) {
    HudScreen& screen = open({.language = "cn", .width = 1024, .height = 768});
    screen.hud->showMoreRB_NoAction();
    EXPECT_FALSE(shows("+1 in") || shows("ui_pvp_shield") || shows("ui_item_vip"));
    changePlayer([](Player& player) {
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds. The step looks for 01:02:0 without the
        // last digit, so a few seconds may pass; ten seconds later about 01:01:55 is left, which
        // 01:01:5 matches.
        player.base.shieldEnd = player.base.vipEnd = player.now + 3725;
        // Half of the way from the present experience to the next level, so the bar is neither
        // empty nor full in the picture.
        player.base.exp += (expOfLevel(player.base.level + 1) - player.base.exp) / 2;
        player.hero.energy = 3;
        player.hero.energyTime = player.now;
        player.finance.ruby = 4321;
    });
    play("shows 01:02:0; shows +1 in; shows ui_item_vip; shows 4321; picture all; wait 10; shows 01:01:5");
    changePlayer([](Player& player) { player.base.vipEnd = player.now + 3; });
    play("shows ui_item_vip; wait 5; lacks ui_item_vip");

    // With this value false the HUD keeps its old counts: the ruby text stays at 4321 although the
    // record says 77.
    SharedMapManager::sharedManager().putValue(MyProtocal::kResUISyncData, false);
    changePlayer([](Player& player) { player.finance.ruby = 77; });
    EXPECT_EQ(textOf("rubyText"), "4321");
    // The bar is shown in addition to the HUD, so the same number has to be found twice.
    show(ResourcesBar::create());
    EXPECT_EQ(count(std::to_string(player().finance.zeus)), 2);
}

TEST_F(HudTest, ExchangesCoinsUntilTheTreasuryIsFullOrTheTraderGone) {
    open();
    // Leaves room for exactly 70 coins. An exchange brings coin_ex_coins, so the warning has to
    // name coin_ex_coins - 70 as the part that does not fit.
    changePlayer([](Player& player) { player.finance.coin += coinRoom(player) - 70; });
    play("drag coin_bg to energy_bg");
    EXPECT_FALSE(shows("confirmbox"));

    play("tap coin_bg; picture exchange; tap ok");
    EXPECT_TRUE(shows(std::to_string(ParamsConfig::coin_ex_coins - 70) + " coins do not fit"));
    play("tap cancel");
    EXPECT_TRUE(sent(Requests::kBuyCoins).empty());
    // The first ok accepts the exchange and the second the loss of the surplus. The treasury is
    // full after that, so the next tap gets the notice about the limit instead of a question.
    play("tap coin_bg; tap ok; tap ok; tap coin_bg; shows str_coin_on_limit");
    EXPECT_EQ(textOf("coinText"), std::to_string(player().finance.coin));

    // The treasury is emptied so that only the number of purchases can stop the next exchange.
    changePlayer([](Player& player) {
        player.finance.coin = 0;
        player.finance.coinPurchases = ParamsConfig::coin_ex_times;
    });
    play("tap coin_bg; shows str_businessman_gone");
    EXPECT_EQ(count("ui_resource_add"), 4);
    // Of the whole test a single exchange was sent: neither the cancelled one nor the two that
    // were turned down on the screen may add to it.
    EXPECT_EQ(sent(Requests::kBuyCoins).size(), 1U);
}

TEST_F(HudTest, BuysEnergyAndRoomAndComesThroughARefusal) {
    open();
    changePlayer([](Player& player) { player.finance.zeus = 5000; });
    const int energy = player().hero.energy;
    // The refusal has to end in a notice that can be closed, after which the same purchase must
    // succeed.
    refuse(Requests::kBuyEnergy);
    play("tap energy_bg; tap ok; shows str_notify; tap ok");
    mendServer();
    play("tap energy_bg; tap ok; shows Bought: Energy");
    EXPECT_GT(player().hero.energy, energy);
    EXPECT_TRUE(textOf("energyText").starts_with(std::to_string(player().hero.energy) + "/"));

    const std::string people = textOf("populationText");
    play("tap population_bg; tap ok; shows Bought: Population");
    EXPECT_NE(textOf("populationText"), people);

    // As many purchases as there are steps, so no step is left for another one.
    changePlayer([](Player& player) {
        player.hero.energyPurchases =
            static_cast<int>(BuyExtendedConfig::sharedConfigs()->getEngSteps().size());
    });
    play("tap energy_bg; shows str_refills_tip_2");
}

TEST_F(HudTest, InTheCampNothingIsBoughtMeanwhileAndALostReplyFreesTheScreen) {
    ScreenTest::start({.width = 1024, .height = 768});
    // The late reply leaves time for a second tap, which must neither open a question nor send
    // another request.
    delay(Requests::kBuyEnergy, 2);
    play("tap ui_item_106; tap ok; tap ui_item_106; lacks confirmbox; picture waiting; shows Bought: Energy");
    EXPECT_EQ(sent(Requests::kBuyEnergy).size(), 1U);

    // Here the reply never comes. The notice has to appear without any word of a purchase, and the
    // last tap proves that the screen takes touches again.
    drop(Requests::kBuyRoom);
    play("tap ui_symbol_population; tap ok; wait 60; picture lost; shows str_notify; lacks Bought; tap ok");
    mendServer();
    play("tap ui_item_107; shows ui_closebtn");
}

}  // namespace
