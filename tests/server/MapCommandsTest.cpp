/*
 * Plays the map commands against the server: entering a map, fighting its creeps, picking things
 * up, opening ways and claiming rewards. A test enters a map, which fills the client's `map`, asks
 * for an enemy, and then sends the start and the end of a fight, either with a simulated battle or
 * with an invented ending. What the server kept is checked through player(), through `data`, or by
 * entering the map again. The order matters: the army shown by the last request for an enemy is
 * the one that the next start sends back.
 */
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DropData.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskDatasubSet.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/Requests.h"
#include "server/rules/MapPlan.h"
#include "server/rules/NewDay.h"
#include "server/rules/Purse.h"
#include "server/rules/Timers.h"
#include "tests/server/FightTest.h"

namespace {

// Map ids run from 0 to 23, and the normal and the elite mode use the same ids.
constexpr int kMaps = 24;

class ServerMaps : public FightTest {
protected:
    // The map and the drop table are singletons that outlive the fixture. Without the reset a test
    // would begin with what the one before had read.
    ~ServerMaps() override {
        map.reset();
        DropData::_instance.reset();
    }

    // `map` shows the state at the time of entering. After a fight or a pickup a test must enter
    // again to see what the server has recorded.
    void enter(int id, int mode = 0) {
        ASSERT_TRUE(accepts(Requests::kEnterMap, {{"t", mode}, {"id", id}}));
        map.fromJson(reply);
    }
    // Writes the open maps into the record directly, which spares the tests from winning their way
    // there.
    void openAllMaps() {
        change([](Player& each) {
            for (int id = 0; id < kMaps; ++id) {
                each.maps.normal.open.insert(id);
                each.maps.elite.open.insert(id);
            }
        });
    }
    // Looks the ids up in the plan of the map where the player now stands, according to `data`. It
    // therefore works right after start() without enter(), and gives other ids once he has moved
    // on. Tests take the last creep as the map's chief.
    std::vector<int> all(const MapItemType& type) {
        return MapPlan::of(data.getMapIdInfo().getCurMapId()).findAll(type);
    }
    // The enemy must be shown first: meet() stores the army that fight() sends along with the
    // start. The outcome is in `result` afterwards.
    void fightCreep(int creep, const Json::Value& end) {
        meet(Requests::kShowMapEnemy, {{"t", "pve"}, {"id", creep}});
        fight(Requests::kStartMapFight, {{"t", "pve"}, {"id", creep}}, end);
    }
    /// As the result dialog offers it.
    void replenish() {
        // Pays the coins for each lost unit at the price of its present level, queues the
        // recruits, and ends the waiting with Zeus. It reads `result`, so it belongs directly
        // after a fight.
        change([this](Player& each) {
            for (const auto& lost : result.loss) {
                const int unit = lost.getType();
                pay(each, {.coin = recruitRow(unit, unitLevel(each, unit))->recruitCoin * lost.getCount()});
                queueRecruits(each, unit, lost.getCount());
            }
            speedUp(each, Timer::Recruiting, SpeedUpWith::Zeus);
        });
    }

