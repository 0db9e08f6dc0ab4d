/*
 * Plays the game through the driver's text steps and checks what they hit, see and change. A test
 * calls start first, may lay nodes of its own on the screen with show, runs steps with play, and
 * then reads the nodes, the game's managers or the requests the server has got. Board serves as a
 * plain screen whose buttons keep a record of their taps. Steps that cannot be done end in a
 * StepError.
 */
#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "driver/Driver.h"
#include "driver/PreparedLogin.h"
#include "engine/controls/EditBox.h"
#include "engine/controls/Menu.h"
#include "engine/controls/ScrollView.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "login/AppChannel.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "skeleton/SkeletonFactory.h"
#include "tests/ScreenTest.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

/// Buttons that note their taps; the one called "Ask" sends a request.
class Board : public engine::Menu {
public:
    engine::MenuItem* add(const std::string& text, engine::Point place) {
        auto* button = engine::make<engine::MenuItem>(engine::Size{120, 50},
                                                      engine::MenuItem::Chosen(this, &Board::onTap));
        button->setPosition(place);
        // Counted before the button is added, so the tags run from 0 in the order of the calls and
        // tell in `tapped` which button was hit.
        button->setTag(static_cast<int>(getChildrenCount()));
        auto* label = engine::make<engine::Label>(text, "Arial", 20);
        label->setPosition({60, 25});
        button->addChild(label);
        addChild(button);
        if (text == "Ask") m_asker = button;
        return button;
    }

    std::vector<int> tapped;
    std::vector<int> failures;
    NetRequest request;

private:
    // Notes each tap, but sends nothing while the last request is still open. Two quick taps on
    // "Ask" therefore give two entries in `tapped` and one request.
    void onTap(engine::MenuItem* button) {
        tapped.push_back(button->getTag());
        if (button != m_asker || request.isOpen()) return;
        request = GameNet::instance().send(Requests::kFetchUserData, Json::objectValue, nullptr, false);
        request.onFailure({this, &Board::onFailure});
    }
    void onFailure(NetResponse* reply) { failures.push_back(reply->result); }

    engine::MenuItem* m_asker = nullptr;
};

class DriverTest : public ScreenTest {};

// The tags follow the order of the add calls: "Upgrade" is 0, the three rows are 2, 3 and 4, and
// the button with the picture is 7.
TEST_F(DriverTest, TapsWhatAPlayerWouldMean) {
    start();
    auto* board = engine::make<Board>();
    board->add("Upgrade", {100, 100});
    board->add("Upgrade all", {300, 100});
    board->add("Row", {300, 400});
    board->add("Row", {100, 300});
    board->add("Row", {100, 403});
    board->add(LOC_STR("str_confirm"), {500, 100});
    board->add("", {700, 100})->setNodeName("closeButton");
    engine::Sprite* picture = ResourceDataHelper::createSpirte(image_ui_item_piece);
    picture->setPosition({60, 25});
    board->add("", {700, 300})->addChild(picture);
    show(board);

    // A whole text wins over a part of one: "Upgrade" hits 0 although "Upgrade all" contains it,
    // while "all" finds 1 by its part. Equal texts are numbered from the top, so the rows at
    // heights 403, 400 and 300 are tags 4, 2 and 3, and a bare "Row" means "Row#1". Buttons are
    // also found by the key of their text, their node name, the name of their picture or a place.
    play(
        "tap Upgrade; tap all; tap Row; tap Row#1; tap Row#2; tap Row#3; tap str_confirm; tap closeButton;"
        "tap ui_item_piece; tap 300,100; lacks Row#4");
    EXPECT_THAT(board->tapped, ElementsAre(0, 1, 4, 4, 2, 3, 5, 6, 7, 1));
    EXPECT_EQ(count("Row"), 3);
    EXPECT_EQ(textOf("all"), "Upgrade all");
}

// The view shows 200 of the content's 600 units. At offset 0 the label at 260 is cut off, while
// the other three lie inside and differ only in being hidden or faded.
TEST_F(DriverTest, DoesNotSeeWhatIsHiddenFadedOrClippedAway) {
    start();
    auto* content = engine::make<engine::Node>();
    content->setContentSize({200, 600});
    const auto add = [&](const char* text, float y) {
        auto* label = engine::make<engine::Label>(text, "Arial", 20);
        label->setPosition({100, y});
        content->addChild(label);
        return label;
    };
    add("Seen", 150);
    add("Hidden", 100)->setVisible(false);
    add("Faded", 50)->setOpacity(0);
    add("Above", 260);
    show(engine::make<engine::ScrollView>(engine::Size{200, 200}, content))->setContentOffset({0, 0});

    play(
        "shows Seen; lacks Hidden; lacks Faded; lacks Above; drag Seen to 100,20; lacks Hidden; lacks Faded");
    // The content can be pulled down to 200 - 600 = -400 and no further. The drag from 150 to 20
    // covers 130 units, so it must have come past -100.
    EXPECT_GT(content->getPositionY(), -401);
    EXPECT_LT(content->getPositionY(), -100);
    // Caught by hand and not with EXPECT_THROW, because the text matters: it has to name the step
    // and tell what was on the screen instead.
    try {
        driver().play(Step::parse("tap Hidden").front());
        ADD_FAILURE() << "it was tapped";
    } catch (const StepError& error) {
        EXPECT_THAT(error.what(), HasSubstr("tap Hidden"));
        EXPECT_THAT(error.what(), HasSubstr("On the screen"));
    }
}

