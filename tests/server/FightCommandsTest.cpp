/*
 * Plays fights of many kinds through the server: tasks, rivals, raids, the mystery land and the
 * boss. `meet` asks for the enemy and reads the reply into the game's own type, `simulate` or
 * `ending` supplies an outcome, and `fight` starts the fight and reports that outcome. The tests
 * then check rewards, losses, daily limits and the errors for requests at the wrong time. The last
 * two look at the language of the server's texts and at the texts for error codes.
 */
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/CrusadeData.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/PvpHeroInfoData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/war/ReplayData.h"
#include "net/LoginKey.h"
#include "net/Requests.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "tests/server/FightTest.h"

#include <regex>

namespace {

using ServerFights = FightTest;

TEST_F(ServerFights, FinishTheTutorialsTasksWithoutLosses) {
    for (const char* hero : kHeroes) {
        start(std::string("200") + hero);
        const int drill = player().tasks.open.at(0).id;
        EXPECT_TRUE(accepts(Requests::kShowTaskEnemy, {{"id", drill}}));
        // The drill can be looked at like a fight, but it is finished with `kWinDrill` alone. The
        // task after it behaves the other way round.
        EXPECT_TRUE(refuses(Error::NotNow, Requests::kStartTaskFight, {{"id", drill}}));
        ASSERT_TRUE(accepts(Requests::kWinDrill, {{"id", drill}, {"new_tut", 210}}));
        EXPECT_TRUE(refuses(Error::NotNow, Requests::kWinDrill, {{"id", drill}}));
        ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", drill}, {"new_tut", 220}}));

        const int task = player().tasks.open.at(0).id;
        // Taken before the fights, to show that neither the lost one, which reports fallen units,
        // nor the won one costs any troops.
        const auto reserve = player().army.reserve;
        EXPECT_TRUE(refuses(Error::NotNow, Requests::kWinDrill, {{"id", task}}));
        EXPECT_FALSE(meet<TaskFightInfoData>(Requests::kShowTaskEnemy, {{"id", task}})._rightName.empty());
        fight(Requests::kStartTaskFight, {{"id", task}}, ending(false, {{10, 0, 2}}));
        // A lost fight leaves the task open, so it can't be claimed yet but can be fought again.
        EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimTask, {{"id", task}}));
        fight(Requests::kStartTaskFight, {{"id", task}}, simulate(1));
        EXPECT_EQ(player().army.reserve, reserve);
        EXPECT_EQ(player().tasks.achievements.at(0).count, 2) << "the drill is a victory too";
        ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", task}})) << hero;
        EXPECT_EQ(data.getLevel(), 4);
    }
}

TEST_F(ServerFights, MoveTheGuardOutOfTheReserveAndBack) {
    start("340");
    ASSERT_TRUE(
        accepts(Requests::kSetGuard, {{"form", Rows{{530, 0, 2}, {10, 1, 0}, {20, 2, 3}, {20, 2, 4}}}}));
    // The guard took one unit 10 and both units 20. The guard set further down has neither, and
    // the reserve is back at 6 and 2.
    EXPECT_EQ(player().army.reserve, (std::map<int, int>{{10, 5}, {20, 0}}));
    EXPECT_EQ(data.getPopulation(), 14);
    // Setting a guard replaces the old one, whose units could be used again. Three are still too
    // many, as there are two of unit 20 in all.
    EXPECT_TRUE(
        refuses(Error::NoItems, Requests::kSetGuard, {{"form", Rows{{20, 2, 2}, {20, 2, 3}, {20, 2, 4}}}}));
    // In turn: 540 where 530 is accepted, 530 twice, a place outside the field, and a row that is
    // too short. Guard and saved formations refuse the same forms.
    for (const Rows& form :
         {Rows{{540, 0, 2}}, Rows{{530, 0, 2}, {530, 2, 2}}, Rows{{20, 2, 6}}, Rows{{20}}}) {
        EXPECT_TRUE(refuses(Error::BadRequest, Requests::kSetGuard, {{"form", form}}));
        EXPECT_TRUE(
            refuses(Error::BadRequest, Requests::kSaveFormation, {{"idx", 0}, {"name", "A"}, {"v", form}}));
    }
    ASSERT_TRUE(accepts(Requests::kSetGuard, {{"form", Rows{{530, 0, 2}}}}));
    EXPECT_EQ(player().army.reserve, (std::map<int, int>{{10, 6}, {20, 2}}));
    EXPECT_EQ(reply["userdata"]["army"]["gdweak"], true);
    EXPECT_EQ(player().army.guard.back(), (std::vector{600, data.getWallHp()}));

    // The reserve holds no unit 30, yet the formation is accepted: saving is a plan and takes no
    // troops.
    const Rows saved{{30, 3, 3}};
    ASSERT_TRUE(accepts(Requests::kSaveFormation, {{"idx", 1}, {"name", "Bows"}, {"v", saved}}));
    EXPECT_EQ(reply["userdata"]["layout"]["v"][1], jsonObject({{"name", "Bows"}, {"v", saved}}));
    // Places count from 0, so `forma_save_num` is the first one past the end.
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kSaveFormation,
                        {{"idx", ParamsConfig::forma_save_num}, {"name", ""}, {"v", saved}}));
}

