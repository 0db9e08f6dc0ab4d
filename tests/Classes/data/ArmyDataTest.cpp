/*
 * Checks how a player's army follows the clock and the server's JSON: recruits that get ready,
 * improvements and studies that end, the room that units take and the layout of the guard. Tests
 * feed sections of JSON through receive, move the server time where it matters and read the result
 * from ArmyData or the two unit managers. ArmyData holds the queue that the server knows, and
 * CallingUnitManager lays the player's uncommitted changes over it. Times in the JSON are absolute
 * seconds and kNow is 1700000000, so a tstart or tend has to be read against the time that the
 * test sets.
 */
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/LayoutInfo.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/TotemItem.h"
#include "Classes/data/UpgradingUnitManager.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/HeroInfo.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;
using testing::Pair;

class ArmyDataTest : public PlayerTest {
protected:
    // Asked for anew on each call, because during a visit the same call answers with the friend's
    // levels.
    ArmyData& army() { return data.getArmyData(); }
    CallingUnitManager& recruitment = CallingUnitManager::getInstance();
    ClassType* const pikeman = &ClassType::pikeman_none;
};

TEST_F(ArmyDataTest, MovesRecruitsIntoTheCampAsTheyGetReady) {
    // The queue began 150 seconds ago at 60 seconds a unit: two are ready and join the one in
    // camp, three remain, and the start moves on by 120 seconds to kNow - 30. The next is then 30
    // seconds away and the whole queue 30 + 2 * 60 = 150. The entry with count 0 must not hold up
    // the one behind it.
    receive(R"({"army": {"av_camp": {"20": 1}, "recr": {"tstart": 1699999850,
                "units": [{"id": "20", "count": 0, "tused1": 60}, {"id": "20", "count": 5, "tused1": 60}]}}})");
    EXPECT_THAT(army().getAvailableUnits(), ElementsAre(Pair(pikeman, 3)));
    EXPECT_EQ(army().getCallingUnits().front().getCount(), 3);
    EXPECT_EQ(army().getRecrTimeStart(), kNow - 30);
    EXPECT_EQ(recruitment.getTimeLeft1(), 30);
    EXPECT_EQ(recruitment.getCallingTotalTime(), 150);
}

TEST_F(ArmyDataTest, TellsOfRecruitsAndOnceThatAllHaveCome) {
    receive(
        R"({"army": {"recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 3, "tused1": 60}]}}})");
    const EventCounter finished(MyProtocal::Msg_Recruit_Finished);
    recruitment.update();
    setServerTime(kNow + 60);
    recruitment.update();
    // A repeated update in the same second must not tell of the same recruit twice.
    recruitment.update();
    EXPECT_EQ(finished.count, 1);
    EXPECT_EQ(SharedMapManager::sharedManager()
                  .getAndRemoveValue(MyProtocal::kRecruit_UnitType, Any())
                  .value<ClassType*>(),
              pikeman);
    // Two of the three are still in training, and the toast is kept for the end of the whole
    // queue.
    EXPECT_TRUE(toasts.empty());

    setServerTime(kNow + 8 * 3600);  // a night in the background
    recruitment.update();
    recruitment.update();
    EXPECT_EQ(toasts.size(), 1U);
    EXPECT_THAT(army().getAvailableUnits(), ElementsAre(Pair(pikeman, 3)));
    EXPECT_TRUE(army().getCallingUnits().empty());
}

TEST_F(ArmyDataTest, WaitsForTheServerWhenAUnitHasNoTime) {
    // Without tused1 there is no duration to count with, so the unit stays queued however old
    // tstart is, and neither a waiting time nor a price is shown.
    receive(R"({"army": {"recr": {"tstart": 1600000000, "units": [{"id": "20", "count": 3}]}}})");
    EXPECT_EQ(army().updateCallingUnits(), nullptr);
    EXPECT_EQ(army().getCallingUnits().size(), 1U);
    EXPECT_EQ(recruitment.getTimeLeft1(), 0);
    EXPECT_EQ(recruitment.getSpeedUpCost(), 0);
}

