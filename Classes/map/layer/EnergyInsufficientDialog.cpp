/*
 * Offers two ways out when energy is lacking: the list of friends, or a refill through the head
 * display of the map's HUD. Either choice closes this dialog first.
 */
#include "Classes/map/layer/EnergyInsufficientDialog.h"

#include "assets/catalogue.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/layer/MapMenu.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr engine::Color3B kButtonTextColor{43, 42, 39};

}  // namespace

void openEnergyInsufficientDialog() {
    openDialog<EnergyInsufficientDialog>();
}

bool EnergyInsufficientDialog::init() {
    if (!CloseButtonDialog::init("energy_insufficient.json")) return false;
    addText("text_field", LOC_STR("str_energy_insufficient"), 28, Align::Center);
    addChoice("left_btn", "str_go_to_friendlist", {this, &EnergyInsufficientDialog::toFriendList});
    addChoice("right_btn", "str_fill_up_now", {this, &EnergyInsufficientDialog::fillUp});
    return true;
}

// The widget's name places the button, and the label is a separate node laid over its centre,
// which is how it gets its own colour.
void EnergyInsufficientDialog::addChoice(const std::string& widget, const std::string& key, Handler handler) {
    MyLabel* label = MyLabel::createByKey(key, 20);
    label->setColor(kButtonTextColor);
    UIHelper::addNodeToCenter(addButton(widget, image_text_btn2, std::move(handler)), label);
}

void EnergyInsufficientDialog::toFriendList() {
    toFadeOut();
    openFriendsDialog();
}

void EnergyInsufficientDialog::fillUp() {
    toFadeOut();
    // The refill is reached through the open map. Without one the pointer is null, and the choice
    // merely closes the dialog.
    if (const MapLayer* map = MapLayer::_currentInstance)
        map->getMapMenu()->getMainUI()->getHeadUI()->addEnergy();
}
