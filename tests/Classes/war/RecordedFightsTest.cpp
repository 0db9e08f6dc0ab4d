/*
 * Plays recorded fights again and compares how they end with the end stored beside them, once
 * without a listener and once with a screen that gets irregular frames. The constructor sets the
 * rules under which the fights were recorded, play() turns a document into a running battle, and
 * endOf() sums up its result. The disabled test at the end produces the files that the first one
 * reads, using the same constructor and endOf(), so a change to either calls for new recordings.
 */
#include "Classes/war/BattleListener.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitListener.h"
#include "engine/testing/Folders.h"
#include "tests/Classes/war/BattleTest.h"

#include <filesystem>
#include <fstream>
#include <json/reader.h>

namespace {

/// Fights that were recorded with their end. Whoever changes a rule on purpose writes them anew:
///
///     battle_tests --gtest_also_run_disabled_tests --gtest_filter=RecordedFights.DISABLED_AreWrittenAnew
struct RecordedFights : BattleTest {
    // These values belong to the recordings. Altering one of them changes how the stored fights
    // run, even though their documents stay the same.
    RecordedFights() {
        struct Kind {
            GlobalType& type;
            int width, height;
            float reach, speed;
        };
        for (const Kind& kind : {
                 Kind{GlobalType::orge, 1, 1, 0.5f, 0.9f},
                 Kind{GlobalType::pikeman, 1, 1, 0.7f, 1},
                 Kind{GlobalType::hackbuteer, 1, 1, 4, 0.9f},
                 Kind{GlobalType::mage, 1, 1, 3.5f, 0.8f},
                 Kind{GlobalType::goblin, 1, 1, 3, 0.9f},
                 Kind{GlobalType::knight, 2, 1, 0.6f, 1.3f},
                 Kind{GlobalType::copter, 2, 2, 4, 1},
                 Kind{GlobalType::ents, 2, 2, 2.5f, 0.6f},
                 Kind{GlobalType::viking, 1, 1, 0.5f, 1.1f},
                 Kind{GlobalType::medusa, 1, 1, 3, 0.9f},
                 Kind{GlobalType::lycan, 1, 1, 0.5f, 1.5f},
                 Kind{GlobalType::skullshoot, 1, 1, 4, 0.9f},
                 Kind{GlobalType::robber, 1, 1, 0.5f, 1.4f},
                 Kind{GlobalType::oric, 2, 2, 0.6f, 0.8f},
                 Kind{GlobalType::zombie, 1, 1, 0.5f, 0.6f},
                 Kind{GlobalType::witch, 2, 2, 2, 0.7f},
                 Kind{GlobalType::rams, 2, 2, 3, 0.4f},
                 Kind{GlobalType::hero_soulblade, 1, 1, 0.6f, 1.1f},
                 Kind{GlobalType::hero_orcthunder, 1, 1, 0.6f, 0.9f},
                 Kind{GlobalType::hero_magister, 1, 1, 3.5f, 0.9f},
             }) {
            change(kind.type, "wid", kind.width);
            change(kind.type, "hei", kind.height);
            change(kind.type, "rg_x", kind.reach);
            change(kind.type, "mspd", kind.speed);
            // Life grows with the cells covered: a kind of 2 by 1 gets 2000, one of 2 by 2 gets
            // 4000.
            change(kind.type, "hp", 1000 * kind.width * kind.height);
            change(kind.type, "ap", 60);
            change(kind.type, "dp", 15);
            change(kind.type, "crt", 0.1);
            change(kind.type, "r_odd", 0.3);
            change(kind.type, "b_odd", 0.3);
        }
        // Has to follow the loop, which has just given the rams 4000.
        change(GlobalType::rams, "hp", 20000);
        configs.loadAttackDefenceConfig(
            read("[[1.1, 1.2, 0.7, 0.8], [1.1, 0.8, 1.2, 0.8], [0.9, 1, 1.3, 0.7], [1.2, 1.1, 1, 1]]"));
        Json::Value spells(Json::arrayValue);
        // Gives each listed id the same numbers and changes only "t" and "lt", so the spells
        // differ in what their ids and kinds make the battle do, not in strength.
        const auto add = [&spells](int how, std::initializer_list<int> ids) {
            for (const int id : ids) {
                Json::Value spell = read(R"({"ak_timing": 0.5, "dura": 1, "cd": 20, "v": [{"rg_x": 2, "mp": 6,
                    "v": 40, "attach": 5, "dura": 2}]})");
                spell["t"] = id;
                spell["lt"] = how;
                spells.append(spell);
            }
        };
        add(0, {1003, 1004, 1005, 1006, 1007, 1008, 1009, 1102, 1600, 1601, 1602});
        add(1, {1002, 1023, 1024, 1025});
        add(3, {1101, 1500, 1502});
        add(10, {1001, 1700, 1701, 1702});
        add(11, {1000, 1021, 1022, 1100, 1501});
        // Loaded in one call, after the last add() has put its ids into the list.
        loadSpells(spells.toStyledString());
    }

    static std::vector<std::filesystem::path> files() {
        std::vector<std::filesystem::path> list;
        for (const auto& file :
             std::filesystem::directory_iterator(engine::sourceFolder() + "/tests/Classes/war/fights"))
            list.push_back(file.path());
        // A directory_iterator gives no particular order. Sorting makes the fights run in the same
        // order on each machine.
        std::sort(list.begin(), list.end());
        return list;
    }

    static std::unique_ptr<BattleManager> play(const Json::Value& document, BattleListener* listener) {
        EXPECT_EQ(ReplayData::check(document), "");
        // Each call builds its own ReplayData, so two battles of the same fight share no inputs
        // that one of them could use up. The listener may be null.
        auto replay = std::make_shared<ReplayData>();
        replay->fromJson(document);
        auto battle = std::make_unique<BattleManager>(listener);
        battle->prepareReplay(replay, false);
        battle->startFight();
        return battle;
    }

    /// Whether it still goes on. No fight here takes longer than five minutes.
    static bool isRunning(const BattleManager& battle) {
        // 15000 ticks are 300 seconds. Without this limit a fight in which nobody can win would
        // keep the test running forever.
        return battle.getState() == BattleManager::kFighting && battle.getTick() < 15000;
    }

    static Json::Value endOf(BattleManager& battle) {
        Json::Value end;
        // The generator's state stands for the whole course: one draw more or less anywhere in the
        // fight would most likely leave another number here, even if the same units survive.
        end["random"] = battle.getRandom().random_seed();
        end["left wins"] = battle.isLeftWin();
        for (const bool isLeft : {true, false}) {
            // Assigning an empty array first makes an army without units come out as [] and not as
            // null, so both sides of a comparison have the same form.
            Json::Value& lives = end[isLeft ? "left" : "right"] = Json::Value(Json::arrayValue);
            // The lives are listed row by row without ids, so the order of the units within the
            // rows is part of what is compared.
            for (const CompactArray<Unit>& row : battle.getArmy(isLeft)->getRows()) {
                for (const Unit* unit : row)
                    lives.append(unit->getCurrentData().hp);
            }
        }
        return end;
    }
};