    MapPvEData& map = MapPvEData::instance();
};

// Plays maps 0 to 2 with each hero, fighting real simulated battles without spells. It guards the
// balance of the game: a change to units, enemies or rewards can make it fail although the server
// works correctly.
TEST_F(ServerMaps, LetTheTutorialsArmyClearTheFirstThreeWithoutASpell) {
    for (const char* hero : kHeroes) {
        start(std::string("240") + hero);
        const int coins = data.getCoin();
        for (int id = 0; id < 3; ++id) {
            enter(id);
            EXPECT_TRUE(map.getIsFirst());
            for (const int apple : all(MapItemType::pickup_collection_apple))
                ASSERT_TRUE(accepts(Requests::kPickUp, {{"id", apple}}));
            for (const int creep : all(MapItemType::creep)) {
                const auto info =
                    meet<PveFightInfoData>(Requests::kShowMapEnemy, {{"t", "pve"}, {"id", creep}});
                EXPECT_EQ(info._isCritical, map.getCreepInfo(creep)->getIsCritical());
                // The creep's id serves as the random seed, so each battle runs the same way in
                // every test run.
                fight(Requests::kStartMapFight, {{"t", "pve"}, {"id", creep}}, simulate(creep));
                ASSERT_TRUE(result.win) << hero << " map " << id << " creep " << creep;
                // Without new recruits the losses would add up, and later creeps would meet a
                // shrunken army.
                replenish();
            }
            enter(id);
            EXPECT_FALSE(map.getIsFirst());
            EXPECT_TRUE(map.getIsDone());
            // With id 0 the level is 4 before the claim and 5 after it, with id 2 it is 6 and then
            // 7. The fights themselves must not raise it.
            EXPECT_EQ(data.getLevel(), 4 + id) << "only the claim brings the level";
            ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", 100 + id}, {"new_tut", 260}}));
            EXPECT_EQ(data.getLevel(), 5 + id);
        }
        EXPECT_GT(data.getCoin(), coins) << "the spoils pay for the losses";
    }
}

TEST_F(ServerMaps, DescribeEveryMapAsItsFileHasIt) {
    start("veteran");
    openAllMaps();
    for (int id = 0; id < kMaps; ++id) {
        SCOPED_TRACE(id);
        // Even maps are entered in normal mode, odd ones in elite mode, so both modes are covered
        // in a single pass.
        enter(id, id % 2);
        EXPECT_EQ(data.getMapIdInfo().getCurMapId(), id);
        EXPECT_GT(map.getInitVPos().x, 0);
        EXPECT_GE(map.getTotalCreepNum(), 3);
        EXPECT_EQ(map.getTotalCreepNum(), std::ssize(all(MapItemType::creep)));
        // Teleporters lead to each other in pairs: going through twice must end at the start.
        for (const int gate : all(MapItemType::teleporter_bind))
            EXPECT_EQ(map.getTeleporters().at(map.getTeleporters().at(gate)), gate);
        for (const int npc : all(MapItemType::npc_hero)) {
            // The hero that stands on the map must be the first unit of the army behind him, or
            // the player would see one opponent and fight another.
            EXPECT_EQ(map.getCreepInfo(npc)->getUnitsInfo().at(0).type, map.getNpcHeroType(npc));
            EXPECT_EQ(map.getNpcHeroEquips(npc).size(), 6U);
            EXPECT_LE(meet(Requests::kShowMapEnemy, {{"t", "pve"}, {"id", npc}})._rightLevel, lastLevel());
        }
        EXPECT_NE(
            meet(Requests::kShowMapEnemy, {{"t", "pve"}, {"id", all(MapItemType::creep).back()}})._rightName,
            "");
    }
}

TEST_F(ServerMaps, EndWithTheChiefWhomTheTaskNames) {
    // The names are compared with localized texts, so the language has to be loaded before.
    CCLocalizedString::Instance()->init("en");
    start("veteran");
    openAllMaps();
    const std::pair<int, const ClassType*> chiefs[] = {
        {11, &ClassType::oric_ice}, {15, &ClassType::oric_none}, {23, &ClassType::witch_none}};
    for (const auto& [id, type] : chiefs) {
        enter(id);
        const int chief = all(MapItemType::creep).back();
        // The expected name is the first entry of the task's text; for map 11 that is
        // "array_task111".
        EXPECT_EQ(meet(Requests::kShowMapEnemy, {{"t", "pve"}, {"id", chief}})._rightName,
                  LOC_STR_ARRAY("array_task" + std::to_string(100 + id)).at(0));
        // The map shows a hero, else any of them.
        const std::vector<stUnitsInfo> units = map.getCreepInfo(chief)->getUnitsInfo();
        EXPECT_EQ(std::ranges::count(units, type, &stUnitsInfo::type), 1) << id;
        // A chief who is no hero has to stand alone, because the map might otherwise show one of
        // his companions in his place.
        EXPECT_TRUE(type->isHero() || units.size() == 1) << id;
    }
}

TEST_F(ServerMaps, ShowAPreparedPlayersMapsAsHeHasLeftThem) {
    start("veteran");
    // Loops over a copy, so that the requests inside cannot disturb the iteration.
    for (const int id : std::set(player().maps.normal.open)) {
        enter(id);
        const bool isDone = data.getMapIdInfo().getPve().getDone().contains(id);
        EXPECT_EQ(map.getIsDone(), isDone) << id;
        // A prepared map is either finished, with every creep beaten and its doors open, or
        // untouched; nothing in between is expected.
        EXPECT_EQ(map.getCurCreepDefeated(), isDone ? map.getTotalCreepNum() : 0) << id;
        for (const int door : all(MapItemType::door))
            EXPECT_EQ(map.getUnitState(door), isDone ? 1 : 0) << id;
    }
}

// Uses invented endings, so that the losses, the potions and the stars can be reckoned by hand.
TEST_F(ServerMaps, TakeTheFallenAndThePotionsAndKeepTheBestStars) {
    start("250");
    change([](Player& each) { each.bag.items = {{10000, 1}, {10001, 2}}; });
    enter(0);
    const int creep = all(MapItemType::creep).front();
    const int energy = data.getHeroData().updateGetEng();
    const int coins = data.getCoin();
    // Of hero (8), six ogres (12) and two pikemen (2)
    fightCreep(creep, ending(true, {{10, 0, 1}, {530, 4, 1}, {600}}, {},
                             {{10, 5, 1, 1}, {10, 6, 1, 1}, {10, 7, 0, 0}, {10, 8, 1, 0}}));
    // The hero (8) and one ogre (2) are lost, 10 of 22, which gives 45 percent and two stars.
    EXPECT_EQ(std::pair(result.rate, result.star), std::pair(45, 2));
    EXPECT_EQ(result.loss.size(), 1U) << "the hero cannot be recruited";
    // One of the six ogres has fallen. Of the potions one of each kind is spent, which leaves none
    // of 10000 and one of 10001.
    EXPECT_EQ(player().army.reserve.at(10), 5);
    EXPECT_EQ(std::pair(data.getPropCount(10000), data.getPropCount(10001)), std::pair(0, 1));
    EXPECT_EQ(data.getHeroData().updateGetEng(), energy - map.getCreepInfo(creep)->getCostEnergy());
    EXPECT_EQ(data.getCoin(), coins + countOf(result.rewards, 101));
    ASSERT_EQ(result.rewards2.size(), 6U);
    EXPECT_EQ(data.getPropCount(result.rewards2[0].getType()), result.rewards2[0].getCount());

    // Far more dead are reported than there are ogres. The reserve must stop at 0 and neither turn
    // negative nor overflow.
    fightCreep(creep, ending(false, {{10, 0, 2'000'000'000}}));
    EXPECT_EQ(player().army.reserve.at(10), 0);
    EXPECT_TRUE(result.star == 0 && result.rewards.empty() && result.rewards2.empty());
    enter(0);
    // The defeat leaves the two stars of the victory in place, yet it counts as a second fight for
    // the day.
    EXPECT_EQ(map.getUnitState(creep), 2);
    EXPECT_EQ(map.getCreepInfo(creep)->getFightedNum(), 2);
}

TEST_F(ServerMaps, RefuseFightsThatCannotBe) {
    start("250");
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kEnterMap, {{"t", 0}, {"id", 1}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kEnterMap, {{"t", 1}, {"id", 0}}));
    const int creep = all(MapItemType::creep).front();
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kShowMapEnemy, {{"id", all(MapItemType::camp).front()}}));
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), Error::NotNow) << "nothing has begun";
    meet(Requests::kShowMapEnemy, {{"id", creep}});
    // An empty army, a unit 80, ninety-nine of unit 20, and a row without any entries. The
    // refusals begin no fight, and the proper start below still works.
    for (const Rows& army : {Rows{}, Rows{{80, 0, 1, 1}}, Rows{{20, 0, 99, 1}}, Rows{{}}}) {
        EXPECT_TRUE(refuses(Error::BadRequest, Requests::kStartMapFight,
                            {{"id", creep}, {"replay", jsonObject({{"la", army}, {"ra", enemy}})}}));
    }
    ASSERT_TRUE(accepts(Requests::kStartMapFight, {{"id", creep}, {"replay", armies()}}));
    // An end of the wrong kind, a negative loss and an input row that is too short are refused
    // without closing the fight. The proper end is then accepted, but only once.
    EXPECT_EQ(send(Requests::kEndTaskFight, ending(true)), Error::NotNow) << "another kind has begun";
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true, {{10, 0, -1}})), Error::BadRequest);
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true, {}, {}, {{10, 1}})), Error::BadRequest);
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), 0);
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), Error::NotNow);
    change([](Player& each) { each.hero.energy = 5; });
    EXPECT_TRUE(refuses(Error::NoEnergy, Requests::kStartMapFight, {{"id", creep}, {"replay", armies()}}));
}

