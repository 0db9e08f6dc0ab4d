/*
 * Starts one wave from the record on the board. The constructor takes the record, which from then
 * on belongs to the scene, and registers the units of both sides. On entering, the scene checks
 * the record, looks its mode up in a table and hands it to the controller made for that mode. A
 * missing or faulty record or an unknown mode is refused at that point, before a controller is
 * set.
 */
#include "Classes/war/ui/FightScene.h"

#include "Classes/data/BattleLayout.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/MapFightController.h"
#include "Classes/war/ui/MysteryFightController.h"
#include "Classes/war/ui/PvpCompareController.h"
#include "Classes/war/ui/SimulatorFightController.h"
#include "Classes/war/ui/TaskNewTutoFightcontroller.h"
#include "Classes/war/ui/TaskTutorialFightcontroller.h"
#include "Classes/war/ui/TutorialFightcontroller.h"
#include "Classes/war/ui/WorldBossFightController.h"
#include "net/Requests.h"

namespace {

// Gives the controllers' constructors one common signature, so that the table can hold them as
// plain function pointers.
template <class Controller>
FightController* create(int startRequest, int endRequest) {
    return engine::make<Controller>(startRequest, endRequest);
}

// One row for each mode, searched from the top. A new mode needs a row here, or its fights are
// refused.
constexpr struct {
    WarInfoData::FightingType type;
    FightController* (*create)(int, int);
    int startRequest;  ///< 0: the mode has none
    int endRequest;
} kModes[] = {
    {WarInfoData::kPvp, create<PvpFightController>, Requests::kStartRivalFight, Requests::kEndRivalFight},
    {WarInfoData::kPvpCompare, create<PvpCompareController>, 0, 0},
    {WarInfoData::kTask, create<TaskFightController>, Requests::kStartTaskFight, Requests::kEndTaskFight},
    {WarInfoData::kPve, create<MapFightController>, Requests::kStartMapFight, Requests::kEndMapFight},
    {WarInfoData::kSimulator, create<SimulatorFightController>, 0, 0},
    {WarInfoData::kWorldBoss, create<WorldBossFightController>, Requests::kStartBossFight,
     Requests::kEndBossFight},
    {WarInfoData::kMystery, create<MysteryFightController>, Requests::kStartMysteryFight,
     Requests::kEndMysteryFight},
    {WarInfoData::kTutorial, create<TutorialFightcontroller>, 0, 0},
    {WarInfoData::kTaskTutorial, create<TaskTutorialFightcontroller>, 0, Requests::kWinDrill},
    {WarInfoData::kNewTaskTutorial, create<TaskNewTutoFightcontroller>, 0, Requests::kWinDrill},
};

FightController* createController(WarInfoData::FightingType type) {
    for (const auto& mode : kModes) {
        if (mode.type == type) return mode.create(mode.startRequest, mode.endRequest);
    }
    return nullptr;
}

}  // namespace

// The record is taken at once, or it would be left over when the scene is never entered.
FightScene::FightScene() : WarScene(SceneManager::kFight) {
    SharedMapManager& board = SharedMapManager::sharedManager();
    // A null of the record's type, so that the value reads as a FightInfoData pointer even when
    // the board has nothing.
    FightInfoData* const none = nullptr;
    m_fight.reset(board.getAndRemoveValue(MyProtocal::kFightData, none).value<FightInfoData*>());
    // The object must still be complete without a record: onEnter() is what refuses it.
    if (!m_fight) return;
    // A later wave, or another try, has brought its own along.
    if (m_fight->_fightType == WarInfoData::kPve)
        m_fight->_attach = board.getAndRemoveValue(MyProtocal::kAttach, m_fight->_attach);
    addUnitsFromLayout();
    addOwnUnits();
}

// Of all waves: the next one marches in before its scene is there, and nothing is loaded in between.
void FightScene::addUnitsFromLayout() {
    for (const auto& wave : m_fight->_enemyLayouts)
        addUnitsFromArmy(wave ? wave->getArmyInfo().get() : nullptr);
}

void FightScene::onEnter() {
    WarScene::onEnter();
    if (!m_fight) return refuse("no fight was given");
    // Once this has passed, the record has a current wave, so the controller below starts with an
    // enemy layout.
    if (const std::string fault = m_fight->check(); !fault.empty()) return refuse(fault);
    FightController* controller = createController(m_fight->_fightType);
    if (!controller) return refuse("no such mode");
    // The record is shared with the controller, and getFightInfoData() goes on returning the same
    // one.
    setWarContrller(controller, m_fight);
}
