/*
 * Puts the four pages of the bag behind tabs, keeps their badges current and answers the
 * tutorial's messages by pointing at the right control. The pages are made in `init` and kept in
 * `m_pages`, through which a single callback clears the focus on them all. The tutorial's handlers
 * reach into the equipment page, so they depend on `init` having made it.
 */
#include "Classes/camp/ui/items/DepotDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/DepotEquipLayer.h"
#include "Classes/camp/ui/items/DepotItemUIBoard.h"
#include "Classes/camp/ui/items/DepotMaterialLayer.h"
#include "Classes/camp/ui/items/DepotPropLayer.h"
#include "Classes/camp/ui/items/DepotSkillLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

void openDepotDialog() {
    openDialog<DepotDialog>();
}

// Registers the page before handing it to the tabs along with `clearFocus`, so that the callback
// already finds it in the list.
template <class Page>
Page* DepotDialog::addItemPage(const ImageData& icon, const std::string& titleKey) {
    Page* page = engine::make<Page>();
    m_pages.push_back(page);
    return addPage(icon, titleKey, page, {this, &DepotDialog::clearFocus});
}

bool DepotDialog::init() {
    if (!TabbedDialog::init("ui_depot.json")) return false;
    // The order of these four calls must match `Tab`, whose values are used as indices for the
    // active page and the badges.
    m_equipment = addItemPage<DepotEquipLayer>(image_tab_stequip, "str_equip");
    addItemPage<DepotSkillLayer>(image_tab_skill, "str_skill");
    m_props = addItemPage<DepotPropLayer>(image_tab_sprop, "str_prop_title");
    addItemPage<DepotMaterialLayer>(image_tab_material, "str_material");
    getMyTab()->setActivatedIndex(kEquipment);
    listen(MyProtocal::TutoMsg_Camp_ClickEquipItem, {this, &DepotDialog::initSelectEquipItemTutoData});
    listen(MyProtocal::TutoMsg_Camp_ClickWearEquipBtn, {this, &DepotDialog::initClickWearEquipBtnTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseBagDialog, {this, &DepotDialog::initCloseDialogdTutoData});
    return true;
}

// Goes through all pages, so it need not know which one is being left or entered.
void DepotDialog::clearFocus() {
    for (DepotPage* page : m_pages)
        page->clearFocus();
}

void DepotDialog::refresh() {
    const DataManager& player = DataManager::SharedManager();
    setBadge(kProps, static_cast<int>(player.getFinanceData().getAllGifts()->size()));
    // A mere sign that something waits, not a count: 1 or 0, whereas the badge of the props is the
    // number of gifts.
    setBadge(kSkills, player.getHeroData().hasSkillNeedEquip() ? 1 : 0);
}

// --- The tutorial ---

void DepotDialog::toNormal() {
    TabbedDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::wear_equip, &TutorialCheckPoint::wear_weapon});
}

void DepotDialog::initSelectEquipItemTutoData() {
    m_equipment->pointAtFirstItem();
}

void DepotDialog::initClickWearEquipBtnTutoData() {
    Tutorial::pointAt(m_equipment->getDepotItemUIBoard()->getLoadBtn());
}

void DepotDialog::initCloseDialogdTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