TEST_F(ServerMaps, TakeNothingForAStartThatIsSentAgainWithinAMinute) {
    start("veteran");
    enter(1);
    const std::vector<int> creeps = all(MapItemType::creep);
    const int cost = map.getCreepInfo(creeps[0])->getCostEnergy();
    // Sends a start and returns how much energy it took from the server's record. The enemy must
    // have been shown before.
    const auto paidFor = [this](int creep) {
        const int energy = player().hero.energy;
        EXPECT_TRUE(accepts(Requests::kStartMapFight, {{"id", creep}, {"replay", armies()}}));
        return energy - player().hero.energy;
    };
    meet(Requests::kShowMapEnemy, {{"id", creeps[0]}});
    // The energy is enough for exactly one start, so the second can be accepted only if it costs
    // nothing.
    change([=](Player& each) { each.hero.energy = cost; });
    EXPECT_EQ(paidFor(creeps[0]), cost);
    EXPECT_EQ(paidFor(creeps[0]), 0);
    EXPECT_EQ(reply["userdata"]["hero"]["eng"], 0) << "the client has missed this with the first reply";

    change([](Player& each) { each.hero.energy = 100; });
    meet(Requests::kShowMapEnemy, {{"id", creeps[1]}});
    EXPECT_EQ(paidFor(creeps[1]), cost) << "another fight";
    wait(61);
    EXPECT_EQ(paidFor(creeps[1]), cost) << "too late";
    // Ending the fight also ends the free repetition: the next start pays again although the
    // minute is not over.
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), 0);
    EXPECT_EQ(paidFor(creeps[1]), cost) << "the first one has ended";

    meet(Requests::kShowBoss);
    // One boss fight is left for today. If the repeated start counted as another, the second turn
    // of the loop would be refused.
    change([](Player& each) { each.hidden.today.bossFights = ParamsConfig::bosschall_count - 1; });
    for (int i = 0; i < 2; ++i)
        EXPECT_TRUE(accepts(Requests::kStartBossFight, {{"replay", armies()}}));
}

