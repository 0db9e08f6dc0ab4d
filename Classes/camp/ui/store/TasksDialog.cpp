/*
 * Lists the player's tasks, shows the selected one in detail and carries out its action. refresh()
 * gives the sorted tasks to the list and passes the selection to showTaskDetail(), which keeps it
 * in m_task and lets showAction() bind the single button to a handler. The handlers for claims and
 * fights copy m_task to m_askedTask before they send a request, and the replies work on that copy,
 * because the selection may have changed by then. Claims and fights also report to the tutorial
 * how they went.
 */
#include "Classes/camp/ui/store/TasksDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/TaskActions.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/CCScrollLabel.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/RewardPanel.h"
#include "Classes/ui/RewardShower.h"
#include "Classes/ui/TargetPanel.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/Fights.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"
#include "guidance/TutorialManager.h"
#include "login/inforImproveBoard.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

DataManager& player() {
    return DataManager::SharedManager();
}

/// Without those that our table does not know.
std::vector<const TaskConfig*> sortedTasks() {
    const TaskData& data = player().getTaskData();
    std::vector<const TaskConfig*> tasks;
    for (const TaskData::Task& task : data.getTasks()) {
        if (const TaskConfig* config = TaskConfigs::Instance()->getTask(task->getID()))
            tasks.push_back(config);
    }
    // Stable, so that both groups keep the order of the task data: tasks 1, 2, 3, 4 with 2 and 4
    // done become 2, 4, 1, 3.
    std::ranges::stable_partition(tasks, [&](const TaskConfig* task) { return data.isDone(task->getID()); });
    return tasks;
}

void tellTutorialOfClaim() {
    // These levels open a building, and its lesson must wait until the camp has shown that.
    const int level = player().getLevel();
    if (level == 4 || level == 7 || level == 9) {
        // Read only to take it out of the map; the value itself is not used.
        SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kTutoCheckByServer);
    } else {
        Tutorial::replied(true);
    }
}

}  // namespace

void openTasksDialog() {
    openDialog<TasksDialog>();
}

bool TasksDialog::init() {
    if (!CloseButtonDialog::init("ui_tasks.json", "str_task_title")) return false;
    setBackground("left", image_ui_board_background_deep, {30, 30, 2, 2});
    m_list =
        TasksList::addTo(widget("tasksList"), {.layout = TaskItem::kLayout, .pitch = 1.08f, .reused = true});
    m_list->setOnTap({this, &TasksDialog::showTaskDetail});
    addDetails();

    listen(MyProtocal::TutoMsg_Camp_TaskStartBtn, {this, &TasksDialog::onInitStartTutoData});
    listen(TutorialManager::kCloseTasksDialog, {this, &TasksDialog::toFadeOut});
    return true;
}

// Builds the right half empty. The sizes come from the layout's widgets, and showTaskDetail()
// fills in the contents.
void TasksDialog::addDetails() {
    setBackground("right", image_ui_board_background_deep, {30, 30, 2, 2});
    setBackground("content_back", image_ui_savelineup_board);

    addHeading("descriptionTitle", "str_target_description");
    m_description = CCScrollLabel::create("", 28, widget("descriptionText")->getContentSize());
    m_description->setColor(Colors::kInk);
    widget("descriptionText")->addChild(m_description);

    addHeading("targetTitle", "str_task_target");
    m_targets = put("targetText", TargetPanel::create(widget("targetText")->getContentSize()));

    addHeading("rewardTitle", "str_reward");
    setBackground("rewardPanel", image_ui_forge_showbaord);
    m_rewards = RewardPanel::addTo(widget("rewards"), 2);
    m_rewards->setUseProductSign(true);
    // Has neither text nor target yet; showAction() sets both to suit the task.
    m_start = addTextButton("startTaskBtn", "", {}, RectTextButton::kLarge);
}

void TasksDialog::addHeading(const std::string& name, const std::string& key) {
    setBackground(name, image_ui_text_darkback);
    addLabel(name, LOC_STR(key), 24);
}

void TasksDialog::toNormal() {
    CloseButtonDialog::toNormal();
    const TutorialStage* stage = TutorialManager::SharedManager().getCurrTutorialStage();
    // Without a stage, or with one that does not play in the camp, there is nothing for this
    // dialog to resume.
    if (stage && stage->isCampTuto()) Tutorial::resume();
}

void TasksDialog::toFadeOut() {
    CloseButtonDialog::toFadeOut();
    RewardShower::stop(*this);
}

void TasksDialog::onInitStartTutoData() {
    // The message can come while the dialog is fading out, and the tutorial must not point at a
    // button that is about to vanish.
    if (getState() != kFadeOut) Tutorial::pointAt(m_start);
}

// --- What is shown ---

void TasksDialog::refresh() {
    m_list->updateData(sortedTasks());
    // The selection is gone if its task left the list. An empty list has no first entry either, so
    // the result below may still be null.
    if (!m_list->getSelected()) m_list->selectFirst();
    // The entries are pointers themselves, so this points to a pointer: the outer one is null when
    // nothing is selected and must be tested before it is followed.
    const TaskConfig* const* selected = m_list->getSelected();
    showTaskDetail(selected ? *selected : nullptr);
}

void TasksDialog::showTaskDetail(const TaskConfig* const& task) {
    // Stores the new task and compares it with the previous one in a single step. The description
    // and rewards are set only for a different task, while the targets and the button are renewed
    // each time, as progress may have changed for the same task.
    const bool isNews = std::exchange(m_task, task) != task;
    // Must come before the return: with no task the button is hidden, which keeps its handlers,
    // all of them working on m_task, from being pressed.
    hideDesc(!task);
    if (!task) return;
    if (isNews) {
        const std::vector<std::string> texts = LOC_STR_ARRAY("array_task" + std::to_string(task->getID()));
        m_description->setString(texts.size() > 1 ? texts[1] : "");
        m_rewards->setData(task->getRewards());
    }
    m_targets->setData(task->getTargets(), task->getTaskType(), task->getXID(), task->getXNUM(),
                       task->getID());
    showAction();
}

