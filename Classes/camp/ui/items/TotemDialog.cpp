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
    TotemLayer* page = put("totem_layer", engine::make<TotemLayer>());
    page->updateData();

    listen(MyProtocal::TutoMsg_War_SelectTotemItem, [page] { page->pointAtFirstItem(); });
    listen(MyProtocal::TutoMsg_War_ClickLoadTotemBtn, [page] { Tutorial::pointAt(page->getLoadBtn()); });
    listen(MyProtocal::TutoMsg_War_CloseTotemDialog, [this] { Tutorial::pointAt(getCloseBtn()); });
    return true;
}

void TotemDialog::toNormal() {
    CloseButtonDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::set_totem});
}
