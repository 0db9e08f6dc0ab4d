/*
 * Builds the tabbed store and routes its tab and tutorial events. The tab to open travels through
 * the shared map: the opener puts its number there, and init takes it out once the pages exist.
 * Tapping a tab clears the focus marks of the grids, and the equipment tab also asks its page to
 * fetch the stock. Three tutorial messages are answered by pointing at a weapon, the buy button
 * and the close button in this dialog.
 */
#include "Classes/camp/ui/store/StoreDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/GiftSaleLayer.h"
#include "Classes/camp/ui/store/StoreEquipLayer.h"
#include "Classes/camp/ui/store/StoreMaterialLayer.h"
#include "Classes/camp/ui/store/StorePropLayer.h"
#include "Classes/camp/ui/store/StoreSkillLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/GiftDatas.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

namespace {

/// By `StoreDialog::Tab`.
constexpr const char* kTitles[] = {"str_equip", "str_material", "str_skill", "str_prop", "str_overflow_gift"};

}  // namespace

void openStoreDialog() {
    openDialog<StoreDialog>();
}

void openStoreDialogOnTab(int tab) {
    // The number must be in the map before the dialog is made, because init reads it there.
    SharedMapManager::sharedManager().putValue(MyProtocal::kActivatedIndex, tab);
    openStoreDialog();
}

void StoreDialog::show(Tab tab) {
    openStoreDialogOnTab(tab);
}

bool StoreDialog::init() {
    if (!TabbedDialog::init("ui_store.json")) return false;
    addPages();
    listen(MyProtocal::TutoMsg_Camp_StoreWeaponItem, {this, &StoreDialog::initStoreWeaponItemTutoData});
    listen(MyProtocal::TutoMsg_Camp_StoreBuyBtn, {this, &StoreDialog::initClickBuyWeaponBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseStore, {this, &StoreDialog::initCloseDialogdTutoData});

    // Taking the value out keeps it from steering a later opening that names no tab.
    const int tab = SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kActivatedIndex);
    // The range is tested before kTitles is indexed. A valid number can still lack a page: with no
    // gift packs, tab 4 passes the range test, openPage finds no "str_overflow_gift", and the
    // equipment page opens instead.
    if (tab < 0 || tab >= std::ssize(kTitles) || !openPage(kTitles[tab])) openPage(kTitles[kEquipment]);
    return true;
}

// Each title serves both as the tab's text key and as the name by which openPage finds the page,
// so both must come from kTitles.
void StoreDialog::addPages() {
    m_equipment = addPage(image_tab_stequip, kTitles[kEquipment], StoreEquipLayer::create(),
                          {this, &StoreDialog::equipBtnCallback});
    // The only page that fills its grid at once, and so the one that finds the material to focus.
    m_materials = addPage(image_tab_material, kTitles[kMaterials], StoreMaterialLayer::create(),
                          {this, &StoreDialog::materiBtnCallback});
    m_skills = addPage(image_tab_skill, kTitles[kSkills], StoreSkillLayer::create(),
                       {this, &StoreDialog::skillBtnCallback});
    m_props = addPage(image_tab_sprop, kTitles[kProps], StorePropLayer::create(),
                      {this, &StoreDialog::propBtnCallback});
    // The gift tab is decided once, when the dialog is built; packs that arrive later don't add it
    // to an open store.
    if (!DataManager::SharedManager().getGiftDatas().getGiftDatas().empty())
        addPage(image_ui_gift_icon, kTitles[kGifts], GiftSaleLayer::create(),
                {this, &StoreDialog::giftBtnCallback});
}

// --- Tabs ---

void StoreDialog::setActiveUI() {
    // The gift page is left out, being no StorePage kept in a member. The list names its type
    // because the four pointers have different classes and only share this base.
    for (const StorePage* page :
         std::initializer_list<StorePage*>{m_equipment, m_skills, m_props, m_materials})
        page->getGrid()->clearFocusMark();
}

void StoreDialog::equipBtnCallback() {
    setActiveUI();
    // Safe to ask on each visit to the tab, since the page sends nothing while it has the stock or
    // is waiting for it.
    m_equipment->getEquipData();
}

// --- The tutorial ---

void StoreDialog::toNormal() {
    TabbedDialog::toNormal();
    // The other half of the wait for the weapon lesson is in StoreEquipLayer, which resumes it
    // when the stock arrives.
    Tutorial::resumeAt({&TutorialCheckPoint::buy_weapon});
}

void StoreDialog::initStoreWeaponItemTutoData() {
    // The slot is null until the stock is listed and a weapon stands in the first row, so the
    // lesson has to wait for the reply.
    Tutorial::pointAt(m_equipment->findWeaponSlot(), m_equipment->getGrid());
}

void StoreDialog::initClickBuyWeaponBtnTutoData() {
    Tutorial::pointAt(m_equipment->getUIBoard()->getSellBtn());
}

void StoreDialog::initCloseDialogdTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
