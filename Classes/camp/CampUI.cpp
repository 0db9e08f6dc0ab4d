/*
 * Fills the camp's HUD and turns its buttons and events into dialogs, requests and changes of
 * scene. A visit to a friend gets a title and a way home, the player's own camp the full set of
 * buttons. The first visible update after the scene has become current handles the arrival: a
 * letter that pops up, or else the errand that was left on the shared board. The arena's dialog
 * waits for two replies, which may come in either order.
 */
#include "Classes/camp/CampUI.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/SysMailData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr float kArrowDelay = 0.5f;

constexpr float kTitleWidth = 481;
constexpr float kTitleMargin = 10;
constexpr float kTitleSize = 28;

DataManager& data() {
    return DataManager::SharedManager();
}

bool hasOpenMap() {
    return !data().getMapIdInfo().getPve().getOpen().empty();
}

bool isArenaLesson() {
    return Tutorial::isInLesson() && Tutorial::isAt({&TutorialCheckPoint::pvp});
}

}  // namespace

bool CampUI::init(CampLayer* camp) {
    // Must come first, since isVisit asks the camp's foreground. CampLayer::init therefore creates
    // the foreground before this HUD.
    m_camp = camp;
    HudLayer::init();
    isVisit() ? addVisitBar() : addButtons();

    listen(MyProtocal::Msg_OpenUnion, {this, &CampUI::startUnion});
    listen(MyProtocal::Msg_OpenCrusade, openMonsterCrusade);
    listen(MyProtocal::kOpenPvpDiag, {this, &CampUI::onOpenPvpDiag});
    listen(MyProtocal::Msg_Back2MyCamp, {this, &CampUI::backToMyCampCallback});
    return true;
}

bool CampUI::isVisit() const {
    return m_camp->getCampForeground()->getIsVisitFriend();
}

void CampUI::addVisitBar() {
    addHudButton(kTopRight, "hud_home", image_ui_backcamp, {this, &CampUI::backToMyCampCallback});

    const engine::Size size{kTitleWidth, static_cast<float>(image_ui_title_back.h)};
    engine::NineSlice* bar = UIHelper::createNineSlice(image_ui_title_back, {111, 33, 20, 20}, size);
    UIHelper::addNodeToTopCenter(this, bar, -1);  // the rolling tips pass over its edge
    bar->setPositionY(bar->getPositionY() - kTitleMargin);
    const std::string& name = m_camp->getCampForeground()->getOwner().getUserAccount().getName();
    UIHelper::addNodeToCenter(bar, MyLabel::create(name, kTitleSize));
}

void CampUI::addButtons() {
    addLeftColumn();
    m_map = addHudButton(kTopRight, "hud_map", image_camp_map, {this, &CampUI::tomapBtnCallback});
    m_pvp = addHudButton(kRightColumn, "hud_arena", image_camp_pvp, {this, &CampUI::onOpenPvpDiag});
    addGroup();
    getMainUI()->addChatIcon();
    listenForDialogs();
}

// Needs both buttons, which addButtons creates in the player's own camp. On a visit, onEnter
// returns before calling this, and CampLessons sets up none of its listeners.
void CampUI::updateClosedButtons() {
    UIHelper::setGray(m_pvp, data().getLevel() < ParamsConfig::pvp_start_lv);
    UIHelper::setGray(m_map, !hasOpenMap());
}

// --- Arriving ---

void CampUI::onEnter() {
    HudLayer::onEnter();
    if (isVisit()) return;
    getMainUI()->showMoreRB_NoAction();
    if (data().getUserAccount().getLoginReward()) openLoginReward();

    updateClosedButtons();
    const bool isIconDue =
        SharedMapManager::sharedManager().getValue(MyProtocal::kShowIconOpenEffect, false).value<bool>();
    // At this level updateClosedButtons has just shown the arena as open. It is grayed again until
    // the icon has landed, when CampLessons calls updateClosedButtons once more.
    if (isIconDue && data().getLevel() == ParamsConfig::pvp_start_lv) UIHelper::setGray(m_pvp, true);
    delayShowClickBtnGuide(kArrowDelay);
}

void CampUI::update(float seconds) {
    // The arrival below waits as well while the HUD is hidden, so no letter or errand opens behind
    // its back.
    if (!isVisible()) return;
    HudLayer::update(seconds);
    // Entering the stage is not enough: dialogs wait until the scene manager names this scene as
    // the current one. m_hasArrived keeps it to one time.
    if (!m_hasArrived && CampScene::current() == m_camp->getParent()) {
        m_hasArrived = true;
        initAfterEnterCampScene();
    }
    // Asked in each visible frame, because the arrow that onEnter has ordered comes with a delay
    // and the overlay may appear before or after it.
    if (Tutorial::isShown()) stopClickBtnGuide();
}

