/*
 * Builds a dialog of four tabbed pages and ties tab badges and the tutorial to it. init() adds the
 * pages in the order of the Page enum, opens the first and then subscribes to the tutorial's
 * messages. Their handlers point at controls of the upgrade page, at the confirmation or at the
 * close button. refresh() carries the counts of waiting work from DataManager to the tabs.
 */
#include "Classes/camp/ui/army/UnitlabDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/UnitlabSkillLayer.h"
#include "Classes/camp/ui/army/UnitlabTechLayer.h"
#include "Classes/camp/ui/army/UnitlabUpgradeLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

using engine::make;

namespace {

/// Moving soldiers is only announced.
class UnitlabLaboratoryLayer : public MyWidgetLayer {
public:
    bool init() {
        setRootLayout("unitlab_transfer");
        addText("notice", LOC_STR("str_so_stay_tuned"), 24, Align::Center);
        return true;
    }
};

}  // namespace

void openUnitlabDialog() {
    openDialog<UnitlabDialog>();
}

bool UnitlabDialog::init() {
    if (!TabbedDialog::init("ui_depot.json")) return false;
    // The order of the addPage() calls must match the Page enum, whose values choose the tab to
    // open and the tabs for the badges. A page put in between would shift the badges to other
    // tabs. This page is kept because the tutorial's handlers ask it for its controls.
    m_upgrades = addPage(image_tab_upgrade, "str_unit_upgrade", make<UnitlabUpgradeLayer>());
    auto* skills = make<UnitlabSkillLayer>();
    // This page also passes a callback, which refreshes its skills and puts the focus back on the
    // first one.
    addPage(image_tab_upgrade_spell, "str_skills_upgrading", skills, {skills, &UnitlabSkillLayer::showAnew});
    addPage(image_ui_soldier_tech, "str_unit_tech", make<UnitlabTechLayer>());
    addPage(image_armys_transfer, "str_arms_transfer", make<UnitlabLaboratoryLayer>());
    getTab()->setActivatedIndex(kUpgradePage);

    // Follows the creation of the pages, since the handlers use m_upgrades without a check.
    listenToTutorial();
    return true;
}

void UnitlabDialog::refresh() {
    const TodoBadges& todo = DataManager::SharedManager();
    // The transfer page gets no badge, as it holds nothing but a notice.
    setBadge(kUpgradePage, todo.unitUpgradeBadge);
    setBadge(kSkillPage, todo.skillUpgradeBadge);
    setBadge(kTechPage, todo.armTechBadge);
}

// --- The tutorial ---

void UnitlabDialog::toNormal() {
    TabbedDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::upgrade_soldier, &TutorialCheckPoint::upgrade_soldier_boost});
}

void UnitlabDialog::listenToTutorial() {
    listen(MyProtocal::TutoMsg_Camp_SelectUpgSoldier, {this, &UnitlabDialog::initSelectUpgSoldierTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickUpgSoldierBtn, {this, &UnitlabDialog::initUpgradeBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_UpgSoldierConfirm, {this, &UnitlabDialog::initUpgSoldierConfirmTutoData});
    listen(MyProtocal::TutoMsg_Camp_UpgradeSoldierBoost, {this, &UnitlabDialog::initUpgradeBoostBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseLab, {this, &UnitlabDialog::initCloseDialogTutoData});
}

void UnitlabDialog::initSelectUpgSoldierTutoData() {
    m_upgrades->pointAtFirstClass();
}

void UnitlabDialog::initUpgradeBtnTutoData() {
    // The button is asked for when the message arrives, so it is the one that the page has at that
    // moment.
    Tutorial::pointAt(m_upgrades->getInfoBtn());
}

void UnitlabDialog::initUpgSoldierConfirmTutoData() {
    Tutorial::pointAtConfirmation();
}

void UnitlabDialog::initUpgradeBoostBtnTutoData() {
    Tutorial::pointAt(m_upgrades->getSpeedUpBtn());
}

void UnitlabDialog::initCloseDialogTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
