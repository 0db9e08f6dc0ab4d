/*
 * Plays the whole campaign for each hero with a plain strategy, to measure how long the balance
 * tables make it last: three days must be enough for all maps, and two must not. Every half hour
 * lookIn() gathers income, spends it on soldiers, upgrades and studies, and then fights while army
 * and energy allow. Decisions are read from the server's player() at that moment, and their
 * effects go through ordinary requests.
 */
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/UnitLabConfig.h"
#include "net/Requests.h"
#include "server/rules/MapPlan.h"
#include "server/rules/NewDay.h"
#include "tests/server/FightTest.h"

namespace {

/// Plays the maps without a diamond, an equipped hero or a clever line-up.
class Campaign : public FightTest {
protected:
    static constexpr int kMaps = 24;

    void claimTasks() {
        // Walks over a copy, since claiming a task changes the list of open ones.
        for (const TaskRecord& task : std::vector(player().tasks.open)) {
            if (!task.isDone) continue;
            ASSERT_TRUE(accepts(Requests::kClaimTask, {{"id", task.id}}));
        }
    }

    /// Ogres hold the front; behind them stand the first who strike from afar.
    [[nodiscard]] std::array<int, 2> favourites() {
        // Mages are preferred to goblins; until one of them is open, pikemen fill the second
        // place. The answer can therefore change during the campaign.
        for (const ClassType* type : {&ClassType::mage_none, &ClassType::goblin_none}) {
            if (isUnitOpen(player(), type->id)) return {ClassType::orge_none.id, type->id};
        }
        return {ClassType::orge_none.id, ClassType::pikeman_none.id};
    }
    // Includes soldiers still on order. Without them recruit() would keep choosing the same class,
    // as its orders do not reach the reserve at once.
    int countOf(int unit) {
        const ArmySection& army = player().army;
        int count = army.reserve.contains(unit) ? army.reserve.at(unit) : 0;
        for (const RecruitOrder& order : army.recruiting.orders)
            count += order.unit == unit ? order.count : 0;
        return count;
    }
    /// As many of both as there are room and coins for.
    void recruit() {
        while (true) {
            // The rarer class comes next, and a tie goes to the ogres: with 4 ogres and 2 mages it
            // orders two mages, then an ogre.
            const int unit = std::ranges::min(favourites(), {}, [this](int each) { return countOf(each); });
            const RecruitLevelConfig& row = *recruitRow(unit, unitLevel(player(), unit));
            if (population(player()) + row.population > populationLimit(player()) ||
                player().finance.coin < row.recruitCoin)
                return;
            const std::vector orders{jsonObject({{"id", unit}, {"count", 1}})};
            // A refusal must leave the function here, or the loop would repeat the same order for
            // ever.
            ASSERT_TRUE(accepts(Requests::kRecruit, {{"t", "coin"}, {"units", orders}}));
        }
    }
    void train() {
        // Raises whichever of the two lags behind, so their levels stay close together.
        const int unit =
            std::ranges::min(favourites(), {}, [this](int each) { return unitLevel(player(), each); });
        const int level = unitLevel(player(), unit) + 1;
        const int opens =
            UnitLabConfig::sharedConfigs()->getOpenLv(player().hero.type, ClassType::Get(unit), level);
        const RecruitLevelConfig& row = *recruitRow(unit, level);
        // Unit 0 means that no upgrade is running. The level has to satisfy both the class and the
        // laboratory itself.
        if (player().army.upgrade.unit != 0 || player().finance.coin < row.openCoin ||
            player().finance.ruby < row.openRuby ||
            player().base.level < std::max(opens, ParamsConfig::lab_open_lv))
            return;
        ASSERT_TRUE(accepts(Requests::kUpgradeUnit, {{"id", unit}, {"t", "coin"}}));
    }
    void study() {
        const bool needsArms = favourites()[1] == ClassType::pikeman_none.id;
        // Listed by preference, but one that is closed or too dear does not hold up the next. Once
        // a study starts, the check of running studies skips the rest. Arms matter only while
        // pikemen are in use.
        for (const TechType* tech : {&TechType::arms, &TechType::store, &TechType::popu, &TechType::mine}) {
            const TechLevelData* row = techRow(player(), *tech, techLevel(player(), *tech) + 1);
            if (!player().base.techs.studied.empty() || (tech == &TechType::arms && !needsArms) || !row ||
                player().base.level < row->herolv || player().finance.coin < row->cost)
                continue;
            ASSERT_TRUE(accepts(Requests::kStudyInCamp, {{"name", tech->name}, {"t", "coin"}}));
        }
    }