/// A screen that shows everything that it is told of.
class Screen final : public BattleListener, public UnitListener {
public:
    void onBattle_End(bool) override { ++m_told; }
    // Registers the screen with the unit as well, since the events of UnitListener come from the
    // units and not from the battle.
    void onBattle_AddUnit(Unit* unit) override { unit->setListener(this); }
    void onBattle_RemoveUnit(Unit*) override { ++m_told; }
    void onBattle_TotemChanged(BonusSet*) override { ++m_told; }
    void onBattle_AddThrown(Thrown*, int) override { ++m_told; }
    void onBattle_AddPickItem(RedBluePickItem*) override { ++m_told; }
    void onBattle_RenderEvent(int, float) override { ++m_told; }

    void onStartFight() override { ++m_told; }
    void onStateChange(Unit::State, Unit::State) override { ++m_told; }
    void onDoAttack() override { ++m_told; }
    void onDamage(Unit*, int, bool) override { ++m_told; }
    void onHealth(int) override { ++m_told; }
    void onWeakenSuspend() override { ++m_told; }
    void onAddEffect(int, Entity*) override { ++m_told; }
    // The one answer that a fight gets back from the screen. It is the unit's own position, so it
    // brings in nothing that depends on drawing.
    std::pair<float, float> getUnitEffectPoint(Unit* unit) override { return {unit->getX(), unit->getY()}; }

private:
    int m_told = 0;
};

TEST_F(RecordedFights, EndAsTheyDidWhoeverWatches) {
    // With an empty folder the loop below would not run once, and the test would pass without
    // having compared anything.
    ASSERT_FALSE(files().empty());
    for (const auto& path : files()) {
        SCOPED_TRACE(path.filename());
        Json::Value fight;
        // jsoncpp throws if the text cannot be parsed, so a damaged file fails the test instead of
        // leaving an empty fight.
        std::ifstream(path) >> fight;

        // One runs tick by tick, the other beside it on a screen whose frames take longer and shorter.
        const auto battle = play(fight["replay"], nullptr);
        Screen screen;
        const auto watched = play(fight["replay"], &screen);
        for (int frame = 0; isRunning(*watched); ++frame) {
            // The frame times go from 0.005 to 0.083 seconds in seven steps and then start over. A
            // tick is 0.02 seconds, so some frames are shorter than one tick and others span
            // several.
            watched->update(0.005f + 0.013f * static_cast<float>(frame % 7));
            // Brings the unwatched battle to the same tick, however many the last frame covered,
            // so that the states compared next belong together.
            while (battle->getTick() < watched->getTick())
                battle->update(BattleManager::kTick);
            // Ends the test at the first tick in which the two differ, which is where to look for
            // the cause. The ends alone would only show that something went wrong.
            ASSERT_EQ(battle->getRandom().random_seed(), watched->getRandom().random_seed())
                << "at tick " << battle->getTick();
        }
        // The stored end is compared as text because Json::Value tells whole numbers from floating
        // ones, and reading a file may yield another kind than endOf() put in. The two live
        // battles below need no such detour.
        EXPECT_EQ(JsonUtil::toCompactText(endOf(*battle)), JsonUtil::toCompactText(fight["end"]));
        EXPECT_EQ(endOf(*watched), endOf(*battle));
    }
}

