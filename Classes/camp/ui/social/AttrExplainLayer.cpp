#include "Classes/camp/ui/social/AttrExplainLayer.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

namespace {

struct Attribute {
    const char* name;
    const ImageData* icon;
    const char* key;
};

constexpr Attribute kAttributes[] = {
    {.name = "medal", .icon = &image_ui_item_102, .key = "str_medal"},
    {.name = "wins", .icon = &image_pvp_wins, .key = "str_win_week"},
    {.name = "life", .icon = &image_ui_small_hp, .key = "str_life_value"},
    {.name = "armor", .icon = &image_ui_small_dp, .key = "str_armor_hero"},
    {.name = "magic", .icon = &image_ui_small_mp, .key = "str_mana"},
    {.name = "atk", .icon = &image_ui_small_ap, .key = "str_atk_hero"},
};

}  // namespace

bool AttrExplainLayer::init() {
    MyWidgetLayer::init("attr_explain");
    setBackground("attr_explain", image_ui_savelineup_board);
    addIcons(*this);
    for (const Attribute& attribute : kAttributes)
        addLabel(std::string("attri_") + attribute.name, LOC_STR(attribute.key), 20, Align::Left)
            ->setColor(Colors::kSoftInk);
    addButton("retuenBtn", image_ui_return_btn, {this, &AttrExplainLayer::return2Info});
    return true;
}

void AttrExplainLayer::addIcons(MyWidgetLayer& layer) {
    for (const Attribute& attribute : kAttributes)
        layer.addPicture(std::string("icon_") + attribute.name, *attribute.icon);
}

void AttrExplainLayer::return2Info() {
    removeFromParent();
    EventUtil::postEvent(MyProtocal::kHideAttrLayer);
}
