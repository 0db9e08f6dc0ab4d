#include "Classes/camp/CampUI.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "Classes/camp/OpeningLevel.h"
#include "Classes/configs/MapConfig.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/SysMailData.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/Singleton.h"
#include "engine/actions/Flow.h"
#include "guidance/Tutorial.h"
#include "net/NetResponse.h"

using engine::make;

namespace {

constexpr int kEnterMap = 320;
constexpr int kListRanking = 328;
constexpr int kListRivals = 360;

constexpr int kWorldMapTag = 99;
constexpr float kDoubleTapSeconds = 0.4f;
constexpr float kTipsDelay = 1;
constexpr float kArrowDelay = 0.5f;

constexpr float kTitleWidth = 481;
constexpr float kTitleMargin = 10;
constexpr float kTitleSize = 28;
constexpr engine::Point kScorePlace{0, 24};  // from the middle of its button's lower edge
constexpr float kScoreWidth = 74;
constexpr float kScoreSize = 18;
constexpr engine::Color3B kScoreColor{49, 49, 45};

struct Place {
    ScreenLayout::LayoutPosition corner;
    ScreenLayout::LayoutDirection direction;
};
constexpr Place kLeftColumn{ScreenLayout::kLeftTop, ScreenLayout::kVertical};
constexpr Place kTopRight{ScreenLayout::kRightTop, ScreenLayout::kVertical};
constexpr Place kRightColumn{ScreenLayout::kRightBottom, ScreenLayout::kVertical};
constexpr Place kBottomRow{ScreenLayout::kRightBottom, ScreenLayout::kHorizontal};

template <class Button = ScaleSuperscriptButton>
Button* addTo(MainUI* hud, Place place, const char* name, const ImageData& image, Handler handler) {
    Button* button = Button::create(image, std::move(handler));
    button->setNodeName(name);
    hud->addButton(button, place.corner, place.direction);
    return button;
}

DataManager& data() {
    return DataManager::SharedManager();
}

bool hasOpenMap() {
    return !data().getMapIdInfo().getPve().getOpen().empty();
}

int firstMapLevel() {
    const auto set = Singleton<MapConfigs>::sharedInstance().getMapConfigsByMapId(0);
    return set && !set->getJoints().empty() ? set->getJoints().front().getOpenLevel() : 0;
}

}  // namespace

bool CampUI::init(CampLayer* camp) {
    m_camp = camp;
    m_main = MainUI::create();
    addChild(m_main);
    isVisit() ? addVisitBar() : addButtons();

    listen(MyProtocal::Msg_SyncData, {m_main, &MainUI::syncData});
    listen(MyProtocal::Msg_OpenUnion, {this, &CampUI::startUnion});
    listen(MyProtocal::Msg_OpenCrusade, openMonsterCrusade);
    listen(MyProtocal::kOpenPvpDiag, {this, &CampUI::onOpenPvpDiag});
    listen(MyProtocal::kGoToMap, {this, &CampUI::tomapBtnCallback});
    listen(MyProtocal::Msg_Back2MyCamp, {this, &CampUI::backToMyCampCallback});
    listen(MyProtocal::kTipMsg, {this, &CampUI::showRollingSubTitles});
    return true;
}

bool CampUI::isVisit() const {
    return m_camp->getCampForeground()->getIsVisitFriend();
}

void CampUI::addVisitBar() {
    addTo<CCScaleButton>(m_main, kTopRight, "hud_home", image_ui_backcamp,
                         {this, &CampUI::backToMyCampCallback});

    const engine::Size size{kTitleWidth, static_cast<float>(image_ui_title_back.h)};
    engine::NineSlice* bar = UIHelper::createNineSlice(image_ui_title_back, {111, 33, 20, 20}, size);
    UIHelper::addNodeToTopCenter(this, bar, -1);  // the rolling tips pass over its edge
    bar->setPositionY(bar->getPositionY() - kTitleMargin);
    const std::string& name = m_camp->getCampForeground()->getOwner().getUserAccount().getName();
    UIHelper::addNodeToCenter(bar, MyLabel::create(name, kTitleSize));
}