TEST_F(ServerFights, LetTheVeteranWinSomeAndLoseSome) {
    for (const char* hero : kHeroes) {
        SCOPED_TRACE(hero);
        start(std::string("veteran") + hero);
        // Looks at the enemy and fights him in the simulation alone. The outcome isn't sent, so
        // one win or loss doesn't influence the next.
        const auto wins = [this](int command, Members body = {}) {
            meet(command, body);
            return simulate(1, true)["win"].asBool();
        };
        const auto winsAtNode = [&](int node) {
            // Makes `node` the next one to fight. For 0 the list is left empty; for 10 it holds
            // the single entry 9.
            change([node](Player& each) { each.hero.mystery.passed.assign(node > 0 ? 1U : 0U, node - 1); });
            return wins(Requests::kShowMysteryEnemy);
        };
        EXPECT_TRUE(wins(Requests::kShowRival, {{"pear_uid", kWeakRivalUid}}));
        EXPECT_TRUE(winsAtNode(0));
        EXPECT_FALSE(winsAtNode(10));
        ASSERT_TRUE(accepts(Requests::kEnterMap, {{"t", 0}, {"id", 21}}));
        // Member names come sorted as text, so this is the last id in that order and not
        // necessarily the highest number.
        EXPECT_TRUE(
            wins(Requests::kShowMapEnemy, {{"id", std::stoi(reply["creep"].getMemberNames().back())}}));
    }
}

