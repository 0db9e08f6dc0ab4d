/*
 * Runs a fight with a remembered line-up of its own, separate from that of the map fights. After
 * the fight the lottery is opened with `toWarResultDiag` as its callback, and the result's confirm
 * button then leads back through `leaveBattle`.
 */
#include "Classes/war/ui/MysteryFightController.h"

#include "Classes/data/LastLayoutData.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/ui/WarResultDialog.h"

void MysteryFightController::setUILayout() {
    FightController::setUILayout();
    restoreLayout(LastLayoutData::_instance.getLastMysteryLayout());
}

void MysteryFightController::onMsg_WarStart() {
    requestWarStart();
    rememberLayout(&LastLayoutData::setLastMysteryLayout);
}

Json::Value MysteryFightController::packageWarStart() {
    // No id of an enemy goes along, only the armies.
    return JsonBuilder().setObject("replay", packageArmies(true)).build();
}

void MysteryFightController::showWarResultDialog() {
    openPostWarLottery({this, &MysteryFightController::toWarResultDiag});
}

void MysteryFightController::toWarResultDiag() {
    // The button can be wired only if the dialog was opened.
    if (auto* dialog = openDialog<WarResultDialog>(getResultData()))
        dialog->getConfirmBtn()->setTarget(this, &MysteryFightController::leaveBattle);
}

void MysteryFightController::leaveBattle() {
    SceneManager::sharedManager().runScene(SceneManager::kMystery, SceneManager::kCommon);
}
