/*
 * Leads the player from a chosen task to the first thing to tap in the camp. The task type decides
 * between two ways: a building is scrolled to, with touches held until the arrival callback points
 * at it, while a button or the avatar is pointed at directly. What cannot be done, such as wearing
 * equipment without having any, ends the guidance with a message, and an unknown task ends it
 * silently. As the guidance can stop during the scrolling, the callbacks ask for its state anew.
 */
#include "Classes/camp/CampGuide.h"

#include "Classes/camp/buildings/CampUpgradeLayer.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "guidance/TaskGuideLayer.h"

#include <array>

namespace {

constexpr float kNear = 0.5f;  // seconds of scrolling
constexpr float kFar = 1;
constexpr float kArrowRise = 60;
constexpr float kGateArrowShare = 0.7f;

/// By the guidance's additional value.
constexpr std::array kStudied{CampBuilding::kShop,       CampBuilding::kBarracks, CampBuilding::kUnitlab,
                              CampBuilding::kTownCenter, CampBuilding::kGate,     CampBuilding::kMine};

TaskGuideManager& guidance() {
    return TaskGuideManager::SharedManager();
}

void giveUp(const char* reasonKey) {
    // The message goes first, so the player learns why the guidance ends.
    ToastBox::show(LOC_STR(reasonKey));
    guidance().stopGuidance();
}

/// The way ends with a tap in the area, also when no screen opens there.
void showArrow(TaskGuideLayer& guide, engine::Point place, const engine::Rect& area) {
    guide.setEndCallbackO(&guidance(), &TaskGuideManager::stopGuidance);
    guide.showGuide(place, area, TaskGuideLayer::kArrow);
}

}  // namespace

bool CampGuide::init(CampLayer* camp) {
    m_camp = camp;
    camp->listen(TaskGuideManager::kShowTaskGuide, {this, &CampGuide::showTaskGuide});
    return true;
}

void CampGuide::onExit() {
    // Leaving in the middle of a scroll may mean that no arrival callback comes to release the
    // touches.
    m_touches.release();
    Node::onExit();
}

void CampGuide::showTaskGuide() {
    const DataManager& data = DataManager::SharedManager();
    CampUI* hud = m_camp->getCampUI();
    switch (guidance().getTaskType()) {
        case TaskKind::Recruit:
            return showGoToBuildingGuide(CampBuilding::kBarracks, kNear);
        case TaskKind::UpgradeUnit:
            return showGoToBuildingGuide(CampBuilding::kUnitlab, kNear);
        case TaskKind::Forge:
            return showGoToBuildingGuide(CampBuilding::kForge, kNear);
        case TaskKind::EmptyMine:
            return showGoToBuildingGuide(CampBuilding::kMine, kFar);
        case TaskKind::JoinUnion:
            return showGoToBuildingGuide(CampBuilding::kUnion, kFar);
        case TaskKind::Study:
            // A negative value turns into a huge one in the cast, so the single comparison keeps
            // out both ends. Value 2 leads to the unit lab; from 6 on there is no entry.
            if (const auto index = static_cast<std::size_t>(guidance().getAdditionalVar());
                index < kStudied.size())
                showGoToBuildingGuide(kStudied[index], kNear);
            return;
        // Setting a totem needs a totem first; after that check the way is the same as for the
        // guard, to the gate.
        case TaskKind::SetTotem:
            if (data.getFinanceData().getAllTotems()->empty()) return giveUp("str_toast_no_totem");
            [[fallthrough]];
        case TaskKind::SetGuard:
            return scrollTo(CampBuilding::kGate, kFar, &CampGuide::showDefenceLayout);
        // Helping needs a verified friend. With one, the way goes on through the friends button,
        // as for the two tasks below.
        case TaskKind::Help:
            if (data.getFriendsData().getVerified().empty()) return giveUp("str_toast_no_friend");
            [[fallthrough]];
        case TaskKind::HaveFriends:
        case TaskKind::InviteFriend:
            return showTouchBtnGuide(hud->getFriendsBtn(), TaskGuideManager::kLeadsOn);
        case TaskKind::Wear:
            if (data.getFinanceData().getAllEquips()->empty()) return giveUp("str_toast_no_available_equip");
            return showTouchBtnGuide(hud->getBagBtn(), TaskGuideManager::kArrives);
        case TaskKind::HoldItems:
            return showTouchBtnGuide(hud->getMapBtn(), TaskGuideManager::kArrives);
        case TaskKind::WinInArena:
            return showTouchBtnGuide(hud->getPvpBtn(), TaskGuideManager::kArrives);
        case TaskKind::SetMotto:
            return showTouchAvatarGuide();
        default:
            return guidance().stopGuidance();
    }
}

void CampGuide::scrollTo(CampBuilding::CampBuildingType type, float seconds, void (CampGuide::*onArrival)()) {
    // Whatever is passed as onArrival must release the touches itself, as both callbacks here do
    // in their first line.
    m_camp->goToBuilding(type, seconds, {this, onArrival});
    m_touches.hold();  // a drag would leave the arrow beside the building
}

void CampGuide::showGoToBuildingGuide(CampBuilding::CampBuildingType type, float seconds) {
    // Kept in a member because the arrival callback takes no arguments. It is used there without a
    // check, so the type has to be one that getCampBuilding finds.
    m_destination = m_camp->getCampForeground()->getCampBuilding(type);
    scrollTo(type, seconds, &CampGuide::showTouchBuildingGuide);
}

void CampGuide::showTouchBuildingGuide() {
    // Released before the checks, so that an early return cannot leave the camp deaf to drags.
    m_touches.release();
    TaskGuideLayer* guide = guidance().getGuideLayer();
    if (!guide || !guidance().isGuiding()) return;
    // A study starts at the building's upgrade badge and not at the building; without a badge,
    // pointAt receives null.
    if (guidance().getTaskType() == TaskKind::Study) {
        CampUpgradeLayer* badge = m_destination->getUpgradeLayer();
        return guidance().pointAt(badge ? badge->getUpgradeWidget() : nullptr, TaskGuideManager::kArrives);
    }
    const engine::Rect area = worldRectOf(*m_destination->getWidgetLayout());
    // The arrow is set 60 above the middle of the building, while the whole building takes the
    // tap.
    showArrow(*guide, {area.midX(), area.midY() + kArrowRise}, area);
}

void CampGuide::showDefenceLayout() {
    m_touches.release();
    TaskGuideLayer* guide = guidance().getGuideLayer();
    if (!guide || !guidance().isGuiding()) return;
    const engine::Rect area = worldRectOf(*m_camp->getCampForeground()->widget("gate"));
    // The arrow's x is a share of the right edge's coordinate and not of the width: an edge at 900
    // puts it at 630.
    showArrow(*guide, {area.maxX() * kGateArrowShare, area.midY()}, area);
}

void CampGuide::showTouchBtnGuide(engine::Node* button, TaskGuideManager::Arrival arrival) {
    // Called before pointAt, so that the row of buttons is already in its final state when the
    // button is pointed at.
    m_camp->getCampUI()->getMainUI()->showMoreRB_NoAction();
    guidance().pointAt(button, arrival);
}

void CampGuide::showTouchAvatarGuide() {
    ResourcesUI* bar = m_camp->getCampUI()->getMainUI()->getHeadUI();
    guidance().pointAt(bar->getAvatarWidget(), TaskGuideManager::kLeadsOn);
}