TEST_F(ServerFights, RobARivalOnceAndKeepTheReplay) {
    start("veteran");
    // Gives the shield something to lose: it still runs when the player attacks, and must be gone
    // after the fight.
    change([](Player& each) { each.base.shieldEnd = each.now + 1000; });
    EXPECT_TRUE(refuses(Error::RivalIsFriend, Requests::kShowRival, {{"pear_uid", kLeaderUid}}));
    EXPECT_TRUE(refuses(Error::RivalOnline, Requests::kShowRival, {{"pear_uid", kLonerUid}}));
    EXPECT_EQ(meet<PvpFightInfoData>(Requests::kShowFriend, {{"pear_uid", kLeaderUid}})._rightName, "Rowan");
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kShowFriend, {{"pear_uid", kWeakRivalUid}}));

    const auto info = meet<PvpFightInfoData>(Requests::kShowRival, {{"t", 0}, {"pear_uid", kWeakRivalUid}});
    // What he should own after the win, worked out while `data` still shows the state before it:
    // the announced loot and 10 metal on top.
    const std::tuple before(data.getCoin() + info._robCoin, data.getMetal() + 10,
                            data.getPropCount(info._robItemId) + info._robItemCount);
    const Json::Value end = simulate(7, true);
    fight(Requests::kStartRivalFight, {{"pear_uid", kWeakRivalUid}, {"srcid", ""}}, end);
    EXPECT_EQ(std::tuple(data.getCoin(), data.getMetal(), data.getPropCount(info._robItemId)), before);
    EXPECT_EQ(data.getUserAccount().getPvpShield(), 0);
    const ConquerData report(reply["userdata"]["mail"]["at"][0], true);
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kShowRival, {{"pear_uid", kWeakRivalUid}}));

    ASSERT_TRUE(accepts(Requests::kFetchReplay, {{"id", report.getReplayId()}}));
    // The reply is checked first, since `fromJson` and the battle below depend on its form.
    ASSERT_EQ(ReplayData::check(reply), "");
    const auto replay = std::make_shared<ReplayData>();
    replay->fromJson(reply);
    EXPECT_EQ(replay->getRightName(), info._rightName);
    // Plays the stored replay in a battle of its own. The same units must fall as in the simulated
    // fight, or the replay would show another fight than the one that was reported.
    BattleManager battle(nullptr);
    battle.prepareReplay(replay, false);
    battle.startFight();
    battle.update(300);
    EXPECT_EQ(toJson(UnitHelper::getDeadDatasInUnitArmy2(battle.getLeftArmy())), end["loss"]["self"]);

    const int zeus = data.getZeus();
    ASSERT_TRUE(accepts(Requests::kListRivals, {{"fresh", false}}));
    EXPECT_EQ(reply["l"][0]["flag"], 1);
    // Runs once more than there are free renewals, so exactly the last one is paid for. With 3
    // free ones, the fourth round costs `pvp_f_cost`. The beaten rival is put back in each round,
    // because a renewal that changes nothing is free.
    for (int i = 0; i <= ParamsConfig::pvp_free_times; ++i) {
        change([](Player& each) { each.hidden.today.rivalsBeaten = {kWeakRivalUid}; });
        ASSERT_TRUE(accepts(Requests::kListRivals, {{"fresh", true}}));
    }
    ASSERT_TRUE(accepts(Requests::kListRivals, {{"fresh", true}})) << "free, as it changes nothing";
    EXPECT_EQ(data.getZeus(), zeus - ParamsConfig::pvp_f_cost);
    EXPECT_EQ(reply["l"][0]["flag"], 0);
    EXPECT_TRUE(accepts(Requests::kShowRival, {{"pear_uid", kWeakRivalUid}}));
}

TEST_F(ServerFights, LetARaidBeAvengedUntilItIsWon) {
    start("end");
    constexpr int kBeatAGuard = 35;
    // Few medals, to see what a defeat takes, and an open arena task, to see that a defeat doesn't
    // complete it.
    change([](Player& each) {
        each.base.medals = 3;
        each.tasks.open.push_back({.id = kBeatAGuard, .type = TaskKind::WinInArena});
    });
    const FightReport raid = player().mail.defences.at(0);
    meet(Requests::kShowRobber, {{"srcid", raid.replayId}});
    fight(Requests::kStartRivalFight, {{"pear_uid", raid.rival.uid}, {"srcid", raid.replayId}},
          ending(false));
    // The loss matches the 3 medals set above, so it doesn't take the player below zero.
    EXPECT_EQ(countOf(result.rewards, 102), -3);
    EXPECT_FALSE(data.getTaskData().isDone(kBeatAGuard));
    // After a defeat the raid can still be avenged. The win below clears its id, and asking for
    // the robber is then refused.
    EXPECT_EQ(PvpReports::getInstance().getRevengeReplayId(raid.rival.uid), raid.replayId);
    fight(Requests::kStartRivalFight, {{"pear_uid", raid.rival.uid}, {"srcid", raid.replayId}}, ending(true));
    EXPECT_EQ(PvpReports::getInstance().getRevengeReplayId(raid.rival.uid), "");
    EXPECT_TRUE(data.getTaskData().isDone(kBeatAGuard));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kShowRobber, {{"srcid", raid.replayId}}));
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kFetchReplay, {{"id", "0"}}));
}

