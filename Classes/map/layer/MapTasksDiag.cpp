/*
 * Shows a snapshot of the map's goal, taken by `refresh`, and claims its reward from the server. A
 * tap goes through `getReward`, which may ask about surplus coins, to `getRewardConfirm`, which
 * sends the request; the reply ends in `getRewardNetCallback` or `onNotRewarded`. All of them work
 * on the same `m_goal`, so what is claimed is what was shown. During the lesson on claiming, a
 * cancelled, failed or successful claim is also reported to `Tutorial`.
 */
#include "Classes/map/layer/MapTasksDiag.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TaskConfig.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/layer/MapTasksAwardList.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/TargetPanel.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

/// By the kind of the goal.
constexpr int kClaims[] = {Requests::kClaimTask, Requests::kClaimClearing, Requests::kClaimStars};
constexpr float kGap = 6;

bool isLesson() {
    return Tutorial::isAt({&TutorialCheckPoint::claim_map_task});
}

// Takes the first entry of coins, and gives 0 when there is none.
int coinsAmong(const std::vector<Reward>& rewards) {
    const auto coins = std::ranges::find(rewards, ClassType::coin.id, &Reward::getType);
    return coins == rewards.end() ? 0 : coins->getCount();
}

}  // namespace

bool MapTasksDiag::init() {
    if (!CloseButtonDialog::init("ui_map_tasks.json")) return false;
    setBackground("back", image_ui_savelineup_board);
    addSection("target", "str_task_target");
    addSection("award", "str_reward");
    m_awards = put("award_content", MapTasksAwardList::create(widget("award_content")->getContentSize()));
    m_claim =
        addTextButton("btn", "str_get_reward", {this, &MapTasksDiag::getReward}, RectTextButton::kLarge);
    m_claim->setVisible(false);
    listen(MyProtocal::TutoMsg_Map_ClaimMapTask, {this, &MapTasksDiag::initMapClaimMapTaskTutoData});
    return true;
}

void MapTasksDiag::refresh() {
    m_goal = MapGoal::current();
    // Leaves before anything is rebuilt, as a map without a goal has nothing to show.
    if (m_goal.state == MapGoal::kNone) return toFadeOut();
    // `addTarget` adds new children on each refresh, so the old ones must go first or the texts
    // would lie on top of each other.
    widget("target_content")->removeAllChildren();
    addTarget();
    m_awards->setData(m_goal.getRewards());
    m_claim->setVisible(m_goal.state == MapGoal::kRewardReady);
}

void MapTasksDiag::addSection(const std::string& name, const std::string& titleKey) {
    setBackground(name + "_title", image_campbuilding_back, {107, 16, 1, 1});
    addLabel(name + "_title", LOC_STR(titleKey), 24);
    setBackground(name + "_content_board", image_ui_forge_showbaord);
}

void MapTasksDiag::addTarget() {
    // A task describes itself. The other goals get a line of text with the progress: stars pass
    // the total, the current number and the total again, creeps pass the defeated and then the
    // total.
    if (m_goal.task) return addTask(*m_goal.task);
    using std::to_string;
    const MapPvEData& map = MapPvEData::instance();
    const std::string stars = to_string(map.getTotalStarNum());
    const std::string text =
        m_goal.kind == MapGoal::kStars
            ? UIHelper::getString(LOC_STR("str_earn_map_stars"), stars, to_string(map.getCurStarNum()), stars)
            : UIHelper::getString(LOC_STR("str_kill_all_enemy"), to_string(map.getCurCreepDefeated()),
                                  to_string(map.getTotalCreepNum()));
    addLabel("target_content", text, 20, Align::Left);
}

void MapTasksDiag::addTask(const TaskConfig& task) {
    const engine::Size room = widget("target_content")->getContentSize();
    TargetPanel* panel = put("target_content", TargetPanel::create(room), Align::Left);
    panel->setData(task);
    if (task.getTaskType() != TaskKind::BeatChief) return;  // the enemy under the red arrow

    engine::Sprite* arrow = addPicture("target_content", image_ui_maparrowred, Align::Left);
    arrow->setPositionX(arrow->getPositionX() + panel->getLineWidth() + kGap);
    MyLabel* hint = addLabel("target_content", HString::format("(%s)", LOC_STR("str_arrow_of_the_enemy")), 24,
                             Align::Left);
    hint->setColor(Colors::kInk);
    hint->setPositionX(arrow->getBoundingBox().maxX());
    // The hint gets what is left of the row: in a room 500 wide, a hint that begins at 240 may be
    // 260 wide.
    hint->setMaxWidth(room.width - hint->getPositionX());
}

void MapTasksDiag::toNormal() {
    CloseButtonDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::claim_map_task});
}

void MapTasksDiag::initMapClaimMapTaskTutoData() {
    Tutorial::pointAt(m_claim);
}

// --- Claiming ---

void MapTasksDiag::getReward() {
    const int coins = coinsAmong(m_goal.getRewards());
    const int room = DataManager::SharedManager().getCointLimitRest();
    // Without coins, or when they all fit, no question is needed and the claim goes on as if
    // confirmed. Exactly filling the room still counts as fitting.
    if (coins == 0 || coins <= room) return getRewardConfirm(BoxAnswer::kOk, nullptr);
    MyMessageBox::showConfirm(
        "", HString::format(LOC_STR("str_coin_on_limit_confirm"), coins - std::max(room, 0)),
        {this, &MapTasksDiag::getRewardConfirm});
}

void MapTasksDiag::getRewardConfirm(int button, void*) {
    // Any answer but cancel goes on to the request.
    if (button == BoxAnswer::kCancel) {
        if (isLesson()) Tutorial::replied(false);  // it points at the button again
        return;
    }
    Json::Value body(Json::objectValue);
    // Just a task has an ID to send; for the other goals the kind of request tells what is
    // claimed.
    if (m_goal.task) body[SPara::kID] = m_goal.task->getID();
    Tutorial::addCheckPoint(body);
    // The kind is the index into `kClaims`, so that array must keep the order of the kinds in
    // `MapGoal`.
    request(kClaims[m_goal.kind], body, &MapTasksDiag::getRewardNetCallback)
        .onFailure({this, &MapTasksDiag::onNotRewarded});
}

void MapTasksDiag::getRewardNetCallback(NetResponse* /*reply*/) {
    // Hidden first, so that the reward cannot be claimed again while the dialog fades out.
    m_claim->setVisible(false);
    updateMapPveData();
    TipsRising::showRow(m_goal.getRewards());
    if (isLesson()) Tutorial::replied(true);
    toFadeOut();
}

void MapTasksDiag::onNotRewarded(NetResponse* reply) {
    // Read before `toastFailure` gets the reply, so that the test below sees the value it came
    // with. The dialog stays open for another try when the failure was already handled, when the
    // line was at fault, or while a tutorial is shown.
    const bool isTold = reply->handled;
    UIHelper::toastFailure(reply);
    if (isLesson()) Tutorial::replied(false);
    // A lesson points at the button again, and lets the player touch nothing else.
    if (!isTold && !Error::isFaultOfTheLine(reply->result) && !Tutorial::isShown()) toFadeOut();
}

// Notes the claim in the local data of the map. A goal of another kind changes nothing here.
void MapTasksDiag::updateMapPveData() const {
    if (m_goal.kind == MapGoal::kCreeps) MapPvEData::instance().setEndRewDone(true);
    if (m_goal.kind == MapGoal::kStars) MapPvEData::instance().setStarRewDone(true);
}
