/*
 * Plays visits to a friend's camp against the test server. A visit is requested as in the game,
 * its JSON answer is kept and may be edited, then it is loaded into VisitFriendData and the camp
 * scene is opened on it. The edits have to be made before that, because the scene is shown from
 * this data. The tests then move figures to known places, tap them, and compare what the screen
 * shows with the requests the server has received.
 */
#include "Classes/camp/buildings/CampChest.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/figures/RenderHeroOut.h"
#include "Classes/camp/figures/UnitOutManager.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "guidance/TaskGuideManager.h"
#include "net/GameNet.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "tests/Classes/camp/CampTest.h"

#include <json/value.h>

class CampVisitTest : public CampTest {
protected:
    /// Goes to a friend as the list of friends does. `prepare` may change what the server has answered.
    void visit(const std::function<void(Json::Value&)>& prepare = [](Json::Value&) {}) {
        // Keeps the reply's JSON in a value of its own, so that `prepare` can alter it after the
        // request is over.
        struct Answer : engine::Object {
            void take(NetResponse* reply) { json = reply->json; }
            Json::Value json;
        };
        const auto answer = engine::Ref<Answer>::adopt(new Answer);
        Json::Value body;
        body["pear_uid"] = friendAt(0).getUid();
        GameNet::instance().request(Requests::kVisit, body, answer.get(), &Answer::take, false);
        // The reply must have arrived before `prepare` edits it and fromJson reads it.
        settle();
        prepare(answer->json);
        const auto visited = std::make_shared<VisitFriendData>();
        data.setVisitFriendData(visited);
        visited->fromJson(answer->json);
        play("scene camp");
    }
    /// Counted from the end of the list, which the service account leads.
    [[nodiscard]] const UserAccount& friendAt(std::size_t index) const {
        // With five friends, index 0 gives entry 4 and index 1 gives entry 3. An index beyond the
        // list wraps round to a huge unsigned number, which at() answers with an exception.
        const FriendsData::Users& friends = data.getOwnData().getFriendsData().getVerified();
        return *friends.at(friends.size() - 1 - index);
    }
    /// Brings a place of the foreground to the middle of the screen, and taps a little above it.
    void tapAbove(engine::Point feet) {
        // Shifts the ground so that feet.x lands on x = 480: for 1500 the node goes to -1020. Its
        // y stays 0, so a place at height 470 is tapped at 500.
        camp().getCCParallaxNode()->setPosition({480 - feet.x, 0});
        driver().tap({480, feet.y + 30});
    }

    DataManager& data = DataManager::SharedManager();
};

