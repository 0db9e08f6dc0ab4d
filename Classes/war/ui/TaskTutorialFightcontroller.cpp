/*
 * Adds a guide to the drill in two steps, chained by the guide's end callbacks. When the
 * preparation screen is up, showGuide tells the lines for the current task; when they end,
 * showFormationUnitGuide points from the unit's button to its column. A task without lines gets
 * neither.
 */
#include "Classes/war/ui/TaskTutorialFightcontroller.h"

#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/WarHelper.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"

namespace {

// A task type that is not listed here runs as a plain drill without a guide.
constexpr struct {
    int taskType;
    const char* lines;
} kGuides[] = {
    {112, "fight_orge"},  {113, "fight_pikeman"}, {114, "fight_hackbuteer"},
    {115, "fight_mage"},  {116, "fight_goblin"},  {117, "fight_knight"},
    {118, "fight_coper"}, {119, "fight_ents"},    {120, "fight_viking"},
};

}  // namespace

void TaskTutorialFightcontroller::showPrepareUILayout() {
    // The base call comes first, because the second step needs the preparation screen and its
    // button.
    DrillFightController::showPrepareUILayout();
    showGuide();
}

std::string TaskTutorialFightcontroller::getGuideStringPrefix() {
    for (const auto& guide : kGuides) {
        if (guide.taskType == TaskGuideManager::SharedManager().getTaskType()) return guide.lines;
    }
    return {};
}

void TaskTutorialFightcontroller::showGuide() {
    const std::string prefix = getGuideStringPrefix();
    if (prefix.empty()) return;
    TaskGuideLayer* guide = TaskGuideManager::SharedManager().createGuideLayer(getParent(), this);
    guide->setGuideStringArray(prefix);
    // Set before the guide is shown, so that its end finds the next step waiting.
    guide->setEndCallbackO(this, &TaskTutorialFightcontroller::showFormationUnitGuide);
    guide->showGuide({}, ScreenLayout::getVisibleRect(), TaskGuideLayer::kNoArrow);
}

void TaskTutorialFightcontroller::showFormationUnitGuide(engine::Object*) {
    TaskGuideManager& manager = TaskGuideManager::SharedManager();
    TaskGuideLayer* guide = manager.getGuideLayer();
    const DragWarriorUI* button = getTaskButton();
    // The layer or the button may be gone by the time the talk ends; the second step is then left
    // out.
    if (!guide || !button) return;

    // Just above the grid, also for tall units: a finger that is any higher fills no column.
    const engine::Point drop{getTaskColumnX(), WarHelper::bottomGridToScreenCenterY(WarHelper::kGridRows, 1)};
    const engine::Rect source = worldRectOf(*button);
    guide->setTouchProcessLayer(getPrepareUI());
    // Replaces the callback that led here; otherwise the end of this step would call this method
    // again.
    guide->setEndCallbackO(&manager, &TaskGuideManager::stopGuidance);
    guide->showGuide(middleOf(source), source, drop, ScreenLayout::getVisibleRect(), TaskGuideLayer::kArrow);
}
