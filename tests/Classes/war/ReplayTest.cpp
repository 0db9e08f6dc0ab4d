/*
 * Shows that a fight can be repeated exactly from its document, and that documents are read,
 * converted and refused as they should be. follow() runs a live battle to its end, lets a callback
 * play the player before each tick and notes the course; replay() does the same from the document
 * with no player at all. Equal courses mean that each tick drew the same numbers and left the same
 * life. The remaining tests look at inputs that arrive twice, too late or for a dead hero, and at
 * ReplayData by itself.
 */
#include "Classes/war/BattleInput.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/HeroRedBlueItem.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/Unit.h"
#include "tests/Classes/war/BattleTest.h"

#include <functional>

namespace {

/// What a fight is like after each tick: the state of its generator, and the life of all units together.
using Course = std::vector<std::pair<int, float>>;

struct Replays : BattleTest {
    Replays() {
        for (GlobalType* kind : {&GlobalType::pikeman, &GlobalType::hackbuteer, &GlobalType::copter,
                                 &GlobalType::hero_soulblade, &GlobalType::hero_orcthunder})
            change(*kind, "mspd", 1);
        change(GlobalType::hackbuteer, "rg_x", 4);
        change(GlobalType::copter, "rg_x", 5);
        change(GlobalType::pikeman, "r_odd", 0.5);
        change(GlobalType::pikeman, "b_odd", 0.5);
        loadSpells(R"([
            {"t": 1000, "lt": 11, "ak_timing": 0.3, "dura": 0.5, "cd": 2, "v": [{"rg_x": 1.5, "mp": 5, "v": 30}]},
            {"t": 1001, "lt": 10, "ak_timing": 0.3, "dura": 0.5, "cd": 3, "ctrl": true,
                "v": [{"rg_x": 1.5, "mp": 5, "v": 30, "dura": 1}]},
            {"t": 1002, "lt": 1, "ak_timing": 0.3, "dura": 0.5, "cd": 3, "v": [{"rg_x": 1.5, "mp": 5, "v": 30}]},
            {"t": 1004, "lt": 0, "ak_timing": 0.3, "dura": 0.5, "cd": 4, "v": [{"mp": 5, "v": 3}]},
            {"t": 1500, "lt": 3, "ak_timing": 0.3, "dura": 0.5, "cd": 2, "v": [{"rg_x": 3, "mp": 5, "v": 2}]},
            {"t": 1502, "lt": 3, "ak_timing": 0.3, "dura": 0.5, "cd": 3, "v": [{"rg_x": 5, "mp": 5, "v": 2}]},
            {"t": 1601, "lt": 2, "ak_timing": 0.3, "dura": 0.5, "cd": 2, "v": [{"rg_x": 3, "mp": 5, "attach": 40}]}
        ])");
        // Twelve soldiers, two in each of six rows: id 20 in column 1, and in column 4 id 70 in
        // even rows and 30 in odd ones. Both armies use the same list.
        for (int row = 0; row < 6; ++row) {
            soldiers.push_back({20, 0, 1, row});
            soldiers.push_back({row % 2 ? 30 : 70, 0, 4, row});
        }
    }

    // Works on a copy, so that the hero of one army does not end up in the other.
    Rows with(std::vector<int> hero) const {
        Rows rows = soldiers;
        rows.push_back(std::move(hero));
        return rows;
    }

    static Course follow(BattleManager& battle, const std::function<void(int tick)>& play = {}) {
        Course course;
        // 5000 ticks are 100 seconds. A fight still going then is cut off, at the same tick live
        // and replayed, so the courses stay comparable.
        while (battle.getState() == BattleManager::kFighting && battle.getTick() < 5000) {
            // The callback runs before update(), so what it posts can take effect in the tick that
            // follows.
            if (play) play(battle.getTick());
            battle.update(BattleManager::kTick);
            // The sum is compared exactly, without tolerance. That works because live and replayed
            // fights add the same values in the same order.
            float life = 0;
            for (const bool isLeft : {true, false}) {
                for (const auto& row : battle.getArmy(isLeft)->getRows()) {
                    for (const Unit* unit : row)
                        life += unit->getCurrentData().hp;
                }
            }
            course.emplace_back(battle.getRandom().random_seed(), life);
        }
        return course;
    }

    /// Plays the fight again from its document.
    static Course replay(const Json::Value& document) {
        // The document just written has to pass the check that is applied to documents from
        // others.
        EXPECT_EQ(ReplayData::check(document), "");
        auto data = std::make_shared<ReplayData>();
        data->fromJson(document);
        BattleManager battle(nullptr);
        battle.prepareReplay(data, false);
        // No input is posted after this. Whatever the player did has to come out of the document.
        battle.startFight();
        return follow(battle);
    }

    Rows soldiers;
};

