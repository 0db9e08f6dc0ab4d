/*
 * Exercises the union dialog from both sides: gestures on the client, and changes to the server's
 * player that arrive while the dialog is open. Tests set up a membership, play a script, then
 * compare badges, requests and the server's record. Changes through changePlayer alter the
 * server's truth, while pushUnion shows the client sections that the server's player does not
 * hold. Other tests call the functions that choose buttons and word the news directly, with tables
 * of cases. Requests add up until the next start(), so refused ones stay in the expected lists.
 */
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionDiag.h"
#include "Classes/camp/ui/union/UnionMemberItem.h"
#include "Classes/camp/ui/union/UnionNewsItem.h"
#include "Classes/configs/AlliaEventType.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/Subscript.h"
#include "Classes/ui/controls/TabBar.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/JsonUtil.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "net/Requests.h"
#include "server/LocalServer.h"
#include "server/Player.h"
#include "server/Request.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Purse.h"
#include "server/rules/Unions.h"
#include "tests/Classes/ui/Probe.h"
#include "tests/ScreenTest.h"

namespace {

constexpr int kIron = 11000;
constexpr int kLeather = 11001;
constexpr int kLedUnionId = 77;

Json::Value json(const std::string& text) {
    return JsonUtil::GetJsonFromString(text);
}

// The player must be in a union: value() throws on an empty optional.
PlayerUnion& unionOf(Player& player) {
    return player.hidden.alliance.value();
}

// Walks the visible tree and puts every tab bar it meets before those found earlier, so the bar
// met last comes first in the text. Hidden nodes are left out with their whole subtree.
void collectBadges(const engine::Node& node, std::string& badges) {
    if (!node.isVisible()) return;
    if (const auto* bar = dynamic_cast<const TabBar*>(&node)) {
        std::string signs;
        for (const TabButton* button : bar->getTabBtns()) {
            // The badge is looked for as the button's last child, so a button needs at least one
            // child, and a badge must be added after its other parts.
            const auto* badge = dynamic_cast<const Subscript*>(button->getChildren().back().get());
            // Numbers are joined without a separator: "121" stands for three tabs with 1, 2 and 1.
            // The text is clear as long as badges stay below 10.
            signs += badge ? std::to_string(badge->getNumber()) : "-";
        }
        badges = badges.empty() ? signs : signs + " | " + badges;
    }
    for (const engine::Ref<engine::Node>& child : node.getChildren())
        collectBadges(*child, badges);
}

class UnionDiagTest : public ScreenTest {
protected:
    /// One sign for each tab that is seen, the dialog's first: its badge, or "-".
    static std::string badges() {
        std::string all;
        collectBadges(*UIHelper::getScene(), all);
        return all;
    }
    /// The requests with this command as "aid=1 id=2; ...", without the times that every request carries.
    [[nodiscard]] std::string asked(int command) const {
        std::string all;
        for (const Json::Value& body : sent(command)) {
            std::string fields;
            // Member names come sorted, so expected texts list the fields alphabetically, whatever
            // order the client wrote them in. The values must be plain ones, as asString() throws
            // on objects and arrays.
            for (const std::string& key : body.getMemberNames()) {
                if (key == "synct" || key == "a_sync_t") continue;
                fields += (fields.empty() ? "" : " ") + key + "=" + body[key].asString();
            }
            all += (all.empty() ? "" : "; ") + fields;
        }
        return all;
    }
    /// A union of his own, with Rowan and Tansy in it; Burdock and Nettle ask to join.
    void leadAUnion() {
        changePlayer([](Player& player) {
            // The player himself is not listed among the members, yet the dialog shows 3/30 and
            // the server's record holds his uid after this call.
            enterUnion(player, {.id = kLedUnionId,
                                .name = "Thornguard",
                                .logo = 4,
                                .leader = player.base.uid,
                                .members = {kLeaderUid, kMemberUid}});
        });
    }
    // Clears both the union and the id in the player's base data, which together say that he
    // belongs to one, and checks that the member rows have gone.
    void throwOut() {
        changePlayer([](Player& player) {
            player.hidden.alliance.reset();
            player.base.unionId = 0;
        });
        EXPECT_FALSE(shows("members_item"));
    }
    // Sets the two materials to exact amounts: whatever he holds is paid away first, so the result
    // does not depend on the saved player.
    void own(int iron, int leather) {
        changePlayer([=](Player& player) {
            pay(player,
                {.items = {{kIron, itemCount(player, kIron)}, {kLeather, itemCount(player, kLeather)}}});
            give(player, {{kIron, iron}, {kLeather, leather}});
        });
    }
    /// What no sound server would send about the union.
    void pushUnion(const Json::Value& sections) {
        Json::Value body;
        body["allia_data"] = sections;
        server().push(player().uid(), Pushes::kUserData, body);
        settle();
    }
    [[nodiscard]] const PlayerUnion& alliance() { return player().hidden.alliance.value(); }
};

TEST_F(UnionDiagTest, ShowsAllItsPagesInBothLanguages) {
    for (const Start& how : {Start{.width = 1136}, Start{.language = "cn", .width = 1024, .height = 768}}) {
        start(how);
        // Iron is enough for a donation (3/3) and leather is not (1/5), which gives the donations
        // tab a badge of 1.
        own(3, 1);
        leadAUnion();
        const auto picture = [&](const std::string& page) { play("picture " + page + "_" + how.language); };
        play("tap union; shows Thornguard; shows 3/30; shows forhelp_item");
        picture("help");
        // The dialog's tabs carry one call for help, two applicants and one possible donation.
        EXPECT_EQ(badges(), "121 | -1");
        play("tap forhelp_item; tap ui_union_members_btn; shows Rowan; shows str_the_leader");
        picture("members");
        EXPECT_EQ(badges(), "121 | -2");
        play("tap str_apply_list; shows Burdock");
        picture("applicants");
        play("tap extended_content_board; shows str_union_award_rule");
        picture("awards");
        play("tap ui_return_btn; tap str_agreed#1; tap ui_union_dona_btn; shows 3/3; shows 1/5; wait 4");
        picture("donations");
        play("tap text_btn_small; wait 4; tap ui_union_mainpage_btn; tap str_union_news; shows news_item");
        picture("news");
        play("tap closeBtn; lacks Thornguard");
    }
}

TEST_F(UnionDiagTest, HelpsOnceAndTellsWhenItCameTooLate) {
    start();
    const int reputation = player().base.reputation;
    play("tap union; shows Rowan asks for help");
    refuse(Requests::kHelpMember);
    play("tap text_btn_small; shows str_ERR_300; tap ok; shows Rowan asks for help");
    mendServer();

    // The second tap comes while the first request is unanswered and must send nothing, and the
    // reputation must grow by 5 once.
    delay(Requests::kHelpMember, 2);
    play(
        "tap text_btn_small; tap text_btn_small; wait 2; shows str_help_succ; shows X 5; shows "
        "str_union_no_helps");
    EXPECT_EQ(asked(Requests::kHelpMember), "aid=1 pear_uid=2; aid=1 pear_uid=2")
        << "the refused one, and one more";
    EXPECT_EQ(textOf("reputation_num"), std::to_string(reputation + 5));
    play("picture helped; tap str_union_news; shows helped Rowan: 5 reputation");
    mendServer();

    // A call that the server no longer has: the reply's own news take its row away.
    Json::Value call = json(R"({"helps": {"recr": [{"from": 3}]}})");
    // The end lies ahead of the server's time, so the call is still open when its button is
    // tapped.
    call["helps"]["recr"][0]["tend"] = player().now + 1000;
    pushUnion(call);
    play("tap str_for_help; tap text_btn_small; shows Tansy needs no more help");
    play("wait 1000; lacks forhelp_item");
    EXPECT_EQ(badges().front(), '-');
    // With no call for help left, the dialog opens on the news instead.
    play("tap closeBtn; tap union; shows news_item");
}

TEST_F(UnionDiagTest, TakesWhatThePlayerHasEnoughOfAndLeadsHimToTheRest) {
    start();
    // Iron suffices at 3/3, while leather is one short at 4/5, so a single row is marked as
    // lacking.
    own(3, 4);
    changePlayer([](Player& player) { player.base.reputation = 295; });
    openUnionDiagOnDonations();
    settle();
    play("shows str_donation_list; shows 3/3; shows 4/5");
    EXPECT_EQ(count("str_lack_of_donations"), 1);
    refuse(Requests::kDonate);
    play("tap text_btn_small; shows str_ERR_300; tap ok; shows 3/3");
    mendServer();

    play("tap text_btn_small; shows X 10; shows 0/3; shows ui_button_confirm; lacks text_btn_small");
    EXPECT_EQ(asked(Requests::kDonate), "aid=1 id=11000; aid=1 id=11000");
    EXPECT_EQ(count("str_lack_of_donations"), 1) << "what was given is not lacking";
    // The donations tab loses its badge, as the iron is given and the leather does not suffice
    // yet.
    EXPECT_EQ(badges(), "1--");

    // A tap on the amount opens nothing; the item's picture is what leads to its sources, where
    // the missing leather is got.
    play("wait 3; tap 4/5; lacks str_source_of_material");
    play("tap ui_item_11001; tap material_origin_item#1; tap sell_btn; tap ok; tap closeBtn; shows 5/5");
    play("tap text_btn_small; shows X 15; tap ui_union_mainpage_btn; tap str_union_news");
    play("shows is now called Sergeant");
    // 295 + 10 for the iron + 15 for the leather = 320; the refused donation added nothing.
    EXPECT_EQ(player().base.reputation, 320);
}

TEST_F(UnionDiagTest, TakesADonationOnceThoughItsReplyWasLost) {
    start();
    // Six pieces would pay for two donations of three. After the lost reply 3/3 are left, and the
    // row must still count as given although the stock would allow another.
    own(6, 0);
    drop(Requests::kDonate);
    play("tap union; tap ui_union_dona_btn; tap text_btn_small; wait 20; tap ok");
    mendServer();
    play("wait 5; shows 3/3; shows ui_button_confirm; lacks text_btn_small");
}

TEST_F(UnionDiagTest, LetsTheLeaderAdmitPromoteRecallAndExpel) {
    start();
    leadAUnion();
    play("tap union; tap ui_union_members_btn; tap str_apply_list; tap str_reject#1; lacks Nettle");
    EXPECT_EQ(asked(Requests::kRejectMember), "aid=77 pear_uid=5");
    // A count of 30 fills the union on the client alone. The client must then turn the applicant
    // away by itself, without a request.
    pushUnion(json(R"({"basic": {"mem_n": 30}})"));
    play("tap str_agreed; shows str_union_member_full");
    EXPECT_TRUE(sent(Requests::kAcceptMember).empty());
    pushUnion(json(R"({"basic": {"mem_n": 3}})"));
    // A refused admission keeps the applicant in the list, so the same button can be tapped again.
    refuse(Requests::kAcceptMember);
    play("tap str_agreed; shows str_ERR_300; tap ok");
    mendServer();
    play("tap str_agreed; shows Burdock has joined; shows str_union_no_applicants; picture none; wait 4");

    play(
        "tap ui_newsboy_tabbtn_unsel; shows Burdock; tap str_promote#1; shows Make Rowan a deputy?; tap "
        "cancel");
    EXPECT_TRUE(sent(Requests::kAppoint).empty());
    play("tap str_promote#1; tap ok; shows (Deputy); tap str_recall; shows Shall Rowan no longer; tap ok");
    // The same command serves both ways: flag=1 appoints Rowan and flag=0 recalls her or him.
    EXPECT_EQ(asked(Requests::kAppoint), "aid=77 flag=1 pear_uid=2; aid=77 flag=0 pear_uid=2");
    refuse(Requests::kExpelMember);
    play("lacks (Deputy); tap str_kick_union#2; tap ok; shows str_ERR_300; tap ok; lacks was expelled");
    mendServer();
    play("tap str_kick_union#2; shows Expel Tansy?; tap ok; shows Tansy was expelled");
    // Tansy is out and Burdock, admitted above, is in; the refused expulsion changed nothing.
    EXPECT_EQ(alliance().members, (std::set{kLeaderUid, kLonerUid, player().base.uid}));
    EXPECT_TRUE(sent(Requests::kDescribeHero).empty()) << "a button is no tap on its row";
}

TEST_F(UnionDiagTest, GivesANewDeputyTheApplicantsButNoBadge) {
    start();
    // Without materials no donation is possible, so the donations tab cannot add a badge to the
    // expected text.
    own(0, 0);
    play("tap union; tap ui_union_members_btn; lacks str_apply_list; lacks str_kick_union; picture plain");
    // The appointment arrives while the members page is open, so the page has to gain the list of
    // applicants without being opened again.
    changePlayer([](Player& player) {
        unionOf(player).deputies.insert(player.base.uid);
        unionOf(player).applicants.emplace(kLonerUid, player.now);
    });
    // One applicant waits, yet neither the members tab nor the new tab bar shows a number: the
    // single 1 is the call for help.
    EXPECT_EQ(badges(), "1-- | --");
    play("lacks str_kick_union; tap str_apply_list; tap str_agreed; shows Burdock has joined");
}

TEST_F(UnionDiagTest, TakesAFormerLeadersButtonsButLeavesHisBadges) {
    start();
    own(0, 0);
    leadAUnion();
    play("tap union; tap ui_union_members_btn; shows str_kick_union");
    // He loses the lead while the page is open, and the applicants are cleared too. The buttons
    // must follow, while the tab of applicants and both badges of 2 stay.
    changePlayer([](Player& player) {
        unionOf(player).leader = kLeaderUid;
        unionOf(player).applicants.clear();
    });
    play("lacks str_kick_union; lacks str_promote; shows str_quit_union; shows str_apply_list");
    EXPECT_EQ(badges(), "12- | -2");
}

TEST_F(UnionDiagTest, HitsWhomTheButtonWasPressedForWhateverUpdateComes) {
    start();
    leadAUnion();
    play("tap union; tap ui_union_members_btn; tap str_kick_union#2");
    // A new member may shift the rows under the open question. The request must still name uid 3,
    // whom the question was about.
    changePlayer([](Player& player) { unionOf(player).members.insert(kServiceUid); });
    play("tap ok; shows Tansy was expelled; wait 4");
    EXPECT_EQ(asked(Requests::kExpelMember), "aid=77 pear_uid=3");

    // Also while the finger is still on the button: the rows wait for it.
    for (const auto& [row, question] :
         {std::pair{"str_kick_union#1", "Expel Commander?"}, {"str_kick_union#2", "Expel Rowan?"}}) {
        // Puts both back before each round: Tansy was expelled above, and the Commander is removed
        // during the round.
        changePlayer([](Player& player) { unionOf(player).members.insert({kServiceUid, kMemberUid}); });
        engine::InputQueue& input = engine::Director::shared().getInput();
        // The place is taken before the press and used again for the release, so the finger does
        // not follow a row that moves.
        const engine::Point button = driver().locate(row);
        input.fingerDown(0, button);
        driver().frames();
        // The member leaves between press and release. The question must still name the one whose
        // button was pressed, even the Commander, who is gone by then.
        changePlayer([](Player& player) { unionOf(player).members.erase(kServiceUid); });
        input.fingerUp(0, button);
        settle();
        play(std::string("shows ") + question + "; tap cancel");
    }
}

TEST_F(UnionDiagTest, ClosesOnceWhenThePlayerLeaves) {
    start();
    Probe* probe = show(engine::make<Probe>());
    // The probe lies over the scene to hear what closes; without touch it leaves the taps to the
    // dialogs.
    probe->enableTouch(false);
    play("tap union; tap ui_union_members_btn");
    refuse(Requests::kLeaveUnion);
    play("tap str_quit_union; tap ok; shows str_ERR_300; tap ok; shows Rowan");
    mendServer();

    // The question is opened before the probe's earlier notes are thrown away, so what it hears
    // next comes from the confirmation alone.
    play("tap str_quit_union");
    (void)probe->heard();
    play("tap ok; shows str_quit_succ; lacks Rowan");
    EXPECT_EQ(probe->heard(), "closed, closed") << "the question, and the dialog";
    EXPECT_EQ(asked(Requests::kLeaveUnion), "aid=1; aid=1");
    // Both sides must agree: the server's player has no union, and the client's own union has the
    // id 0.
    EXPECT_FALSE(player().hidden.alliance);
    EXPECT_EQ(ownUnion().getID(), 0);
}

TEST_F(UnionDiagTest, LeavesHeroSheetAndQuestionHarmlessWhenThePlayerIsThrownOut) {
    start();
    // The drag begins on Tansy's row but must not count as a tap, so a single request for a hero
    // goes out.
    play("tap union; tap ui_union_members_btn; drag Tansy to Rowan; tap Tansy; shows First in, last out.");
    EXPECT_EQ(asked(Requests::kDescribeHero), "pear_uid=3");
    throwOut();
    // The hero sheet outlives the dialog from which it was opened and can still be closed.
    play("shows First in, last out.; tap closeBtn");

    leadAUnion();
    play("tap union; tap ui_union_members_btn; tap str_kick_union#1");
    throwOut();
    // The question is still there, but confirming it after the loss of the union must send
    // nothing.
    play("tap ok");
    EXPECT_TRUE(sent(Requests::kExpelMember).empty());
}

TEST_F(UnionDiagTest, ClosesOnceWhenThePlayerIsThrownOutWhileHeWaits) {
    start();
    Probe* probe = show(engine::make<Probe>());
    probe->enableTouch(false);
    // The delay keeps the awards unanswered while he is thrown out. Waiting 3 then lets the late
    // reply arrive, which must neither open the awards nor close the dialog a second time.
    delay(Requests::kListUnionAwards, 2);
    play("tap union; tap ui_union_members_btn; tap awards");
    (void)probe->heard();
    throwOut();
    play("wait 3; lacks str_union_award_rule");
    EXPECT_EQ(probe->heard(), "closed");
    play("tap union; shows str_union_advantage1");
}

TEST_F(UnionDiagTest, OffersEachRoleItsOwnButtons) {
    using enum UnionMemberItem::Action;
    // The leader is uid 1 throughout. With one deputy he may promote another member, with two he
    // may not, but he can still recall or expel. A deputy gets no buttons for others, and one's
    // own row offers to quit.
    const struct {
        const char* deputies;
        int viewer;
        int member;
        UnionMemberItem::Actions actions;
    } cases[] = {
        {"[2]", 1, 4, {Promote, Kick}}, {"[2, 3]", 1, 4, {None, Kick}}, {"[2, 3]", 1, 3, {Recall, Kick}},
        {"[2]", 1, 1, {Quit, None}},    {"[2]", 2, 4, {None, None}},    {"[2]", 4, 4, {Quit, None}},
    };
    start();
    for (const auto& each : cases) {
        AlliaBasicData basics;
        basics.fromJson(json(std::string(R"({"admin": 1, "vice": )") + each.deputies + "}"), nullptr);
        EXPECT_EQ(UnionMemberItem::actionsOf(basics, each.viewer, each.member), each.actions)
            << each.viewer << " about " << each.member << ", deputies " << each.deputies;
    }
}

TEST_F(UnionDiagTest, TellsEachEventInASentenceOrNotAtAll) {
    // An empty sentence means that the event is not told. Names are put in as they are, even
    // "%s%n". An unknown helped member leaves a gap, whereas an unknown item given or an unknown
    // new leader silences the event; the uid must be a number, as "2" is not accepted.
    const struct {
        const char* type;
        const char* info;
        const char* sentence;
    } cases[] = {
        {"exit", "{}", "Ash has left"},
        {"exit", R"({"next": {"name": "%s%n"}})", "Ash has left; %s%n leads now"},
        {"exit", R"({"next": [1]})", "Ash has left;  leads now"},
        {"upg", "{}", "Ash is now called Sergeant"},
        {"dona", R"({"id": 108, "rep": 7})", "Ash donated Reputation: 7 reputation"},
        {"dona", R"({"id": 987654, "rep": 7})", ""},
        {"dona", R"({"id": {}, "rep": []})", ""},
        {"help", R"({"target": 3, "rep": 5})", "Ash helped Tansy: 5 reputation"},
        {"help", R"({"target": 99, "rep": "x"})", "Ash helped : 0 reputation"},
        {"help", R"({"target": {"name": "Elm"}, "rep": 5})", "Ash helped Elm: 5 reputation"},
        {"geteq", R"({"id": 108, "qual": 3})", "Ash got: Brilliant Reputation"},
        {"geteq", R"({"id": 108, "qual": 4})", "Ash got:  Reputation"},
        {"admin_leave", R"({"next": 2})", "Ash was away too long; Rowan leads now"},
        {"admin_leave", R"({"next": 99})", ""},
        {"admin_leave", R"({"next": "2"})", ""},
        {"wonder_win", "{}", "Ash has crossed the mystery land"},
    };
    start();
    for (const auto& each : cases) {
        AlliaEventsData::EventItem event;
        event.type = AlliaEventType::Get(each.type);
        // This level of 2 is what the "upg" case words as Sergeant.
        event.from = UserAccount::create(json(R"({"name": "Ash", "alv": 2})"));
        event.info = json(each.info);
        EXPECT_EQ(UnionNewsItem::getItemString(event), each.sentence) << each.type << ' ' << each.info;
    }
}

TEST_F(UnionDiagTest, GivesALongSentenceAHigherRow) {
    start();
    Json::Value sections = json(R"({"events": {"l": [
        {"id": 900, "t": "help", "from": {"uid": 8}, "info": {"rep": 2000000000}},
        {"id": 901, "t": "kick", "from": 3},
        {"id": 902, "t": "set_vice", "from": 2}]}})");
    // A reference into the sections, so the long name set through it is part of what is pushed. It
    // stands for both helper and helped, to make the sentence wrap.
    Json::Value& wordy = sections["events"]["l"][0];
    wordy["from"]["name"] = wordy["info"]["target"]["name"] =
        "联盟联盟联盟联盟联盟联盟联盟联盟联盟联盟联盟联盟";
    pushUnion(sections);
    play("tap union; tap str_union_news; picture news");

    const float first = rectOf("Rowan is a deputy").midY();
    const float second = rectOf("Tansy was expelled").midY();
    const float third = rectOf("helped 联盟").midY();
    // Heights grow upwards, and the event with the highest id stands on top.
    EXPECT_GT(first, second);
    // Distances between centres hold half of each neighbouring row. Rows of equal height would
    // give equal gaps, so a wider second gap means that the long sentence has a higher row.
    EXPECT_GT(second - third, first - second + 2);
}

