/*
 * Opens the totem dialog and lets the tutorial lead the player through it. init() loads the layout
 * and puts a TotemLayer in it, which m_page keeps. Three tutorial messages are then answered by
 * pointing at the first item, the load button or the close button.
 */
#include "Classes/camp/ui/items/TotemDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/TotemLayer.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

void openTotemDialog() {
    openDialog<TotemDialog>();
}

bool TotemDialog::init() {
    if (!CloseButtonDialog::init("ui_totem.json", "str_totem")) return false;
    setBackground("totem_layer", image_ui_board_background_deep, {30, 30, 2, 2});
    m_page = put("totem_layer", engine::make<TotemLayer>());

    // Two of these handlers go through m_page, so the page is put in place before they are
    // registered.
    listen(MyProtocal::TutoMsg_War_SelectTotemItem, {this, &TotemDialog::initSelectTotemItemTutoData});
    listen(MyProtocal::TutoMsg_War_ClickLoadTotemBtn, {this, &TotemDialog::initClickLoadBtnsTutoData});
    listen(MyProtocal::TutoMsg_War_CloseTotemDialog, {this, &TotemDialog::initCloseDialogTutoData});
    return true;
}

// --- The tutorial ---

void TotemDialog::toNormal() {
    CloseButtonDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::set_totem});
}

void TotemDialog::initSelectTotemItemTutoData() {
    m_page->pointAtFirstItem();
}

void TotemDialog::initClickLoadBtnsTutoData() {
    Tutorial::pointAt(m_page->getLoadBtn());
}

void TotemDialog::initCloseDialogTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
