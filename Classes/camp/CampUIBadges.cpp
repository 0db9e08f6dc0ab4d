// What the camp's HUD says without being asked: badges, rolling tips, and the arrow for beginners.

#include "Classes/camp/CampGuide.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Flow.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"

#include <algorithm>

namespace {

constexpr int kArrowTag = 98;
constexpr float kArrowDelayAfterDialog = 2;
constexpr int kTaskArrowLevel = 3;
constexpr int kLastMapArrowLevel = 6;

/// A task to improve a unit does not count while the laboratory is busy.
int countTasks(const DataManager& data) {
    const bool isBusy = data.getArmyData().getUpgradeData().isUpgradeing();
    return static_cast<int>(
        std::ranges::count_if(data.getTaskData().getTasks(), [=](const TaskData::Task& task) {
            return !isBusy || task->getMissionType() != CampGuide::kImproveUnit;
        }));
}

/// The day's score, over what the next chest needs, or the last one.
std::string dailyScoreText(int score) {
    const auto& chests = DailyTaskConfig::sharedConfigs()->getRewards();
    if (chests.empty()) return "";
    const auto reached = static_cast<std::size_t>(std::ranges::count_if(
        chests, [=](const DailyTaskConfig::RewItem& chest) { return chest.score <= score; }));
    return HString::format("%d/%d", score, chests[std::min(reached, chests.size() - 1)].score);
}

int sizeOf(const auto& list) {
    return static_cast<int>(list.size());
}

}  // namespace

void CampUI::listenForBadges() {
    for (const char* event :
         {MyProtocal::Msg_SyncData, MyProtocal::kTaskDataUpdated, MyProtocal::Msg_Unitlab_Upgrade_Complete,
          MyProtocal::Msg_UpdateMailData, MyProtocal::Msg_ReadMail, MyProtocal::Msg_UpdateActivityData,
          MyProtocal::kUpdateFriendsData})
        listen(event, {this, &CampUI::updateBadges});
    listen(MyProtocal::Msg_DialogOpen, {this, &CampUI::stopClickBtnGuide});
    listen(MyProtocal::Msg_DialogClose, [this] { delayShowClickBtnGuide(kArrowDelayAfterDialog); });
}

void CampUI::updateBadges() {
    const DataManager& data = DataManager::SharedManager();
    if (isVisit() || data.getVisitFriendData()) return;  // the second while he sets out for a visit
    const TaskData& tasks = data.getTaskData();
    const MailData& mails = data.getMailData();
    const MapsIdInfo& maps = data.getMapIdInfo();
    m_tasks->setCount(countTasks(data));
    m_daily->setCount(tasks.getDailyRewardCount());
    m_dailyScore->setString(dailyScoreText(tasks.getCurDailyScore()));
    m_achievements->setCount(tasks.getAchieveCountHaveDone());
    m_mail->setCount(mails.getUnreadSysMailCount());
    m_friends->setCount(sizeOf(mails.getFriendsRequestData()) + data.getFriendsData().fireFriendsCount());
    m_bag->setCount(sizeOf(*data.getFinanceData().getAllGifts()) +
                    (data.getHeroData().hasSkillNeedEquip() ? 1 : 0));
    m_map->setCount(sizeOf(maps.getPve().getNew()) + sizeOf(maps.getPveX().getNew()));
    if (m_activity) m_activity->setCount(data.getActivitiesData().getunReadCount());
}

void CampUI::showRollingSubTitles() {
    if (!DataManager::SharedManager().getTipMsgData().messages.empty())
        m_main->getHeadUI()->startRollingSubTitles();
}

// --- The arrow ---

CCScaleButton* CampUI::getGuidedButton() const {
    const int level = DataManager::SharedManager().getLevel();
    if (level < kTaskArrowLevel || level > kLastMapArrowLevel) return nullptr;
    return level == kTaskArrowLevel ? m_tasks : m_map;
}

void CampUI::delayShowClickBtnGuide(float seconds) {
    using namespace engine;
    stopActionByTag(kArrowTag);
    if (!getGuidedButton()) return;
    runAction(make<Sequence>(make<Delay>(seconds), make<Call>(this, &CampUI::showClickBtnGuide)))
        ->setTag(kArrowTag);
}

void CampUI::showClickBtnGuide() {
    TaskGuideManager& guide = TaskGuideManager::SharedManager();
    CCScaleButton* button = getGuidedButton();
    if (!button || !button->isVisible() || Tutorial::isShown() || m_camp->existDialog()) return;
    // The way to a task, which the player has asked for, comes first.
    if (guide.getGuideLayer() && guide.getGuideLayer()->isVisible()) return;
    m_showsArrow = true;
    DataManager::SharedManager().setGuideTaskBtn(true);
    guide.pointAt(button, TaskGuideManager::kArrives, this);
}

void CampUI::stopClickBtnGuide() {
    if (std::exchange(m_showsArrow, false)) TaskGuideManager::SharedManager().stopGuidance();
    stopActionByTag(kArrowTag);
}
