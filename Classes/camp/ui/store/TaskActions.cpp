/*
 * Decides what the button of a task does, and starts drills, whose armies come from the config
 * tables. isDrill() and startDrill() share one rule: a drill is either the hero's own, known by
 * isBattleT(), or a common one listed in kCommonDrills. startDrill() picks the unit and the
 * formations by that rule, copies the two armies into the fight data and hands it to Fights.
 */
#include "Classes/camp/ui/store/TaskActions.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TaskConfig.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/Fights.h"

namespace {

/// The drills that are the same for all heroes.
constexpr struct {
    int taskType;
    ClassType* unit;
} kCommonDrills[] = {
    {112, &ClassType::orge_none},   {113, &ClassType::pikeman_none}, {114, &ClassType::hackbuteer_none},
    {115, &ClassType::mage_none},   {116, &ClassType::goblin_none},  {117, &ClassType::knight_none},
    {118, &ClassType::copter_none}, {119, &ClassType::ents_none},    {120, &ClassType::viking_none},
};

// Null says that the type is no common drill, and isDrill() relies on this as its test.
ClassType* commonDrillUnit(int taskType) {
    for (const auto& drill : kCommonDrills) {
        if (drill.taskType == taskType) return drill.unit;
    }
    return nullptr;
}

// Null when the tables have nothing for the hero's type; startDrill() then returns false. The
// table keeps ownership of the result.
const UnitTaskFormationConfig* ownDrillFormations() {
    const auto& byHero = BattleConfigs::sharedConfigs()->heroUnitTaskFormations;
    const auto found = byHero.find(DataManager::SharedManager().getHeroType());
    return found == byHero.end() ? nullptr : found->second.get();
}

}  // namespace

// The order of the tests matters. A done task is claimed whatever its type: 112 gives Fight while
// open, but Claim once done. The guide comes last, for types that no earlier line took, and only
// in the camp.
TaskAction actionOf(const TaskConfig& task, bool isDone, bool isInCamp) {
    const int type = task.getTaskType();
    if (isDone) return TaskAction::Claim;
    if (TaskConfig::isBattle(type) || isDrill(task)) return TaskAction::Fight;
    if (type == TaskKind::BindAccount) return TaskAction::CompleteAccount;
    if (type == TaskKind::HoldItems || type == TaskKind::Kill || type == TaskKind::ClearMap)
        return TaskAction::EnterMap;
    return task.getGuide() && isInCamp ? TaskAction::Guide : TaskAction::None;
}

bool isDrill(const TaskConfig& task) {
    return TaskConfig::isBattleT(task.getTaskType()) || commonDrillUnit(task.getTaskType());
}

bool startDrill(const TaskConfig& task) {
    const bool isOwn = TaskConfig::isBattleT(task.getTaskType());
    // An own drill names its unit in the task's XID; a common one finds it by type, so 113 gives
    // pikeman_none.
    ClassType* unit = isOwn ? ClassType::Get(task.getXID()) : commonDrillUnit(task.getTaskType());
    const UnitTaskFormationConfig* formations =
        isOwn ? ownDrillFormations() : BattleConfigs::sharedConfigs()->unitTaskFormation.get();
    if (!formations) return false;
    const UnitTaskFormationConfig::Layouts& armies = formations->getUnitTaskBattleLayout(unit);
    // Army 0 is the player's and army 1 the enemy's. With fewer than two the function leaves
    // before it has stored or started anything.
    if (armies.size() < 2) return false;

    const DataManager& player = DataManager::SharedManager();
    auto fight = std::make_unique<TaskFightInfoData>();
    fight->_fightType = isOwn ? WarInfoData::kNewTaskTutorial : WarInfoData::kTaskTutorial;
    fight->_taskId = task.getID();
    // Copies: what the player places must not stay in the tables.
    fight->_selfLayout = std::make_shared<BattleLayout>(*armies[0]);
    fight->_enemyLayouts = {std::make_shared<BattleLayout>(*armies[1])};
    fight->_leftLevel = fight->_rightLevel = player.getLevel();
    fight->_leftName = player.getUserName();
    fight->_rightName = LOC_STR("array_boss_0[0]");
    // The unit is not part of the fight data. It travels in the shared map, and is put there
    // before the fight starts.
    SharedMapManager::sharedManager().putValue(SPara::kValue, unit);
    Fights::start(std::move(fight), SceneManager::kAirShip);
    return true;
}
