/*
 * Keeps news for the player until the screen is free, and then tells it, a new level before the
 * toasts. Events and `tell` store the news and start `update`, which runs every frame until
 * nothing is left. A toast stays at the front of the queue while it is shown, and leaves it only
 * when it fades, so one that a box interrupts is told again. A level counts as untold until
 * `levelRead`, which then calls the handlers that `afterLevel` has kept.
 */
#include "Classes/ui/Herald.h"

#include "assets/catalogue.h"
#include "Classes/configs/TaskConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/FightController.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "guidance/Tutorial.h"

namespace {

engine::Director& director() {
    return engine::Director::shared();
}

bool isInScene(SceneManager::SceneType type) {
    return SceneManager::sharedManager().getCurrentSceneType() == type;
}

/// Whether something that is told now is seen at once, and stays.
bool isScreenFree() {
    const engine::Scene* scene = director().getRunningScene();
    return scene && !scene->isTransition() && director().getTouchDispatcher().isDelivering() &&
           UIHelper::canTouch();
}

/// Whether the chests and the result of a fight have the screen.
bool isFightOver() {
    // The cast gives null when there is no controller or one of another kind, so the answer is
    // false outside such fights.
    const auto* fight = dynamic_cast<const FightController*>(WarController::getCurrentWarController());
    return fight && fight->hasEnded();
}

bool isInMapFight() {
    return isInScene(SceneManager::kFight) &&
           SceneManager::sharedManager().getLastMainSceneType() == SceneManager::kMap;
}

/// Empty when there is nothing to say.
std::string doneText(const TaskConfig& task) {
    // In a fight that was entered from the map, tasks of holding items stay silent.
    if (task.getTaskType() == TaskKind::HoldItems && isInMapFight()) return "";
    if (task.isOnMap()) return LOC_STR("str_toast_map_task_done");
    // Task 12 has its texts under "array_task12"; the first of them goes in brackets into the
    // toast.
    const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_task%d", task.getID()));
    if (texts.empty()) return "";
    return HString::format(LOC_STR("str_toast_task_done"), "[" + texts[0] + "] ");
}

}  // namespace

Herald& Herald::instance() {
    static Herald only;
    return only;
}

// --- What there is to tell ---

void Herald::listen() {
    EventUtil::addListener(this, &Herald::onLevel, MyProtocal::kHeroUpgrade);
    EventUtil::addListener(this, &Herald::onTaskDone, MyProtocal::kTaskDone);
    EventUtil::addListener(this, &Herald::initCloseDialogTutoData,
                           MyProtocal::TutoMsg_Camp_CloseUpgradeDialog);
}

void Herald::tell(const std::string& text, float seconds) {
    m_toasts.push_back({text, seconds});
    wait();
}

void Herald::onLevel(engine::Object*) {
    m_hasLevel = true;
    // With the dialog already open, the next level only renews its values, and need not wait for a
    // free screen.
    if (getDialog()) return openLevel();
    wait();
}

void Herald::onTaskDone(engine::Object*) {
    const std::vector<int>& tasks = DataManager::SharedManager().getTaskData().getNewlyDone();
    // Of several tasks done at once only the first is told.
    const TaskConfig* task = tasks.empty() ? nullptr : TaskConfigs::Instance()->getTask(tasks.front());
    if (const std::string text = task ? doneText(*task) : ""; !text.empty()) tell(text);
}

void Herald::forget() {
    m_toasts.clear();
    m_afterLevel.clear();
    m_hasLevel = false;
}

// --- Telling it ---

void Herald::wait() {
    director().getScheduler().schedule(this, &Herald::update, 0);
}

void Herald::update(float /*seconds*/) {
    // Nothing that was meant for one session is told after a return to the login.
    if (isInScene(SceneManager::kLogin)) forget();
    // A toast that has begun to fade counts as told.
    if (m_shownToast && m_shownToast->getOpacity() < 255) {
        m_shownToast = nullptr;
        // `forget` may have emptied the queue while the toast was still shown.
        if (!m_toasts.empty()) m_toasts.pop_front();
    }
    if (m_shownToast && !UIHelper::canTouch()) Notice::removeCurrent();  // it begins again after the box
    // `m_hasLevel` stays set while the dialog is open, so the updates go on until `levelRead`.
    if (m_toasts.empty() && !m_hasLevel) return director().getScheduler().unschedule(this, &Herald::update);
    if (!isScreenFree()) return;
    // A dialog closes the keyboard, and what he types on would be lost. It also covers a lesson's button.
    if (m_hasLevel && !getDialog() && !UIHelper::isTyping() && !Tutorial::awaitsTouch()) return openLevel();
    // A toast waits for any other notice to go, and for the end of the chests and the result.
    if (!m_toasts.empty() && !Notice::getCurrent() && !isFightOver()) showToast();
}

void Herald::showToast() {
    // The time is shared by all toasts, so it has to be set before each one is shown.
    ToastBox::_lifeTime = m_toasts.front().seconds;
    ToastBox::show(m_toasts.front().text);
    m_shownToast = Notice::getCurrent();
}

// --- The new level ---

HeroUpgradeDialog* Herald::getDialog() const {
    // A dialog that has finished may still exist, so its visibility decides whether there is one.
    return m_dialog && m_dialog->getVisibility() ? m_dialog.get() : nullptr;
}

void Herald::openLevel() {
    if (HeroUpgradeDialog* dialog = getDialog()) {
        dialog->setValue();
    } else {
        m_dialog = openDialog<HeroUpgradeDialog>();
    }
    SoundManager::sharedManager()->playSoundEffect(sound_levelup);
}

void Herald::afterLevel(Handler handler) {
    // Without a level to wait for, the handler runs at once, before this returns.
    if (!m_hasLevel) return handler(nullptr);
    m_afterLevel.push_back(std::move(handler));
}

void Herald::levelRead() {
    // The flag is cleared first, so that a handler which calls `afterLevel` again is not put off
    // once more.
    m_hasLevel = false;
    // The list is emptied before the calls; what a handler adds for another level goes into the
    // new list and does not disturb the loop.
    for (const Handler& handler : std::exchange(m_afterLevel, {}))
        handler(nullptr);
}

void Herald::initCloseDialogTutoData(engine::Object*) {
    // The lesson waits for it, so it is its turn.
    if (m_hasLevel && !getDialog()) openLevel();
    if (HeroUpgradeDialog* dialog = getDialog()) {
        Tutorial::pointAt(dialog->getOkButton());
    } else {
        // Without a dialog there is no button to point at, so the lesson moves on.
        Tutorial::passStep();
    }
}
