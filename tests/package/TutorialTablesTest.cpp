/*
 * Plays the packaged balance tables instead of just reading them, so that a changed number which
 * breaks the tutorial shows up as a lost fight or a wrong level. Claimer turns task rewards into
 * experience and experience into a level, and that level with the claimed ids decides which tasks
 * fall due next. The fixture builds armies as rows of class id, level, column and row, and fights
 * them with fixed seeds and no scene. Most tests repeat their checks for the heroes in kHeroes.
 */
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "tests/package/PackagedTables.h"

#include <set>

namespace {

constexpr int kRows = 6;
// The reward type that adds experience; Claimer ignores rewards of other types.
constexpr int kExperience = 105;

// Ties the number by which tasks and the barracks know a hero to his class.
struct Choice {
    int type;
    ClassType* hero;
};
const Choice kHeroes[] = {{3, &ClassType::hero_soulblade_none},
                          {4, &ClassType::hero_orcthunder_none},
                          {5, &ClassType::hero_magister_none}};

/// A player who has no experience but that of his tasks.
struct Claimer {
    // Derived anew from the total experience, so the thresholds in the table must be totals, not
    // steps: with thresholds 10 and 30, a total of 30 already gives level 2. The row of level 29
    // is still read before the bound ends the loop, so it must exist.
    [[nodiscard]] int level() const {
        int level = 0;
        while (experience >= ItemConfigs::sharedConfigs()->getLevelConfig(level)->getXp() && level < 29)
            ++level;
        return level;
    }
    // The pointers lead into the shared task table and stay usable after the returned vector is
    // gone.
    [[nodiscard]] std::vector<const TaskConfig*> due() const {
        std::vector<const TaskConfig*> tasks;
        for (const auto& [id, task] : TaskConfigs::Instance()->getTasks()) {
            if (task->isDue(heroType, level(), claimed)) tasks.push_back(task);
        }
        return tasks;
    }
    // Does not ask whether the task is due, which lets the tests claim a map's task directly.
    // Claiming a task twice would add its experience twice, although its id is kept once.
    void claim(const TaskConfig& task) {
        claimed.insert(task.getID());
        for (const Reward& reward : task.getRewards()) {
            if (reward.getType() == kExperience) experience += reward.getCount();
        }
    }
    void claimAllDue() {
        // A claim can raise the level and so make further tasks due, hence the list is built
        // afresh each time. The loop ends because isDue is expected to reject claimed ids.
        while (!due().empty())
            claim(*due().front());
    }

    int heroType;
    int experience = 0;
    std::set<int> claimed{};
};

class TutorialTables : public PackagedTables {
protected:
    /// The lesson's army with a column of the class at level 0, filled from the top as the guided drag does.
    std::vector<std::vector<int>> lessonArmy(const UnitTaskFormationConfig& lessons, ClassType* unit) const {
        // A copy, so the added column leaves the shared table alone. Layout 0 is the player's own
        // side and layout 1 the enemy's.
        std::vector<std::vector<int>> rows =
            lessons.getUnitTaskBattleLayout(unit).at(0)->getArmyInfo()->getData();
        const int height = m_configs.getUnitConfig(unit->toUnitType())->height;
        // The count comes from the general lessons even when a hero's own lessons were passed in.
        int count = m_configs.unitTaskFormation->getTaskUnitsCount(unit);
        // Three units of height 2 land on rows 4, 2 and 0. A fourth would find no room and be left
        // out.
        for (int row = kRows - height; row >= 0 && count > 0; row -= height, --count)
            rows.push_back({unit->id, 0, lessons.getTaskUnitsLeft(unit), row});
        return rows;
    }

    static void expectWins(const std::vector<std::vector<int>>& rows, const BattleLayout& enemy, int fights) {
        // An empty text means that the line-up has no fault. A failed assertion leaves this
        // function but not the calling test, which goes on with its next case.
        ASSERT_EQ(ArmyInfo::check(rows), "");
        ArmyInfo own;
        own.initiate(rows, 2);
        for (int seed = 1; seed <= fights; ++seed) {
            BattleManager battle(nullptr);
            battle.prepareFight(*enemy.getArmyInfo(), &own);
            // Gives seeds 7919, 15838 and so on, so a lost fight can be repeated from the number
            // in the message.
            battle.getRandom().SetRandomSeed(seed * 7919);
            battle.startFight();
            // One long step has to finish the battle; a fight still running afterwards fails just
            // like a lost one.
            battle.update(60);
            ASSERT_TRUE(battle.getState() == BattleManager::kEnded && battle.isLeftWin()) << "seed " << seed;
        }
    }

