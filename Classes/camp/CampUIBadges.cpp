// What the camp's HUD says without being asked: badges, and the arrow for beginners.

#include "Classes/camp/CampGuide.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Flow.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"

#include <algorithm>

namespace {

constexpr int kArrowTag = 98;
// The pause starts when a dialog closes, so the arrow does not jump up the moment the camp is in
// view again.
constexpr float kArrowDelayAfterDialog = 2;
constexpr int kTaskArrowLevel = 3;
constexpr int kLastMapArrowLevel = 6;

}  // namespace

// Goes through the current tasks and leaves out those of kind UpgradeUnit while an upgrade runs,
// since the player could not start another. With five tasks, two of them upgrades, the badge shows
// 3 while the laboratory works and 5 once it is idle.
int CampUI::countTasks() const {
    // A task to improve a unit does not count while the laboratory is busy.
    const DataManager& data = DataManager::SharedManager();
    const bool isBusy = data.getArmyData().getUpgradeData().isUpgradeing();
    return static_cast<int>(
        std::ranges::count_if(data.getTaskData().getTasks(), [=](const TaskData::Task& task) {
            return !isBusy || task->getMissionType() != TaskKind::UpgradeUnit;
        }));
}

void CampUI::updateSubscripts() {
    HudLayer::updateSubscripts();
    const MapsIdInfo& maps = DataManager::SharedManager().getMapIdInfo();
    // In a friend's camp there is no map button, so the check is needed there. The badge adds the
    // new maps of both lists: two in one and one in the other give 3.
    if (m_map)
        m_map->setCount(static_cast<int>(maps.getPve().getNew().size() + maps.getPveX().getNew().size()));
}

// --- The arrow ---

void CampUI::listenForDialogs() {
    listen(MyProtocal::Msg_DialogOpen, {this, &CampUI::stopClickBtnGuide});
    listen(MyProtocal::Msg_DialogClose, [this] { delayShowClickBtnGuide(kArrowDelayAfterDialog); });
}

// Level 3 gets the task button and levels 4 to 6 the map button; below and above there is no
// arrow. The result can also be null within that range, because a friend's camp lacks these
// buttons.
CCScaleButton* CampUI::getGuidedButton() const {
    const int level = DataManager::SharedManager().getLevel();
    if (level < kTaskArrowLevel || level > kLastMapArrowLevel) return nullptr;
    return level == kTaskArrowLevel ? m_tasks : m_map;
}

void CampUI::delayShowClickBtnGuide(float seconds) {
    using namespace engine;
    // The waiting arrow is cancelled before the level is checked. So a second call restarts the
    // delay instead of queuing a second arrow, and a player who has left the range loses the one
    // that was still to come.
    stopActionByTag(kArrowTag);
    if (!getGuidedButton()) return;
    runAction(make<Sequence>(make<Delay>(seconds), make<Call>(this, &CampUI::showClickBtnGuide)))
        ->setTag(kArrowTag);
}

void CampUI::showClickBtnGuide() {
    TaskGuideManager& guide = TaskGuideManager::SharedManager();
    CCScaleButton* button = getGuidedButton();
    // Asked again here, because the level, the button or the dialogs may have changed during the
    // delay.
    if (!button || !button->isVisible() || Tutorial::isShown() || m_camp->existDialog()) return;
    // The way to a task, which the player has asked for, comes first.
    if (guide.getGuideLayer() && guide.getGuideLayer()->isVisible()) return;
    // Remembers that this arrow is the HUD's own, so that stopClickBtnGuide() knows whether there
    // is one to take away.
    m_showsArrow = true;
    DataManager::SharedManager().setGuideTaskBtn(true);
    guide.pointAt(button, TaskGuideManager::kArrives);
}

void CampUI::stopClickBtnGuide() {
    // The guide manager is shared with the task guidance. Stopping it without this flag would also
    // end a guidance that the HUD did not start; the exchange makes a second call harmless.
    if (std::exchange(m_showsArrow, false)) TaskGuideManager::SharedManager().stopGuidance();
    stopActionByTag(kArrowTag);
}