TEST_F(ServerFights, RankThePlayerAmongHisNeighboursAndShowTheirHeroes) {
    start("veteran");
    ASSERT_TRUE(accepts(Requests::kListRanking));
    PvPRankListData ranks;
    ranks.fromJson(reply);
    // A copy, as the requests in the loop overwrite `reply`. Ranks count from 1 and the rows from
    // 0.
    const Json::Value list = reply["list"];
    EXPECT_EQ(list[ranks.getMyRank() - 1]["name"], data.getUserName());
    int medals = list[0]["metal"].asInt();
    for (const Json::Value& row : list) {
        ASSERT_TRUE(accepts(Requests::kDescribeHero, {{"pear_uid", row["uid"]}}));
        PvpHeroInfoData hero;
        hero.fromJson(reply);
        // `std::exchange` hands out the previous hero's medals and stores this one's for the next
        // row, so the list must not rise. The first row is compared with itself.
        EXPECT_LE(hero.getMedalCount(), std::exchange(medals, hero.getMedalCount()));
        EXPECT_EQ(hero.getWinCount(), row["pvp_win"].asInt());
        EXPECT_GE(hero.getEquipIDs().size(), 5U);
        EXPECT_GE(hero.getSkills().size(), 2U);
    }
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kDescribeHero, {{"pear_uid", 77}}));
}

TEST_F(ServerFights, LeadThroughTheMysteryLandNodeByNode) {
    start("350+");
    EXPECT_TRUE(refuses(Error::LevelTooLow, Requests::kShowMysteryEnemy));
    start("veteran");
    const MysteryLandConfig& land = MysteryLandConfig::_instance;
    // A reference into `data`, so it shows the progress after each request below without being
    // fetched again.
    const MysteryLandData& progress = data.getHeroData().getMysteryLand();
    ASSERT_TRUE(accepts(Requests::kRestartMystery)) << "not counted before the first fight";
    meet(Requests::kShowMysteryEnemy);
    // Defeats use up the day's fights. After `failMax` of them the server refuses to start another
    // until more are bought.
    for (int i = 0; i < land.failMax; ++i)
        fight(Requests::kStartMysteryFight, {}, ending(false));
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kStartMysteryFight, {{"replay", armies()}}));
    ASSERT_TRUE(accepts(Requests::kBuyMysteryFights));

    for (const MysteryLandNodeConfig& node : land.nodes) {
        // A node is either a fight or a treasure, and the request for the other kind is refused
        // without moving the player on.
        EXPECT_TRUE(
            refuses(Error::NotNow, node.getIsWar() ? Requests::kClaimTreasure : Requests::kShowMysteryEnemy));
        if (node.getIsWar()) {
            ASSERT_TRUE(accepts(Requests::kDescribeNode, {{"id", node.getId()}}));
            EnemyItemData keeper(0);
            keeper.fromJson(reply);
            EXPECT_EQ(meet<MysteryFightInfoData>(Requests::kShowMysteryEnemy)._rightName,
                      keeper.getUser()->getName());
            EXPECT_LE(keeper.getUser()->getLevel(), lastLevel());
            fight(Requests::kStartMysteryFight, {}, ending(true));
            EXPECT_EQ(result.rewards2.size(), 6U);
        } else {
            // Read before the claim, while `progress` still lists the rewards of the node that
            // comes next.
            const int rubies = data.getRuby() + progress.rewards.at(0).getCount();
            ASSERT_TRUE(accepts(Requests::kClaimTreasure));
            EXPECT_EQ(data.getRuby(), rubies);
        }
        EXPECT_EQ(progress.current, node.getId());
    }
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kShowMysteryEnemy));
    ASSERT_TRUE(accepts(Requests::kRestartMystery));
    // -1 means that no node has been passed. This restart counts, unlike the one before the first
    // fight, so the next is refused for today.
    EXPECT_EQ(progress.current, -1);
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kRestartMystery));
}

