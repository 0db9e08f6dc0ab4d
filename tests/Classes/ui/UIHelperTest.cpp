/*
 * Checks the helpers that turn data into words and layouts, mostly through tables of input and
 * expected result, and then plays through errors, toasts and sharing in a started game. Rich text
 * is flattened into a short string first, so that rows, colours and pictures can be compared in
 * one go. The fixture doesn't start the game itself: each of its tests calls start(), one of them
 * once per language.
 */
#include "Classes/configs/Reward.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/SceneManager.h"
#include "engine/sprites/Sprite.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "tests/ScreenTest.h"

namespace {

class UIHelperTest : public ScreenTest {
protected:
    /// "|" begins a row, "*" is a picture, "!" marks red.
    static std::string rowsOf(const std::string& markup) {
        std::string rows;
        for (const engine::Ref<engine::Node>& child :
             UIHelper::AnalysisTextToLayer(markup, 300, 20)->getChildren()) {
            // A child whose left edge is at 0 is taken as the beginning of a row; the small
            // tolerance allows for rounding.
            if (child->getBoundingBox().minX() < 0.01f) rows += "|";
            if (child->getColor() == engine::Color3B{255, 0, 0}) rows += "!";
            const auto* label = dynamic_cast<MyLabel*>(child.get());
            rows += label ? label->getString() : "*";
        }
        return rows;
    }
};

TEST_F(UIHelperTest, LaysRichTextOutInRows) {
    start();
    // A picture ends its row when text follows, so "a{..}b{..}c" gives three rows. A colour part
    // above 255 is cut to 255, and "#1 of #2" stays text as it is no full colour. Without a
    // picture the markup is shown raw, and an unknown picture is left out but still breaks the
    // row.
    const std::pair<const char*, const char*> cases[] = {
        {"5 {ui_item_101}", "|5 *"},
        {"a{ui_item_101}b{ui_item_100}c", "|a*|b*|c"},
        {"head@\n@a{ui_item_101}", "|head|a*"},
        {"a{ui_item_101}b@\n@c", "|a*|b|c"},
        {"plain#255,0,0#red{ui_item_101}", "|plain|!red*"},
        {"#999,0,0#red{ui_item_101}", "|!red*"},
        {"#255,0,0#no picture@\n@", "|#255,0,0#no picture@\n@"},
        {"#1 of #2{ui_item_101}", "|#1 of #2*"},
        {"#255,0,0 open{ui_item_101}", "|#255,0,0 open*"},
        {"a{open", "|a{open"},
        {"a{no_such_picture}b", "|a|b"},
    };
    for (const auto& [markup, rows] : cases)
        EXPECT_EQ(rowsOf(markup), rows) << markup;
}

TEST(UserName, WeighsThreeToTwelveAndHasPlainCharacters) {
    // Chinese characters weigh 2 and Latin or Cyrillic letters 1: six Chinese characters make 12
    // and pass, seven make 14 and fail, and a single one is below 3.
    for (const char* name : {"abc", "a_b.c`123456", "蕨草", "一二三四五六", "Папоротникии"})
        EXPECT_TRUE(UIHelper::checkUserName(name)) << name;
    // Besides wrong lengths, these fail for a space, braces, a byte that is not valid UTF-8 and a
    // character from the private use area.
    for (const char* name :
         {"", "ab", "蕨", "abcdefghijklm", "一二三四五六七", "a b c", "a{b}", "ab\xff", "ab\uE000"})
        EXPECT_FALSE(UIHelper::checkUserName(name)) << name;
}

TEST_F(UIHelperTest, CutsTextsBetweenCharacters) {
    start();
    // The limit counts bytes: "a蕨草" takes 1 + 3 + 3 = 7, and stopping at 6 would split the last
    // character, so 4 bytes remain. With a limit of 2 not even the first character fits.
    EXPECT_EQ(UIHelper::getLimitString("a蕨草", 6), "a蕨");
    EXPECT_EQ(UIHelper::getLimitString("蕨草", 2), "");
    const auto widthOf = [](const std::string& text) {
        return MyLabel::create(text, 20)->getContentSize().width;
    };
    EXPECT_EQ(UIHelper::limitString("一二三四", static_cast<int>(widthOf("一二三")), 20), "一二三");
    // Here the limit is a width, and one character is kept even if it is wider than that.
    EXPECT_EQ(UIHelper::limitString("一二三四", 1, 20), "一");

    std::string rest = "old";
    // A text that fits leaves no rest, so the old value must be wiped. One that is cut gives up
    // further characters to make room for the dots, here three of the six that would fit.
    EXPECT_EQ(UIHelper::subString("fits", rest, 500, 20, true), "fits");
    EXPECT_EQ(rest, "");
    EXPECT_EQ(UIHelper::subString("一二三四五六七八", rest, widthOf("一二三四五六") + 2, 20, true),
              "一二三...");
}

TEST_F(UIHelperTest, PutsPricesAndErrorsIntoWords) {
    start();
    // Prices of 0 are left out together with their separators.
    EXPECT_EQ(UIHelper::getPurchaseMessage(100, 0, 5, 0, 0), "100 Coins,5 Diamonds");
    // The second number goes before the error number if it isn't 0, and the minus sign is dropped.
    // An error without a text of its own gets the general sentence, and a message sent in the
    // reply is used as it is.
    EXPECT_EQ(UIHelper::getPurchaseMessageIcon(100, 0, 5, 0, 0), "100 {ui_item_101} 5 {ui_item_100}");
    EXPECT_EQ(UIHelper::getErrString(-12, 301), LOC_STR("str_ERR_12") + "[301/12]");
    EXPECT_EQ(UIHelper::getErrString(-12, 0), LOC_STR("str_ERR_12") + "[12]");
    EXPECT_EQ(UIHelper::getErrString(-700, 0), "The server could not do that[700]");
    NetResponse reply;
    reply.json = JsonUtil::GetJsonFromString(R"({"errmsg": "Closed"})");
    EXPECT_EQ(UIHelper::getErrString(&reply), "Closed");
}

TEST_F(UIHelperTest, LeadsBackToTheLoginAfterAFatalError) {
    start();
    // The refusal has to be in place before the request is sent.
    refuse(Requests::kReportLowMemory, Error::MustRest);
    GameNet::instance().request(Requests::kReportLowMemory, Json::objectValue, nullptr, true);
    play("wait 0.5; shows 0~1; picture error; tap ok");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
}

TEST_F(UIHelperTest, ShowsOneToastAtATimeForAsLongAsWasAsked) {
    start();
    ToastBox::show("First");
    // The longer life holds for the next toast only. "Second" is still there after 5, while
    // "Third" is gone after 4.1, which it would not be if the 8 still applied.
    ToastBox::_lifeTime = 8;
    ToastBox::show("Second");
    play("picture text; wait 5; shows Second");
    EXPECT_FALSE(shows("First"));
    ToastBox::show("Third");
    play("wait 4.1");
    EXPECT_EQ(ToastBox::getCurrent(), nullptr);
}

TEST_F(UIHelperTest, KeepsToastsOfItemsAndRewardsOnTheScreen) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        // An ASSERT inside the lambda leaves only the lambda, so the remaining items are still
        // looked at. Removing the toast at the end keeps the next look from finding this one.
        const auto look = [&](const std::string& what) {
            play("picture " + language + "_" + what);
            ASSERT_NE(ToastBox::getCurrent(), nullptr) << what;
            EXPECT_LE(ToastBox::getCurrent()->getBoundingBox().maxY(), 640) << what;
            EXPECT_GE(ToastBox::getCurrent()->getBoundingBox().minY(), 0) << what;
            ToastBox::removeCurrent();
        };
        for (const int item : {11001, 10002, SpellConfig::_book2spell.rbegin()->first, 11001 * 20}) {
            UIHelper::showItemToast(item);
            look(std::to_string(item));
        }
        ToastBox::show(LOC_STR("str_notify"), std::vector<Reward>(7, Reward(101, 250)));
        look("rewards");
    }
}

TEST_F(UIHelperTest, CoversTheGameUntilSharingHasEnded) {
    start();
    UIHelper::sharedContent("Join me", {});
    engine::Sprite* cover = UIHelper::sharedScreenShot();
    ASSERT_TRUE(cover && cover->getParent());
    UIHelper::feedback();
    // A second request while the first is still going on returns the same cover instead of laying
    // another over it.
    ASSERT_EQ(UIHelper::sharedScreenShot(), cover) << "one call into the platform at a time";
    settle();
    EXPECT_EQ(cover->getParent(), nullptr);
}

}  // namespace
