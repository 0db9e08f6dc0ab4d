/*
 * Looks up the configuration of a class and its stats at the player's level, and writes them as
 * seven lines of icon, caption and value. `setData` may be called again for another class, because
 * `showLine` empties the widgets before it fills them.
 */
#include "Classes/camp/ui/army/attrLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/AttackType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

/// A reach of 1.3 cells gets to the second one.
constexpr float kRangeRounding = 0.71f;

}  // namespace

bool attrLayer::init() {
    setRootLayout("unit_info");
    return true;
}

void attrLayer::setData(ClassType* type) {
    const ClassConfig* kind = BattleConfigs::sharedConfigs()->getClassConfig(type);
    const ClassLevelConfig* stats = DataManager::SharedManager().getClassLevelConfig(type);
    const RecruitLevelConfig* recruit = DataManager::SharedManager().getRecruitLevelConfig(type);
    // A single missing record hides the whole page. The return below depends on the same answer,
    // so the lines after it can use these pointers without further tests.
    setVisible(kind && kind->attackType && kind->defenceType && stats && recruit);
    if (!isVisible()) return;

    // The name serves twice, as the key of the icon and, behind "str_", as the key of the caption.
    const std::string& attack = kind->attackType->name;
    const std::string& armour = kind->defenceType->name;
    showLine("ap", UIHelper::getImage(attack), "str_" + attack, std::to_string(stats->ap));
    showLine("dp", UIHelper::getImage(armour), "str_" + armour, std::to_string(stats->dp));
    showLine("hp", image_ui_small_hp, "str_life_value", std::to_string(stats->hp));
    showLine("attack_sp", image_ui_attack_speed, "str_attack_speed", HString::format("%.2f", stats->aspd));
    showLine("pop", image_ui_symbol_population, "str_population", std::to_string(recruit->population));
    // The cast cuts off the fraction after the addition: 1.2 becomes 1.91 and shows 1, while 2.5
    // becomes 3.21 and shows 3.
    showLine("distance", image_ui_attack_distance_icon, "str_attack_distance",
             std::to_string(static_cast<int>(stats->rangeX + kRangeRounding)));
    showLine("move_sp", image_arms_attack_distance, "str_move_speed", HString::format("%.2f", stats->mspd));
}

void attrLayer::showLine(const std::string& name, const ImageData& icon, const std::string& captionKey,
                         const std::string& value) {
    // The three widgets of a line share its name: "hp" goes with "hp_text" and "hp_v".
    for (const char* part : {"", "_text", "_v"})
        widget(name + part)->removeAllChildren();
    addPicture(name, icon);
    addLabel(name + "_text", LOC_STR(captionKey), 20, Align::Left);
    addNumber(name + "_v", 24, Align::Left)->setString(value);
}