TEST_F(UnionDiagTest, KeepsItsShapeWhateverTheServerSends) {
    start();
    leadAUnion();
    play("tap union");
    Json::Value stranger =
        json(R"({"uid": 9, "herot": 66, "icon": 4000, "level": [], "alv": 99, "rep": 2000000000})");
    // Wrong types, unknown ids and huge numbers are mixed with usable entries. Uid 9 is named a
    // deputy here, so the leader gets a recall button for this stranger.
    Json::Value sections = json(R"({
        "basic": {"logo": 800, "mem_n": "many", "vice": [9]},
        "dona": {"v": [{"id": 987654, "count": -1, "v": 9999999}, 5]},
        "helps": {"recr": [{"from": 9, "tend": 90000000000}, {"from": {}, "tend": 90000000000}]},
        "events": {"l": [{"id": 900, "t": "upg", "from": 9, "info": 3}, {"id": 901, "t": "help", "from": 9}]}})");
    // Joins a format sign, a text placeholder, line breaks, bytes that are not valid UTF-8 and
    // great length in one name, which then serves as member, applicant and union.
    stranger["name"] = "%s{ui_item_1}\n\n\n\xff\xc3" + std::string(9000, 'W');
    sections["basic"]["name"] = stranger["name"];
    sections["members"]["l"].append(stranger);
    sections["reqs"]["l"][0]["from"] = stranger;
    sections["reqs"]["l"][1] = "nobody";
    sections["events"]["l"][1]["info"]["target"]["name"] = std::string(9000, 'W');
    pushUnion(sections);

    const auto staysInside = [](const std::string& text, const std::string& box) {
        const engine::Rect inner = rectOf(text);
        const engine::Rect outer = rectOf(box);
        // The width is checked first, because an empty rectangle could lie within the box although
        // nothing is drawn.
        return inner.size.width > 0 && inner.minX() >= outer.minX() && inner.maxX() <= outer.maxX() &&
               inner.minY() >= outer.minY() && inner.maxY() <= outer.maxY();
    };
    play("picture help; tap str_union_news; picture news");
    EXPECT_TRUE(staysInside("%s{ui_item_1}#1", "union_name"));
    EXPECT_TRUE(staysInside("helped WWW", "news_item#1"));
    play("tap ui_union_dona_btn; shows 9999999; picture donations");
    play("tap ui_union_members_btn; picture members");
    EXPECT_TRUE(staysInside("%s{ui_item_1}", "members_item"));
    // The question is pictured too, since it has to fit the stranger's long name.
    play("tap str_recall; picture question; tap cancel; tap str_apply_list; picture applicants");
}

}  // namespace
