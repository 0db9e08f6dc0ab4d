/*
 * Runs the buttons around a scene: places them in MainUI, keeps their counters up to date, passes
 * touches on and leads to the maps. init creates MainUI and the message handlers; addLeftColumn
 * and addGroup add the buttons, and updateSubscripts fills the counters from the player's data
 * once m_mail exists. Messages about dialogs opening or closing switch the badges off and on. The
 * way to the maps tells a single tap from a double one by an action that waits under a tag.
 */
#include "Classes/ui/HudLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Flow.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

#include <algorithm>

using engine::make;

namespace {

constexpr int kWorldMapTag = 99;
// How long a first tap waits for a second before the world map opens.
constexpr float kDoubleTapSeconds = 0.4f;
constexpr float kTipsDelay = 1;

// The day's score, on the plate at the foot of its button
constexpr float kScoreWidth = 74;
// Used as the label's y position on the button, not as a size.
constexpr float kScoreHeight = 24;
constexpr engine::Color3B kScoreColor{49, 49, 45};

DataManager& data() {
    return DataManager::SharedManager();
}

int sizeOf(const auto& list) {
    return static_cast<int>(list.size());
}

/// The day's score, over what the next chest needs, or the last one.
std::string dailyScoreText(int score) {
    const auto& chests = DailyTaskConfig::sharedConfigs()->getRewards();
    if (chests.empty()) return "";
    // Counting the chests reached gives the index of the next, provided they are sorted by score.
    // With chests at 20, 50 and 100, a score of 60 reads 60/100; 120 reaches all three, and the
    // index is held at the last, giving 120/100.
    const auto reached = static_cast<std::size_t>(std::ranges::count_if(
        chests, [=](const DailyTaskConfig::RewItem& chest) { return chest.score <= score; }));
    return HString::format("%d/%d", score, chests[std::min(reached, chests.size() - 1)].score);
}

int firstMapLevel() {
    // The opening level of the first joint in map set 0, counted from 0, or 0 if there is none;
    // the caller adds 1 to show it.
    const auto set = Singleton<MapConfigs>::sharedInstance().getMapConfigsByMapId(0);
    return set && !set->getJoints().empty() ? set->getJoints().front().getOpenLevel() : 0;
}

}  // namespace

bool HudLayer::init() {
    m_main = MainUI::create();
    addChild(m_main);
    listen(MyProtocal::kTipMsg, {this, &HudLayer::showRollingSubTitles});
    listen(MyProtocal::kGoToMap, {this, &HudLayer::tomapBtnCallback});
    listen(MyProtocal::Msg_DialogOpen, {this, &HudLayer::hideBadgesUnderDialog});
    listen(MyProtocal::Msg_DialogClose, {this, &HudLayer::hideBadgesUnderDialog});
    return true;
}

void HudLayer::onEnter() {
    MyWidgetLayer::onEnter();
    // The messages tell only of changes, so the state on entering is read here.
    hideBadgesUnderDialog();
    if (!m_mail) return;  // a friend's camp
    runAction(make<engine::Sequence>(make<engine::Delay>(kTipsDelay),
                                     make<engine::Call>(this, &HudLayer::showRollingSubTitles)));
}

void HudLayer::update(float seconds) {
    m_main->update(seconds);
}

void HudLayer::showRollingSubTitles() {
    if (!data().getTipMsgData().messages.empty()) m_main->getHeadUI()->startRollingSubTitles();
}

// --- Buttons ---

ScaleSuperscriptButton* HudLayer::addHudButton(Place place, const char* name, const ImageData& image,
                                               Handler handler) {
    ScaleSuperscriptButton* button = ScaleSuperscriptButton::create(image, std::move(handler));
    button->setNodeName(name);
    m_main->addButton(button, place.corner, place.direction);
    return button;
}

void HudLayer::addLeftColumn() {
    m_daily =
        addHudButton(kLeftColumn, "hud_daily", image_daily_task_btn, {this, &HudLayer::dailyTaskBtnCallback});
    // The score label hangs on the button as its child and so moves with it; its text stays empty
    // until updateDailyTasks.
    m_dailyScore = MyLabel::create("", 18);
    m_dailyScore->setColor(kScoreColor);
    m_dailyScore->setMaxWidth(kScoreWidth);
    m_dailyScore->setPosition({m_daily->getContentSize().width / 2, kScoreHeight});
    m_daily->addChild(m_dailyScore);
    m_achievements = addHudButton(kLeftColumn, "hud_achievements", image_achieve_btn, openAchieveDiag);
}

void HudLayer::addGroup() {
    m_tasks = addHudButton(kRightColumn, "hud_tasks", image_camp_mission, {this, &HudLayer::taskBtnCallback});
    // The button is made only if there are activities at this moment, so m_activity has to be
    // tested before use.
    if (!data().getActivitiesData().getActivityDatas().empty())
        m_activity = addHudButton(kRightColumn, "hud_activities", image_camp_activity, openActivityDialog);
    m_bag = addHudButton(kBottomRow, "hud_bag", image_ui_mapbag, openDepotDialog);
    m_friends = addHudButton(kBottomRow, "hud_friends", image_camp_friends, openFriendsDialog);
    // Set last, m_mail marks the group as complete; onEnter and updateSubscripts go by it.
    m_mail = addHudButton(kBottomRow, "hud_mail", image_camp_mail, openWarReportDialog);
}

