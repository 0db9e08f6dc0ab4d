// What the tutorial teaches, and in which order. The dialogues' lines are in package/strings/tutorial.txt.

#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/BattleItem.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/TutorialManager.h"

namespace {

using Check = TutorialCheckPoint;
using Manager = TutorialManager;
using Msg = MyProtocal;
using Stage = TutorialStage;

// One stage of the tutorial. `id` ties it to its rows in `kSteps`, and `scenes` is a set of flags
// for the scenes in which its steps may appear. `checkPoint` is what the player has reached once
// the stage's main step is done, and may be null. A row without `minLevel` passes on -1.
struct StageRow {
    int id;
    TutorialCheckPoint* checkPoint;
    int scenes;
    int minLevel = -1;
};

// The rows stand in order of play, and the manager goes through them by position. Ids have gaps,
// as between 240 and 270, and must be unique, because `initStage` gives a stage every step row
// with its id. `scenes` has to name each scene that the steps pass through: stage 100 begins at a
// button in the camp and goes on in a fight, so it needs both flags, or its fight steps would
// never be handed out. Stages 270 and 290 also allow the map, where their first step sends the
// player back to the camp.
constexpr StageRow kStages[] = {
    {.id = 10, .checkPoint = &Check::war_begin_talking, .scenes = Stage::kWar},
    {.id = 20, .checkPoint = &Check::drag_hero, .scenes = Stage::kWar},
    {.id = 30, .checkPoint = &Check::war_start, .scenes = Stage::kWar},
    {.id = 40, .checkPoint = &Check::use_skill_1, .scenes = Stage::kWar},
    {.id = 50, .checkPoint = &Check::war_final_talking, .scenes = Stage::kWar},
    {.id = 60, .checkPoint = nullptr, .scenes = Stage::kCamp},
    {.id = 70, .checkPoint = &Check::recruit_soldiers, .scenes = Stage::kCamp},
    {.id = 80, .checkPoint = &Check::recruit_boost, .scenes = Stage::kCamp},
    {.id = 90, .checkPoint = &Check::recharge_tuto, .scenes = Stage::kCamp},
    {.id = 100, .checkPoint = &Check::formation_tuto, .scenes = Stage::kCamp | Stage::kWar},
    {.id = 110, .checkPoint = &Check::claim1To2, .scenes = Stage::kCamp},
    {.id = 120, .checkPoint = &Check::forge_equip, .scenes = Stage::kCamp},
    {.id = 130, .checkPoint = &Check::wear_equip, .scenes = Stage::kCamp},
    {.id = 140, .checkPoint = &Check::claim2To3, .scenes = Stage::kCamp},
    {.id = 150, .checkPoint = &Check::armament_research, .scenes = Stage::kCamp},
    {.id = 160, .checkPoint = &Check::armament_research_boost, .scenes = Stage::kCamp},
    {.id = 170, .checkPoint = &Check::recruit_new_soldiers, .scenes = Stage::kCamp},
    {.id = 180, .checkPoint = &Check::recruit_new_soldiers_boost, .scenes = Stage::kCamp},
    {.id = 190, .checkPoint = &Check::war_new_soldiers, .scenes = Stage::kCamp | Stage::kWar},
    {.id = 200, .checkPoint = &Check::claim3To4, .scenes = Stage::kCamp},
    {.id = 210, .checkPoint = &Check::buy_weapon, .scenes = Stage::kCamp, .minLevel = 4},
    {.id = 220, .checkPoint = &Check::wear_weapon, .scenes = Stage::kCamp},
    {.id = 230, .checkPoint = &Check::enter_map, .scenes = Stage::kCamp | Stage::kWorldMap},
    {.id = 240, .checkPoint = &Check::claim_map_task, .scenes = Stage::kMap},
    {.id = 270, .checkPoint = &Check::upgrade_soldier, .scenes = Stage::kCamp | Stage::kMap, .minLevel = 6},
    {.id = 280, .checkPoint = &Check::upgrade_soldier_boost, .scenes = Stage::kCamp},
    {.id = 290, .checkPoint = &Check::infuse, .scenes = Stage::kCamp | Stage::kMap, .minLevel = 7},
    {.id = 300, .checkPoint = &Check::strengthen, .scenes = Stage::kCamp},
    {.id = 310, .checkPoint = &Check::pvp, .scenes = Stage::kCamp},
    {.id = 320, .checkPoint = &Check::set_defence, .scenes = Stage::kCamp | Stage::kWar},
    {.id = 330, .checkPoint = &Check::set_totem, .scenes = Stage::kCamp | Stage::kWar},
    {.id = 340, .checkPoint = &Check::league, .scenes = Stage::kCamp, .minLevel = 9},
    {.id = 350, .checkPoint = &Check::mystery, .scenes = Stage::kCamp | Stage::kMystery, .minLevel = 12},
};

/// What a dialogue's "%s" stands for.
enum Name { kNoName, kFirstUnit, kSecondUnit, kFirstEquip };

// `makeStep` turns a role into three flags. `kPre` sets only the one for a preliminary step,
// `kMain` only the one for a main step, and `kChecked` sets the main flag together with the server
// check. A main step's checkpoint is sent by the overlay, whereas a checked one travels in the
// screen's own request, except when the step is skipped. No stage has more than one row of these
// two roles, and stages 60, 100 and 190 have none.
enum Role {
    kPlain,
    kPre,      ///< only after a login, to open again what the stage before has left open
    kMain,     ///< reaches the stage's checkpoint
    kChecked,  ///< the same, once the server has accepted the screen's request
};

using End = void (Manager::*)(engine::Object*);
// For steps after which something must happen first, such as a dialog opening, a scene changing or
// a reply arriving. The step is not done yet: the next `resume` closes it. Each `kChecked` row
// ends this way, so that a failed request can still have its step repeated.
constexpr End kPause = &Manager::pause;
// Unlike `kPause`, this marks the step as done and reports its checkpoint before pausing. Stages
// 310 and 350 use it for the buttons that take the player elsewhere, so the progress doesn't
// depend on this overlay closing the step later.
constexpr End kFinish = &Manager::finishStepAndPause;
// In the camp this also pauses, so the next step, which points into the tasks dialog, waits for a
// resume. In any other scene it does nothing and the next step follows at once.
constexpr End kOpenTasks = &Manager::openTasksDialog;
// Doesn't pause, so the tutorial goes on while the dialog fades out. If the next stage needs the
// open camp, `advance` holds it back until no dialog is visible.
constexpr End kCloseTasks = &Manager::closeTasksDialog;

// One line of the script, from which `makeStep` builds a step. `event` asks a screen to fill in
// what is to be touched, and `dialogue` chooses the lines to be spoken: 6 reads "str_tutorial_6".
// A row normally has one of them; stage 50 has both, so its screen hears of the dialogue as it
// begins. `name` fills the "%s" in those lines. `times` makes that many separate steps out of one
// row. Without `end` the tutorial goes straight on, and without `skip` the row sets no condition
// for leaving the step out.
struct StepRow {
    int stage;
    const char* event = "";
    int dialogue = -1;
    Name name = kNoName;
    int times = 1;
    Role role = kPlain;
    End end = nullptr;
    bool (Manager::*skip)() = nullptr;
};

// The order of rows within a stage is the order in which the player meets them; rows of different
// stages don't affect each other. Stage 70 has five rows but six steps, since the one for adding
// soldiers counts twice, and stage 170 makes ten steps out of five rows. A row that opens a dialog
// or changes the scene needs an `end` that pauses, or the next step would be handed out before its
// screen is there to answer the event. A boost row has a `skip`, because the work may be finished
// before the player gets to it.
constexpr StepRow kSteps[] = {
    // The first fight
    {.stage = 10, .dialogue = 1, .role = kMain},
    {.stage = 20, .event = Msg::TutoMsg_War_DragHero, .role = kMain},
    {.stage = 30, .event = Msg::TutoMsg_War_Start, .role = kMain, .end = kPause},
    {.stage = 40, .event = Msg::TutoMsg_War_UseSkill, .role = kMain},
    {.stage = 50, .event = Msg::TutoMsg_War_FinalTalk, .dialogue = 4, .role = kMain},

    // The camp, and its first soldiers
    {.stage = 60, .dialogue = 5},
    {.stage = 70, .event = Msg::TutoMsg_Camp_Barrack},
    {.stage = 70, .dialogue = 6, .name = kFirstUnit},
    {.stage = 70, .event = Msg::TutoMsg_Camp_AddSoldiers, .times = 2},
    {.stage = 70, .dialogue = 7},
    {.stage = 70, .event = Msg::TutoMsg_Camp_Recurit, .role = kChecked, .end = kPause},
    {.stage = 80, .event = Msg::TutoMsg_Camp_Barrack, .role = kPre},
    {.stage = 80, .dialogue = 10},
    {.stage = 80,
     .event = Msg::TutoMsg_Camp_RecuritBoost,
     .role = kChecked,
     .end = kPause,
     .skip = &Manager::canSkipRecruitBoost},
    {.stage = 80, .event = Msg::TutoMsg_Camp_CloseBarrack},
    {.stage = 90, .event = Msg::TutoMsg_Camp_Recharge, .role = kMain},
    {.stage = 90, .dialogue = 11},
    {.stage = 90, .event = Msg::TutoMsg_Camp_CloseRecharge},

    // The first task. Its checkpoint goes with the request that ends the fight.
    {.stage = 100, .event = Msg::TutoMsg_Camp_TaskBtn, .end = kPause},
    {.stage = 100, .event = Msg::TutoMsg_Camp_TaskStartBtn, .end = kPause},
    {.stage = 100, .dialogue = 13},
    {.stage = 100, .event = Msg::TutoMsg_War_DragSoliders},
    {.stage = 100, .event = Msg::TutoMsg_War_DragHero},
    {.stage = 100, .event = Msg::TutoMsg_War_Start},
    {.stage = 100, .event = Msg::TutoMsg_War_CloseResult, .end = kPause},
    {.stage = 110, .event = Msg::TutoMsg_Camp_TaskBtn, .end = kPause},
    {.stage = 110, .event = Msg::TutoMsg_Camp_TaskStartBtn, .role = kChecked, .end = kPause},
    {.stage = 110, .dialogue = 14},
    {.stage = 110, .event = Msg::TutoMsg_Camp_CloseUpgradeDialog, .end = kCloseTasks},

    // Something to wear
    {.stage = 120, .dialogue = 15, .end = kOpenTasks},
    {.stage = 120, .event = Msg::TutoMsg_Camp_TaskStartBtn},
    {.stage = 120, .event = Msg::TutoMsg_Camp_ForgeBuilding, .end = kPause},
    {.stage = 120, .event = Msg::TutoMsg_Camp_SelectForgeListItem},
    {.stage = 120, .event = Msg::TutoMsg_Camp_ForgeBtn},
    {.stage = 120, .event = Msg::TutoMsg_Camp_ForgeConfirm, .role = kChecked, .end = kPause},
    {.stage = 120, .event = Msg::TutoMsg_Camp_CloseForge},
    {.stage = 130, .dialogue = 16, .name = kFirstEquip},
    {.stage = 130, .event = Msg::TutoMsg_Camp_BagBtn, .end = kPause},
    {.stage = 130, .event = Msg::TutoMsg_Camp_ClickEquipItem},
    {.stage = 130, .event = Msg::TutoMsg_Camp_ClickWearEquipBtn, .role = kChecked, .end = kPause},
    {.stage = 130, .event = Msg::TutoMsg_Camp_CloseBagDialog},
    {.stage = 130, .dialogue = 17},
    {.stage = 140, .event = Msg::TutoMsg_Camp_TaskBtn, .end = kPause},
    {.stage = 140, .event = Msg::TutoMsg_Camp_TaskStartBtn, .role = kChecked, .end = kPause},
    {.stage = 140, .event = Msg::TutoMsg_Camp_CloseUpgradeDialog, .end = kCloseTasks},

    // A second kind of soldier
    {.stage = 150, .dialogue = 18},
    {.stage = 150, .event = Msg::TutoMsg_Camp_HallBuilding, .end = kPause},
    {.stage = 150, .dialogue = 19},
    {.stage = 150, .event = Msg::TutoMsg_Camp_HallResearchBtn},
    {.stage = 150, .event = Msg::TutoMsg_Camp_HallResearchConfirm, .role = kChecked, .end = kPause},
    {.stage = 160, .event = Msg::TutoMsg_Camp_HallBuilding, .role = kPre, .end = kPause},
    {.stage = 160,
     .event = Msg::TutoMsg_Camp_HallResearchBoost,
     .role = kChecked,
     .end = kPause,
     .skip = &Manager::canSkipHallResearchBoost},
    {.stage = 160, .event = Msg::TutoMsg_Camp_CloseHall},
    {.stage = 170, .dialogue = 20, .name = kSecondUnit},
    {.stage = 170, .event = Msg::TutoMsg_Camp_Barrack},
    {.stage = 170, .dialogue = 21, .name = kSecondUnit},
    {.stage = 170, .event = Msg::TutoMsg_Camp_AddNewSoldiers, .times = 6},
    {.stage = 170, .event = Msg::TutoMsg_Camp_Recurit, .role = kChecked, .end = kPause},
    {.stage = 180, .event = Msg::TutoMsg_Camp_Barrack, .role = kPre},
    {.stage = 180,
     .event = Msg::TutoMsg_Camp_RecuritBoost,
     .role = kChecked,
     .end = kPause,
     .skip = &Manager::canSkipRecruitBoost},
    {.stage = 180, .event = Msg::TutoMsg_Camp_CloseBarrack},
    {.stage = 190, .dialogue = 22, .end = kOpenTasks},
    {.stage = 190, .event = Msg::TutoMsg_Camp_TaskStartBtn, .end = kPause},
    {.stage = 190, .event = Msg::TutoMsg_War_DragSoliders},
    {.stage = 190, .event = Msg::TutoMsg_War_DragHero},
    {.stage = 190, .event = Msg::TutoMsg_War_Start},
    {.stage = 190, .event = Msg::TutoMsg_War_CloseResult, .end = kPause},
    {.stage = 200, .event = Msg::TutoMsg_Camp_TaskBtn, .end = kPause},
    {.stage = 200, .event = Msg::TutoMsg_Camp_TaskStartBtn, .role = kChecked, .end = kPause},
    {.stage = 200, .event = Msg::TutoMsg_Camp_CloseUpgradeDialog},
    {.stage = 200, .dialogue = 37},

    // A weapon, and out into the world
    {.stage = 210, .dialogue = 23},
    {.stage = 210, .event = Msg::TutoMsg_Camp_StoreBuilding, .end = kPause},
    {.stage = 210, .event = Msg::TutoMsg_Camp_StoreWeaponItem},
    {.stage = 210, .dialogue = 24},
    {.stage = 210, .event = Msg::TutoMsg_Camp_StoreBuyBtn, .role = kChecked, .end = kPause},
    {.stage = 210, .event = Msg::TutoMsg_Camp_CloseStore},
    {.stage = 220, .dialogue = 25},
    {.stage = 220, .event = Msg::TutoMsg_Camp_BagBtn, .end = kPause},
    {.stage = 220, .event = Msg::TutoMsg_Camp_ClickEquipItem},
    {.stage = 220, .event = Msg::TutoMsg_Camp_ClickWearEquipBtn, .role = kChecked, .end = kPause},
    {.stage = 220, .event = Msg::TutoMsg_Camp_CloseBagDialog},
    {.stage = 230, .event = Msg::TutoMsg_Camp_MapBtn, .end = kPause},
    {.stage = 230, .event = Msg::TutoMsg_Map_ClickJoint},
    {.stage = 230, .event = Msg::TutoMsg_Map_ConfirmEnter, .role = kChecked, .end = kPause},
    {.stage = 240, .event = Msg::TutoMsg_Map_MapTaskBtn, .end = kPause},
    {.stage = 240, .event = Msg::TutoMsg_Map_ClaimMapTask, .role = kChecked, .end = kPause},
    {.stage = 240, .event = Msg::TutoMsg_Camp_CloseUpgradeDialog},
    {.stage = 240, .event = Msg::TutoMsg_Map_ReturnCampBtn, .end = kPause},

    // The laboratory
    {.stage = 270,
     .event = Msg::TutoMsg_Map_ReturnCampBtn,
     .end = kPause,
     .skip = &Manager::canSkipReturnCamp},
    {.stage = 270, .dialogue = 27},
    {.stage = 270, .event = Msg::TutoMsg_Camp_LabBuilding, .end = kPause},
    {.stage = 270, .event = Msg::TutoMsg_Camp_SelectUpgSoldier},
    {.stage = 270, .event = Msg::TutoMsg_Camp_ClickUpgSoldierBtn},
    {.stage = 270, .event = Msg::TutoMsg_Camp_UpgSoldierConfirm, .role = kChecked, .end = kPause},
    {.stage = 280, .event = Msg::TutoMsg_Camp_LabBuilding, .role = kPre, .end = kPause},
    {.stage = 280,
     .event = Msg::TutoMsg_Camp_UpgradeSoldierBoost,
     .role = kChecked,
     .end = kPause,
     .skip = &Manager::canSkipUpgradeSoldierBoost},
    {.stage = 280, .dialogue = 28, .name = kFirstUnit},

    // A better weapon
    {.stage = 290,
     .event = Msg::TutoMsg_Map_ReturnCampBtn,
     .end = kPause,
     .skip = &Manager::canSkipReturnCamp},
    {.stage = 290, .dialogue = 29},
    {.stage = 290, .event = Msg::TutoMsg_Camp_ForgeBuilding, .end = kPause},
    {.stage = 290, .event = Msg::TutoMsg_Camp_ClickStrengthenTab},
    {.stage = 290, .event = Msg::TutoMsg_Camp_ClickStrengthenWeaponItem},
    {.stage = 290, .event = Msg::TutoMsg_Camp_ClickInfuseMaterial},
    {.stage = 290, .event = Msg::TutoMsg_Camp_ClickInfuseBtn, .role = kChecked, .end = kPause},
    {.stage = 300, .event = Msg::TutoMsg_Camp_ForgeBuilding, .role = kPre, .end = kPause},
    {.stage = 300, .event = Msg::TutoMsg_Camp_ClickStrengthenTab, .role = kPre},
    {.stage = 300, .event = Msg::TutoMsg_Camp_ClickStrengthenWeaponItem, .role = kPre},
    {.stage = 300, .event = Msg::TutoMsg_Camp_ClickStrengthenBtn},
    {.stage = 300, .event = Msg::TutoMsg_Camp_ConfirmStrengthen, .role = kChecked, .end = kPause},
    {.stage = 300, .event = Msg::TutoMsg_Camp_CloseForge},

    // Other players
    {.stage = 310, .dialogue = 30},
    {.stage = 310, .event = Msg::TutoMsg_Camp_PvpBtn, .end = kPause},
    {.stage = 310, .event = Msg::TutoMsg_Camp_ClickChallengeBtn, .role = kMain, .end = kFinish},
    {.stage = 320, .dialogue = 31},
    {.stage = 320, .event = Msg::TutoMsg_Camp_WallBuilding, .end = kPause},
    {.stage = 320, .event = Msg::TutoMsg_War_DragHeroToDefence, .role = kMain},
    {.stage = 330, .event = Msg::TutoMsg_Camp_WallBuilding, .role = kPre, .end = kPause},
    {.stage = 330, .dialogue = 32},
    {.stage = 330, .event = Msg::TutoMsg_War_TotemBtn, .end = kPause},
    {.stage = 330, .event = Msg::TutoMsg_War_SelectTotemItem},
    {.stage = 330, .event = Msg::TutoMsg_War_ClickLoadTotemBtn, .role = kChecked, .end = kPause},
    {.stage = 330, .event = Msg::TutoMsg_War_CloseTotemDialog},
    {.stage = 330, .event = Msg::TutoMsg_War_QuitWar},
    {.stage = 340, .dialogue = 33},
    {.stage = 340, .event = Msg::TutoMsg_Camp_LeagueBuilding, .role = kMain, .end = kPause},
    {.stage = 340, .dialogue = 34},

    // The tower
    {.stage = 350, .dialogue = 35},
    {.stage = 350, .event = Msg::TutoMsg_Camp_MysteryBuilding, .role = kMain, .end = kFinish},
    {.stage = 350, .dialogue = 36},
};

// Id 3 looks up "array_3" and takes the first text of that array as the name. An id without texts
// gives an empty name instead of a failure.
std::string nameOf(int id) {
    const std::vector<std::string> texts = LOC_STR_ARRAY("array_" + std::to_string(id));
    return texts.empty() ? "" : texts.front();
}

// The units depend on the player's hero type, so the same row can speak of different soldiers. A
// list that is too short, or a null entry in it, gives an empty name.
std::string nameOfUnit(std::size_t index) {
    const int hero = DataManager::SharedManager().getUserAccount().getHerotype();
    const std::vector<ClassType*> units = BarrackConfig::sharedConfigs()->getUnitList(hero);
    return index < units.size() && units[index] ? nameOf(units[index]->id) : "";
}

// Takes whatever stands first in the list at this moment. A player without equipment gets an empty
// name.
std::string nameOfFirstEquip() {
    const std::shared_ptr<BattleItems> equips = DataManager::SharedManager().getFinanceData().getAllEquips();
    return equips && !equips->empty() ? nameOf(equips->front()->getItemStrId()) : "";
}

// The text is looked up when the step is made and doesn't follow later changes. There is no
// default case, so that a compiler can warn when a new `Name` is forgotten here.
std::string textOf(Name name) {
    switch (name) {
        case kFirstUnit:
            return nameOfUnit(0);
        case kSecondUnit:
            return nameOfUnit(1);
        case kFirstEquip:
            return nameOfFirstEquip();
        case kNoName:
            break;
    }
    return {};
}

// Has to run after login, because the name comes from the player's data. For a recruiting row with
// `kChecked` and `kPause` the result is a main step that the server checks, that pauses at its end
// and that is never skipped by a condition of its own.
engine::Ref<TutorialStep> makeStep(const StepRow& row, TutorialManager& manager) {
    // The new step already counts its creator as an owner. `adopt` takes that share over instead
    // of adding another, which would keep the step alive for ever.
    auto step = engine::Ref<TutorialStep>::adopt(new TutorialStep(row.dialogue, textOf(row.name)));
    // The overlay's screen is not asked yet: `initCurrStepData` posts this event when the step is
    // handed out. An empty name, as in most dialogue rows, posts nothing.
    step->setDataMsgName(row.event);
    step->setisPreStep(row.role == kPre);
    step->setIsMainStep(row.role == kMain || row.role == kChecked);
    step->setCheckByServer(row.role == kChecked);
    // Set only when the row names one; otherwise the step keeps its own default. The callback is
    // bound to the manager, which lives until the program ends.
    if (row.end) step->setEndCallback(&manager, row.end);
    if (row.skip) step->setSkipConditionCallback(&manager, row.skip);
    return step;
}

}  // namespace

// Runs in the manager's constructor, possibly before any login, so it must not ask for the
// player's data. That is why only the stages are made here and the steps are left to `initStage`.
void TutorialManager::addStages() {
    // `addTutoStage` takes the level before the scenes, while `StageRow` lists them the other way
    // round. Both are plain integers, so a swap would compile without a word.
    for (const StageRow& row : kStages)
        addTutoStage(row.id, row.checkPoint, row.minLevel, row.scenes);
}

// `advance` calls this just before a stage hands out its first step. By then the player has done
// the earlier stages, so names such as that of the first equipment reflect what has been gained in
// them.
void TutorialManager::initStage(TutorialStage* stage, int id) {
    // Goes through the whole table, so a stage's rows needn't stand together, but their relative
    // order is kept.
    for (const StepRow& row : kSteps) {
        // A row of another stage fails the test at once and adds nothing. Each round makes a step
        // of its own, so every repetition is done, and has its event posted, separately.
        for (int i = 0; row.stage == id && i < row.times; ++i)
            stage->pushBackStep(makeStep(row, *this));
    }
    // Without this, `advance` would fill the stage again at each of its steps, and the lesson
    // would never come to its end.
    stage->setIsDataInited(true);
}