TEST_F(CampVisitTest, HelpsAFriendInEveryWayAndComesHomeUnchanged) {
    start();
    const int population = data.getPopulation();
    visit([](Json::Value& reply) {
        reply["flag"]["barrack"] = reply["flag"]["lab"] = false;
        reply["target"]["base"]["sign"] = "Wipe your boots";
    });
    play("picture arrival; lacks hud_bag; tap town_center; tap lottery; shows " + friendAt(0).getName());
    // The lottery building can be tapped in a friend's camp, but it must not ask the server for
    // prizes.
    EXPECT_TRUE(sent(Requests::kListPrizes).empty());

    // A fixed place makes the spot to tap known, wherever the chest was put by the game.
    ground().getCampChest()->setPosition({1500, 470});
    tapAbove({1500, 470});
    play("picture chest");
    EXPECT_EQ(sent(Requests::kOpenFriendsChest).size(), 1U);

    for (const CampBuilding* building : ground().getTouchOrder()) {
        if (!building->isBuildingBroken()) continue;
        lookAt(building->getBuildingType());
        // The first attempt is refused and must leave the fire burning, so that the player can try
        // again. The refusal lasts until mendServer().
        refuse(Requests::kPutOutFriendsFire);
        play("picture fire; tap camp_fire; tap ok");
        mendServer();
        play("tap camp_fire; shows str_help_friends_outfire; lacks camp_fire");
    }
    // A refused request counts as sent. One burning building therefore makes two: the refused one
    // and the one that put out the fire.
    EXPECT_EQ(sent(Requests::kPutOutFriendsFire).size(), 2U);

    lookAt(CampBuilding::kTownCenter);
    play("tap camp_accelerate; shows str_toast_accelerate_succ; lacks camp_accelerate");
    lookAt(CampBuilding::kMine);
    play("tap camp_gaincoin; shows You helped in the mine; lacks camp_gaincoin");

    RenderHeroOut* host = ground().getUnitOutManager()->getHeroUnit();
    // The first tap on the host cheers him on, and he returns the cheer a little later. Only the
    // next tap brings up his signature.
    host->setPosition({2000, 100});
    tapAbove(host->getPosition());
    play("shows You cheered; lacks camp_cheeron; wait 2; shows " + friendAt(0).getName() + " cheered you on");
    // The upper edge of his words has to stay at or below the lower edge of the subtitle; y grows
    // upward.
    EXPECT_LE(rectOf(friendAt(0).getName()).maxY(), rectOf("visit_subtitle").minY())
        << "it hides the host's name";
    // Reads his position again, so that the tap meets him wherever he now stands.
    tapAbove(host->getPosition());
    play("shows Wipe your boots; picture signature; tap hud_home; shows hud_bag");
    // Back home nothing of the visit may remain: no friend's data, the player's own population,
    // and the player as owner of the ground.
    EXPECT_EQ(data.getVisitFriendData(), nullptr);
    EXPECT_EQ(data.getPopulation(), population);
    EXPECT_EQ(ground().getOwner().getUserAccount().getUid(), data.getUid());
}

// The server has received the favour although the game never hears of it. After the notice is
// closed, the button must be gone, or the player could ask for the same favour again.
TEST_F(CampVisitTest, OffersNoFavourTwiceAlthoughItsReplyWasLost) {
    start();
    visit([](Json::Value& reply) { reply["flag"]["chest"] = false; });
    const auto burning = std::ranges::find_if(ground().getTouchOrder(), &CampBuilding::isBuildingBroken);
    // Ends the test here if nothing burns, before the end iterator would be dereferenced below.
    ASSERT_NE(burning, ground().getTouchOrder().end());
    lookAt((*burning)->getBuildingType());
    drop(Requests::kPutOutFriendsFire);
    play("tap camp_fire; wait 8; tap ok; wait 2; lacks camp_fire");

    RenderHeroOut* host = ground().getUnitOutManager()->getHeroUnit();
    host->setPosition({2000, 100});
    drop(Requests::kCheerOn);
    tapAbove(host->getPosition());
    play("wait 8; tap ok; wait 2; lacks camp_cheeron");
    // One request in all shows that the lost one was not repeated.
    EXPECT_EQ(sent(Requests::kCheerOn).size(), 1U);
}

TEST_F(CampVisitTest, GoesOnToAVisitorWhoIsAFriendAndAsksAStranger) {
    start();
    // Taken before the visit, since the lambda writes this friend's uid into the answer.
    const int next = friendAt(1).getUid();
    visit([&](Json::Value& reply) {
        Json::Value& visitors = reply["target"]["camp"]["visitor"];
        // The third entry starts as a full copy of the first, so that only its uid has to be set.
        // The copy has to come before the uids are changed.
        visitors[2] = visitors[0];
        visitors[0]["uid"] = 987654;
        visitors[1]["uid"] = next;
        visitors[2]["uid"] = data.getUid();  // he never meets himself
        reply["flag"]["chest"] = false;
    });
    // Puts the host at a set place, so that his wanderings do not decide what the taps on the
    // visitors meet.
    ground().getUnitOutManager()->getHeroUnit()->setPosition({2000, 100});

    // The widgets are not numbered in the order of the JSON: visitor_2 is the stranger from entry
    // 0, visitor_1 the friend from entry 1.
    tapAbove(ground().widget("visitor_2")->getPosition());
    play("shows str_add_friend; tap cancel");
    EXPECT_TRUE(sent(Requests::kAskForFriendship).empty());
    tapAbove(ground().widget("visitor_1")->getPosition());
    play("shows str_visit_friend; tap ok");
    // ground() now belongs to the newly opened scene, so its owner is the visitor and no longer
    // the first host.
    EXPECT_EQ(ground().getOwner().getUserAccount().getUid(), next);
}