TEST_F(Replays, AreTheSameFightHoweverThePlayerLetTheHeroCastByItself) {
    const auto battle =
        begin(with(hero(ClassType::hero_soulblade_none, 3, 2, {1500, 1601, 1002, 1004}, 3, 3)),
              with(hero(ClassType::hero_orcthunder_none, 3, 3, {1601, 1001, 1000, 1004, 1502})));
    Hero& left = *battle->getLogicLeftHero();
    const Course live = follow(*battle, [&](int tick) {
        // Switches at ticks 20, 190, 360 and so on, so that stretches played by hand alternate
        // with stretches in which the hero casts for itself.
        if (tick % 170 == 20) left.setSpellHosing(!left.isSpellHosting());
        if (tick % 90 == 0 && !left.isSpellHosting()) {
            left.postLaunchSpell(1002, 0, 0, 0);
            // Red at ticks 0, 180 and 360, blue at 90 and 270, each time only while the player is
            // in charge. The potion asked for below is number tick / 90, whether or not it lies
            // there; taps without effect have to replay as well.
            left.postUseHeroItem(tick % 180 == 0);
            battle->postBattlePickInput(tick / 90);
        }
    });
    const Json::Value document = battle->getReplayJson();
    // Guards against an empty success: a fight with hardly any inputs or ticks would match its
    // replay without showing much.
    ASSERT_GT(document["input"].size(), 10U);
    ASSERT_GT(live.size(), 500U);
    EXPECT_EQ(replay(document), live);
}

TEST_F(Replays, CastAndDrinkOnceWhenThePlayerTapsTwiceBeforeATick) {
    const auto battle = begin({hero(ClassType::hero_soulblade_none, 6, 0, {1002}, 2)}, {{20, 0, 6, 5}});
    Hero& left = *battle->getLogicLeftHero();
    left.deltaHp(-500);
    for (int tap = 0; tap < 2; ++tap) {
        left.postLaunchSpell(1002, 0, 0, 0);
        left.postUseHeroItem(true);
    }
    // Two taps of each kind wait when the tick comes, and one of each counts: mana 100 - 5 = 95,
    // one bottle left of two, and life 500 + 300 = 800.
    run(*battle, 2);
    EXPECT_EQ(left.getCurrentData().mp, 95);
    EXPECT_EQ(left.getItem(true).getCount(), 1);
    EXPECT_EQ(left.getCurrentData().hp, 800);
    follow(*battle);
    EXPECT_EQ(battle->getReplayJson()["input"].size(), 4U) << "what has no effect is recorded too";
}

TEST_F(Replays, LetAHeroThatDiesInTheTickOfItsCastStayDead) {
    const auto battle =
        begin({hero(ClassType::hero_soulblade_none, 6, 0, {1002}, 1), {20, 0, 1, 0}}, {{20, 0, 6, 5}});
    Hero& left = *battle->getLogicLeftHero();
    left.postLaunchSpell(1002, 0, 0, 0);
    left.postUseHeroItem(true);
    // The blow falls after the cast and the potion were posted but before a tick handles them.
    // Neither may revive the hero, take its mana or enter it among the dead a second time. The
    // other soldier keeps the left army from being wiped out.
    left.damage(2000);
    run(*battle, 100);
    EXPECT_EQ(left.getState(), Unit::kDead);
    EXPECT_EQ(battle->getLeftArmy()->getDeadUnits().size(), 1U);
    EXPECT_EQ(left.getCurrentData().mp, 100);
}

TEST_F(Replays, HealNobodyWithAPotionThatIsGoneOrTakenAlready) {
    // With these chances each unit that falls leaves exactly one red potion, so the two blows
    // below yield potions 0 and 1. The third unit keeps the right army alive.
    change(GlobalType::pikeman, "r_odd", 1);
    change(GlobalType::pikeman, "b_odd", 0);
    const auto battle = begin({hero(ClassType::hero_soulblade_none, 0, 0, {})},
                              {{20, 0, 5, 0}, {20, 0, 5, 1}, {20, 0, 5, 5}});
    Hero& left = *battle->getLogicLeftHero();
    left.deltaHp(-500);
    at(*battle, false, 5, 0).damage(2000);
    at(*battle, false, 5, 1).damage(2000);

    battle->postBattlePickInput(0);
    battle->postBattlePickInput(0);
    // Life goes from 500 to 600: a potion from the ground gives 100, and the second tap finds it
    // gone.
    run(*battle, 100);
    EXPECT_EQ(left.getCurrentData().hp, 600) << "one potion, however often it was tapped";

    // Together with the 100 ticks above these are 400, which is 8 seconds.
    run(*battle, 300);  // the other one lies for 8 seconds; it vanishes in the tick of this tap
    battle->postBattlePickInput(1);
    run(*battle, 100);
    EXPECT_EQ(left.getCurrentData().hp, 600);
}