void TasksDialog::showAction() {
    static constexpr struct {
        TaskAction action;
        const char* key;
        void (TasksDialog::*press)();
    } kButtons[] = {
        {TaskAction::Claim, "str_get_reward", &TasksDialog::getReward},
        {TaskAction::Fight, "str_tofight", &TasksDialog::startWarTaskCallback},
        {TaskAction::CompleteAccount, "str_improve_infor", &TasksDialog::registerCallBack},
        {TaskAction::EnterMap, "str_enter", &TasksDialog::enterMapCallback},
        {TaskAction::Guide, "str_task_guide", &TasksDialog::startGuideCallBack},
    };
    const bool isInCamp = SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kCamp;
    const TaskAction action = actionOf(*m_task, player().getTaskData().isDone(m_task->getID()), isInCamp);
    m_start->setVisible(action != TaskAction::None);
    // Each action but None needs a row in kButtons. For None no row matches, and the hidden button
    // keeps its old text and target.
    for (const auto& button : kButtons) {
        if (button.action != action) continue;
        m_start->setTextByKey(button.key);
        m_start->setTarget(this, button.press);
    }
}

void TasksDialog::hideDesc(bool hidden) {
    for (const char* name : {"descriptionText", "targetText", "rewards", "startTaskBtn"})
        widget(name)->setVisible(!hidden);
}

// --- The claim ---

void TasksDialog::getReward() {
    // Noted before the question is asked, so that the answer and the reply concern the task for
    // which the button was pressed.
    m_askedTask = m_task;
    // The coins that would not fit. A reward of 500 with room for 200 leaves 300 over; a negative
    // rest counts as no room, so -50 gives 500 and not 550.
    const int overflow = m_rewards->getCoinReward() - std::max(player().getCointLimitRest(), 0);
    // When everything fits there is no question, and the claim goes on as if it had been
    // confirmed.
    if (overflow <= 0) return getRewardConfirm(BoxAnswer::kOk, nullptr);
    MyMessageBox::showConfirm("", HString::format(LOC_STR("str_coin_on_limit_confirm"), overflow),
                              {this, &TasksDialog::getRewardConfirm});
}

void TasksDialog::getRewardConfirm(int button, void* /*value*/) {
    if (button != BoxAnswer::kOk) return;
    Json::Value body = JsonBuilder().set(SPara::kID, m_askedTask->getID()).build();
    // Adds to the body, so it has to run before the request is made from it.
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(request(Requests::kClaimTask, body, &TasksDialog::getRewardNetCallback));
}

void TasksDialog::getRewardNetCallback(NetResponse*) {
    // The rewards come from m_askedTask, since the refresh below may already select another task.
    RewardShower::show(*this, m_askedTask->getRewards());
    refresh();
    // refresh() leaves m_task null only when no task remains, and then the dialog has nothing more
    // to show.
    if (!m_task) leaveNow();
    SoundManager::sharedManager()->playSoundEffect(sound_done);
    tellTutorialOfClaim();
}

// --- The ways to a task ---

void TasksDialog::startWarTaskCallback() {
    m_askedTask = m_task;
    Tutorial::repeatOnFailure(request(Requests::kShowTaskEnemy,
                                      JsonBuilder().set(SPara::kID, m_task->getID()).build(),
                                      &TasksDialog::prepareFightCallback));
}

// Only a fight that is no drill uses the reply's armies; a drill takes its own from the tables. If
// those are lacking, the player gets a toast, the tutorial hears of the failure and the dialog
// stays.
void TasksDialog::prepareFightCallback(NetResponse* reply) {
    if (!SceneManager::sharedManager().getCurrentScene()) return;  // he is on his way elsewhere
    if (!isDrill(*m_askedTask)) {
        Fights::startTask(reply->json, m_askedTask->getID());
    } else if (!startDrill(*m_askedTask)) {
        ToastBox::show(LOC_STR("str_uncivilized"));
        return Tutorial::replied(false);
    }
    // Reached only once a fight has been started, as the failed drill has returned above.
    TaskGuideManager::SharedManager().setTaskType(m_askedTask->getTaskType());
    Tutorial::succeededAndLeaving();
}

void TasksDialog::enterMapCallback() {
    // For a task of this kind the XID is the id of the map. A map that is not open ends here,
    // before a request is sent.
    const int map = m_task->getXID();
    if (!player().getMapIdInfo().getPve().isOpen(map)) return ToastBox::show(LOC_STR("str_uncivilized"));
    // m_askedTask is not needed here, because the reply leads straight to the map and does not
    // look at the task.
    UIHelper::toastFailure(request(Requests::kEnterMap,
                                   JsonBuilder().set("t", 0).set(SPara::kID, map).build(),
                                   &TasksDialog::enterMapNetCallback));
}

void TasksDialog::enterMapNetCallback(NetResponse* reply) {
    MapScene::enter(reply);
}

void TasksDialog::registerCallBack() {
    openDialog<inforImproveBoard>();
    leaveNow();
}

void TasksDialog::startGuideCallBack() {
    // In a lesson, and in one that waits only for this dialog to close, the tutorial itself shows the way.
    if (!player().isTutorialDone() && TutorialManager::SharedManager().hasLesson()) return toFadeOut();
    // The dialog is not closed here; it fades out when kCloseTasksDialog arrives, which init()
    // listens for.
    TaskGuideManager::SharedManager().startGuidance(m_task->getTaskType(), m_task->getXID());
}