TEST_F(ServerMaps, LetAFightCountWhereItWasFoughtThoughThePlayerHasGoneOn) {
    start("veteran");
    openAllMaps();
    enter(22);
    const int creep = all(MapItemType::creep).front();
    meet(Requests::kShowMapEnemy, {{"id", creep}});
    ASSERT_TRUE(accepts(Requests::kStartMapFight, {{"id", creep}, {"replay", armies()}}));
    // Moves to the elite mode of the same map while the fight is open. The victory must be written
    // to the normal mode, where the fight began: three stars there, none here.
    enter(22, 1);
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), 0);
    enter(22, 1);
    EXPECT_EQ(map.getUnitState(creep), 0);
    enter(22);
    EXPECT_EQ(map.getUnitState(creep), 3);

    meet(Requests::kShowBoss);
    ASSERT_TRUE(accepts(Requests::kStartBossFight, {{"replay", armies()}}));
    // A boss fight belongs to no map, so entering one in between must not hinder its end.
    enter(2);
    Json::Value end = ending(true);
    end["hurt"] = 1000;
    EXPECT_EQ(send(Requests::kEndBossFight, end), 0);
}

TEST_F(ServerMaps, CountAFightForTheTaskOfItsOwnMapThoughThePlayerHasGoneOn) {
    start("veteran");
    openAllMaps();
    enter(22);
    const int chief = all(MapItemType::creep).back();
    meet(Requests::kShowMapEnemy, {{"id", chief}});
    ASSERT_TRUE(accepts(Requests::kStartMapFight, {{"id", chief}, {"replay", armies()}}));
    // The player now stands on map 23, but the chief was beaten on map 22, and only that map's
    // task may be done. From here on all() gives the ids of map 23.
    enter(23);
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), 0);
    EXPECT_TRUE(data.getTaskData().getIdTaskByMap(22)->getIsDone());
    EXPECT_FALSE(data.getTaskData().getIdTaskByMap(23)->getIsDone());

    const int creep = all(MapItemType::creep).front();
    meet(Requests::kShowMapEnemy, {{"id", creep}});
    ASSERT_TRUE(accepts(Requests::kStartMapFight, {{"id", creep}, {"replay", armies()}}));
    // Imitates a stored fight that does not say where it took place. Its end must still be
    // accepted, or a player would be stuck with it after an update.
    change([](Player& each) { each.hidden.fight->map = -1; });
    EXPECT_EQ(send(Requests::kEndMapFight, ending(true)), 0) << "an older server has kept no map";
}

