/*
 * Plays through the server's game rules and checks that the client's picture of a player agrees
 * with the server's own record. A test puts a player at a named checkpoint with start(), alters
 * him through change() or a request, moves the clock with wait(), and then compares data, which
 * the client's classes fill, with player(), which the rules work on. The battle tests turn rows of
 * integers into ArmyInfo and run a whole BattleManager fight, either fresh from a seed or from a
 * stored replay. After wait(), a sync() or logIn() has to come before the server's view of the new
 * time is read.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/FriendRequestData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/TaskDatasubSet.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/UnitBattleData.h"
#include "net/Requests.h"
#include "server/rules/Armies.h"
#include "server/rules/Camp.h"
#include "server/rules/Expedition.h"
#include "server/rules/Fights.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Pieces.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Timers.h"
#include "tests/server/ServerTest.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using ServerRules = ServerTest;

// Suffixes for a checkpoint's name: "130" with ":magister" gives "130:magister". The colon belongs
// to the suffix, so callers simply append it; a name without a suffix, such as "veteran", works
// too.
constexpr const char* kHeroes[] = {":soulblade", ":orcthunder", ":magister"};

// Attackers stand on the left, though prepareFight takes the defenders first. The result is true
// only for a finished fight that the left side won, so false means "did not win" and covers a
// fight still going on after the update.
bool attackerWins(const Rows& attackers, const Rows& defenders, int seed) {
    ArmyInfo left;
    ArmyInfo right;
    // The armies are declared before the battle and so outlive it, which matters because
    // prepareFight is handed the address of the left one.
    left.initiate(attackers, 2);
    right.initiate(defenders, 2);
    BattleManager battle(nullptr);
    battle.prepareFight(right, &left);
    // Seeded before the fight starts, so that a caller's seed settles the course of the fight and
    // a failing seed can be run again.
    battle.getRandom().SetRandomSeed(seed);
    battle.startFight();
    battle.update(300);
    return battle.getState() == BattleManager::kEnded && battle.isLeftWin();
}

/// As a screen plays it.
bool attackerWins(const Json::Value& recording) {
    const auto replay = std::make_shared<ReplayData>();
    replay->fromJson(recording);
    BattleManager battle(nullptr);
    battle.prepareReplay(replay, false);
    battle.startFight();
    battle.update(300);
    // Unlike the seeded overload, a recording that does not reach its end fails the test here,
    // instead of passing silently for a win of the defenders.
    EXPECT_EQ(battle.getState(), BattleManager::kEnded);
    return battle.isLeftWin();
}

/// All that he has, as he would place it.
Rows fieldArmy(Player player) {
    // The hero is added as one more unit beside the reserve, because lineUp places only what it is
    // given. The player came in by value, so placeGuard changes a copy and the caller's guard
    // stays as it was.
    Rewards units{{heroClass(player.hero.type), 1}};
    for (const auto& [unit, count] : player.army.reserve)
        units.emplace_back(unit, count);
    placeGuard(player, lineUp(units));
    return guardArmy(player);
}

TEST_F(ServerRules, PrepareEveryCheckpointWithEveryHero) {
    // The level expected at a checkpoint. A name with a plus is a stage of its own: "260" stands
    // at level 5, "260+" at level 6. Both need their own entry.
    const std::map<std::string, int> levels{
        {"80", 0},   {"130", 1}, {"160", 2},  {"220", 3},  {"220+", 4},  {"250+", 4},    {"260", 5},
        {"260+", 6}, {"300", 6}, {"300+", 7}, {"350+", 9}, {"360+", 12}, {"veteran", 25}};
    for (const char* hero : kHeroes) {
        for (const TutorialCheckPoint* point : *TutorialCheckPoint::s_enums) {
            SCOPED_TRACE(point->name + hero);
            start(point->name + hero);
            EXPECT_EQ(data.getTutorialCheckPoint(), point);
            // Checkpoints with ids from 80 to 220, both ends included, must offer exactly one
            // task; outside that range the length of the list is left open.
            if (point->id < 80 || point->id > 220) continue;
            EXPECT_EQ(reply["task"]["list"].size(), 1U) << "the tutorial presses the first row";
        }
        for (const auto& [stage, level] : levels) {
            start(stage + hero);
            EXPECT_EQ(data.getLevel(), level) << stage << hero;
            // The client works from its own classes and the server from its rules, so a change to
            // the population formula on one side alone shows up here.
            EXPECT_EQ(data.getPopulation(), population(player()));
            EXPECT_EQ(data.getPopulationMax(), populationLimit(player()));
            EXPECT_GT(data.getPopulationLeft(), 0);
        }
    }
    // An unknown checkpoint or an unknown hero must yield 0 instead of a player prepared with some
    // default.
    EXPECT_EQ(world->preparePlayer("tester", "141"), 0U);
    EXPECT_EQ(world->preparePlayer("tester", "novice:elf"), 0U);
}

TEST_F(ServerRules, LetTheGuardsHeroKeepHisSuitAndSkills) {
    start("veteran");
    ArmyInfo guard;
    guard.initiate(guardArmy(player()), 2);
    // An assertion, not an expectation, since the next lines dereference the hero. Equipment is
    // then compared in order, while spells may come in any order.
    ASSERT_TRUE(guard.getHeroInfo());
    EXPECT_EQ(guard.getHeroInfo()->getEquipData(), data.getHeroData().getEquipReplayData());
    EXPECT_THAT(guard.getHeroInfo()->getSpells(),
                testing::UnorderedElementsAreArray(data.getHeroData().getSpellReplayData()));
}

TEST_F(ServerRules, LetTheClientReadAllThatAVeteranOwns) {
    start("veteran");
    EXPECT_LT(toFrameText(reply).size(), 30000U) << "his lists must have room to grow";
    EXPECT_TRUE(data.isTutorialDone());
    EXPECT_EQ(data.getFinanceData().getAllEquips()->size(), player().bag.pieces.size());
    EXPECT_EQ(data.getPropCount(19001), 2);
    EXPECT_EQ(data.getHeroData().getActiveEquips().size(), 5U);
    EXPECT_GT(data.getHeroData().getHeroEquipAttribute().at, 0);
    EXPECT_EQ(data.getHeroData().getSpellReplayData().size(), 4U);
    // The last row of the guard is the wall, and its second number is the wall's hit points. Code
    // that adds units to the guard has to keep that row at the end.
    EXPECT_EQ(data.getWallHp(), player().army.guard.back().at(1));
    EXPECT_EQ(data.getFriendsData().getAdmin()->getUid(), kServiceUid);
    EXPECT_TRUE(data.getFriendsData().isFriend(kLeaderUid));
    EXPECT_EQ(data.getMailData().getUnreadSysMailCount(), 2);
    EXPECT_EQ(data.getUserAccount().getAlliaID(), kNeighboursUnionId);
    ASSERT_EQ(player().hidden.replays.size(), 2U);
    for (const auto& [id, replay] : player().hidden.replays)
        EXPECT_EQ(ReplayData::check(replay), "");
}

TEST_F(ServerRules, FillUpWhatTheNextLessonTakes) {
    // Takes away coins and items, so whatever the client shows afterwards was handed out by the
    // rules and is not left over from the checkpoint.
    const auto squander = [](Player& each) {
        each.finance.coin = 0;
        each.bag.items.clear();
    };
    for (const char* hero : kHeroes) {
        start(std::string("130") + hero);
        change(squander);
        logIn();
        const EquipLooksConfig& recipe = firstLook(player().hero.type, HeroItemUIType::el_cloth);
        EXPECT_TRUE(data.getFinanceData().canForge(recipe));
        // Equality is meant: the purse is filled up to the price of the recipe and not beyond it.
        // The recipe depends on the hero's class, hence the run for all three.
        EXPECT_EQ(data.getCoin(), recipe.identifyCoin);
    }

    // The level can come from a fight.
    start("300");
    change(squander);
    // Gives just the experience missing for level 7. No login follows, so the refill has to happen
    // as part of the change itself.
    change([](Player& each) { give(each, {{105, expOfLevel(7) - each.base.exp}}); });
    EXPECT_EQ(data.getPropCount(11012), 1);
    EXPECT_GT(data.getPropCount(10003), 0);
    EXPECT_GT(data.getCoin(), 0);

    ASSERT_TRUE(accepts(Requests::kSetCheckpoint, {{"v", 340}}));
    EXPECT_FALSE(reply.isMember("userdata")) << "the client would not look at it";
    EXPECT_EQ(data.getPropCount(10100), 1);
}

// The client counts its timers down by itself between two answers. After each wait its own
// forecast is taken first, then the server is asked, and the two must not differ.
TEST_F(ServerRules, EndTimersWhenTheClientDoes) {
    start("veteran");
    change([](Player& each) {
        queueRecruits(each, 20, 3);
        queueRecruits(each, 10, 2);
        pay(each, {.energy = 4});
        each.army.upgrade = {20, each.now + 70};
        each.base.techs.studied = "wall";
        each.base.techs.end = each.now + 200;
    });
    const auto seen = [this] {
        ArmyData& army = data.getArmyData();
        // Both update calls run before the tuple is built, because C++ does not fix the order in
        // which the arguments are evaluated. Called inside it, they might come after the values
        // that depend on them.
        army.updateCallingUnits();
        const int energy = data.getHeroData().updateGetEng();
        return std::tuple(army.getUnitLevel(ClassType::Get(20)), army.getRecrTimeEnd(),
                          army.getAvailableCampUnitsCount(), energy, data.getHeroData().getNextEngWait(),
                          data.getWallHp());
    };
    const auto first = seen();
    // The waits add up to 69, 70, 199 and 200 seconds on the way, so the unit upgrade, due after
    // 70, and the study, due after 200, are looked at one second before their end and exactly on
    // it. The long waits at the end let the recruits and the energy finish.
    for (const int seconds : {1, 7, 19, 42, 1, 129, 1, 400, 777, 5000}) {
        wait(seconds);
        const auto foreseen = seen();
        sync();
        EXPECT_EQ(seen(), foreseen) << seconds;
    }
    // Guards against an empty success: forecasts would also match if no timer had moved at all.
    EXPECT_NE(seen(), first);
    EXPECT_TRUE(player().army.recruiting.orders.empty());
    EXPECT_EQ(player().army.guard.back().at(1), data.getWallHp());
}

TEST_F(ServerRules, PayBackNoMoreThanARecruitHasCost) {
    start("veteran");
    // A positive count orders recruits, a negative one calls them off again.
    const auto order = [this](int count) {
        return accepts(Requests::kRecruit,
                       {{"t", "coin"}, {"units", std::vector{jsonObject({{"id", 20}, {"count", count}})}}});
    };
    change([](Player& each) {
        // Half a treasury leaves coins to pay with and room for the refund, so the limit on coins
        // cannot blur the sum.
        each.finance.coin = coinLimit(each) / 2;
        each.army.unitLevels[20] = 1;
    });
    const int coins = data.getCoin();
    ASSERT_TRUE(order(4));
    const int price = (coins - data.getCoin()) / 4;
    // A higher unit level between order and cancellation must not raise the refund. Four recruits
    // cost 4 × price and three are paid back at that same price, which leaves the player exactly
    // one price short.
    change([](Player& each) { each.army.unitLevels[20] = 9; });
    ASSERT_TRUE(order(-3));
    EXPECT_EQ(data.getCoin(), coins - price);
}

TEST_F(ServerRules, FillTheMineAsFastHoweverOftenItIsLookedAt) {
    start("novice");
    // Thirty-five looks, 3 seconds apart, make 105 seconds and must yield 10. A single step is too
    // short for a whole coin, so rounding down at each sync and dropping the rest would leave the
    // mine empty.
    for (int i = 0; i < 35; ++i) {
        wait(3);
        sync();
    }
    EXPECT_EQ(data.getFinanceData().getPkCoin(), 10);
    wait(kDay);
    sync();
    // At the pace seen above a whole day would bring thousands, so 1000 is the mine's ceiling.
    EXPECT_EQ(data.getFinanceData().getPkCoin(), 1000);
}

TEST_F(ServerRules, SpeedUpForZeusOrAsFarAsTheItemsReach) {
    // The time that one unit of payment covers. The upgrade below lasts 3 × step + 1 seconds, so
    // the odd second costs a fourth unit: 4 zeus, or 4 of 9 items with 5 left. Two items cover 2 ×
    // step and leave step + 1 seconds running.
    const auto step = static_cast<Seconds>(ParamsConfig::diamond2time_rate);
    struct Case {
        const char* player;
        SpeedUpWith means;
        int items;
        int zeusPaid;
        int itemsLeft;
        Seconds left;
    };
    for (const Case& each : {
             // Paying with zeus leaves the items untouched. In the last case the same wait costs a
             // player at "260+" only 1 zeus, so the price depends on the checkpoint as well as on
             // the time.
             Case{"veteran", SpeedUpWith::Zeus, 9, 4, 9, 0},
             Case{"veteran", SpeedUpWith::Items, 9, 0, 5, 0},
             Case{"veteran", SpeedUpWith::Items, 2, 0, 0, step + 1},
             Case{"260+", SpeedUpWith::Zeus, 1, 0, 1, 0},
         }) {
        start(each.player);
        const int zeus = data.getZeus();
        change([&](Player& him) {
            him.bag.items[10002] = each.items;
            him.army.upgrade = {20, him.now + 3 * step + 1};
            speedUp(him, Timer::UnitUpgrade, each.means);
        });
        EXPECT_EQ(zeus - data.getZeus(), each.zeusPaid);
        EXPECT_EQ(data.getPropCount(10002), each.itemsLeft);
        EXPECT_EQ(data.getArmyData().getUpgradeData().getTimeLeft(), each.left);
    }
}

TEST_F(ServerRules, GiveNoMoreCoinsThanTheStorehouseTakesAndNoLevelPastTheLast) {
    start("novice");
    const int room = data.getCointLimitRest();
    change([room](Player& each) {
        // The return value is what found no room: of room + 7 coins, 7 are left over. Neither the
        // metal, which stops at zero, nor the surplus experience adds to it.
        EXPECT_EQ(give(each, {{101, room + 7}, {102, -5}, {105, 2'000'000'000}}), 7);
    });
    EXPECT_EQ(data.getCointLimitRest(), 0);
    EXPECT_EQ(data.getMetal(), 0);
    EXPECT_EQ(data.getLevel(), 29);
    // Experience halts at the threshold of level 30 while the level stays at 29, the last one.
    EXPECT_EQ(data.getXp(), expOfLevel(30));
    change([](Player& each) { each.base.checkpoint = TutorialCheckPoint::end.id; });
    EXPECT_EQ(expForVictory(player(), 29).getCount(), 0) << "nor is any promised";
}

TEST_F(ServerRules, RefuseWhateverWouldPourCoinsIntoAFullTreasury) {
    start("veteran");
    change([](Player& each) {
        each.hero.skills.levels[1021] = 3;
        each.finance.coin = 0;
        queueRecruits(each, 20, 9);
        report(each, Deed::WinFight, 10);
        for (int task = 1; task < 9; ++task)
            each.tasks.daily.counts[task] = 99;
        // Set last, so that nothing earlier in the setup can move the balance away from the limit.
        each.finance.coin = coinLimit(each);
    });
    const std::pair<int, Json::Value> wishes[] = {
        {Requests::kSellSkill, jsonObject({{"id", 1021}})},
        {Requests::kRecruit,
         JsonUtil::GetJsonFromString(R"({"t": "coin", "units": [{"id": 20, "count": -5}]})")},
        {Requests::kClaimAchievement, jsonObject({{"t", 0}})},
        {Requests::kOpenDailyChest, jsonObject({{"idx", 0}})},
    };
    // A refusal must leave everything in place. The same four requests are sent again below, and
    // they succeed only if the skill, the recruits and the rewards are still there.
    for (const auto& [command, body] : wishes)
        EXPECT_EQ(send(command, body), Error::StoreFull) << command;
    change([](Player& each) { each.finance.coin = 0; });
    for (const auto& [command, body] : wishes) {
        const int coins = data.getCoin();
        EXPECT_EQ(send(command, body), 0) << command;
        EXPECT_GT(data.getCoin(), coins) << command;
    }
}

TEST_F(ServerRules, CountTheTaskOfAMapOnlyOnThatMap) {
    start("250");
    // The flag separates two versions of map 0. A chief beaten with true must not finish the task,
    // the same deed with false must.
    change([](Player& each) { Expedition(each, 0, true).report(Deed::BeatChief); });
    EXPECT_FALSE(data.getTaskData().getIdTaskByMap(0)->getIsDone());
    change([](Player& each) { Expedition(each, 0, false).report(Deed::BeatChief); });
    EXPECT_TRUE(data.getTaskData().getIdTaskByMap(0)->getIsDone());

    start("260");
    const TaskConfig& gather = *TaskConfigs::Instance()->getTaskByMap(1);
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimTask, {{"id", gather.getID()}}));
    // Handing over the task's own targets makes it claimable, and claiming it lifts the player
    // from level 5 to 6. The next map's task still waits until map 1 is in the done set.
    change([&](Player& each) { give(each, gather.getTargets()); });
    ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", gather.getID()}}));
    EXPECT_EQ(data.getLevel(), 6);
    EXPECT_EQ(data.getTaskData().getIdTaskByMap(2), nullptr) << "the map before it is not cleared";
    change([](Player& each) { each.maps.normal.done.insert(1); });
    EXPECT_NE(data.getTaskData().getIdTaskByMap(2), nullptr);
}

TEST_F(ServerRules, OpenEliteMapsAfterTheirSet) {
    start("300+");
    EXPECT_THAT(player().maps.normal.open, ElementsAre(0, 1, 2, 3));
    EXPECT_THAT(player().maps.elite.open, ElementsAre());
    start("360+");
    EXPECT_THAT(player().maps.elite.open, ElementsAre(0));
}

TEST_F(ServerRules, OfferNothingInTheMysteryLandBeforeItOpens) {
    start("350+");
    // Makes sure that the checkpoint lies below the opening level; otherwise the zero expected
    // next would prove nothing.
    ASSERT_LT(data.getLevel(), MysteryLandConfig::_instance.openLevel);
    EXPECT_EQ(data.getHeroData().getMysteryLand().retryN, 0);
    change([](Player& each) { each.base.level = MysteryLandConfig::_instance.openLevel; });
    EXPECT_EQ(data.getHeroData().getMysteryLand().retryN, 1);
}

TEST_F(ServerRules, CountDeedsForAchievementsAndUpToTheDaysLimit) {
    start("novice");
    change([](Player& each) {
        report(each, Deed::WinOnMap, 50);
        report(each, Deed::WinFight, 60);
    });
    EXPECT_EQ(data.getTaskData().getDailyCount(1), 0) << "he cannot open the chests yet";
    change([](Player& each) { each.base.level = ParamsConfig::daily_task_open_lv; });
    // No deed is reported in between, so those done before the chests opened are kept and merely
    // shown as 0 until then. Far more were reported than the 3 that count for the day.
    EXPECT_EQ(data.getTaskData().getDailyCount(1), 3);
    // The deeds above earned two rewards of this achievement. One is waiting after the first
    // claim, none after the second, and a third claim is refused.
    for (const int waiting : {1, 0}) {
        change([](Player& each) { claimAchievement(each, 0); });
        EXPECT_EQ(data.getTaskData().getAchieveCountHaveDone(), waiting);
    }
    EXPECT_THROW(change([](Player& each) { claimAchievement(each, 0); }), Refusal);
}

TEST_F(ServerRules, BeginADayWithARewardAndARaidOnlyAfterTheTutorial) {
    start("330");
    wait(kDay);
    sync();
    EXPECT_FALSE(data.getUserAccount().getLoginReward());
    EXPECT_TRUE(player().mail.defences.empty());
    EXPECT_GT(reply["next_day"].asInt64(), world->getSeconds());

    start("veteran");
    // Uses up a purchase, so that the coin_ex of 0 after the day's change shows a reset and not an
    // untouched counter.
    ASSERT_TRUE(accepts(Requests::kBuyCoins));
    wait(kDay);
    sync();
    EXPECT_TRUE(data.getUserAccount().getLoginReward());
    EXPECT_EQ(data.getUserAccount().getLoginDays(), 1) << "the tutorial's day brought no reward";
    EXPECT_EQ(reply["finance"]["coin_ex"], 0);
    EXPECT_EQ(reply["base"]["worn"].size(), 1U);
    EXPECT_EQ(reply["mail"]["df"].size(), 1U) << "the older report has been counted";
    wait(kDay);
    sync();
    EXPECT_EQ(data.getUserAccount().getLoginDays(), 2);

    // The shield outlasts the two days, so no raid is reported. Missing a day also breaks the run
    // of logins, which starts again at 1 instead of going on to 3.
    change([](Player& each) { each.base.shieldEnd = each.now + 3 * kDay; });
    wait(2 * kDay);
    sync();
    EXPECT_EQ(data.getUserAccount().getLoginDays(), 1);
    EXPECT_EQ(reply["mail"]["df"].size(), 0U);
}

TEST_F(ServerRules, MakeArmiesThatCanFightAtEveryLevel) {
    // Goes well past 29, the last level a player reaches, because armies can be asked for beyond
    // it. The first of the four hero choices is an army without a hero.
    for (int level = 0; level < 40; ++level) {
        for (const std::optional<int> hero : {std::optional<int>(), {3}, {4}, {5}}) {
            const ArmyRecipe recipe{
                .level = level, .seed = level, .percent = 300, .heroType = hero, .core = {{230, 2}}};
            const Rows army = makeArmy(recipe);
            EXPECT_EQ(ArmyInfo::check(army), "") << level;
            EXPECT_GE(std::ranges::count(army, 230, [](const auto& row) { return row[0]; }), 2);
            // The same recipe has to give the same army each time; any randomness must come from
            // its seed.
            EXPECT_EQ(makeArmy(recipe), army);
        }
    }
    EXPECT_GE(makeArmy({.percent = 10}).size(), 2U) << "never a wall alone";
}

TEST_F(ServerRules, LetHeroesFightInTheSuitThatTheyAreShownIn) {
    for (const int level : {0, 12, 35}) {
        for (const int hero : {3, 4, 5}) {
            const Rows army = makeArmy({.level = level, .heroType = hero});
            const auto row =
                std::ranges::find(army, heroClass(hero), [](const auto& unit) { return unit[0]; });
            // Stops before the iterator is dereferenced, should the army have come without its
            // hero.
            ASSERT_NE(row, army.end());
            const std::vector<int> looks = heroLooks(hero, level);
            EXPECT_EQ(looks.size(), 6U);
            EXPECT_EQ(HeroInfo::create(*row, 2)->getEquipIds(), looks);
        }
    }
}

// The opponents are built for level 3, the level of checkpoint "220", at 60 percent. One seed both
// shapes the army and drives the fight, so six seeds mean six different pairings.
TEST_F(ServerRules, MakeArmiesThatTheTutorialsSoldiersBeatAtTheirLevel) {
    for (const char* hero : kHeroes) {
        start(std::string("220") + hero);
        for (int seed = 0; seed < 6; ++seed)
            EXPECT_TRUE(
                attackerWins(fieldArmy(player()), makeArmy({.level = 3, .seed = seed, .percent = 60}), seed))
                << hero << seed;
    }
}

TEST_F(ServerRules, LetAFieldOfLaterSoldiersBeatOneOfTheFirst) {
    struct Field {
        Rewards first;
        Rewards later;
    };
    const Field fields[]{
        {.first = {{10, 20}, {40, 20}}, .later = {{90, 20}, {41, 20}}},
        {.first = {{10, 20}, {50, 20}}, .later = {{11, 20}, {50, 20}}},
        {.first = {{10, 20}, {40, 20}}, .later = {{262, 5}, {41, 20}}},
    };
    // Puts the same 9 behind the class id in each row and the same wall at the end, so the two
    // sides differ only in the units they bring.
    const auto full = [](const Rewards& units) {
        Rows army = lineUp(units);
        for (std::vector<int>& row : army)
            row.insert(row.begin() + 1, 9);
        army.push_back({ClassType::wall_none.id, 20000});
        return army;
    };
    for (const Field& each : fields) {
        for (int seed = 0; seed < 4; ++seed) {
            EXPECT_TRUE(attackerWins(full(each.later), full(each.first), seed)) << each.later[0].getType();
            // The sides are swapped as well, so that the later units must prevail in defence too
            // and not just through the advantage of one side.
            EXPECT_FALSE(attackerWins(full(each.first), full(each.later), seed)) << each.later[0].getType();
        }
    }
}

TEST_F(ServerRules, ShowNeighboursAsStrongAsTheyAreNow) {
    start("veteran");
    wait(kDay);
    change([](Player& each) { sendFriendMail(each, "req", kLonerUid); });
    // The level rises after the request was sent, and neighbours are described relative to the
    // player. A level stored with the mail or the report would now be out of date, so it has to be
    // worked out again at login.
    change([](Player& each) { each.base.level += 2; });
    logIn();
    const auto levelOf = [this](int uid) { return describeUser(player(), uid).level; };
    const auto& request = *data.getMailData().getFriendsRequestData().at(0);
    EXPECT_EQ(request.getFromUser()->getLevel(), levelOf(kLonerUid));
    const auto& robber = *PvpReports::getInstance().getDefenceResults().at(0)->getFromUser();
    EXPECT_EQ(robber.getLevel(), levelOf(robber.getUid()));
}

TEST_F(ServerRules, LetTotemsAndTechnologiesHelpTheGuardInARaid) {
    start("veteran");
    const FlatCounts mastered{{{1, 5}, {2, 5}, {3, 5}, {4, 5}, {5, 5}, {6, 5}, {7, 5}}};
    change([&](Player& each) {
        // The middle slot is empty. Only two bonuses may come out of the three slots, with the
        // second totem moving up to index 1.
        each.army.totems = {ClassType::df_totem3.id, 0, ClassType::hp_totem3.id};
        each.army.techs.levels = mastered;
    });
    wait(kDay);
    sync();
    // The guard is read back from the "ra" rows of the raid's replay, so the test covers what was
    // really written down for the fight and not just the player's own settings.
    const Json::Value& replay = player().hidden.replays.at(player().mail.defences.front().replayId);
    const Rows defenders = JsonUtil::getIntegerArrayArray(replay["ra"]);
    ArmyInfo guard;
    guard.initiate(defenders, 2);
    ASSERT_EQ(guard.getBonuses().size(), 2U);
    EXPECT_EQ(guard.getBonuses()[1]->getClassType(), &ClassType::hp_totem3);
    EXPECT_EQ(guard.getArmTechs().getLevels(), mastered);
}

TEST_F(ServerRules, RobACampOnlyWhenTheReplayShowsItsGuardFall) {
    for (const bool isBuiltUp : {false, true}) {
        start("veteran:magister");
        change([isBuiltUp](Player& each) {
            if (!isBuiltUp) return;
            each.army.unitLevels[81] = each.army.unitLevels[200] = 20;
            placeGuard(each, lineUp({{81, 4}, {200, 22}, {heroClass(each.hero.type), 1}}));
        });
        int held = 0;
        for (int day = 0; day < 4; ++day) {
            SCOPED_TRACE(day);
            // Cleared before each raid, since fires from the day before would otherwise make a
            // successful defence look like a lost one.
            change([](Player& each) { each.base.burning.clear(); });
            const std::pair riches(data.getCoin(), data.getMetal());
            wait(kDay);
            sync();
            const FightReport& raid = player().mail.defences.front();
            const Json::Value& replay = player().hidden.replays.at(raid.replayId);
            EXPECT_EQ(ReplayData::check(replay), "");
            // The report speaks for the defender, the replay for the attacker, hence the negation.
            // A held raid must also leave nothing burning and both coins and metal unchanged; a
            // lost one must show the opposite in all three.
            EXPECT_EQ(raid.isWon, !attackerWins(replay));
            EXPECT_EQ(raid.isWon, player().base.burning.empty());
            EXPECT_EQ(raid.isWon, std::pair(data.getCoin(), data.getMetal()) == riches);
            held += raid.isWon ? 1 : 0;
        }
        // Over four days the camp as it starts must lose each raid, while the strengthened one
        // must hold at least once.
        EXPECT_EQ(held > 0, isBuiltUp);
    }
}

}  // namespace