void CampUI::addButtons() {
    m_daily =
        addTo(m_main, kLeftColumn, "hud_daily", image_daily_task_btn, {this, &CampUI::dailyTaskBtnCallback});
    addDailyScore();
    m_map = addTo(m_main, kTopRight, "hud_map", image_camp_map, {this, &CampUI::tomapBtnCallback});
    m_achievements = addTo(m_main, kLeftColumn, "hud_achievements", image_achieve_btn, openAchieveDiag);
    m_pvp = addTo<CCScaleButton>(m_main, kRightColumn, "hud_arena", image_camp_pvp,
                                 {this, &CampUI::onOpenPvpDiag});
    m_tasks = addTo(m_main, kRightColumn, "hud_tasks", image_camp_mission, {this, &CampUI::startTasks});
    if (!data().getActivitiesData().getActivityDatas().empty())
        m_activity = addTo(m_main, kRightColumn, "hud_activities", image_camp_activity, openActivityDialog);
    m_bag = addTo(m_main, kBottomRow, "hud_bag", image_ui_mapbag, openDepotDialog);
    m_friends = addTo(m_main, kBottomRow, "hud_friends", image_camp_friends, openFriendsDialog);
    m_mail = addTo(m_main, kBottomRow, "hud_mail", image_camp_mail, openWarReportDialog);
    m_main->addChatIcon();
    listenForBadges();
    updateBadges();
}

void CampUI::addDailyScore() {
    m_dailyScore = MyLabel::create("", kScoreSize);
    m_dailyScore->setColor(kScoreColor);
    m_dailyScore->setMaxWidth(kScoreWidth);
    m_dailyScore->setPosition(engine::Point{m_daily->getContentSize().width / 2, 0} + kScorePlace);
    m_daily->addChild(m_dailyScore);
}

void CampUI::updateClosedButtons() {
    UIHelper::setGray(m_pvp, data().getLevel() < ParamsConfig::pvp_start_lv);
    UIHelper::setGray(m_map, !hasOpenMap());
}

// --- Arriving ---

void CampUI::onEnter() {
    MyWidgetLayer::onEnter();
    if (isVisit()) return;
    m_main->showMoreRB_NoAction();
    if (data().getUserAccount().getLoginReward()) openLoginReward();
    runAction(make<engine::Sequence>(make<engine::Delay>(kTipsDelay),
                                     make<engine::Call>(this, &CampUI::showRollingSubTitles)));

    updateClosedButtons();
    const bool isIconDue =
        SharedMapManager::sharedManager().getValue(MyProtocal::kShowIconOpenEffect, false).value<bool>();
    if (isIconDue && data().getLevel() == ParamsConfig::pvp_start_lv) UIHelper::setGray(m_pvp, true);
    delayShowClickBtnGuide(kArrowDelay);
}

void CampUI::update(float seconds) {
    if (!isVisible()) return;
    m_main->update(seconds);
    if (!m_hasArrived && CampScene::current() == m_camp->getParent()) {
        m_hasArrived = true;
        initAfterEnterCampScene();
    }
    if (Tutorial::isShown()) stopClickBtnGuide();
}

void CampUI::initAfterEnterCampScene() {
    if (!showPopUpMail() && !isVisit()) resumeErrand();
}

bool CampUI::showPopUpMail() {
    MailData& mails = data().getMailData();
    if (!mails.getPopUp() || !data().isTutorialDone()) return false;
    mails.setPopUp(false);
    std::shared_ptr<SysMailData> shown;
    for (const std::shared_ptr<SysMailData>& mail : std::vector(mails.getSysMailDatas())) {
        if (!mail->getisPopUp() || mail->getisRead()) continue;
        if (shown) {
            mails.markSysMailRead(mail->getID());
        } else {
            shown = mail;
        }
    }
    if (!shown) return false;
    openSysMailShowDialog(shown);
    updateBadges();
    return true;
}

void CampUI::resumeErrand() {
    const int errand = SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kBackCampType);
    if (errand == kVisit || errand == kComparison || errand == kRevenge) {
        openFriendsDialog();
    } else if (errand == kMapFinished) {
        UIHelper::screenshot();
        goToWorldMap();
    }
}

// --- Dialogs ---

void CampUI::startRecruit() {
    openRecruitDialog();
}

void CampUI::startForge() {
    openEquipFrogeDecompose();
}

void CampUI::startTent() {
    openTownCenterDiag();
}

void CampUI::startUnitlab() {
    openUnitlabDialog();
}

void CampUI::startStore() {
    openStoreDialog();
}

void CampUI::startGiftExchange() {
    openGiftExchange();
}