    /// Nobody marches with half an army, or without the energy for a fight.
    bool isReady() {
        int room = 0;
        for (const auto& [unit, count] : player().army.reserve)
            room += recruitRow(unit, unitLevel(player(), unit))->population * count;
        // Three quarters of the room, without fractions: with a limit of 40, 30 is enough and 29
        // is not. Recruits in training do not count, since the sum takes the reserve alone.
        return 4 * room >= 3 * populationLimit(player()) && player().hero.energy >= 6;
    }
    /// Fights the next enemy of the first map that is not done; false when he wins, or the map is closed.
    bool fightOn() {
        int id = 0;
        while (player().maps.normal.done.contains(id))
            ++id;
        if (!player().maps.normal.open.contains(id)) return false;
        EXPECT_TRUE(accepts(Requests::kEnterMap, {{"t", 0}, {"id", id}}));
        // Copied, because the pick-ups below overwrite the reply.
        const Json::Value states = reply["states"];
        const MapPlan& plan = MapPlan::of(id);
        for (const auto& [number, object] : plan.getObjects()) {
            // State 0 means untouched. An object without a state reads as null, which differs from
            // 0, and is skipped too.
            if (!ClassType::isCollectionProp(object.type->id) || states[std::to_string(number)] != 0)
                continue;
            EXPECT_TRUE(accepts(Requests::kPickUp, {{"id", number}}));
        }
        const std::vector<int> creeps = plan.findAll(MapItemType::creep);
        // Takes the first creep that is not beaten. A map that is not done must still have one, as
        // the result is used without a check.
        const int creep =
            *std::ranges::find(creeps, 0, [&](int each) { return states[std::to_string(each)].asInt(); });
        meet(Requests::kShowMapEnemy, {{"id", creep}});
        fight(Requests::kStartMapFight, {{"id", creep}},
              simulate(++m_fights, player().base.level >= ParamsConfig::spell_hosting_open));
        return result.win;
    }

    void lookIn() {
        // Income comes first so that it can be spent in this visit. Soldiers go before upgrades
        // and studies, which get what is left.
        ASSERT_TRUE(accepts(Requests::kEmptyMine));
        claimTasks();
        recruit();
        train();
        study();
        // A lost fight ends the visit; a won one is followed by new recruits, so several fights
        // can fit into one visit.
        while (isReady() && fightOn()) {
            claimTasks();
            recruit();
        }
    }

private:
    int m_fights = 0;
};

TEST_F(Campaign, TakesEachHeroWhoRecruitsStudiesAndTrainsTwoClassesThreeDays) {
    for (const char* hero : kHeroes) {
        SCOPED_TRACE(hero);
        start(std::string("250") + hero);
        const Seconds start = player().now;
        // The time limit also ends a campaign that is stuck, and the count of maps then reports
        // it.
        while (player().maps.normal.done.size() < kMaps && player().now < start + 3 * kDay) {
            lookIn();
            wait(30 * 60);
            sync();
        }
        EXPECT_EQ(player().maps.normal.done.size(), kMaps);
        EXPECT_GT(player().now, start + 2 * kDay) << "too easy";
    }
}

}  // namespace
