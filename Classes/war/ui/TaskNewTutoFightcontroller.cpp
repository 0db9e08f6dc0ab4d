/*
 * Runs a drill under the tutorial's control. Messages from the tutorial call the lesson methods,
 * which tell the player what to drag or tap; a lesson whose button is missing passes its step, so
 * that the tutorial does not get stuck. Tapping start pauses the tutorial, and update resumes it
 * when Tutorial::host accepts this controller. At the end, the outcome decides whether the stage
 * is repeated.
 */
#include "Classes/war/ui/TaskNewTutoFightcontroller.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/Footprint.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/WarHelper.h"
#include "guidance/GuideTarget.h"
#include "guidance/Tutorial.h"
#include "guidance/TutorialManager.h"

namespace {

constexpr float kCell = WarHelper::kGridSize;

}  // namespace

void TaskNewTutoFightcontroller::initMsgListener() {
    using Self = TaskNewTutoFightcontroller;
    DrillFightController::initMsgListener();
    listen(MyProtocal::TutoMsg_War_DragSoliders, {this, &Self::setDragSoldiersTutoData});
    listen(MyProtocal::TutoMsg_War_DragHero, {this, &Self::setDragHeroTutoData});
    listen(MyProtocal::TutoMsg_War_Start, {this, &Self::setWarStartTutoData});
}

// A formation made for the player's hero takes precedence; a hero without an entry gets the
// formation of the ordinary drill. The lesson for the hero reads its column from here too, so both
// follow the same choice.
const UnitTaskFormationConfig& TaskNewTutoFightcontroller::getFormations() const {
    const auto& byHero = BattleConfigs::sharedConfigs()->heroUnitTaskFormations;
    const auto found = byHero.find(DataManager::SharedManager().getHeroType());
    return found != byHero.end() ? *found->second : DrillFightController::getFormations();
}

void TaskNewTutoFightcontroller::update(float dt) {
    DrillFightController::update(dt);
    if (Tutorial::host(this)) Tutorial::resume();
}

void TaskNewTutoFightcontroller::showFightingUILayout() {
    DrillFightController::showFightingUILayout();
    if (TutorialManager::SharedManager().getCurrTutorialLayer()) hideAllUI();  // a lesson is not given up
}

// --- The end ---

Json::Value TaskNewTutoFightcontroller::packageWarEnd() {
    Json::Value body = DrillFightController::packageWarEnd();
    // Added to the body that the drill has already packed, and only while a tutorial layer is up.
    if (TutorialManager::SharedManager().getCurrTutorialLayer()) Tutorial::forceCheckPoint(body);
    return body;
}

void TaskNewTutoFightcontroller::requestWarEnd() {
    // Comes before the base call, so that a lost stage is already set to repeat when the end of
    // the fight is requested.
    if (!getBattleManager()->isLeftWin()) Tutorial::repeatStage();
    DrillFightController::requestWarEnd();
}

void TaskNewTutoFightcontroller::logOut() {
    SceneManager::sharedManager().runScene(SceneManager::kLogin, SceneManager::kReplace);
}

// --- The lessons ---

void TaskNewTutoFightcontroller::setDragSoldiersTutoData() {
    // The returned expression is itself void: it passes the step and leaves in one line.
    DragWarriorUI* button = getTaskButton();
    if (!button) return Tutorial::passStep();
    // Around the column's upper end, from where it is filled at once.
    const engine::Rect area(getTaskColumnX() - kCell / 2, WarHelper::kTopOffset - kCell, kCell, 2 * kCell);
    // The area is one cell wide around the column and reaches a cell above and below kTopOffset,
    // so its middle lies exactly on that edge. With a cell of 40 and a column at 300 it spans 280
    // to 320.
    Tutorial::dragTo(button, area, middleOf(area), getPrepareUI());
}

void TaskNewTutoFightcontroller::setDragHeroTutoData() {
    ClassType* hero = DataManager::SharedManager().getHeroType();
    DragWarriorUI* button = getPrepareUI()->getDragUIManager()->getDragWarriorUI(hero);
    if (!button) return Tutorial::passStep();
    const int width = Footprint(hero).width;
    // Turns the left column of the formation into the one by which the footprint is placed; the
    // halving rounds down. A left of 4 and a width of 3 give 4 + 1 + 1 = 6.
    const int column = getFormations().getTaskUnitsLeft(hero) + width / 2 + 1;
    engine::Rect area(WarHelper::leftGridToScreenCenterX(column, width, true), WarHelper::kBottomOffset,
                      kCell * static_cast<float>(width), kCell * WarHelper::kGridRows);
    // Taken before the area is cut, so that the hero is led to the middle of the full height and
    // not half a cell below it.
    const engine::Point drop = middleOf(area);
    area.size.height -= kCell;  // he hovers above the finger, and from the top row he would miss the grid
    Tutorial::dragTo(button, area, drop, getPrepareUI());
}

void TaskNewTutoFightcontroller::setWarStartTutoData() {
    Tutorial::pointAt(getPrepareUI()->getEnterButton(), getPrepareUI());
    Tutorial::onStepEnd({this, &TaskNewTutoFightcontroller::onStartTapped});
}

void TaskNewTutoFightcontroller::onStartTapped(engine::Object*) {
    Tutorial::pause();  // until the result is there
}
