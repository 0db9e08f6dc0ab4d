/*
 * Runs the tutorial's first fight, in which battle and lessons take turns. The tutorial's messages
 * call the set...TutoData methods, which set up one lesson each. Once the fight runs, update waits
 * for the hero's spell, pauses the battle and resumes the tutorial. After the spell is tapped the
 * battle goes on for a few seconds, then stops again for the last talk, which leads to the camp.
 * If the fight is cut short, the lessons go on without it.
 */
#include "Classes/war/ui/TutorialFightcontroller.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/FightingUI.h"
#include "Classes/war/ui/Footprint.h"
#include "Classes/war/ui/HeroInWarUI.h"
#include "Classes/war/ui/HeroSpellUI.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "guidance/Tutorial.h"
#include "skeleton/Skeleton.h"

namespace {

/// Seconds for which the player watches what his spell has done.
constexpr float kSkillWatchTime = 5;

}  // namespace

void TutorialFightcontroller::initMsgListener() {
    MapFightController::initMsgListener();
    listen(MyProtocal::TutoMsg_War_DragHero, {this, &TutorialFightcontroller::setDragHeroTutoData});
    listen(MyProtocal::TutoMsg_War_Start, {this, &TutorialFightcontroller::setWarStartTutoData});
    listen(MyProtocal::TutoMsg_War_UseSkill, {this, &TutorialFightcontroller::setUseSkillTutoData});
    listen(MyProtocal::TutoMsg_War_FinalTalk, {this, &TutorialFightcontroller::setFinalTalkTutoData});
}

void TutorialFightcontroller::setUILayout() {
    MapFightController::setUILayout();
    hideAllUI();
}

void TutorialFightcontroller::showPrepareUILayout() {
    MapFightController::showPrepareUILayout();
    PrepareUI& screen = *getPrepareUI();
    // The army's data must be in place before the buttons are updated, as they are to show it.
    screen.getDragUIManager()->initFirstTutoArmyData();
    screen.getDragUICreator()->updateDragUIs();
    screen.getBackButton()->setVisible(false);
    screen.getLayoutAlter()->setVisible(false);
}

void TutorialFightcontroller::showFightingUILayout() {
    MapFightController::showFightingUILayout();
    hideAllUI();  // there is no giving up, and nowhere to go
}

// --- The fight ---

void TutorialFightcontroller::update(float dt) {
    MapFightController::update(dt);
    // Skipped while the battle is paused, so a stop triggers once and the time for watching the
    // spell counts only while the fight moves.
    if (getFightUI() && getRenderArmy()->getPhase() != RenderArmy::kPaused) stopForNextLesson(dt);
    if (Tutorial::host(this)) Tutorial::resume();
}

// True when no spell can be waited for any more: the hero is missing or dead, or the battle has
// ended.
bool TutorialFightcontroller::isCutShort() const {
    const Hero* hero = getBattleManager()->getLogicLeftHero();
    return !hero || !hero->isAlive() || getBattleManager()->getState() == BattleManager::kEnded;
}

// Checks step by step, as the fighting screen or its hero panel may not exist yet. Only the hero's
// first spell counts.
bool TutorialFightcontroller::isSkillReady() const {
    const HeroInWarUI* panel = getFightUI() ? getFightUI()->getHeroInWarUI() : nullptr;
    return panel && panel->getState() == kNormal && panel->getSpellUI(0)->isSpellValid();
}

// Handles both stops. Before the spell is used, the battle stops when the spell is ready;
// afterwards, when 5 seconds have been added up, which takes ten updates of 0.5. A fight cut short
// stops at once in either case, or the tutorial would wait for ever.
void TutorialFightcontroller::stopForNextLesson(float dt) {
    if (m_skillShown) m_skillWait += dt;
    const bool isDue = m_skillShown ? m_skillWait >= kSkillWatchTime : isSkillReady();
    if (!isDue && !isCutShort()) return;
    // The battle is paused before the tutorial goes on, so that nothing changes on the field while
    // the player is being taught.
    getRenderArmy()->pauseFight(true);
    Tutorial::resume();
}

// --- The lessons ---

void TutorialFightcontroller::setDragHeroTutoData() {
    ClassType* hero = DataManager::SharedManager().getHeroType();
    const auto lent =
        hero ? BattleConfigs::sharedConfigs()->tutorialFormation->getHeroInfo(hero->toUnitType()) : nullptr;
    // Without a hero, or a place for him in the tutorial's formation, there is no point to drag
    // to, so the step is passed.
    if (!lent) return Tutorial::passStep();
    Tutorial::dragTo(getPrepareUI()->getDragUIManager()->getDragWarriorUI(hero),
                     ScreenLayout::getVisibleRect(),
                     Footprint(hero).getCenter({lent->getColumn(), lent->getRow()}), getPrepareUI());
}

void TutorialFightcontroller::setWarStartTutoData() {
    Tutorial::pointAt(getPrepareUI()->getEnterButton(), getPrepareUI());
}

void TutorialFightcontroller::setUseSkillTutoData() {
    // The stop may have come from a fight cut short. The step is then passed with the battle still
    // paused and m_skillShown still false.
    if (isCutShort() || !isSkillReady()) return Tutorial::passStep();
    Tutorial::pointAt(getFightUI()->getHeroInWarUI()->getSpellUI(0), getFightUI());
    Tutorial::onStepEnd({this, &TutorialFightcontroller::showClickHeroSkillCallback});
}

// Reverses the stop: the battle runs and the tutorial waits. From here on m_skillShown makes
// stopForNextLesson count time instead of looking at the spell.
void TutorialFightcontroller::showClickHeroSkillCallback(engine::Object*) {
    getRenderArmy()->pauseFight(false);
    Tutorial::pause();
    m_skillShown = true;
}

void TutorialFightcontroller::setFinalTalkTutoData() {
    Tutorial::onStepEnd({this, &TutorialFightcontroller::finalTalkCallback});
}

// The curse spreads from the witch, who was the first on the field.
void TutorialFightcontroller::finalTalkCallback(engine::Object*) {
    const auto& views = getRenderArmy()->getRenderUnits();
    // With no units on the field, or none with a figure, the middle of the screen serves as the
    // origin.
    const Skeleton* figure = views.empty() ? nullptr : views.front()->getSkeleton();
    const engine::Point origin = figure ? figure->getParent()->convertToWorldSpace(figure->getCenterPoint())
                                        : ScreenLayout::getVisibleCenter();
    SharedMapManager& board = SharedMapManager::sharedManager();
    // Stored in world coordinates and before the change of scene, so that the point is on the
    // board when the camp starts.
    board.putValue(SPara::kX, origin.x);
    board.putValue(SPara::kY, origin.y);
    Tutorial::pause();
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kFlash);
}
