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
#include "Classes/utils/MyProtocal.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"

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
    ToastBox::show(LOC_STR(reasonKey));
    guidance().stopGuidance();
}

}  // namespace

bool CampGuide::init(CampLayer* camp) {
    m_camp = camp;
    camp->listen(TaskGuideManager::kShowTaskGuide, {this, &CampGuide::showTaskGuide});
    camp->listen(MyProtocal::Msg_DialogClose, [this] {
        if (std::exchange(m_isOnLastScreen, false)) guidance().stopGuidance();
    });
    return true;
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
            if (const auto index = static_cast<std::size_t>(guidance().getAdditionalVar());
                index < kStudied.size())
                showGoToBuildingGuide(kStudied[index], kNear);
            return;
        case TaskKind::SetTotem:
            if (data.getFinanceData().getAllTotems()->empty()) return giveUp("str_toast_no_totem");
            [[fallthrough]];
        case TaskKind::SetGuard:
            return m_camp->goToBuilding(CampBuilding::kGate, kFar, {this, &CampGuide::showDefenceLayout});
        case TaskKind::Help:
            if (data.getFriendsData().getVerified().empty()) return giveUp("str_toast_no_friend");
            [[fallthrough]];
        case TaskKind::HaveFriends:
        case TaskKind::InviteFriend:
            return showTouchBtnGuide(hud->getFriendsBtn());
        case TaskKind::Wear:
            if (data.getFinanceData().getAllEquips()->empty()) return giveUp("str_toast_no_available_equip");
            return showTouchBtnGuide(hud->getBagBtn(), true);
        case TaskKind::HoldItems:
            showTouchBtnGuide(hud->getMapBtn());
            return endWithTouch();
        case TaskKind::WinInArena:
            return showTouchBtnGuide(hud->getPvpBtn(), true);
        case TaskKind::SetMotto:
            return showTouchAvatarGuide();
        default:
            return guidance().stopGuidance();
    }
}

void CampGuide::showGoToBuildingGuide(CampBuilding::CampBuildingType type, float seconds) {
    m_destination = m_camp->getCampForeground()->getCampBuilding(type);
    m_camp->goToBuilding(type, seconds, {this, &CampGuide::showTouchBuildingGuide});
}

void CampGuide::showTouchBuildingGuide() {
    TaskGuideLayer* guide = guidance().getGuideLayer();
    if (!guide || !guidance().isGuiding()) return;
    if (guidance().getTaskType() == TaskKind::Study) {
        CampUpgradeLayer* badge = m_destination->getUpgradeLayer();
        return guidance().pointAt(badge ? badge->getUpgradeWidget() : nullptr, TaskGuideManager::kArrives);
    }
    // Every other building opens a screen, for which the guidance stays on.
    m_destination->getBuildingType() == CampBuilding::kMine ? endWithTouch() : endWithDialog();
    const engine::Rect area = worldRectOf(*m_destination->getWidgetLayout());
    guide->showGuide({area.midX(), area.midY() + kArrowRise}, area, TaskGuideLayer::kArrow);
}

void CampGuide::showDefenceLayout() {
    TaskGuideLayer* guide = guidance().getGuideLayer();
    if (!guide || !guidance().isGuiding()) return;
    endWithTouch();  // the way ends on the wall, which is another scene
    const engine::Rect area = worldRectOf(*m_camp->getCampForeground()->widget("gate"));
    guide->showGuide({area.maxX() * kGateArrowShare, area.midY()}, area, TaskGuideLayer::kArrow);
}

void CampGuide::showTouchBtnGuide(engine::Node* button, bool opensLastScreen) {
    m_camp->getCampUI()->getMainUI()->showMoreRB_NoAction();
    guidance().pointAt(button, TaskGuideManager::kLeadsOn);
    if (opensLastScreen) endWithDialog();
}

void CampGuide::showTouchAvatarGuide() {
    ResourcesUI* bar = m_camp->getCampUI()->getMainUI()->getHeadUI();
    guidance().pointAt(bar->getAvatarWidget(), TaskGuideManager::kLeadsOn);
}

// --- The end of the way ---

void CampGuide::endWithTouch() {
    if (TaskGuideLayer* guide = guidance().getGuideLayer())
        guide->setEndCallbackO(&guidance(), &TaskGuideManager::stopGuidance);
}

void CampGuide::endWithDialog() {
    if (TaskGuideLayer* guide = guidance().getGuideLayer())
        guide->setEndCallbackO(this, &CampGuide::onLastScreen);
}
