/*
 * Offers the classes of the player's hero in a horizontal grid and turns a tap into a recruit. A
 * tap passes three checks in turn: the class is open, it has a recruiting row, and its population
 * fits; only then does the dialog receive it. A locked class gets a toast with what it needs. A
 * lack of room leads to an offer of more, whose request goes out through the camp's head UI.
 */
#include "Classes/camp/barracks/WarriorsCostGrid.h"

#include "assets/catalogue.h"
#include "Classes/camp/barracks/RecruitDialog.h"
#include "Classes/camp/CampUI.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr char kCellLayout[] = "warrior_cost";

DataManager& player() {
    return DataManager::SharedManager();
}

// Gives both the building level that opens the class and the hero level that this building level
// calls for. Each is raised by 1 for display, so a configured 4 reads as 5.
std::string whyLocked(const ClassType* type) {
    const BarrackConfig& barracks = *BarrackConfig::sharedConfigs();
    const int hero = player().getUserAccount().getHerotype();
    const int level = barracks.getBarrackLvByClassType(hero, type);
    return HString::format("%s, %s", LOC_STR("str_uncivilized"),
                           HString::format(LOC_STR("str_need_building_level"), level + 1,
                                           barracks.getHeroLvByBuildingLv(hero, level) + 1));
}

}  // namespace

bool WarriorCost::init() {
    UnitCell::init(kCellLayout);
    setBackground("cost_back", image_ui_num_board);
    addPicture("coin", image_ui_item_101);
    m_price = addNumber("price", 24);
    return true;
}

void WarriorCost::setData(ClassType* type) {
    const RecruitLevelConfig* row = player().getRecruitLevelConfig(type);
    const bool isOpen = OwnArmy::isOpen(type);
    showUnit(type, !isOpen);
    // A locked class shows no price board even when it has a row, and an open one without a row
    // has no price to show.
    widget("cost_back")->setVisible(isOpen && row);
    if (row) m_price->setNumber(row->recruitCoin);
}

bool WarriorsCostGrid::init(RecruitDialog* dialog, engine::Size viewSize) {
    if (!ListOf::init(viewSize, {.layout = kCellLayout, .pitch = 1.1f, .horizontal = true})) return false;
    m_dialog = dialog;
    setOnTap({this, &WarriorsCostGrid::choose});
    setData(OwnArmy::classes());
    return true;
}

void WarriorsCostGrid::choose(ClassType* const& type) {
    if (!OwnArmy::isOpen(type)) return ToastBox::show(whyLocked(type));
    const RecruitLevelConfig* row = player().getRecruitLevelConfig(type);
    // Without a row the population it needs is unknown, so the tap does nothing.
    if (!row) return;
    // An exact fit is allowed: 3 into a room of 3 recruits, 4 into 3 brings the offer.
    if (row->population > RecruitDialog::getRemainingPopulation()) return offerMoreRoom();
    m_dialog->recruitUnit(type);
}

void WarriorsCostGrid::offerMoreRoom() {
    const auto& steps = BuyExtendedConfig::sharedConfigs()->getPopuSteps();
    // The level reached is also the index of the next step: at level 2, steps[2] is offered.
    const auto next = static_cast<std::size_t>(player().getArmyData().getExpPopuLevel());
    // The size is tested first so that steps[next] is not read past the end. With three steps,
    // level 3 means that none is left, and the player gets the plain message, as when the level is
    // too low for the next step.
    if (next >= steps.size() || player().getLevel() < steps[next].lv)
        return MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_too_many_population"));
    DialogUtils::confirmToPurchase(
        0, 0, steps[next].price, HString::format(LOC_STR("str_add_popu_tip"), steps[next].popu),
        CallObj(this, &WarriorsCostGrid::requestAddPopu).askedBy({this, &WarriorsCostGrid::offerMoreRoom}));
}

void WarriorsCostGrid::requestAddPopu(int payKind, void* count) {
    // The cast gives null when no CampUI is found, and then nothing is sent.
    if (const auto* camp = dynamic_cast<CampUI*>(findCampUI()))
        camp->getMainUI()->getHeadUI()->requestAddPopu(payKind, count);
}