TEST_F(ArmyDataTest, KeepsThePlayersChangesToTheQueue) {
    receive(
        R"({"army": {"recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 3, "tused1": 60}]}}})");
    // Only units whose training has not begun can be taken back: of three, -5 is cut to -2. The
    // cost of -100 is what the player gets back for those two.
    recruitment.updateCallingUnit(pikeman, -5);
    EXPECT_EQ(recruitment.getCallingUnits().at(0)->getUnCommittedCount(), -2) << "one is being trained";
    EXPECT_FALSE(recruitment.getCallingUnits().at(0)->cancelUnitEnabled());
    EXPECT_EQ(recruitment.getUnCommittedCost().getCoin(), -100);

    // Taking away from a class that is not queued leaves no debt behind, or the 2 added next would
    // show as 1.
    recruitment.updateCallingUnit(&ClassType::orge_none, -1);
    recruitment.updateCallingUnit(&ClassType::orge_none, 2);
    const auto ogres = recruitment.getCallingUnits().at(1);
    // The server now reports two pikemen instead of three, so the cancellation shrinks from -2 to
    // -1 to spare the one in training, while the ogres, unknown to the server, stay.
    receive(
        R"({"army": {"recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 2, "tused1": 60}]}}})");
    EXPECT_FALSE(ogres->isCurrent());
    ASSERT_EQ(recruitment.getCallingUnits().size(), 2U);
    EXPECT_EQ(recruitment.getCallingUnits()[0]->getUnCommittedCount(), -1);
    EXPECT_EQ(recruitment.getCallingUnits()[1]->getUnCommittedCount(), 2);

    // An entry that exists only through uncommitted changes disappears when they come to zero.
    recruitment.updateCallingUnit(&ClassType::orge_none, -2);
    EXPECT_EQ(recruitment.getCallingUnits().size(), 1U);
    recruitment.removeAllUnCommitted();
    EXPECT_FALSE(recruitment.hasUnCommited());
}

TEST_F(ArmyDataTest, ShowsThePlayersOwnQueueAgainAfterAVisit) {
    receive(
        R"({"army": {"recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 3, "tused1": 600}]}}})");
    const auto visit = std::make_shared<VisitFriendData>();
    visit->fromJson(json(R"({"target": {"army": {"recr": {"tstart": 1699999990,
                             "units": [{"id": "21", "count": 2, "tused1": 10}]}}}})"));
    data.setVisitFriendData(visit);
    // Runs while the friend's queue is on show, so that anything it kept of that queue would
    // surface after the visit.
    recruitment.update();
    data.clearVisibleFriendData();
    ASSERT_EQ(recruitment.getCallingUnits().size(), 1U);
    EXPECT_EQ(recruitment.getCallingUnits()[0]->getID(), 20);
    EXPECT_EQ(recruitment.getCallingUnits()[0]->getCount(), 3);
}

TEST_F(ArmyDataTest, SellsTheWaitingTime) {
    receive(
        R"({"army": {"recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 1, "tused1": 61}]}}})");
    ParamsConfig::diamond2time_rate = 60;
    // A started minute is paid in full: 61 seconds at a rate of 60 cost 2.
    EXPECT_EQ(recruitment.getSpeedUpCost(), 2);
    setServerTime(kNow + 61);
    EXPECT_EQ(recruitment.getSpeedUpCost(), 0);
}

TEST_F(ArmyDataTest, RaisesAClassWhenItsImprovementEnds) {
    const EventCounter told(MyProtocal::Msg_Unitlab_Upgrade_Complete);
    receive(R"({"army": {"armtypes": {"20": 0}, "upg": {"v": 20, "tend": 1700003600}}})");
    setServerTime(kNow + 3599);
    UpgradingUnitManager::update();
    EXPECT_EQ(army().getUnitLevel(pikeman), 0);
    setServerTime(kNow + 3600);
    EXPECT_EQ(army().getUnitLevel(pikeman), 1) << "a screen may ask before the player is told";
    UpgradingUnitManager::update();
    // The level read early and the two updates must together raise the class by one level only.
    UpgradingUnitManager::update();
    EXPECT_EQ(army().getUnitLevel(pikeman), 1);
    EXPECT_EQ(told.count, 1);
    EXPECT_EQ(toasts.size(), 1U);
}