void CampUI::initAfterEnterCampScene() {
    if (isVisit()) {
        showPopUpMail();
        return;
    }
    // Off the board in any case: left there by a letter, it would be followed at some later return.
    SharedMapManager& board = SharedMapManager::sharedManager();
    const int errand = board.getAndRemoveValue<int>(MyProtocal::kBackCampType);
    if (!showPopUpMail()) return resumeErrand(errand);
    // The letter takes the place of the errand, so the errand's extra data are dropped with it.
    // Without a letter they stay on the board.
    board.getAndRemoveValue<int>(MyProtocal::kBackCampExtraData);
}

bool CampUI::showPopUpMail() {
    MailData& mails = data().getMailData();
    // Before the tutorial is done the mark is left set, so the letters are kept for a later
    // arrival.
    if (!mails.getPopUp() || !data().isTutorialDone()) return false;
    mails.setPopUp(false);
    std::shared_ptr<SysMailData> shown;
    // The loop runs over a copy, so that marking a letter as read cannot disturb it.
    for (const std::shared_ptr<SysMailData>& mail : std::vector(mails.getSysMailDatas())) {
        if (!mail->getisPopUp() || mail->getisRead()) continue;
        // Of three unread letters that ask to pop up, the first is opened and the other two are
        // marked as read without being shown.
        if (shown) {
            mails.markSysMailRead(mail->getID());
        } else {
            shown = mail;
        }
    }
    if (!shown) return false;
    openSysMailShowDialog(shown);
    updateSubscripts();
    return true;
}

// The three errands that concern other players end in the same dialog; a value not named here does
// nothing.
void CampUI::resumeErrand(int errand) {
    if (errand == kVisit || errand == kComparison || errand == kRevenge) {
        openFriendsDialog();
    } else if (errand == kMapFinished) {
        UIHelper::screenshot();
        toWorldMapImpl();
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

void CampUI::startUnion() {
    if (!checkOpeningLevel(ParamsConfig::alia_start_lv, "str_toast_alliance_openlv")) return;
    // An alliance id of 0 leads to the dialog about the advantages, any other to the union itself.
    data().getUserAccount().getAlliaID() != 0 ? openUnionDiag() : openUnionAdvantageDiag();
}

void CampUI::startCrusade() {
    if (data().getLevel() < ParamsConfig::wboss_start_lv) return;
    CrusadeManager& crusade = CrusadeManager::SharedManager();
    // The dialog opens at once when the data have been synchronised and are still current.
    // Otherwise a request goes out first, with kOpen as its purpose.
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
    // While either request is open, a further tap is ignored, so that the two replies belong to
    // the same pair.
    if (m_ranking.isOpen() || m_rivals.isOpen()) return;
    Json::Value body;
    body[SPara::kRefresh] = false;
    m_ranking = request(Requests::kListRanking, Json::Value(), &CampUI::pvpRankInfoNetCallback);
    m_rivals = request(Requests::kListRivals, body, &CampUI::pvpChallengeInfoNetCallback);
    if (!isArenaLesson()) return;
    // In the lesson the player is being led to this dialog, so a request that fails is repeated
    // instead of leaving the lesson stuck.
    Tutorial::repeatOnFailure(m_ranking);
    Tutorial::repeatOnFailure(m_rivals);
}

void CampUI::pvpRankInfoNetCallback(NetResponse* reply) {
    PvPRankListData::getInstance().fromJson(reply->json);
    openPvpDiagWhenComplete();
}

void CampUI::pvpChallengeInfoNetCallback(NetResponse* reply) {
    PvpChallengeData::getInstance().fromJson(reply->json);
    openPvpDiagWhenComplete();
}

void CampUI::openPvpDiagWhenComplete() {
    // Both callbacks come here after storing their data. The first finds the other request without
    // its result of 0 and returns; the second opens the dialog. If one of them fails, the dialog
    // stays closed.
    if (m_ranking.getResult() != 0 || m_rivals.getResult() != 0) return;
    if (isArenaLesson()) Tutorial::succeededAndLeaving();  // it goes on when the dialog is there
    openPvpDiag();
}

// --- Leaving ---

void CampUI::backToMyCampCallback() {
    // This camp keeps its owner's data until it has gone; the next one must not find them.
    data().clearVisibleFriendData();
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}

// --- Touches ---

bool CampUI::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // By refusing the touch, a hidden HUD lets CampLayer::ccTouchBegan pass it on to the
    // foreground.
    if (!isVisible()) return false;
    m_showsArrow = false;  // the guide ends by itself with this touch
    return HudLayer::ccTouchBegan(touch, event);
}