TEST_F(ServerFights, WoundTheBossUntilHeFalls) {
    start("veteran");
    CrusadeData boss;
    // Fetches the boss again after the blow, so `boss` is up to date when the lambda returns. A
    // blow doesn't have to win the fight to count.
    const auto strike = [&](double hurt) {
        fight(Requests::kStartBossFight, {{"hurt", hurt}}, ending(false));
        EXPECT_TRUE(accepts(Requests::kDescribeBoss));
        boss.fromJson(reply);
    };
    const auto life = static_cast<int>(meet<WorldBossFightInfoData>(Requests::kShowBoss)._bossHp);
    // Damage is cut to whole points, so 1000.7 takes 1000.
    strike(1000.7);
    EXPECT_EQ(result.hurt, 1000);
    EXPECT_EQ(result.rewards.at(0).getType(), 101);
    EXPECT_EQ(meet<WorldBossFightInfoData>(Requests::kShowBoss)._bossHp, life - 1000);
    // Negative damage must not heal him: his life stays where the first blow left it.
    strike(-5);
    EXPECT_EQ(boss.getCurHp(), life - 1000);
    // Far beyond what an `int` holds. It has to be limited to the life that is left, `life -
    // 1000`, before it is converted.
    strike(1e30);
    EXPECT_EQ(result.hurt, life - 1000);
    // Once fallen, the boss stands again with full life and the score starts anew at 0. The count
    // of 3 covers all the blows, including the one that did no harm.
    EXPECT_EQ(std::tuple(boss.getCurHp(), boss.getMyScore(), boss.getMyNum()), std::tuple(life, 0, 3));
    EXPECT_EQ(boss.getChampion(), data.getUserName());

    change([](Player& each) { each.hidden.today.bossFights = ParamsConfig::bosschall_count; });
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kShowBoss));
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kStartBossFight, {{"replay", armies()}}));
}

using ServerTexts = ServerTest;

TEST_F(ServerTexts, ComeInTheLanguageOfTheLogin) {
    start("veteran");
    ASSERT_TRUE(accepts(Requests::kLogIn, {{"key", makeLoginKey(uid, kSessionKey)}, {"lan", "cn"}}));
    // Players' names are one word.
    const std::regex english("[A-Za-z]+ [A-Za-z]+|Welcome|Supplies");
    // One body serves all these requests: it carries the fields that any of them needs.
    for (const int command : {Requests::kFetchUserData, Requests::kListRanking, Requests::kListNotices,
                              Requests::kDescribeBoss, Requests::kListRankAwards, Requests::kDescribeNode,
                              Requests::kListPacks, Requests::kListBossAwards, Requests::kFetchUnion}) {
        ASSERT_TRUE(accepts(command, {{"lan", "cn"}, {"id", 0}, {"mmid", -1}}));
        const std::string text = toFrameText(reply);
        // Holds positions within `text` and not a copy, so `text` has to be a variable that
        // outlives it.
        std::smatch words;
        EXPECT_FALSE(std::regex_search(text, words, english)) << command << ": " << words.str();
    }
    // The login asked for `cn`, but a language named in the request itself takes precedence.
    ASSERT_TRUE(accepts(Requests::kListRankAwards, {{"lan", "en"}}));
    const stReward rank = stReward::listFromJson(reply["l"]).at(0);
    EXPECT_EQ(rank.desc, "Ranks bring no rewards.");
    EXPECT_TRUE(rank.rew.empty()) << "nobody pays it";
}

TEST_F(ServerTexts, ExistForEveryError) {
    // Reads the codes from the header's own text, so a new error is covered without a change here.
    // A line with `= -12,` asks for the key `str_ERR_12`. The pattern needs the comma, so a last
    // entry without one would be passed over.
    const std::string header = engine::Files::readText(engine::sourceFolder() + "/net/Error.h");
    const std::regex code("= -([0-9]+),");
    // Without a single match the loops below would check nothing and still pass.
    ASSERT_TRUE(std::regex_search(header, code));
    for (const char* language : {"cn", "en"}) {
        CCLocalizedString texts;
        texts.init(language);
        for (std::sregex_iterator match(header.begin(), header.end(), code), end; match != end; ++match)
            EXPECT_TRUE(texts.hasLocalString("str_ERR_" + match->str(1))) << language << " " << match->str(1);
    }
}

}  // namespace
