/*
 * Shows the day's tasks, the score and the chests that the score opens. touchChest shows what a
 * locked chest holds, requests the opening of a ready one and ignores an emptied one; the reply's
 * handler then shows the rewards. refresh redraws chests, score and list. An index counted from 0
 * ties together the reward table, the buttons, the states and the request.
 */
#include "Classes/camp/ui/store/DailyTaskDiag.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/RewardShower.h"
#include "Classes/ui/ScoreBar.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "net/Requests.h"

namespace {

constexpr int kRockingTag = 1;

// Must agree with the numbers that getTreasureBoxState returns.
enum ChestState { kLocked = 0, kReady = 1, kEmptied = 2 };

const TaskData& tasks() {
    return DataManager::SharedManager().getTaskData();
}

// The index must not be negative. One past the end of the table gives an empty list instead of
// reading beyond it.
std::vector<Reward> contentOf(int chest) {
    const auto& chests = DailyTaskConfig::sharedConfigs()->getRewards();
    return chest < std::ssize(chests) ? chests[static_cast<std::size_t>(chest)].rewards
                                      : std::vector<Reward>();
}

const ImageData& pictureOf(int state) {
    if (state == kReady) return image_treasure_box_can_open;
    return state == kEmptied ? image_treasure_box_opened : image_treasure_box_close;
}

engine::Action* rocking() {
    using namespace engine;
    // Each turn takes 0.2 seconds and goes to a fixed angle, so the swing between -10 and 10
    // degrees does not drift however long it runs.
    return make<Forever>(make<Sequence>(make<RotateTo>(0.2f, -10.0f), make<RotateTo>(0.2f, 10.0f)));
}

}  // namespace

void openDailyTaskDiag() {
    openDialog<DailyTaskDiag>();
}

bool DailyTaskDiag::init() {
    if (!CloseButtonDialog::init("ui_daily_task.json", "str_daily_task")) return false;
    setBackground("treasure_box_board", image_ui_dailytasks_board, {24, 23, 1, 1});
    addChests();
    m_score = ScoreBar::addTo(widget("process"), image_ui_process_small_yellow);
    m_list = DailyTasksList::addTo(widget("tasklist"), {.layout = DailyTasksBoard::kLayout, .pitch = 1.1f});
    return true;
}

void DailyTaskDiag::addChests() {
    for (const DailyTaskConfig::RewItem& chest : DailyTaskConfig::sharedConfigs()->getRewards()) {
        const int index = static_cast<int>(m_chests.size());
        const std::string number = std::to_string(index + 1);
        // Widgets are numbered from 1, so index 0 belongs to treasurebox_1. The first number that
        // the layout lacks ends the loop; skipping it instead would leave the positions in
        // m_chests out of step with the reward table.
        if (!findWidget("treasurebox_" + number)) break;
        m_chests.push_back(addButton("treasurebox_" + number, image_treasure_box_close,
                                     [this, index] { touchChest(index); }));
        addPicture("subscript_" + number, image_daily_tasks_subscript);
        addLabel("subscript_" + number, std::to_string(chest.score), 20);
    }
}

void DailyTaskDiag::refresh() {
    treasureboxProcess();
    m_score->setValue(tasks().getCurDailyScore(), tasks().getMaxDailyScore());
    m_list->updateData(DailyTaskConfig::sharedConfigs()->getTasks());
}

void DailyTaskDiag::treasureboxProcess() {
    for (int index = 0; CCScaleButton * chest : m_chests) {
        const int state = tasks().getTreasureBoxState(index++);
        chest->setNormalImage(pictureOf(state));
        // This runs at each refresh, so the old rocking is stopped first. Otherwise a ready chest
        // would gather several at once, and an emptied one would rock on. The rotation is then set
        // to 0, because the action may have stopped in mid-swing.
        chest->stopActionByTag(kRockingTag);
        chest->setRotation(0);
        if (state == kReady) chest->runAction(rocking())->setTag(kRockingTag);
    }
}

void DailyTaskDiag::touchChest(int index) {
    const int state = tasks().getTreasureBoxState(index);
    if (state == kLocked) ToastBox::show(LOC_STR("str_chest_with"), contentOf(index));
    // Ends the tap for a locked chest, after its toast, and for an emptied one, so that only a
    // ready chest sends a request.
    if (state != kReady) return;
    // The reply's handler does not read the reply; it shows the contents of the chest noted here.
    m_claimedChest = index;
    request(Requests::kOpenDailyChest, JsonBuilder().set("idx", index).build(),
            &DailyTaskDiag::getrewardNetCallBack);
}

void DailyTaskDiag::getrewardNetCallBack(NetResponse* /*reply*/) {
    RewardShower::show(*this, contentOf(m_claimedChest));
}

void DailyTaskDiag::toFadeOut() {
    CloseButtonDialog::toFadeOut();
    RewardShower::stop(*this);
}
