/*
 * Builds a dialog of three tabbed pages, keeps the number on its first tab up to date and lets the
 * tutorial point at its buttons. init() adds the pages and then subscribes to the tutorial's
 * messages. Each message leads to one small handler, which points at a button in a row of
 * technologies, at the confirmation or at the close button. The row is looked up when the message
 * arrives, so no row is stored here.
 */
#include "Classes/camp/ui/army/TownCenterDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/TownCenterStateLayer.h"
#include "Classes/camp/ui/army/TownCenterStatLayer.h"
#include "Classes/camp/ui/army/TownCenterTechnologyLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

using engine::make;

void openTownCenterDiag() {
    openDialog<TownCenterDiag>();
}

bool TownCenterDiag::init() {
    if (!TabbedDialog::init("ui_twoncenter.json")) return false;
    // Kept, unlike the other two pages, because pointAtRow() looks up its rows. Being added first
    // it has index 0, which the badge and the first activated tab rely on.
    m_technologies = addPage(image_tab_camp_general, "str_camp_general", make<TownCenterTechnologyLayer>());
    addPage(image_tab_stat, "str_forces_state", make<TownCenterStatLayer>());
    addPage(image_tab_vip, "str_status", make<TownCenterStateLayer>());
    getTab()->setActivatedIndex(0);

    listenToTutorial();
    return true;
}

void TownCenterDiag::updateTechSubscriptCount() {
    setBadge(0, DataManager::SharedManager().userTechBadge);
}

// --- The tutorial ---

void TownCenterDiag::toNormal() {
    TabbedDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::armament_research, &TutorialCheckPoint::armament_research_boost,
                        &TutorialCheckPoint::upgrade_research});
}

void TownCenterDiag::listenToTutorial() {
    listen(MyProtocal::TutoMsg_Camp_HallResearchBtn,
           {this, &TownCenterDiag::initArmamentResearchBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_HallResearchConfirm,
           {this, &TownCenterDiag::initArmamentConfirmTutoData});
    listen(MyProtocal::TutoMsg_Camp_HallResearchBoost, {this, &TownCenterDiag::initArmamentBoostBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_ResearchTrain, {this, &TownCenterDiag::initTrainingBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_ResearchTrainConfirm,
           {this, &TownCenterDiag::initTrainingConfirmTutoData});
    listen(MyProtocal::TutoMsg_Camp_ResearchTrainBoost,
           {this, &TownCenterDiag::initTrainingBoostBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseHall, {this, &TownCenterDiag::initCloseDialogdTutoData});
}

void TownCenterDiag::pointAtRow(unsigned index, RowButton button) {
    // A null row is passed over, and the tutorial then points at nothing. `button` points to a
    // getter of StudyRow, so that this one method serves both the study button and the boost
    // button.
    if (const StudyRow* row = m_technologies->getTechList()->viewAt(index))
        Tutorial::pointAt((row->*button)());
}

void TownCenterDiag::initArmamentResearchBtnTutoData() {
    pointAtRow(0, &StudyRow::getStudyBtn);
}

void TownCenterDiag::initArmamentConfirmTutoData() {
    Tutorial::pointAtConfirmation();
}

void TownCenterDiag::initArmamentBoostBtnTutoData() {
    pointAtRow(0, &StudyRow::getBoostBtn);
}

void TownCenterDiag::initTrainingBtnTutoData() {
    // The tutorial relies on the order of the list: its armament steps use row 0, its training
    // steps row 1.
    pointAtRow(1, &StudyRow::getStudyBtn);
}

void TownCenterDiag::initTrainingConfirmTutoData() {
    Tutorial::pointAtConfirmation();
}

void TownCenterDiag::initTrainingBoostBtnTutoData() {
    pointAtRow(1, &StudyRow::getBoostBtn);
}

void TownCenterDiag::initCloseDialogdTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
