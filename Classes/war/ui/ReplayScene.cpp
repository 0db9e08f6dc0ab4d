/*
 * Turns the recording left on the shared board into the record that a ReplayController plays. The
 * constructor takes, checks and reads it; onEnter then starts the controller or refuses. m_fault
 * carries the result of the check from one to the other, and if it is set, names, levels and units
 * have not been filled in.
 */
#include "Classes/war/ui/ReplayScene.h"

#include "Classes/data/ServerTexts.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ui/ReplayController.h"
#include "Classes/war/ui/WarInfoData.h"
#include "engine/stage/Director.h"

#include <json/value.h>

ReplayScene::ReplayScene() : WarScene(SceneManager::kReplay), m_replay(std::make_shared<ReplayInfoData>()) {
    SharedMapManager& board = SharedMapManager::sharedManager();
    const auto document = board.getAndRemoveValue(MyProtocal::kAttach, Json::Value()).value<Json::Value>();
    // Taken before the check, so that a refused recording does not leave its flag behind for the
    // next one.
    m_replay->_isFlip = board.getAndRemoveValue<bool>(MyProtocal::kReplayFlip);
    m_fault = ReplayData::check(document);
    if (!m_fault.empty()) return;

    ReplayData& recording = *m_replay->_replayData;
    recording.fromJson(document);
    m_replay->_fightType = WarInfoData::kReplay;
    m_replay->_skinName = recording.getBgSkin();
    m_replay->_leftName = shortName(recording.getLeftName());
    m_replay->_rightName = shortName(recording.getRightName());
    m_replay->_leftLevel = recording.getLeftLevel();
    m_replay->_rightLevel = recording.getRightLevel();
    addUnitsFromArmy(recording.getLeftArmy().get());
    addUnitsFromArmy(recording.getRigthArmy().get());
}

void ReplayScene::onEnter() {
    WarScene::onEnter();
    if (!m_fault.empty()) return refuse(m_fault);
    setWarContrller(engine::make<ReplayController>(), m_replay);
}

// With no successor the cast gives null too, and the resources are released.
void ReplayScene::releaseAllResource() {
    // The same replay from its start would have to read it all again at once.
    if (!dynamic_cast<ReplayScene*>(engine::Director::shared().getSuccessor()))
        WarScene::releaseAllResource();
}