TEST_F(ServerMaps, LeaveTheFirstMapsLevelToItsClaimHoweverLongHeFights) {
    start("250");
    // He lacks 10 points to level 5, so the experience from a victory would carry him over if
    // nothing held it back. The task is done, but the level waits for its claim.
    change([](Player& each) { each.base.exp = expOfLevel(5) - 10; });
    fightCreep(all(MapItemType::creep).back(), ending(true));
    EXPECT_EQ(data.getLevel(), 4);
    EXPECT_TRUE(data.getTaskData().getIdTaskByMap(0)->getIsDone());
}

TEST_F(ServerMaps, EndAHuntInOneRoundAndOpenTheNextMapWithTheLastCreep) {
    start("300+");
    // Gives exactly the experience that is missing for level 8.
    change([](Player& each) { give(each, {{105, expOfLevel(8) - each.base.exp}}); });
    enter(3);
    for (const int creep : all(MapItemType::creep)) {
        // These checks come before each fight, the last included. Although the first victory
        // already reports 99 of unit 230 killed, the task, the next map and the clearing reward
        // must wait for the last creep.
        EXPECT_FALSE(data.getTaskData().getIdTaskByMap(3)->getIsDone());
        EXPECT_FALSE(result.openNext);
        EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimClearing));
        fightCreep(creep, ending(true, {}, {{230, 0, 99}}));
    }
    EXPECT_TRUE(data.getTaskData().getIdTaskByMap(3)->getIsDone());
    EXPECT_TRUE(result.openNext);
    EXPECT_TRUE(data.getMapIdInfo().getPve().isOpen(4));

    const int coins = data.getCoin();
    const int zeus = data.getZeus();
    // Each of the two rewards can be claimed once; the coins and Zeus received must match the
    // lists that the map showed.
    for (const int claim : {Requests::kClaimClearing, Requests::kClaimStars}) {
        EXPECT_TRUE(accepts(claim));
        EXPECT_TRUE(refuses(Error::NotNow, claim));
    }
    EXPECT_EQ(data.getCoin(), coins + countOf(map.getEndRewList(), 101));
    EXPECT_EQ(data.getZeus(), zeus + countOf(map.getStarRewList(), 100));
    enter(3);
    EXPECT_TRUE(map.getEndRewDone() && map.getStarRewDone());
}

