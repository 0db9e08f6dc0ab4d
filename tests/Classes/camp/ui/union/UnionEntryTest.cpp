/*
 * Plays a player without a union through founding one, being recommended one, searching, applying
 * and looking at the awards. The steps are scripts for play, which taps, types and looks for
 * texts, while refuse, delay, drop and mendServer set how the server behaves in between. The
 * screen is then compared with the requests that sent counts and with the player's state. Requests
 * and kept lists carry over between the steps of a test, so their order matters.
 */
#include "Classes/camp/ui/union/UnionPromotionLayer.h"
#include "Classes/camp/ui/union/UnionPromotionList.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "engine/testing/RecordingPlatform.h"
#include "net/Error.h"
#include "net/Requests.h"
#include "tests/Classes/camp/CampTest.h"

#include <gmock/gmock.h>

namespace {

/// What a hostile server may call a union or an award.
std::string noise() {
    // Mixes printf formats, markup, bytes that are not valid UTF-8 and line breaks, then pads with
    // W to 60,000 bytes. The first word stays plain because rectOf looks the text up by it.
    std::string text = "Noise %s%n {ui_item_100}#1,2,3# \xff\xc3\n\n\n\n\n\n";
    text.resize(60'000, 'W');
    return text;
}

// Allows one unit on each side, so 9.5 still lies in a rectangle that begins at 10. A width of
// zero fails, or a label without any extent would count as fitting.
bool liesIn(const engine::Rect& inner, const engine::Rect& outer) {
    return inner.size.width > 0 && inner.minX() >= outer.minX() - 1 && inner.maxX() <= outer.maxX() + 1 &&
           inner.minY() >= outer.minY() - 1 && inner.maxY() <= outer.maxY() + 1;
}

class UnionEntryTest : public CampTest {
protected:
    void startAlone(const Start& how = {}) {
        start(how);
        changePlayer([](Player& player) {
            player.hidden.alliance.reset();
            player.base.unionId = 0;
        });
    }
    void setZeus(int zeus) {
        changePlayer([zeus](Player& player) { player.finance.zeus = zeus; });
    }
    // Twelve backspaces empty the name field, which keeps at most twelve characters:
    // "Thornhollow_13" ends up as "Thornhollow_".
    void enter(const std::string& field, const std::string& text) {
        play("tap " + field);
        for (int i = 0; i < 12; ++i)
            play("key backspace");
        play("type " + text + "; key return");
    }
};

TEST_F(UnionEntryTest, FoundsAUnionOnceNameAndPriceAreRight) {
    startAlone();
    setZeus(ParamsConfig::alia_create_cost - 1);
    play("tap union; shows str_union_advantage3; picture advantages; tap create; lacks str_union_advantage3");
    play("picture empty; tap create_btn; shows str_input_union_name");
    enter("create_name_input", "ab");
    play("tap create_btn; shows str_confirm_to_buy_diamond; tap cancel");
    play("tap create_btn; tap ok; shows str_diamond_buying; tap closeBtn; shows create_btn");
    // The price is checked before the form of the name: one diamond short, "ab" leads to the shop,
    // and with the full price it gets ERR_322 without a request.
    setZeus(ParamsConfig::alia_create_cost);
    play("tap create_btn; shows str_ERR_322; tap ok");
    EXPECT_TRUE(sent(Requests::kFoundUnion).empty());

    enter("create_name_input", "Fernwatch");
    play("tap create_btn; shows str_ERR_322; tap ok; lacks str_union_founded");
    EXPECT_EQ(sent(Requests::kFoundUnion).size(), 1U) << "only the server knows that the name is taken";

    enter("create_name_input", "Thornhollow_13");
    play("drag union_sign_3 to union_sign_1; wait 1; tap union_sign_5; picture chosen");
    EXPECT_EQ(count("ui_sel_yellow_big"), 1);
    // Holding back the answer leaves room for a second tap, which must not send another founding.
    // The two requests counted are Fernwatch and this one.
    delay(Requests::kFoundUnion, 2);
    play("tap create_btn; tap create_btn; wait 2; shows str_union_founded; picture seal");
    EXPECT_EQ(sent(Requests::kFoundUnion).size(), 2U);
    EXPECT_EQ(player().hidden.alliance.value().name, "Thornhollow_");
    EXPECT_EQ(player().hidden.alliance.value().logo, 5);
    // The refused attempt cost nothing, so exactly one price is gone.
    EXPECT_EQ(player().finance.zeus, 0);

    play(
        "tap closeBtn; shows create_btn; tap confirm; lacks str_union_founded; lacks create_btn; picture "
        "hall");
    EXPECT_TRUE(hasOpened("UnionDiag"));
    EXPECT_FALSE(camp().existDialog());
}

TEST_F(UnionEntryTest, LeavesThePageOfAPlayerWhoTriesAgainThoughHisUnionIsFounded) {
    startAlone();
    play("tap union; tap create");
    enter("create_name_input", "Thornhollow");
    // Both taps end in a message that has to be dismissed. After mendServer nothing more is
    // tapped, so the page must go by itself.
    drop(0);
    play("tap create_btn; wait 7; tap ok; tap create_btn; wait 7; tap ok");
    mendServer();
    play("wait 10; lacks create_btn");
    EXPECT_EQ(sent(Requests::kFoundUnion).size(), 1U);
}

TEST_F(UnionEntryTest, SharesTheNewUnion) {
    startAlone({.language = "cn", .width = 1024, .height = 768});
    play("tap union; picture advantages; tap create; picture empty");
    // Six characters, but 18 bytes in UTF-8: the shared text holds them all, so the limit of
    // twelve does not count bytes.
    enter("create_name_input", "蕨叶守望者们");
    play("tap create_btn; picture seal; tap share; lacks str_union_founded");
    EXPECT_THAT(platform().asked, testing::Contains(testing::HasSubstr("我创建了联盟蕨叶守望者们")));
    EXPECT_TRUE(hasOpened("UnionDiag"));
}

TEST_F(UnionEntryTest, FindsAUnionAndJoinsIt) {
    startAlone({.width = 1136});
    refuse(Requests::kRecommendUnions);
    play("tap union; tap join; tap ok; lacks Fernwatch");
    mendServer();
    play("tap refresh; shows Fernwatch; shows 2/30; picture recommended");
    play("tap ui_union_create_btn");
    enter("create_name_input", "Fernwatch");
    play("tap create_btn; shows str_ERR_322; tap ok; tap ui_union_join; shows Fernwatch");
    // One request was refused and one came from refresh; returning from the page for founding
    // added none.
    EXPECT_EQ(sent(Requests::kRecommendUnions).size(), 2U) << "the list is kept";

    play("tap search; shows str_input_union_name");
    enter("inputbox", "Nowhere");
    play("tap search; shows str_union_not_found; shows Fernwatch");
    enter("inputbox", "Fernwatch");
    play("tap search");
    EXPECT_EQ(sent(Requests::kSearchUnion).size(), 2U);

    refuse(Requests::kApplyToUnion);
    play("tap application; tap ok; lacks str_applying");
    mendServer();
    play("tap application; shows str_apply_succ; shows str_applying; lacks str_to_apply_for_union");
    play("picture asked; tap closeBtn; tap union; shows 3/30; shows Rowan");
    EXPECT_EQ(player().hidden.alliance.value().name, "Fernwatch");
    EXPECT_TRUE(hasOpened("UnionDiag"));
}

TEST_F(UnionEntryTest, ReportsNoSuccessToAPlayerWhoIsLoggedOut) {
    startAlone();
    play("tap union; tap join");
    refuse(Requests::kApplyToUnion, Error::LoggedOut);
    engine::InputQueue& input = engine::Director::shared().getInput();
    const engine::Point button = driver().locate("application");
    input.fingerDown(0, button);
    input.fingerUp(0, button);
    // Each frame is looked at on its own, because a success shown only for a moment would slip
    // past a check at the end.
    for (int frame = 0; frame < 30; ++frame) {
        driver().frames();
        ASSERT_FALSE(shows("str_apply_succ") || shows("str_applying"));
    }
    EXPECT_EQ(sent(Requests::kApplyToUnion).size(), 1U);
}

TEST_F(UnionEntryTest, OffersOnlyUnionsThatCanBeAskedWhateverTheyAreCalled) {
    startAlone({.language = "cn"});
    changePlayer([](Player& player) { player.social.unionsAsked = {1, 2, 3, 4, 5}; });
    // Id 7 has room and can be asked, id 8 is full, id 5 was asked already, and the last two
    // entries have no id. That leaves one button to apply and one note of applying.
    Json::Value reply = JsonUtil::GetJsonFromString(R"({"recom": [
        {"id": 7, "logo": 99, "mem_n": 3}, {"id": 8, "name": "Full", "logo": -1, "mem_n": 30},
        {"id": 5, "name": "Asked", "logo": "x", "mem_n": 30}, 17, {"name": []}]})");
    reply["recom"][0]["name"] = noise();
    AlliaManager::SharedManager().getAlliaData().loadRecom(reply);