TEST_F(ArmyDataTest, CompletesAStudyOfTheLaboratory) {
    // The list holds pairs of id and level: 1 is at 2 and 4 is at 0, while the last 5 has no level
    // beside it.
    receive(R"({"army": {"techs": {"l": [1, 2, 4, 0, 5], "upg": 1, "tend": 1700000060}}})");
    const ArmTechType* tech = ArmTechType::Get(1);
    EXPECT_EQ(army().getTechLevel(tech), 2);
    EXPECT_EQ(army().getTechLevel(ArmTechType::Get(4)), 0);
    setServerTime(kNow + 60);
    EXPECT_EQ(army().getTechLevel(tech), 3);
    EXPECT_EQ(army().curTechUpg(), nullptr);

    // The study ends at the very second that is set now, and technology 4 is missing from the
    // list, so it starts from nothing.
    receive(R"({"army": {"techs": {"l": [1, 3], "upg": 4, "tend": 1700000060}}})");
    EXPECT_EQ(army().getTechLevel(ArmTechType::Get(4)), 1) << "its first level";
}

TEST_F(ArmyDataTest, CountsTheRoomThatUnitsTake) {
    receive(R"({"base": {"tech": {"l": {"popu": 1}}},
                "army": {"armtypes": {"20": 1}, "av_camp": {"20": 4, "99999": 3}, "dn_camp": {"20": 1}, "pop_lv": 2,
                         "guard": [[20, 1, 2], [600, 90]],
                         "recr": {"tstart": 1700000000, "units": [{"id": "20", "count": 2, "tused1": 60}]}}})");
    // Each pikeman takes 3: four and one from the two camps, one in the guard and two in the queue
    // make 24. The unknown 99999 and the wall entry of the guard take no room.
    EXPECT_EQ(army().getPopulation(), 3 * (4 + 1 + 1 + 2));
    EXPECT_EQ(army().getPopulationMax(), 20 + 5 + 7);
    EXPECT_EQ(data.getPopulationLeft(), 8);
}

TEST_F(ArmyDataTest, PutsHeroTotemsAndTechnologiesIntoTheGuard) {
    receive(R"({"base": {"herot": 1, "level": 3, "icon": 4}, "finance": {"bag": [[10000, 0, 6]]}})");
    // Totem 0 keeps an empty slot and 20 is dropped as no totem, hence two slots and one totem.
    // The guard entries [20] and [7] are too short to be placed.
    receive(R"({"army": {"armtypes": {"20": 1}, "totem": [0, 10101, 20], "techs": {"l": [1, 2]},
                         "guard": [[510, 0, 3], [20, 1, 2], [600, 90], [20], [7]]}})");
    ASSERT_EQ(army().getTotems().size(), 2U);
    EXPECT_EQ(army().getTotems()[0], nullptr);
    EXPECT_EQ(army().getTotemsCount(), 1);

    const BattleLayout& guard = *army().getGuardLayout();
    EXPECT_EQ(guard.getLevel(), 3);
    EXPECT_EQ(guard.getPopulation(), 3);
    EXPECT_EQ(guard.getArmyInfo()->getHeroInfo()->getRedCount(), 6);
    EXPECT_EQ(guard.getArmyInfo()->getHeroInfo()->getIconIndex(), 4);
    EXPECT_EQ(JsonUtil::toCompactText(guard.ToJson()),
              R"({"army":[[10101],[510,3,0,3,-1,-1,6,0,0,-1],[20,1,1,2],[600,90],[900,1,2]]})");

    // Read through the reference taken above, so the layout has to be emptied in place and not
    // replaced.
    receive(R"({"army": {"guard": []}})");
    EXPECT_EQ(guard.getLevel(), 0);
    EXPECT_EQ(guard.getPopulation(), 0);
}

TEST_F(ArmyDataTest, KnowsTheLevelsOfItsOwnPlayer) {
    // The levels of hero and wall stand in the base section, not in the army section.
    receive(R"({"base": {"herot": 1, "level": 3, "tech": {"l": {"wall": 2}}}})");
    const auto visit = std::make_shared<VisitFriendData>();
    visit->fromJson(json(R"({"target": {"base": {"herot": 1, "level": 1, "tech": {"l": {"wall": 1}}}}})"));
    data.setVisitFriendData(visit);
    EXPECT_EQ(army().getUnitLevel(&ClassType::hero_orc_none), 1);
    EXPECT_EQ(army().getUnitLevel(&ClassType::wall_none), 1);
    data.clearVisibleFriendData();
    EXPECT_EQ(army().getUnitLevel(&ClassType::hero_orc_none), 3);
    EXPECT_EQ(army().getUnitLevel(&ClassType::wall_none), 2);
}

}  // namespace
