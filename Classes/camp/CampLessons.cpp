/*
 * Answers the tutorial's events by scrolling to a building or marking a HUD button, and has a new
 * button's icon fly in after a level is gained. Control meets in onDialogClose, which runs when a
 * dialog closes and also on arrival, and which starts a waiting icon flight or resumes the
 * tutorial. Scrolls and flights work in two halves: the first holds the touches, and the callback
 * at the end releases them and resumes the tutorial.
 */
#include "Classes/camp/CampLessons.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "Classes/camp/CampUI.h"
#include "Classes/camp/IconOpenEffect.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"
#include "guidance/TutorialManager.h"

struct CampLessons::Way {
    const char* event;
    CampBuilding::CampBuildingType building;
    bool byBlock;  ///< else by its whole widget
};

namespace {

// These rows must outlive the listeners: the lambdas in listenToTutorial capture references to
// them, and m_way points at one.
constexpr CampLessons::Way kWays[] = {
    {MyProtocal::TutoMsg_Camp_Barrack, CampBuilding::kBarracks, true},
    {MyProtocal::TutoMsg_Camp_ForgeBuilding, CampBuilding::kForge, true},
    {MyProtocal::TutoMsg_Camp_HallBuilding, CampBuilding::kTownCenter, true},
    {MyProtocal::TutoMsg_Camp_StoreBuilding, CampBuilding::kShop, false},
    {MyProtocal::TutoMsg_Camp_LabBuilding, CampBuilding::kUnitlab, false},
    {MyProtocal::TutoMsg_Camp_LeagueBuilding, CampBuilding::kUnion, false},
    {MyProtocal::TutoMsg_Camp_WallBuilding, CampBuilding::kGate, false},
    {MyProtocal::TutoMsg_Camp_MysteryBuilding, CampBuilding::kTestTower, false},
};

constexpr float kScrollSeconds = 0.5f;
constexpr int kEffectZ = 10;
constexpr int kMapLevel = 4;
constexpr int kArenaLevel = 7;
constexpr int kUnionLevel = 9;
constexpr int kMysteryLevel = 12;

int playerLevel() {
    return DataManager::SharedManager().getLevel();
}

/// Whether the HUD is about to open the friends or the world map, from where the player has come.
bool isErrandDue() {
    // The entry is just read here; CampUI::initAfterEnterCampScene takes it off the board.
    return SharedMapManager::sharedManager().getValue(MyProtocal::kBackCampType, 0).value<int>() !=
           CampUI::kNothing;
}

bool takeIconFlag() {
    // Reading removes the flag, so it leads to one flight. CampUI::onEnter looks at the same flag
    // without removing it.
    return SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kShowIconOpenEffect);
}

}  // namespace

bool CampLessons::init(CampLayer* camp) {
    m_camp = camp;
    // In a friend's camp neither listeners nor updates are set up, so m_hasArrived stays false and
    // no lesson starts.
    if (camp->getCampForeground()->getIsVisitFriend()) return true;
    listenToTutorial();
    camp->listen(MyProtocal::kHeroUpgrade, {this, &CampLessons::onHeroUpgrade});
    camp->listen(MyProtocal::Msg_DialogClose, {this, &CampLessons::onDialogClose});
    scheduleUpdate();
    return true;
}

void CampLessons::update(float /*seconds*/) {
    // Until the first arrival this waits for the camp's scene to become the current one;
    // afterwards the scene is not asked again.
    if (!m_hasArrived && CampScene::current() != m_camp->getParent()) return;
    const bool isFirstFrame = !std::exchange(m_hasArrived, true);
    const bool begins = Tutorial::host(m_camp);
    if (begins) m_resumePending = true;
    // The HUD follows an errand later in this frame; then the lesson waits for the end of that.
    if ((isFirstFrame || begins) && !isErrandDue()) onDialogClose();
}

void CampLessons::onExit() {
    // A scroll or flight that is cut short by leaving does not reach its callback, so its hold is
    // given up here.
    m_touches.release();
    Node::onExit();
}

void CampLessons::onDialogClose() {
    const bool hasLesson = playerLevel() == kUnionLevel || playerLevel() == kMysteryLevel ||
                           Tutorial::isAt({&TutorialCheckPoint::league});
    // Leaving here changes nothing: the icon flag stays on the board, and m_iconLevel and
    // m_resumePending are kept for the next dialog that closes. The flag must therefore be taken
    // after this test.
    if (!m_hasArrived || m_camp->existDialog() || Herald::instance().hasLevel()) return;
    if (takeIconFlag()) m_iconLevel = playerLevel();
    if (m_iconLevel) {
        m_resumePending = false;  // the end of the icon's flight resumes by itself
        showNewIconOpenEffect(*std::exchange(m_iconLevel, std::nullopt));
    }
    // The exchange stands first so that the pending mark is cleared even when hasLesson alone
    // would be enough.
    if (std::exchange(m_resumePending, false) || hasLesson) Tutorial::resume();
}