    play("tap union; tap join; picture unions");
    EXPECT_TRUE(liesIn(rectOf("Noise"), rectOf("nameboard#1")));
    EXPECT_EQ(count("str_to_apply_for_union"), 1);
    EXPECT_EQ(count("str_applying"), 1);
    play("tap str_to_apply_for_union; shows 24; drag Asked to Noise; wait 1");
    EXPECT_TRUE(sent(Requests::kApplyToUnion).empty());
}

TEST_F(UnionEntryTest, AsksForTheAwardsOnceAndShowsThemOverThePage) {
    startAlone();
    refuse(Requests::kListUnionAwards);
    play("tap union; tap create; tap corner; tap ok; lacks str_union_award_rule; shows ui_item_19999");
    mendServer();
    play("tap corner; shows A small donation; shows x10; shows str_union_rules; lacks ui_item_19999");
    // The table of awards keeps the tap from create_btn, but ui_union_join stays within reach and
    // closes it.
    play("picture awards; tap create_btn; lacks str_input_union_name");
    play("tap returnbtn; lacks str_union_rules; tap corner; shows str_union_rules");
    play("tap ui_union_join; lacks str_union_rules; shows ui_item_19999");
    EXPECT_EQ(sent(Requests::kListUnionAwards).size(), 2U);
}

TEST_F(UnionEntryTest, KeepsAnyTableOfAwardsInItsRows) {
    start({.language = "cn"});
    UnionPromotionLayer* table = UnionPromotionLayer::create();
    table->setData({{noise(), std::vector(20'000, 100)}, {"", {-5, -5, 987654, 1}}, {"Be kind", {}}});
    show(table);
    play("shows Be kind; shows str_union_rules; picture awards");
    EXPECT_TRUE(liesIn(rectOf("Noise"), rectOf("promotion_item#1")));
}

TEST(UnionPromotionList, BeginsTheRulesAtTheFirstLaterRowWithoutPrizes) {
    const stReward award{"", {108, 1}};
    const stReward rule;
    // Row 0 is skipped, so a lone rule gives 1, the size, just as a table without rules gives its
    // size. In {rule, award, rule} the search starts at row 1 and stops at 2.
    const std::pair<std::vector<stReward>, std::size_t> cases[] = {
        {{}, 0}, {{rule}, 1}, {{award, award}, 2}, {{rule, award, rule}, 2}, {{award, rule, award}, 1}};
    for (const auto& [rows, position] : cases)
        EXPECT_EQ(UnionPromotionList::findRulePos(rows), position);
}

}  // namespace
