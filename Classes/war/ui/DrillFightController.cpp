/*
 * Runs a task's fight with a lent class of units. Preparing takes the class from the shared board,
 * fills the pool with the number the task lends and marks the column where the units belong. At
 * the end a win is sent with the task's id alone, while any other outcome goes straight to the
 * result.
 */
#include "Classes/war/ui/DrillFightController.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/DragState.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/PrepareUI.h"

const UnitTaskFormationConfig& DrillFightController::getFormations() const {
    return *BattleConfigs::sharedConfigs()->unitTaskFormation;
}

// Looks only through the row that is active on the bar, so a class in another row also gives null.
DragWarriorUI* DrillFightController::getTaskButton() const {
    if (!getPrepareUI()) return nullptr;
    for (DragWarriorUI* button : getPrepareUI()->getDragUICreator()->getActiveRowWarriorUIs()) {
        if (button->getClassType() == m_taskClass) return button;
    }
    return nullptr;
}

float DrillFightController::getTaskColumnX() const {
    return Footprint(m_taskClass).getCenter({getFormations().getTaskUnitsLeft(m_taskClass), 0}).x;
}

void DrillFightController::showPrepareUILayout() {
    TaskFightController::showPrepareUILayout();
    // Reading removes the value from the board, so the class is kept in the member for the later
    // calls.
    m_taskClass =
        SharedMapManager::sharedManager().getAndRemoveValue(SPara::kValue, m_taskClass).value<ClassType*>();
    // Without a class the screen stays as the base has set it up.
    if (!m_taskClass) return;

    PrepareUI& screen = *getPrepareUI();
    screen.getDragUICreator()->setShowZeroDragUIEnabled(true);
    screen.getDragUIManager()->initUnitTaskArmyData(m_taskClass);
    // Has to follow the refill above, since initUnitTaskArmyData changes the counts without
    // touching the buttons.
    screen.getDragUICreator()->updateDragUIs();

    const auto [width, height] = Footprint(m_taskClass);
    const int column = getFormations().getTaskUnitsLeft(m_taskClass);
    getDragEffect()->showBackGrids(true);
    getDragEffect()->showGridTip(MutipleVerticalState::getColumnPointArray(column, width, height), width,
                                 height);
}

Json::Value DrillFightController::packageWarEnd() {
    return JsonBuilder().set(SPara::kID, getTaskId()).build();
}

void DrillFightController::requestWarEnd() {
    const BattleManager& battle = *getBattleManager();
    // Bypasses the base version, so m_offlineStar stays true and the stars can still be worked out
    // from the losses when the server has given no result.
    if (battle.getEverFighted() && battle.isLeftWin()) {
        sendWarEnd(packageWarEnd());
    } else {
        showResult();
    }
}
