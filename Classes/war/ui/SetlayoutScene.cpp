/*
 * Builds the screen for arranging the guard: the constructor enters the player's own units, and
 * onEnter makes the record, its controller and the guide layer.
 */
#include "Classes/war/ui/SetlayoutScene.h"

#include "Classes/data/BattleLayout.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/SetLayoutController.h"
#include "Classes/war/ui/WarInfoData.h"
#include "guidance/TaskGuideManager.h"

SetlayoutScene::SetlayoutScene() : WarScene(SceneManager::kSetLayout) {
    addOwnUnits();
}

void SetlayoutScene::onEnter() {
    WarScene::onEnter();
    auto record = std::make_shared<SetLayoutInfoData>();
    record->_fightType = WarInfoData::kSetLayout;
    record->_selfLayout = std::make_shared<BattleLayout>();

    SetLayoutController* controller = SetLayoutController::create();
    setWarContrller(controller, std::move(record));
    // Needs the prepare UI, so it has to follow setWarContrller.
    controller->setDenseFog();
    TaskGuideManager::SharedManager().createGuideLayer(this, controller->getPrepareUI());
    // Comes last, as it returns without a word when there is no guide layer yet.
    controller->showGuardTooWeakGuide();
}
