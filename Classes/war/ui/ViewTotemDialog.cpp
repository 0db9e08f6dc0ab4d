/*
 * Builds the dialog from the bottom up, as its height depends on how many totems it can show. A
 * running y starts at the lower margin, every row raises it, the title goes above the last row,
 * and the title's upper edge then sets the height of the back.
 */
#include "Classes/war/ui/ViewTotemDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/war/Bonus.h"
#include "Classes/war/BonusInfo.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>

namespace {

constexpr float kWidth = 380;
constexpr float kLeft = 30;
constexpr float kTargetX = 170;
constexpr float kBottom = 30;
constexpr float kTopMargin = 20;
constexpr float kTitleGap = 5;
constexpr float kRowGap = 10;
constexpr float kWordGap = 6;
constexpr float kFontSize = 24;
constexpr float kIconScale = 0.75f;
constexpr engine::Point kMiddleLeft{0, 0.5f};

/// The ids of a family follow each other; its last totem has no level and gives percent.
constexpr int kFamilySize = 10;
struct Family {
    const ClassType* first;
    const char* target;
    const ImageData* stat;
};
constexpr Family kFamilies[] = {
    {&ClassType::at_totem1, "str_all", &image_ui_small_ap},
    {&ClassType::df_totem1, "str_all", &image_ui_small_dp},
    {&ClassType::hp_totem1, "str_all", &image_ui_small_hp},
    {&ClassType::wall_totem1, "str_wall", &image_ui_war_wall},
};

}  // namespace

void ViewTotemDialog::show(const BonusSet& totems, engine::Node* parent) {
    engine::make<ViewTotemDialog>(totems)->present(parent);
}

bool ViewTotemDialog::init(const BonusSet& totems) {
    float y = kBottom;
    for (const std::shared_ptr<Bonus>& totem : totems.getBonuses()) {
        if (totem && totem->getInfo()) addItem(*totem->getInfo(), y);
    }
    // The last row has already added kRowGap, so the title starts 15 above it.
    y += kTitleGap;
    const Node* title = place(MyLabel::createByKey("str_totem", kFontSize), {kWidth / 2, y}, {0.5f, 0});
    addBack({kWidth, title->getBoundingBox().maxY() + kTopMargin}, {40, 40, 5, 5});
    return true;
}

void ViewTotemDialog::addItem(const BonusInfo& totem, float& y) {
    const int id = totem.getClassType()->id;
    const auto* family = std::ranges::find_if(kFamilies, [id](const Family& each) {
        return id >= each.first->id && id < each.first->id + kFamilySize;
    });
    // Leaves before y is raised, so a totem of no known family makes no empty row.
    if (family == std::end(kFamilies)) return;
    // If a family began at id 100, id 103 would be level 4 and id 109 level 10, the one in
    // percent.
    const int level = id - family->first->id + 1;
    const bool givesPercent = level == kFamilySize;

    const auto height = static_cast<float>(family->stat->h);
    float x = kLeft;
    // Puts a node at x and moves x past its right edge, so the order of the calls is the order in
    // the row. A node needs its final scale before this, because its box is measured here.
    const auto append = [&](Node* node) {
        x = place(node, {x, y + height / 2}, kMiddleLeft)->getBoundingBox().maxX() + kWordGap;
    };
    engine::Sprite* icon = UIHelper::createItemIcon(id);
    icon->setScale(kIconScale);
    append(icon);
    if (!givesPercent) append(MyLabel::create(HString::format("Lv%d", level), kFontSize));
    // A fixed column keeps the targets aligned, whether or not a level stands before them.
    x = kTargetX;
    append(MyLabel::createByKey(family->target, kFontSize));
    append(UIHelper::createSprite(*family->stat));
    append(MyLabel::create(HString::format(givesPercent ? "+%d%%" : "+%d", totem.getValue()), kFontSize));
    y += height + kRowGap;
}