void CampUI::startTasks() {
    data().getTaskData().getTasks().empty() ? ToastBox::show(LOC_STR("str_no_tasks")) : openTasksDialog();
}

void CampUI::dailyTaskBtnCallback() {
    if (checkOpeningLevel(ParamsConfig::daily_task_open_lv, "str_toast_daily_task_openlv"))
        openDailyTaskDiag();
}

void CampUI::startUnion() {
    if (!checkOpeningLevel(ParamsConfig::alia_start_lv, "str_toast_alliance_openlv")) return;
    data().getUserAccount().getAlliaID() != 0 ? openUnionDiag() : openUnionAdvantageDiag();
}

void CampUI::startCrusade() {
    if (data().getLevel() < ParamsConfig::wboss_start_lv) return;
    CrusadeManager& crusade = CrusadeManager::SharedManager();
    if (crusade.getSyncFlag() && !crusade.isNeedSync()) {
        openMonsterCrusade();
    } else {
        crusade.requestSync(CrusadeManager::kOpen, true);
    }
}

// --- The arena, whose dialog needs two replies ---

void CampUI::onOpenPvpDiag() {
    if (data().getLevel() < ParamsConfig::pvp_start_lv)
        return ToastBox::show(
            HString::format(LOC_STR("str_toast_not_open_pvp"), ParamsConfig::pvp_start_lv + 1));
    if (m_ranking.isOpen() || m_rivals.isOpen()) return;
    Json::Value body;
    body[SPara::kRefresh] = false;
    m_ranking = request(kListRanking, Json::Value(), &CampUI::pvpRankInfoNetCallback);
    m_rivals = request(kListRivals, body, &CampUI::pvpChallengeInfoNetCallback);
}

void CampUI::pvpRankInfoNetCallback(NetResponse* reply) {
    if (reply->result == 0) PvPRankListData::getInstance().fromJson(reply->json);
    openPvpDiagWhenComplete();
}

void CampUI::pvpChallengeInfoNetCallback(NetResponse* reply) {
    if (reply->result == 0) PvpChallengeData::getInstance().fromJson(reply->json);
    openPvpDiagWhenComplete();
}

void CampUI::openPvpDiagWhenComplete() {
    if (m_ranking.getResult() == 0 && m_rivals.getResult() == 0) openPvpDiag();
}

// --- Leaving ---

void CampUI::backToMyCampCallback() {
    // This camp keeps its owner's data until it has gone; the next one must not find them.
    data().clearVisibleFriendData();
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}

void CampUI::tomapBtnCallback() {
    if (!CampScene::current()) return stopActionByTag(kWorldMapTag);
    if (!hasOpenMap())
        return ToastBox::show(HString::format(LOC_STR("str_toast_no_open_map"), firstMapLevel() + 1));
    if (data().getMapIdInfo().getCurMapId() < 0) {
        UIHelper::screenshot();
        goToWorldMap();
    } else if (!getActionByTag(kWorldMapTag)) {
        // A second tap in this time leads straight back to the map that the player was on.
        UIHelper::screenshot();
        runAction(make<engine::Sequence>(make<engine::Delay>(kDoubleTapSeconds),
                                         make<engine::Call>(this, &CampUI::goToWorldMap)))
            ->setTag(kWorldMapTag);
    } else if (!Tutorial::isAt({&TutorialCheckPoint::enter_map})) {
        stopActionByTag(kWorldMapTag);
        enterCurrentMap();
    }
}

void CampUI::goToWorldMap() {
    SceneManager::sharedManager().runScene(SceneManager::kWorldMap, SceneManager::kReplace);
}

void CampUI::enterCurrentMap() {
    Json::Value body;
    MapPvEData::getReqEnterCurMap(body);
    request(kEnterMap, body, &CampUI::enterMapCallback);
}

void CampUI::enterMapCallback(NetResponse* reply) {
    if (reply->result != 0) return ToastBox::show(UIHelper::getErrString(reply));
    MapScene::enter(reply->json);
}

// --- Touches ---

bool CampUI::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    if (!isVisible()) return false;
    m_showsArrow = false;  // the guide ends by itself with this touch
    return m_main->ccTouchBegan(touch, event);
}

void CampUI::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchMoved(touch, event);
}

void CampUI::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchEnded(touch, event);
}

void CampUI::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    m_main->ccTouchCancelled(touch, event);
}