TEST_F(ServerMaps, SweepCreepsWithThreeStarsAsOftenAsTheDayAllows) {
    start("veteran");
    enter(1);
    // The last creep does not have three stars yet, which rules out both sweeping it and claiming
    // the reward for the stars.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kSweep, {{"id", all(MapItemType::creep).back()}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimStars));
    const int creep = all(MapItemType::creep).front();
    const auto info = map.getCreepInfo(creep);
    // Uses up the day's fights for this creep, so that the next sweep is refused and buying more
    // makes sense.
    for (int i = 0; i < info->getFightMax(); ++i)
        ASSERT_TRUE(accepts(Requests::kSweep, {{"id", creep}}));
    EXPECT_EQ(std::ranges::count(info->getDrops(), Reward::TryGetRegularRewards(reply).back().getType()), 1);
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kSweep, {{"id", creep}}));
    const int zeus = data.getZeus();
    ASSERT_TRUE(accepts(Requests::kBuyMapFights, {{"id", creep}}));
    EXPECT_EQ(data.getZeus(), zeus - info->getRecoverCost());
    // The purchase has made fights available again, and while there are any, no more can be
    // bought.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kBuyMapFights, {{"id", creep}}));
    // There is room for a single coin. The sweep succeeds, and its reply must tell of 1 coin and
    // not of the full reward.
    change([](Player& each) { each.finance.coin = coinLimit(each) - 1; });
    EXPECT_TRUE(accepts(Requests::kSweep, {{"id", creep}}));
    EXPECT_EQ(std::ranges::count(Reward::TryGetRegularRewards(reply), Reward(ClassType::coin.id, 1)), 1)
        << "it tells what has found room";
    wait(kDay);
    enter(1);
    EXPECT_EQ(map.getCreepInfo(creep)->getFightedNum(), 0);
}

TEST_F(ServerMaps, GiveWhatLiesAroundOnceAndOpenTheWays) {
    start("250");
    openAllMaps();
    enter(2);
    const int door = all(MapItemType::door).at(0);
    const int key = all(MapItemType::pickup_key).at(0);
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kOpenDoor, {{"id", door}}));
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kPickUp, {{"id", door}}));
    ASSERT_TRUE(accepts(Requests::kPickUp, {{"id", key}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kPickUp, {{"id", key}}));
    // Opening an open door is accepted and takes no second key; a client that repeats the request
    // after a lost reply is not punished.
    EXPECT_TRUE(accepts(Requests::kOpenDoor, {{"id", door}}) && accepts(Requests::kOpenDoor, {{"id", door}}));
    EXPECT_EQ(data.getPropCount(15000), 0);

    const int gold = all(MapItemType::pickup_gold).at(0);
    // The full purse comes first: nothing is taken, and the pile stays for the second turn. With
    // room for one coin the whole pile is taken, even beyond the limit.
    for (const int room : {0, 1}) {
        change([room](Player& each) { each.finance.coin = coinLimit(each) - room; });
        const int coins = data.getCoin();
        ASSERT_TRUE(accepts(Requests::kPickUp, {{"id", gold}}));
        EXPECT_EQ(reply["n"].asInt() > 1, room > 0) << "all or nothing";
        EXPECT_EQ(data.getCoin() - coins, reply["n"].asInt());
    }
    const int box = all(MapItemType::treasure_box).at(0);
    // The box can be opened again without an error, but the second time it holds nothing.
    for (const std::size_t things : {1U, 0U}) {
        ASSERT_TRUE(accepts(Requests::kOpenBox, {{"id", box}}));
        EXPECT_EQ(Reward::TryGetRegularRewards(reply).size(), things);
    }
    ASSERT_TRUE(accepts(Requests::kListVisited));
    EXPECT_EQ(reply["objs"], toJson(std::set{door, key, gold, box}));
    enter(2, 1);
    EXPECT_EQ(map.getUnitState(door), 0) << "each mode has its own";

    enter(3);
    const int block = all(MapItemType::roadblock).at(0);
    const int teleporter = all(MapItemType::teleporter).at(0);
    // The lever switches the roadblock to and fro, while a teleporter that has been lit stays lit
    // when the request comes again.
    for (const bool isOpen : {true, false}) {
        ASSERT_TRUE(accepts(Requests::kThrowLever, {{"id", all(MapItemType::organ).at(0)}}));
        EXPECT_EQ(reply["target"], jsonObject({{"id", block}, {"state", isOpen}}));
        ASSERT_TRUE(accepts(Requests::kLightTeleporter, {{"id", teleporter}}));
        enter(3);
        EXPECT_EQ(map.getUnitState(block), isOpen ? 1 : 0);
        EXPECT_EQ(map.getUnitState(teleporter), 1);
    }

    enter(6);
    const int pickup = all(MapItemType::pickup_equipment).at(0);
    ASSERT_TRUE(accepts(Requests::kPickUp, {{"id", pickup}}));
    // The map has not been read again since the pickup, so the state still names the look of the
    // piece. Only after entering anew does it turn to 1, for taken.
    EXPECT_EQ(player().bag.pieces.back().look, map.getUnitState(pickup));
    enter(6);
    EXPECT_EQ(map.getUnitState(pickup), 1);
}