// The empty box is found by its placeholder. "Anna B" loses its last letter to the backspace and
// gains a K, and the return key ends the editing.
TEST_F(DriverTest, TypesIntoAnEditBox) {
    start();
    auto* box = engine::make<engine::EditBox>(engine::Size{300, 50}, nullptr);
    box->setPosition({480, 320});
    box->setPlaceholder("Your name");
    show(box);
    play("tap Your name; type Anna B; key backspace; type K; key return; shows Anna K");
    EXPECT_FALSE(box->isEditing());
}

// One request meets the faults in turn. Each fault is taken back with mendServer before the next
// is set, so that a result has a single cause.
TEST_F(DriverTest, LetsTheServerRefuseDelayAndDrop) {
    start();
    auto* board = engine::make<Board>();
    board->add("Ask", {100, 100});
    show(board);

    play("tap Ask");
    EXPECT_EQ(board->request.getResult(), 0);

    delay(Requests::kFetchUserData, 3);
    play("tap Ask; tap Ask");
    EXPECT_TRUE(board->request.isOpen());
    // One request is from the first play and one from the two taps here, since the second tap
    // finds the request open.
    EXPECT_EQ(sent(Requests::kFetchUserData).size(), 2U);
    play("wait 2");
    EXPECT_EQ(board->request.getResult(), 0);

    mendServer();
    refuse(Requests::kFetchUserData, -350);
    play("tap Ask");
    mendServer();
    drop(Requests::kFetchUserData);
    play("tap Ask; wait 6");
    // A refusal reaches the handler with the server's own number. A dropped request fails as well,
    // with a time-out, so the caller is not left waiting.
    EXPECT_THAT(board->failures, ElementsAre(-350, Error::TimeOut));
}

TEST_F(DriverTest, FindsTheWidgetsOfALayout) {
    start();
    // The first round closes the question with cancel and must leave the game where it was; only
    // the second, with ok, leads to the login.
    play("key back; shows str_notify; tap cancel; lacks str_notify; key back; tap ok");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
}

TEST_F(DriverTest, LetsAnHourPassAtOnceAndWaitsForTransitions) {
    start();
    const std::int64_t before = GameNet::instance().serverTime();
    play("wait 3600");
    // The steps take a little time of their own, so anything from 3600 to 3602 seconds is
    // accepted.
    EXPECT_NEAR(GameNet::instance().serverTime() - before, 3601, 1);
    EXPECT_EQ(sent(Requests::kFetchUserData).size(), 1U) << "the game's own timers have seen it";
    EXPECT_TRUE(sent(Requests::kLogIn).empty()) << "nothing has timed out";

    play("scene world_map");
    // Read right after play without a further wait, so the step itself has to last until the
    // transition is over.
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kWorldMap);
}

// restart keeps the writable folder and the player, whereas a second start stands for another
// device: the file is gone, and without a player the game begins at the login with no coins.
TEST_F(DriverTest, KeepsFilesAndPlayerThroughARestartButNotForAnotherDevice) {
    start({.language = "cn", .width = 1280});
    EXPECT_EQ(LOC_STR("str_notify"), "提示");
    EXPECT_EQ(engine::Director::shared().getWindowSize().width, 1280);
    changePlayer([](Player& player) { player.finance.coin = 77; });
    // The change is made to the server's player, yet the game's own data must show it at once.
    EXPECT_EQ(DataManager::SharedManager().getCoin(), 77);
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "mark", "here");

    restart();
    EXPECT_EQ(DataManager::SharedManager().getCoin(), 77);
    EXPECT_TRUE(FileUtil::isFileExist(FileUtil::getWritablePath() + "mark"));

    start({.player = ""});
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
    EXPECT_EQ(DataManager::SharedManager().getCoin(), 0);
    EXPECT_FALSE(FileUtil::isFileExist(FileUtil::getWritablePath() + "mark"));
}

TEST_F(DriverTest, LogsInThePreparedPlayerWhoIsAskedForWhoeverTheDeviceKnows) {
    start();
    AppChannel::sharedAppChannel()->logout();
    settle();
    // Made only after the logout, so the device has not met this player before; the returned name
    // is what the login is given.
    const std::string novice = preparePlayer(server(), "novice");
    logIn(driver(), novice);
    EXPECT_EQ(player().account.name, novice);
}

TEST_F(DriverTest, NoticesWhatIsMissing) {
    start();
    EXPECT_FALSE(CCLocalizedString::Instance()->hasLocalString("str_only_probed"));
    (void)LOC_STR("str_no_text");
    (void)engine::Sprite::fromFrame("no_picture");
    (void)SkeletonFactory::sharedManager()->createSkeleton("no_skeleton");
    show(engine::make<engine::Node>())->addChild(nullptr);
    GameNet::instance().request(499, Json::objectValue, nullptr, false);
    settle();
    // A superset leaves the order free and allows other complaints beside these five.
    EXPECT_THAT(takeComplaints(),
                testing::IsSupersetOf({HasSubstr("str_no_text"), HasSubstr("no_picture"),
                                       HasSubstr("no_skeleton"), HasSubstr("assertion"), HasSubstr("499")}));
}

}  // namespace
