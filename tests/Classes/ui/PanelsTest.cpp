/*
 * Fills the small display panels with data and compares the texts of their visible labels, in
 * order, with what a player should read. Task progress and ticker messages are written straight
 * into the shared DataManager, which the base fixture resets before and after each test. Where
 * layout matters, label boxes, drags and stepped time are checked too.
 */
#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/ForceLossList.h"
#include "Classes/ui/RewardPanel.h"
#include "Classes/ui/RollingSubTitles.h"
#include "Classes/ui/TargetPanel.h"
#include "tests/Classes/ui/PanelTest.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using PanelsTest = PanelTest;

// A bad text is recorded as a failure but the document is still returned, since the ASSERT macros
// can't be used in a function that returns a value.
Json::Value json(const std::string& text) {
    Json::Value document;
    EXPECT_TRUE(JsonUtil::parse(text, document));
    return document;
}

TEST_F(PanelsTest, ARewardHasASignUnlessItIsALoss) {
    RewardPair* pair = RewardPair::create(101, &image_ui_item_101, 5, false, true);
    EXPECT_THAT(textsOf(pair), ElementsAre("+5"));
    // A count given as text brings its own sign and must not get a second one in front.
    pair->setData(101, nullptr, "-5", true);
    EXPECT_THAT(textsOf(pair), ElementsAre("-5"));
    pair->setData(7);
    EXPECT_THAT(textsOf(pair), ElementsAre("x7"));
}

TEST_F(PanelsTest, RewardsOfNothingAreLeftOutAndTheLastCoinsCount) {
    RewardPanel* panel = RewardPanel::addTo(showBox({300, 100}), 2);
    // The entry with count 0 gets no label. Both entries of 101 are shown, but the coin reward is
    // that of the last, 70, and not the sum, 100.
    panel->setData({{101, 30}, {100, 0}, {22000, 1}, {101, 70}});
    EXPECT_THAT(textsOf(panel), ElementsAre("x30", "+1", "x70"));
    EXPECT_EQ(panel->getCoinReward(), 70);

    panel->setUseProductSign(true);
    panel->setData({{22000, 1}});
    EXPECT_THAT(textsOf(panel), ElementsAre("x1"));
    // The coin reward starts over with each setData, so data without coins bring it back to 0.
    EXPECT_EQ(panel->getCoinReward(), 0);
}

TEST_F(PanelsTest, ATargetSaysWhatItsKindOfTaskAsksFor) {
    // Each task has the same number as id and type, so the loop below can pass the type for both.
    // A key that is absent from "cur" counts as 0: of the targets 20 and 30 only 20 has progress,
    // which gives 1/2 and 0/6.
    DataManager::SharedManager().getTaskData().fromJson(json(R"({"list": [
        {"id": 2, "t": 2, "cur": {"0": 3}}, {"id": 4, "t": 4, "cur": {"71": 1, "72": 1}},
        {"id": 12, "t": 12, "done": true}, {"id": 13, "t": 13, "cur": {"20": 1}}]})"),
                                                        nullptr);
    // Types 3 and 17 show the count plus one as the level, so 1 reads "level 2". In the last row
    // param 6 yields no building name, and the sentence ends after "the ".
    const struct {
        int type, param, count;
        std::vector<Reward> targets;
        Texts shown;
    } cases[] = {
        {11, 0, 0, {}, {"Join a union"}},
        {2, 20, 5, {}, {"Recruit 5", "3/5"}},
        {3, 20, 1, {}, {"Upgrade", "to level 2"}},
        {4, 0, 3, {}, {"Friends to win: 3", "2/3"}},
        {5, 101, 2, {}, {"Help friends 2 times"}},
        {12, 0, 0, {{11000, 4}}, {"Collect", "x4  "}},
        {13, 0, 0, {{20, 2}, {30, 6}}, {"Beat", " 1/2 ", " 0/6 "}},
        {14, 1, 0, {}, {"Beat everybody on [" + MapConfigs::getMapName(1) + "]"}},
        {17, 3, 1, {}, {"Study it to level 2 in the " + LOC_STR("str_depot")}},
        {17, 6, 1, {}, {"Study it to level 2 in the "}},
    };
    // One panel serves all cases, so a label left over from the case before would show up in the
    // texts.
    TargetPanel* panel = show(TargetPanel::create({150, 50}));
    for (const auto& [type, param, count, targets, shown] : cases) {
        panel->setData(targets, type, param, count, type);
        EXPECT_EQ(textsOf(panel), shown);
        // Walks the labels from left to right: each must begin where the previous one ended or
        // later, and the last must end within the panel's width of 150.
        float right = 0;
        for (const MyLabel* label : seen<MyLabel>(panel)) {
            const engine::Rect box = label->nodeToWorld().apply({{}, label->getContentSize()});
            EXPECT_GE(box.minX(), right - 0.01f) << type;
            right = box.maxX();
        }
        EXPECT_LE(right, 150) << type;
    }
}

TEST_F(PanelsTest, FewLossesStandStillInTheMiddleAndManyScroll) {
    ForceLossList* list = ForceLossList::create(450);
    showBox({450, list->getSize().height})->addChild(list);
    list->setUpdateSizeByContentEnabled(true);
    list->setData({{10, 1}, {20, 2}, {99999, 3}});
    EXPECT_THAT(textsOf(list), ElementsAre("1", "2", "3"));
    // Three entries are narrower than the 450 given, so the list shrinks and sits around 225, and
    // a drag of 150 moves nothing. Nine entries fill the width, start at 0 and follow the finger
    // to a negative offset.
    EXPECT_EQ(list->getBoundingBox().midX(), 225);
    stage.drag({300, 30}, {150, 30});
    EXPECT_EQ(list->getContentOffset().x, 0);

    list->setData(std::vector<ClassType_CountData>(9, {10, 1}));
    EXPECT_EQ(list->getBoundingBox().minX(), 0);
    stage.drag({300, 30}, {150, 30});
    EXPECT_LT(list->getContentOffset().x, 0);
}

TEST_F(PanelsTest, TheTickerPlaysEachTipOnceAndThenHides) {
    // A reference to the live queue, so both the assignment and the later clear() reach the
    // running ticker.
    std::deque<stTipMsg>& tips = DataManager::SharedManager().getTipMsgData().messages;
    tips = {{&TipMsgType::vt_cheer, "Ann", {}},
            {nullptr, "Nobody", {}},
            {&TipMsgType::geteq, "Bob", json(R"({"id": 101, "qual": 1})")},
            {&TipMsgType::friend_acc, "Cy", {}}};
    RollingSubTitles* ticker = show(RollingSubTitles::create());
    ticker->start();
    stage.step(1, 5);
    // Starting a ticker that is already running must not skip or restart the tip on show.
    ticker->start();
    EXPECT_THAT(textsOf(ticker), ElementsAre(AllOf(HasSubstr("Ann"),
                                                   HasSubstr(std::to_string(ParamsConfig::cheeron_friend)))));
    stage.step(1, 6);
    // The message without a type is passed over, so Bob follows Ann directly.
    EXPECT_THAT(textsOf(ticker), ElementsAre("Bob got: Noble " + LOC_STR_ARRAY("array_101").front()));
    stage.step(1, 11);
    EXPECT_THAT(textsOf(ticker), ElementsAre(HasSubstr("Cy")));
    tips.clear();  // the player has logged out
    stage.step(1, 11);
    EXPECT_FALSE(ticker->isVisible());
}

}  // namespace
