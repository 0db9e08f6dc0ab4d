/*
 * Plays on by obeying the pointer that the game itself displays. The gesture is looked up in the
 * tutorial's layer first and in a task guide's second. One turn runs frames until such a gesture
 * appears, then performs it through the driver. The tutorial is followed by repeating that turn
 * until the account's tutorial flag reaches the goal; a single turn uses the highest int as its
 * goal, so that no checkpoint cuts it short.
 */
#include "driver/FollowGuide.h"

#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "driver/Driver.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialLayer.h"
#include "guidance/TutorialManager.h"

#include <cstdlib>
#include <limits>

namespace {

/// Seconds of the game.
constexpr double kLongestFight = 180;
/// More than lie between any two checkpoints.
constexpr int kMostGestures = 60;

int reached() {
    return DataManager::SharedManager().getUserAccount().getTutorialFlag();
}

[[noreturn]] void giveUp(const std::string& reason) {
    std::string place = "after checkpoint " + std::to_string(reached());
    if (const TutorialStage* stage = TutorialManager::SharedManager().getCurrTutorialStage())
        place += ", at step " + std::to_string(stage->getCurrStepIndex() + 1) + " of its stage";
    throw StepError(reason + " (" + place + ")");
}

/// False when the player has come to `goal` while he waited.
bool followOnce(Driver& driver, int goal) {
    const engine::Director& director = engine::Director::shared();
    // Time is counted in frame intervals, so the limit is one of game time, however fast the
    // frames are run. The flag is read again after each frame because it may rise while nothing is
    // shown.
    for (double waited = 0; reached() < goal && findShownGesture().kind == GuideGesture::kNone;
         waited += director.getFrameInterval()) {
        if (waited > kLongestFight) {
            giveUp(TutorialManager::SharedManager().getIsPaused() ? "nobody resumes the tutorial"
                                                                  : "no screen has answered the step");
        }
        driver.frames();
    }
    // Reaching the goal takes precedence over a gesture that is shown by now, so nothing past the
    // checkpoint is touched.
    if (reached() >= goal) return false;

    const GuideGesture gesture = findShownGesture();
    const engine::Rect screen({}, director.getWindowSize());
    if (!screen.contains(gesture.from) || !screen.contains(gesture.to))
        giveUp("the pointer is off the screen");
    gesture.kind == GuideGesture::kDrag ? driver.drag(gesture.from, gesture.to) : driver.tap(gesture.from);
    return true;
}

}  // namespace

GuideGesture findShownGesture() {
    // While touches are not delivered a gesture would be lost, so it counts as none and followOnce
    // keeps waiting.
    if (!engine::Director::shared().getTouchDispatcher().isDelivering()) return {};
    const TutorialLayer* tutorial = TutorialManager::SharedManager().getCurrTutorialLayer();
    // A visible tutorial layer ends the search even when it shows no gesture; a task guide is then
    // not asked.
    if (tutorial && tutorial->isVisible()) return tutorial->getShownGesture();
    const TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    return guide ? guide->getShownGesture() : GuideGesture();
}

void followGuide(Driver& driver) {
    followOnce(driver, std::numeric_limits<int>::max());
}

void followTutorial(Driver& driver, const std::string& checkPoint) {
    const TutorialCheckPoint* goal = TutorialCheckPoint::Get(checkPoint);
    // A name such as "forge_equip" reads as 0 and keeps the lookup by name; "220" reads as 220 and
    // is looked up by number.
    if (const int number = std::atoi(checkPoint.c_str())) goal = TutorialCheckPoint::Get(number);
    if (!goal) throw StepError("there is no such checkpoint");

    int gestures = 0;
    for (int last = reached(); followOnce(driver, goal->id); last = reached()) {
        // A flag that has moved starts the count anew, so it takes 61 gestures in a row without
        // progress to give up.
        gestures = reached() == last ? gestures + 1 : 0;
        if (gestures > kMostGestures) giveUp("the tutorial goes round in circles");
    }
    driver.settle();
}