TEST_F(CampVisitTest, HasTheHostWaitInViewForAGuidedPlayer) {
    start();
    TaskGuideManager::SharedManager().startGuidance(TaskKind::Help, -1);
    visit([](Json::Value& reply) { reply["flag"]["chest"] = false; });
    play("picture greeting");
    // Follows the guide one gesture at a time until it ends. The limit of 20 turns a guide that is
    // stuck into a failed test instead of an endless one.
    for (int i = 0; i < 20 && TaskGuideManager::SharedManager().isGuiding(); ++i)
        play("follow");
    EXPECT_EQ(sent(Requests::kCheerOn).size(), 1U);
    EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
    play("shows mission_show");  // she tells what else he can do here
}

TEST_F(CampVisitTest, ShowsTheFriendsProfileWithItsLegend) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        visit();
        play("tap avartUI; shows str_player_profile; lacks str_system_settings; picture " + language);
        EXPECT_EQ(textOf("userName"), friendAt(0).getName());
        // The second round shows that the legend opens again after it has been closed.
        for (int i = 0; i < 2; ++i) {
            play("tap restraint_helpbtn; shows str_win_week; lacks restraint_helpbtn; picture legend_" +
                 language);
            play("tap retuenBtn; lacks str_win_week");
        }
    }
}

TEST_F(CampVisitTest, KeepsWhatTheHostSendsInsideHisProfileAndHisBubble) {
    // Mixes what could upset a text label: a printf placeholder, line breaks, markup in braces and
    // hashes, and two bytes that are not valid UTF-8. The last one would begin a three-byte
    // character, but the bytes that should follow are missing.
    const std::string odd = "%s\n\n{ui_item_102}#1,2,3#\xff\xe4";
    // One filling is a single word without a place to break it, the other nothing but line breaks,
    // so the text is pushed first in width and then in height.
    for (const std::string& filling : {std::string(60000, 'm'), std::string(60000, '\n')}) {
        start();
        visit([&](Json::Value& reply) {
            Json::Value& base = reply["target"]["base"];
            base["name"] = "Host " + odd + std::string(60000, 'W');
            base["sign"] = "Beware " + odd + filling + "end";
            base["icon"] = 4000;
            // The largest value of a signed 32-bit integer, which overflows as soon as anything is
            // added to it.
            base["metal"] = 2147483647;
            reply["flag"]["chest"] = reply["flag"]["eng"] = false;
        });
        const std::string name = filling.starts_with('m') ? "long" : "high";
        RenderHeroOut* host = ground().getUnitOutManager()->getHeroUnit();
        host->setPosition({2000, 100});
        tapAbove(host->getPosition());
        play("shows Beware; picture bubble_" + name);
        EXPECT_LT(rectOf("Beware").size.width, 480);
        EXPECT_LT(rectOf("Beware").size.height, 240);

        play("wait 10; tap avartUI; shows str_player_profile; picture profile_" + name);
        for (const auto& [text, place] : {std::pair{"Host", "userName"}, std::pair{"Beware", "sign"}}) {
            // The lower limit keeps the text from being shrunk until it fits but is unreadable.
            // The upper ones keep it within its field, with one unit of tolerance.
            EXPECT_GT(rectOf(text).size.height, 16) << text << " cannot be read";
            EXPECT_LE(rectOf(text).size.width, rectOf(place).size.width + 1) << text;
            EXPECT_LE(rectOf(text).size.height, rectOf(place).size.height + 1) << text;
        }
    }
}