// Checks that the drop table names a source for every material and book that the hero's equipment
// and skills ask for; a missing one would leave the player unable to go on.
TEST_F(ServerMaps, DropAllThatRecipesAndSkillsTake) {
    BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    for (const char* hero : kHeroes) {
        start(std::string("250") + hero);
        const int type = player().hero.type;
        // The request carries the checksum of the table that the client holds. A differing one
        // brings the table, which fromNet() reads.
        ASSERT_TRUE(accepts(Requests::kListDrops,
                            {{"herot", type}, {"level", 4}, {"md5", DropData::_instance.getMD5()}}));
        DropData::_instance.fromNet(reply);
        for (const auto* look : tables.getHeroEquips(ClassType::getHeroClassType(type)->toUnitType())) {
            for (const auto& [material, count] : look->materials)
                EXPECT_TRUE(tables.rewardSources.contains(material)) << material;
        }
        for (const int owner : {type, -1}) {
            for (const int skill : tables.heroSpellIds.at(owner)) {
                const int book = tables.getSpellConfig(skill)->getBookType(1);
                // A book type of 0 means that the skill needs no book, and so no source either.
                EXPECT_TRUE(book == 0 || tables.rewardSources.contains(book)) << skill;
            }
        }
        EXPECT_EQ(tables.rewardSources[ClassType::eng_stone.id][&RewardSourceType::rs_wonder],
                  (std::vector<int>{0, 1, 2, 3, 4, 5}))
            << "the fights of the mystery land, without its treasures";
        enter(0);
        std::vector<int> drops = map.getCreepInfo(all(MapItemType::creep).front())->getDrops();
        drops.push_back(0);  // the box
        // The table must agree with what the map itself says: the first creep's drops, followed by
        // the entry for the box.
        EXPECT_EQ(DropData::_instance.getItemByID(0)->getDropItems(), drops);

        // The checksum now matches, so the reply is just the flag 0 and no table is sent.
        ASSERT_TRUE(accepts(Requests::kListDrops,
                            {{"herot", type}, {"level", 4}, {"md5", DropData::_instance.getMD5()}}));
        EXPECT_EQ(reply, jsonObject({{"flag", 0}}));
    }
}

}  // namespace