void HudLayer::taskBtnCallback() {
    data().getTaskData().getTasks().empty() ? ToastBox::show(LOC_STR("str_no_tasks")) : openTasksDialog();
}

void HudLayer::dailyTaskBtnCallback() {
    if (checkOpeningLevel(ParamsConfig::daily_task_open_lv, "str_toast_daily_task_openlv"))
        openDailyTaskDiag();
}

// --- Badges ---

void HudLayer::hideBadgesUnderDialog() {
    // Beside a dialog's tabs they would pass for theirs.
    const bool isCovered = CloseButtonDialog::getForemost() != nullptr;
    for (const MainUI::Buttons* line : {&m_main->getButtonsHorizontal(), &m_main->getButtonsVertical(),
                                        &m_main->getLTButtonVertical(), &m_main->getRTButtonVertical()}) {
        for (const auto& button : *line) {
            // The lines may hold buttons of other kinds, which are passed over.
            if (auto* badged = dynamic_cast<ScaleSuperscriptButton*>(button.get()))
                badged->showBadge(!isCovered);
        }
    }
}

int HudLayer::countTasks() const {
    return sizeOf(data().getTaskData().getTasks());
}

void HudLayer::updateSubscripts() {
    // m_daily and m_achievements come from addLeftColumn, while m_mail stands for addGroup: both
    // must have run by then. On a visit to a friend the counters are left alone.
    if (!m_mail || data().getVisitFriendData()) return;
    const MailData& mails = data().getMailData();
    updateDailyTasks();
    m_achievements->setCount(data().getTaskData().getAchieveCountHaveDone());
    m_tasks->setCount(countTasks());
    if (m_activity) m_activity->setCount(data().getActivitiesData().getunReadCount());
    // A skill waiting to be equipped counts as one more: 3 gifts and such a skill show 4.
    m_bag->setCount(sizeOf(*data().getFinanceData().getAllGifts()) +
                    (data().getHeroData().hasSkillNeedEquip() ? 1 : 0));
    m_friends->setCount(sizeOf(mails.getFriendsRequestData()) + data().getFriendsData().fireFriendsCount());
    m_mail->setCount(mails.getUnreadSysMailCount());
}

void HudLayer::updateDailyTasks() {
    const TaskData& tasks = data().getTaskData();
    m_daily->setCount(tasks.getDailyRewardCount());
    m_dailyScore->setString(dailyScoreText(tasks.getCurDailyScore()));
}

// --- To the maps ---

void HudLayer::tomapBtnCallback() {
    // Without a current scene, a jump still waiting is called off.
    if (!SceneManager::sharedManager().getCurrentScene()) return stopActionByTag(kWorldMapTag);
    const MapsIdInfo& maps = data().getMapIdInfo();
    if (maps.getPve().getOpen().empty()) {
        ToastBox::show(HString::format(LOC_STR("str_toast_no_open_map"), firstMapLevel() + 1));
    } else if (maps.getCurMapId() < 0) {
        // With no current map a second tap would have nothing to enter, so there is no waiting.
        UIHelper::screenshot();
        toWorldMapImpl();
    } else if (!getActionByTag(kWorldMapTag)) {
        // First tap: the tagged action opens the world map after 0.4 seconds unless a second tap
        // removes it.
        UIHelper::screenshot();
        runAction(make<engine::Sequence>(make<engine::Delay>(kDoubleTapSeconds),
                                         make<engine::Call>(this, &HudLayer::toWorldMapImpl)))
            ->setTag(kWorldMapTag);
    } else if (!Tutorial::isAt({&TutorialCheckPoint::enter_map})) {
        // Second tap in time: the waiting jump must stop, or the world map could open while the
        // request for the current map is under way. At the enter_map checkpoint this branch is not
        // taken, and the first tap's jump goes ahead.
        stopActionByTag(kWorldMapTag);
        Json::Value body;
        MapPvEData::getReqEnterCurMap(body);
        UIHelper::toastFailure(request(Requests::kEnterMap, body, &HudLayer::enterMapCallback));
    }
}

void HudLayer::toWorldMapImpl() {
    SceneManager::sharedManager().runScene(SceneManager::kWorldMap, SceneManager::kReplace);
}

void HudLayer::enterMapCallback(NetResponse* reply) {
    MapScene::enter(reply);
}

// --- Touches ---

bool HudLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A hidden interface takes no touch, and the order of the tests keeps MainUI from hearing of
    // it.
    return isVisible() && m_main->isVisible() && m_main->ccTouchBegan(touch, event);
}

void HudLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchMoved(touch, event);
}

void HudLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchEnded(touch, event);
}

void HudLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchCancelled(touch, event);
}