TEST_F(Replays, KeepTheirPlaceInTheFightWhenNothingMoreFits) {
    // The more shells fall, the more are dropped, and each would have drawn.
    loadSpells(R"([{"t": 1002, "lt": 1, "v": [{"rg_x": 1.5, "v": 1}]}, {"t": 1000, "lt": 11, "ak_timing": 9,
        "v": [{"rg_x": 9, "v": 1}]}])");
    // This is the length of one tick, so the soldiers strike as often as the battle can step.
    change(GlobalType::pikeman, "ak_t", 0.02);
    const auto battle = begin(with(hero(ClassType::hero_soulblade_none, 3, 2, {1002, 1000})),
                              with(hero(ClassType::hero_orcthunder_none, 3, 3, {1002, 1000})));
    // Asks for both spells before each tick, to crowd the battle until things are dropped. The
    // replay has to drop the same ones, or its draws would shift and the courses part.
    const Course live = follow(*battle, [&](int) {
        battle->getLogicLeftHero()->postLaunchSpell(1002, 0, 0, 0);
        battle->getLogicLeftHero()->postLaunchSpell(1000, 0, 12, 3);
    });
    EXPECT_EQ(replay(battle->getReplayJson()), live);
}

TEST_F(Replays, OfTheFirstVersionHaveHalfTheLevels) {
    const Json::Value old = read(R"({"sd": 7, "v": 1, "la": [[20, 3, 0, 0], [90, 3, 0, 0], [600, 500]],
        "ra": [[600, 500]], "input": [[98, 1, 1], [30, 5, 0], [11, 6, 0, 4]], "lname": "Ann"})");
    ReplayData data;
    data.fromJson(old);
    const Json::Value now = data.ToJson();
    EXPECT_EQ(now["v"], 2);
    EXPECT_EQ(now["sd"], 7);
    // The level of the first unit doubles from 3 to 6, while the row with id 90 keeps its 3. A row
    // [900] is added at the end.
    EXPECT_EQ(now["la"], read("[[20, 6, 0, 0], [90, 3, 0, 0], [600, 500], [900]]"));
    EXPECT_EQ(now["input"], read("[[30, 5, 0], [11, 6, 0, 4]]")) << "without the kind that nobody knows";
    EXPECT_EQ(now["lname"], "Ann");
    // The old document names no skin, so a default is filled in.
    EXPECT_EQ(now["skin"], "common");
}

TEST_F(Replays, FromOthersAreRefusedWholeWhenAnythingIsWrong) {
    // The check depends on the loaded spells. This one has a single entry in "v", and below the
    // pair 1000, 0 passes where 1000, 1 is refused.
    loadSpells(R"([{"t": 1000, "lt": 11, "v": [{}]}])");
    // Wraps the pieces into a document that is otherwise accepted. The left rows stand before a
    // [600, 1], so passing another [600, 1] makes two of them, which is refused.
    const auto check = [](const char* left, const char* inputs) {
        return ReplayData::check(read(std::string(R"({"v": 2, "la": [)") + left +
                                      R"(, [600, 1]], "ra": [[600, 1]], "input": )" + inputs + "}"));
    };
    // An accepted document comes first, so that the refusals below are due to the part that was
    // changed. The input [98] passes although its kind is unknown; fromJson() leaves such inputs
    // out.
    EXPECT_EQ(check("[20, 0, 0, 0]", "[[0, 1, 1, 1000, 0, 0], [98]]"), "");
    EXPECT_EQ(check("[530, 0, 0, 0, -1, 1000, 0, -1, 3, 3, 0, -1]", "[]"), "");
    EXPECT_EQ(ReplayData::check(read(R"({"v": 2, "la": [[600, 1]], "ra": [[20, 0, 0, 0]]})")), "")
        << "no wall";
    for (const char* left :
         {"[]", "[1]", "[20, 0, 0]", "[20, 1, 0, 0]", "[20, -1, 0, 0]", "[20, 0, 0, 12]", "[20, 0, 0, -1]",
          "[20, 0, 99, 0]", "[600, 1]", "[10000]", "[530, 0, 0, 0], [540, 0, 0, 0]",
          "[530, 0, 0, 0, -1, 1000, 1, -1, 0, 0, 0, -1]", "[530, 0, 0, 0, -1, 7, 0, -1, 0, 0, 0, -1]",
          "[530, 0, 0, 0, -1, -1, 0, 0, 1, 2, 99, 5, -1]", "[530, 0, 0, 0, -1, -1, 0, 0, 1, 99, 1, -1]"}) {
        EXPECT_NE(check(left, "[]"), "") << left;
    }
    // The left row is the accepted one from above, so the inputs alone cause the refusal. The
    // second, for example, is one number short of the accepted six.
    for (const char* inputs : {"[[]]", "[[0, 1, 1, 1000, 0]]", "[[0, 1, 1, 1000, 2143289344, 0]]",
                               "[[0, 1, 1, 1000, 0, 2139095040]]", "[[20, 1, 0, 3]]", "[[10, 1, 1]]"}) {
        EXPECT_NE(check("[20, 0, 0, 0]", inputs), "") << inputs;
    }
    // Here the outer shape is wrong. check() has to answer with a message and not throw, although
    // jsoncpp throws when a member is asked of a number or an array.
    for (const char* document : {"null", "[]", "3", "{}", R"({"la": [[600, 1]]})", R"({"la": 3, "ra": {}})"})
        EXPECT_NE(ReplayData::check(read(document)), "") << document;
}

}  // namespace