    BattleConfigs& m_configs = *BattleConfigs::sharedConfigs();
};

TEST_F(TutorialTables, GiveOneTaskAtATimeAndALevelForEach) {
    for (const auto& [type, hero] : kHeroes) {
        SCOPED_TRACE(hero->name);
        const std::vector<ClassType*> units = BarrackConfig::sharedConfigs()->getUnitList(type);
        // Pairs of task type and the id it is about, in the order in which the tasks must come up.
        const std::pair<int, int> script[] = {{1, units[0]->id}, {15, -1}, {1, units[1]->id}, {0, -1}};
        Claimer player{type};
        for (const auto& goal : script) {
            ASSERT_EQ(player.due().size(), 1U);
            // Stays valid after the temporary vector is destroyed, since the task itself belongs
            // to the table.
            const TaskConfig& task = *player.due().front();
            EXPECT_EQ(std::pair(task.getTaskType(), task.getXID()), goal);
            const int before = player.level();
            player.claim(task);
            EXPECT_EQ(player.level(), before + 1);
        }
        EXPECT_TRUE(player.due().empty());
        for (int map = 0; map < 3; ++map) {
            // The four scripted tasks lead to level 4, which must be what map 0 asks for. Other
            // due tasks are claimed first to prove that their experience does not reach the next
            // level; the map's own task then gives level 5.
            player.claimAllDue();
            EXPECT_EQ(player.level(), 4 + map) << "a task beside the road raised the level";
            EXPECT_EQ(Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(map), player.level());
            player.claim(*TaskConfigs::Instance()->getTaskByMap(map));
            EXPECT_EQ(player.level(), 5 + map);
        }
    }
}

TEST_F(TutorialTables, LeadThroughAllMapsAndTasks) {
    std::set<int> claimed;
    for (const auto& [type, hero] : kHeroes) {
        Claimer player{type};
        player.claimAllDue();
        for (int map = 0; map < 24; ++map) {
            ASSERT_GE(player.level(), Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(map));
            ASSERT_TRUE(TaskConfigs::Instance()->getTaskByMap(map)) << map;
            player.claim(*TaskConfigs::Instance()->getTaskByMap(map));
            player.claimAllDue();
        }
        // Tasks may depend on the hero, so it is enough that one of the three gets them. This
        // moves the ids out of a player who is no longer needed.
        claimed.merge(player.claimed);
    }
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks())
        EXPECT_TRUE(claimed.contains(id)) << "nobody ever gets task " << id;
}

TEST_F(TutorialTables, LetTheGuidedFightsBeWonWhereverTheHeroLands) {
    for (const auto& [type, hero] : kHeroes) {
        const UnitTaskFormationConfig& lessons = *m_configs.heroUnitTaskFormations.at(hero);
        for (ClassType* unit : {&ClassType::orge_none, &ClassType::pikeman_none}) {
            SCOPED_TRACE(std::string(hero->name) + " with " + unit->name);
            const BattleLayout& enemy = *lessons.getUnitTaskBattleLayout(unit).at(1);
            // The units must win without the hero first, so his place cannot decide the lesson.
            expectWins(lessonArmy(lessons, unit), enemy, 30);
            // Covers two columns of six rows: cell 7 is the second column, row 1.
            for (int cell = 0; cell < 2 * kRows; ++cell) {
                auto rows = lessonArmy(lessons, unit);
                rows.push_back(
                    HeroInfo::create(hero, 0, lessons.getTaskUnitsLeft(hero) + cell / kRows, cell % kRows)
                        ->getData());
                expectWins(rows, enemy, 3);
            }
        }
    }
}

TEST_F(TutorialTables, LetEveryTrialBeWonByUntrainedUnitsAlone) {
    const UnitTaskFormationConfig& lessons = *m_configs.unitTaskFormation;
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks()) {
        // For these task types the XID is the id of the class on trial.
        if (task->getTaskType() < 112 || task->getTaskType() > 120) continue;
        ClassType* unit = ClassType::Get(task->getXID());
        SCOPED_TRACE(unit->name);
        expectWins(lessonArmy(lessons, unit), *lessons.getUnitTaskBattleLayout(unit).at(1), 20);
    }
}

TEST_F(TutorialTables, LetTheHeroOfTheStoryCastByATapAndLiveToHearTheLastWords) {
    for (const auto& [type, hero] : kHeroes) {
        SCOPED_TRACE(hero->name);
        const auto info = m_configs.tutorialFormation->getHeroInfo(hero->toUnitType());
        EXPECT_TRUE(m_configs.getSpellConfig(info->getSpells().at(0))->isTap());

        auto rows = m_configs.getTutorialFormation(hero->toUnitType())->getArmyInfo()->getData();
        rows.push_back(info->getData());
        ArmyInfo own;
        own.initiate(rows, 2);
        for (int seed = 1; seed <= 10; ++seed) {
            BattleManager battle(nullptr);
            battle.prepareFight(*m_configs.getTutorialFormation(&GlobalType::witch)->getArmyInfo(), &own);
            battle.getRandom().SetRandomSeed(seed * 7919);
            battle.startFight();
            // Long enough for the story's last words: the fight must still be going and the hero
            // still standing, whatever the seed.
            battle.update(12);
            EXPECT_EQ(battle.getState(), BattleManager::kFighting);
            EXPECT_TRUE(battle.getLogicLeftHero() && battle.getLogicLeftHero()->isAlive());
        }
    }
}

TEST_F(TutorialTables, LetOneMaterialFillTheBoughtWeapon) {
    for (const int weapon : {28007, 30007, 32007}) {
        // Reaching the first threshold exactly is enough.
        EXPECT_GE(MaterConfig::sharedConfigs()->getMaterConf(11012)->exp,
                  m_configs.getEquipLookConfig(weapon)->strengthenExps.at(0));
    }
}

}  // namespace