// --- Pointing ---

void CampLessons::listenToTutorial() {
    for (const Way& way : kWays)
        m_camp->listen(way.event, [this, &way] { leadTo(way); });

    m_camp->listen(MyProtocal::TutoMsg_Camp_PvpBtn, {this, &CampLessons::initPvpBtnTutoData});
    m_camp->listen(MyProtocal::TutoMsg_Camp_MapBtn, {this, &CampLessons::initMapBtnTutoData});
    m_camp->listen(MyProtocal::TutoMsg_Camp_BagBtn, {this, &CampLessons::initBagBtnTutoData});
    m_camp->listen(MyProtocal::TutoMsg_Camp_TaskBtn, {this, &CampLessons::onInitTaskBtnTutoData});
    m_camp->listen(MyProtocal::TutoMsg_Camp_Recharge, {this, &CampLessons::onInitRechargeTutoData});
    m_camp->listen(TutorialManager::kOpenTasksDialog, {m_camp->getCampUI(), &CampUI::startTasks});
}

void CampLessons::leadTo(const Way& way) {
    m_way = &way;
    // The time must stay above zero: goToBuilding calls nobody after an immediate jump, and the
    // hold and the pause below are undone in pointAtBuilding.
    m_camp->goToBuilding(way.building, kScrollSeconds, {this, &CampLessons::pointAtBuilding});
    m_touches.hold();
    Tutorial::pause();
}

void CampLessons::pointAtBuilding() {
    CampForeground* foreground = m_camp->getCampForeground();
    const CampBuilding* building = foreground->getCampBuilding(m_way->building);
    const engine::Rect area = m_way->byBlock ? building->getBlockRect() : building->getTouchRect();
    engine::Layer* touchLayer = foreground;
    if (m_way->building == CampBuilding::kBarracks) touchLayer = m_camp;
    // The area is in the foreground's coordinates and becomes a place on the screen here. That has
    // to wait for the end of the scroll, because the foreground moves with the landscape.
    Tutorial::pointAt(foreground->nodeToWorld().apply(area), touchLayer);
    Tutorial::resume();
    m_touches.release();
}

void CampLessons::pointAtButton(engine::Node* button) {
    CampUI* hud = m_camp->getCampUI();
    hud->getMainUI()->showMoreRB_NoAction();  // the player may have folded it away
    Tutorial::pointAt(button, hud);
}

void CampLessons::initPvpBtnTutoData() {
    pointAtButton(m_camp->getCampUI()->getPvpBtn());
}

void CampLessons::initMapBtnTutoData() {
    pointAtButton(m_camp->getCampUI()->getMapBtn());
}

void CampLessons::initBagBtnTutoData() {
    pointAtButton(m_camp->getCampUI()->getBagBtn());
}

void CampLessons::onInitTaskBtnTutoData() {
    pointAtButton(m_camp->getCampUI()->getTaskBtn());
}

void CampLessons::onInitRechargeTutoData() {
    ResourcesUI* bar = m_camp->getCampUI()->getMainUI()->getHeadUI();
    Tutorial::pointAt(bar->getZeusWidget(), bar);
}

// --- New buttons ---

void CampLessons::onHeroUpgrade() {
    // Reaching level 4 or 7 just notes the level, and the buttons keep their look until the icon
    // has landed. A jump from 3 to 5 notes nothing, so the buttons are refreshed at once, unless
    // an earlier icon is still waiting; its arrival refreshes them too.
    if (playerLevel() == kMapLevel || playerLevel() == kArenaLevel) {
        m_iconLevel = playerLevel();
    } else if (!m_iconLevel) {
        m_camp->getCampUI()->updateClosedButtons();  // he may have jumped over one of those levels
    }
}

void CampLessons::showNewIconOpenEffect(int level) {
    // He has risen further before he came home.
    if (level != kMapLevel && level != kArenaLevel) return onIconArrived();

    CampUI* hud = m_camp->getCampUI();
    const bool isMap = level == kMapLevel;
    const engine::Node* button = isMap ? hud->getMapBtn() : hud->getPvpBtn();
    m_touches.hold();
    hud->stopClickBtnGuide();
    m_camp->addChild(IconOpenEffect::create(isMap ? image_camp_map : image_camp_pvp, button->getPosition(),
                                            {this, &CampLessons::onIconArrived}),
                     kEffectZ);
}

// Besides ending the hold, this is the resume that onDialogClose relies on when it clears
// m_resumePending before a flight.
void CampLessons::onIconArrived() {
    m_touches.release();
    m_camp->getCampUI()->updateClosedButtons();
    Tutorial::resume();
}