// GoogleTest skips names that begin with DISABLED_ unless told otherwise, so a normal run leaves
// the recordings alone. When it does run, it replaces the files of the same names.
TEST_F(RecordedFights, DISABLED_AreWrittenAnew) {
    const auto record = [](const char* name, const Rows& left, const Rows& right) {
        const auto battle = begin(left, right);
        // A right hero casts by itself, a left one only when told to. The first two fights have no
        // hero on the left, hence the check for null.
        if (Hero* hero = battle->getLogicLeftHero()) hero->setSpellHosing(true);
        while (isRunning(*battle))
            battle->update(BattleManager::kTick);
        // Fails if isRunning() gave up at its limit, since such a fight has no end worth
        // recording.
        EXPECT_EQ(battle->getState(), BattleManager::kEnded) << name;
        Json::Value fight;
        fight["replay"] = battle->getReplayJson();
        // Taken with the same endOf() that the replaying test uses, so both ends list the same
        // things in the same order.
        fight["end"] = endOf(*battle);
        std::ofstream(engine::sourceFolder() + "/tests/Classes/war/fights/" + name + ".json")
            << JsonUtil::toCompactText(fight) << '\n';
    };
    const Rows blades{{10, 0, 0, 0},  {11, 0, 0, 1},  {12, 0, 0, 2},  {20, 0, 0, 3}, {21, 0, 0, 4},
                      {22, 0, 0, 5},  {60, 0, 2, 0},  {61, 0, 2, 1},  {62, 0, 2, 2}, {90, 0, 1, 3},
                      {91, 0, 1, 4},  {92, 0, 1, 5},  {22, 0, 3, 0},  {12, 0, 3, 1}, {21, 0, 3, 2},
                      {210, 0, 2, 3}, {230, 0, 2, 4}, {270, 0, 2, 5}, {271, 0, 3, 3}};
    const Rows shots{{10, 0, 0, 0}, {21, 0, 0, 1}, {12, 0, 0, 2}, {20, 0, 0, 3},  {10, 0, 0, 4},
                     {22, 0, 0, 5}, {30, 0, 1, 0}, {31, 0, 1, 1}, {32, 0, 1, 2},  {40, 0, 1, 3},
                     {41, 0, 1, 4}, {42, 0, 1, 5}, {50, 0, 2, 0}, {200, 0, 2, 1}, {220, 0, 2, 2},
                     {70, 0, 3, 3}, {80, 0, 4, 0}, {32, 0, 2, 5}};
    const Rows giants{{260, 0, 1, 0}, {261, 0, 1, 2}, {262, 0, 1, 4}, {71, 0, 3, 0},
                      {72, 0, 3, 2},  {81, 0, 3, 4},  {280, 0, 5, 2}};
    // Takes the rows by value: blades and shots serve several fights, and a hero added for one
    // must not turn up in the next.
    const auto with = [](Rows rows, std::vector<int> one) {
        rows.push_back(std::move(one));
        return rows;
    };
    record("blades", blades, blades);
    record("shots", shots, blades);
    record("giants",
           with(shots, hero(ClassType::hero_magister_none, 4, 2, {1700, 1701, 1702, 1021, 1024}, 3, 3)),
           giants);
    record("heroes",
           with(shots, hero(ClassType::hero_soulblade_none, 4, 2, {1500, 1501, 1502, 1002, 1003}, 5, 5)),
           with(blades, hero(ClassType::hero_orcthunder_none, 4, 3, {1600, 1601, 1602, 1001, 1023}, 5, 5)));
    record("boss",
           with(blades, hero(ClassType::hero_soulblade_none, 4, 3, {1022, 1025, 1000, 1009, 1502}, 5, 5)),
           {hero(ClassType::rams_none, 1, 2, {1100, 1101, 1102}), {270, 0, 2, 0}, {270, 0, 2, 5}});
}

}  // namespace
