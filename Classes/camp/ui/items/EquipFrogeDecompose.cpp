/*
 * Assembles the workshop from three pages and connects them to the tabs, the badges and the
 * tutorial. Choosing a tab runs a callback that brings its page up to date; two of the three first
 * pass a level check that may send the player back to forging. For the tutorial, each message is
 * tied to a method that points at the control for that step, mostly by asking the page that owns
 * it.
 */
#include "Classes/camp/ui/items/EquipFrogeDecompose.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/EquipDecomposeLayer.h"
#include "Classes/camp/ui/items/EquipForgeLayer.h"
#include "Classes/camp/ui/items/EquipStrengthenLayer.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

void openEquipFrogeDecompose() {
    openDialog<EquipFrogeDecompose>();
}

bool EquipFrogeDecompose::init() {
    if (!TabbedDialog::init("ui_forge_decompose.json")) return false;
    // The pages are added in the order of the Tab values, which later serve as indices for the
    // tabs, the badges and the tutorial's tab button. Another order here would make these point at
    // the wrong tab.
    m_forge = addPage(image_ui_equip_forge_btn, "str_equip_forge", EquipForgeLayer::create(),
                      {this, &EquipFrogeDecompose::equipForgeCallback});
    m_strengthen =
        addPage(image_ui_strengthen_btn, "str_equipment_strengthen", EquipStrengthenLayer::create(),
                {this, &EquipFrogeDecompose::equipStrengthenCallback});
    m_decompose = addPage(image_ui_equip_decompose_btn, "str_decompose_equip", EquipDecomposeLayer::create(),
                          {this, &EquipFrogeDecompose::equipDecomoseCallback});
    // Comes last, when the page pointers used by the tab callbacks are all set.
    getTab()->setActivatedIndex(kForge);

    listenToTutorial();
    return true;
}

// --- Tabs ---

void EquipFrogeDecompose::equipForgeCallback() {
    // Coming back to the tab shows the list again, not the recipe that was open.
    m_forge->closeRecipe();
}

void EquipFrogeDecompose::equipStrengthenCallback() {
    if (passLevelGate()) m_strengthen->updata();
}

void EquipFrogeDecompose::equipDecomoseCallback() {
    if (passLevelGate()) m_decompose->open();
}

// Guards strengthening and taking apart with one and the same level.
bool EquipFrogeDecompose::passLevelGate() {
    if (checkOpeningLevel(ParamsConfig::strengthen_open_lv, "str_toast_strengthen_openlv")) return true;
    // The tab has already changed when its callback runs, so it is set back here. The false keeps
    // the caller from filling the page.
    getTab()->setActivatedIndex(kForge);
    return false;
}

void EquipFrogeDecompose::refresh() {
    // Taking apart has no badge, so only two tabs are set.
    const TodoBadges& todo = DataManager::SharedManager();
    setBadge(kForge, todo.forgeBadge);
    setBadge(kStrengthen, todo.strengthenBadge);
}

// --- The tutorial ---

void EquipFrogeDecompose::toNormal() {
    TabbedDialog::toNormal();
    // The three lessons that are played inside this dialog.
    Tutorial::resumeAt(
        {&TutorialCheckPoint::forge_equip, &TutorialCheckPoint::infuse, &TutorialCheckPoint::strengthen});
}

void EquipFrogeDecompose::listenToTutorial() {
    using Self = EquipFrogeDecompose;
    listen(MyProtocal::TutoMsg_Camp_SelectForgeListItem, {this, &Self::initSelectForgeListItemTutoData});
    listen(MyProtocal::TutoMsg_Camp_ForgeBtn, {this, &Self::initForgeBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_ForgeConfirm, {this, &Self::initForgeConfirmTutoData});
    // Shares the handler of the forge question, since pointing at a confirmation needs nothing
    // from either page.
    listen(MyProtocal::TutoMsg_Camp_ConfirmStrengthen, {this, &Self::initForgeConfirmTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickStrengthenTab, {this, &Self::initStrengthenTabTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickStrengthenWeaponItem, {this, &Self::initSelectWeaponItemTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickInfuseMaterial, {this, &Self::initSelectMaterialItemTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickInfuseBtn, {this, &Self::initClickInfuseBtnTutoData});
    // Feeding and strengthening use the same button of the page, which only changes its text, so
    // one handler serves both messages.
    listen(MyProtocal::TutoMsg_Camp_ClickStrengthenBtn, {this, &Self::initClickInfuseBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseForge, {this, &Self::initForgeCloseTutoData});
}

void EquipFrogeDecompose::initSelectForgeListItemTutoData() {
    m_forge->pointAtFirstRecipe();
}

void EquipFrogeDecompose::initForgeBtnTutoData() {
    Tutorial::pointAt(m_forge->getForgeBtn());
}

void EquipFrogeDecompose::initForgeConfirmTutoData() {
    Tutorial::pointAtConfirmation();
}

void EquipFrogeDecompose::initStrengthenTabTutoData() {
    Tutorial::pointAt(getTab()->getTabBtns()[kStrengthen], getTab());
}

void EquipFrogeDecompose::initSelectWeaponItemTutoData() {
    m_strengthen->pointAtWeapon();
}

void EquipFrogeDecompose::initSelectMaterialItemTutoData() {
    m_strengthen->pointAtFirstMaterial();
}

void EquipFrogeDecompose::initClickInfuseBtnTutoData() {
    Tutorial::pointAt(m_strengthen->getStrengthenBtn());
}

void EquipFrogeDecompose::initForgeCloseTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
