/*
 * Places an army and fights with it by dragging and tapping as a player would. Placing looks for
 * room on the grid, finds the class's button on the bar and drags from there to the cell; the
 * whole army is placed by repeating this until the bar is empty or the grid is full. The fight is
 * then driven frame by frame, with the current controller looked up anew because waves may replace
 * it. Another entry point performs nothing and merely proposes the next gesture.
 */
#include "driver/PlayFight.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/FightController.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarScene.h"
#include "driver/Driver.h"
#include "driver/View.h"
#include "guidance/GuideTarget.h"

#include <algorithm>

namespace {

using engine::Point;

constexpr int kLongestFight = 30'000;  // frames: ten minutes
constexpr int kHeroColumn = 3;

PrepareUI* currentPrepareUI() {
    const auto* scene = dynamic_cast<WarScene*>(SceneManager::sharedManager().getCurrentScene());
    const WarController* controller = scene ? scene->getWarContrller() : nullptr;
    return controller ? controller->getPrepareUI() : nullptr;
}

PrepareUI& findPrepareUI() {
    if (!currentPrepareUI()) throw StepError("no units are being placed");
    return *currentPrepareUI();
}

/// What is dragged hovers a cell above the finger.
Point dropPoint(const ClassType* type, GridCell cell) {
    return Footprint(type).getCenter(cell) - Point{0, WarHelper::kGridSize};
}

/// Turns the bar's pages until the class is seen, and drags from there.
void dragFromBar(Driver& driver, ClassType* type, GridCell cell) {
    DragUIManager& pool = *findPrepareUI().getDragUIManager();
    const DragWarriorUI* button = pool.getDragWarriorUI(type);
    if (!button || button->getWarriorCount() <= 0) throw StepError("the bar has no " + type->name);
    // The number of classes on the bar bounds the page turns, so a button that stays hidden cannot
    // keep this going forever.
    for (std::size_t turns = 0; !button->isVisible() && turns < pool.getCounts().size(); ++turns)
        driver.tap(driver.locate("switch_layout"));
    driver.drag(middleOf(worldRectOf(*button)), dropPoint(type, cell));
}

/// Where to drop the next: above a free column, which soldiers fill at once, or else on a free cell.
std::optional<GridCell> findRoom(const ClassType* type) {
    const Footprint footprint(type);
    const auto isFree = [&footprint](GridCell cell) { return footprint.isFreeAt(cell); };
    for (int i = 0; i < WarHelper::kGridColums; ++i) {
        // Heroes try column 3 first, then the ones behind it, and wrap round to 0, 1 and 2.
        // Soldiers begin at the front column.
        const int column = type->isHero() ? (kHeroColumn + i) % WarHelper::kGridColums : i;
        const std::vector<GridCell> cells = footprint.fillColumn(column);
        const auto free = std::ranges::find_if(cells, isFree);
        // A column without a free cell is passed over. This also catches an empty list of cells,
        // for which all_of below would be true.
        if (free == cells.end()) continue;
        const bool takesAll = !type->isHero() && std::ranges::all_of(cells, isFree);
        // With the whole column free, `free` is its first cell, and the drop goes one row beyond
        // it: a first cell in row 5 gives row 6. In a partly filled column, and for heroes, the
        // first free cell itself is the target.
        return takesAll ? GridCell{column, free->row + 1} : *free;
    }
    return std::nullopt;
}

FightController* findFight() {
    return dynamic_cast<FightController*>(WarController::getCurrentWarController());
}

}  // namespace

GuideGesture findNextDeployment() {
    if (!currentPrepareUI() || isFightRunning()) return {};
    const DragUIManager& pool = *currentPrepareUI()->getDragUIManager();
    for (const auto& [type, count] : pool.getCounts()) {
        const DragWarriorUI* button = pool.getDragWarriorUI(type);
        // No page is turned here, so just the buttons on the open page are considered.
        if (!button || !button->isVisible() || button->getWarriorCount() <= 0) continue;
        if (const std::optional<GridCell> cell = findRoom(type))
            return {GuideGesture::kDrag, middleOf(worldRectOf(*button)), dropPoint(type, *cell)};
    }
    const View view = View::look();
    const Sight* start = view.find("enter");
    return start ? GuideGesture{GuideGesture::kTap, start->middle(), start->middle()} : GuideGesture();
}

bool isFightRunning() {
    const FightController* fight = findFight();
    // A fight runs once it has been started, until it has ended or its army is paused.
    return fight && fight->getBattleManager()->getEverFighted() && !fight->hasEnded() &&
           fight->getRenderArmy()->getPhase() != RenderArmy::kPaused;
}

void placeUnit(Driver& driver, const std::string& className, int column, int row) {
    ClassType* type = ClassType::Get(className);
    if (!type || !type->isUnit()) throw StepError("\"" + className + "\" is no class of units");
    dragFromBar(driver, type, {column, row});
}

void deployArmy(Driver& driver) {
    const DragUIManager& pool = *findPrepareUI().getDragUIManager();
    std::vector<ClassType*> classes;
    for (const auto& [type, count] : pool.getCounts()) {
        // The classes are gathered before the first drag, since drags change the counts. Heroes go
        // to the front so that they find room before soldiers fill the columns: pikeman, hero A,
        // archer, hero B becomes B, A, pikeman, archer.
        if (pool.getDragWarriorUI(type))
            classes.insert(type->isHero() ? classes.begin() : classes.end(), type);
    }
    for (ClassType* type : classes) {
        // The count is read again after each drag, because one drop on a free column may use up
        // several soldiers.
        while (const int left = pool.getCountByClassType(type)) {
            const std::optional<GridCell> cell = findRoom(type);
            if (!cell) break;
            dragFromBar(driver, type, *cell);
            // An unchanged count means that the drop was not accepted; without this error the same
            // drag would be repeated endlessly.
            if (pool.getCountByClassType(type) == left) throw StepError(type->name + " stays on the bar");
        }
    }
}

void fightToEnd(Driver& driver) {
    if (!findFight()) throw StepError("there is no fight");
    for (int frame = 0; frame < kLongestFight; ++frame) {
        if (!findFight()) driver.settle();  // between two waves, or on the way out
        // Still no controller after settling means that the battlefield has been left, which
        // counts as the end.
        const FightController* fight = findFight();
        if (!fight) return;
        if (!fight->getBattleManager()->getEverFighted()) {
            driver.tap(driver.locate("enter"));
            // The tap may have brought another controller, so `fight` is only used again if it is
            // still the current one. If that one has still not begun, the tap had no effect.
            if (findFight() == fight && !fight->getBattleManager()->getEverFighted())
                throw StepError("the fight does not start");
            continue;
        }
        const bool stands = fight->hasEnded() || fight->getRenderArmy()->getPhase() == RenderArmy::kPaused;
        // A fight that has ended while the round is being switched is not over: the loop goes on
        // to meet the next wave.
        if (stands && !fight->isSwitchingRound()) return driver.settle();
        driver.frames();
    }
    throw StepError("the fight does not come to an end");
}
