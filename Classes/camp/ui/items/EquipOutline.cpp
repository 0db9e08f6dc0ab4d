/*
 * Shows the hero with his equipment slots and four stats. init() builds the parts once, and
 * refresh() then writes the current values into them, so init() must have run before. The stats
 * are driven by a table that pairs each icon with a field of the battle data.
 */
#include "Classes/camp/ui/items/EquipOutline.h"

#include "assets/catalogue.h"
#include "Classes/camp/figures/UnitShow.h"
#include "Classes/camp/ui/items/HeroAttrInfoLayer.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/war/UnitBattleData.h"
#include "skeleton/Skeleton.h"

namespace {

// One row per stat. The member pointer lets a single loop read a different field for each row.
struct Stat {
    const char* widget;  ///< of the icon; the number's has "_v" behind it
    const ImageData* icon;
    float UnitBattleData::*value;
};
constexpr Stat kStats[] = {
    {"hp", &image_ui_small_hp, &UnitBattleData::hp},
    {"mp", &image_ui_small_mp, &UnitBattleData::mp},
    {"ap", &image_ui_small_ap, &UnitBattleData::at},
    {"dp", &image_ui_small_dp, &UnitBattleData::ar},
};

// The room between the slots is narrow and high.
constexpr float kPlateScale = 0.76f;
// Multiplies the scale that the skeleton already has, so 1 becomes 1.75.
constexpr float kHeroScale = 1.75f;
/// He stands aside a little, so that his weapon has room too.
constexpr float kAside = 19;

// Keeps the attribute window above the page's other children.
constexpr int kAttributesZ = 10;

HeroData& hero() {
    return DataManager::SharedManager().getHeroData();
}

}  // namespace

bool EquipOutline::init() {
    setRootLayout("equip_outline");
    UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board, {43, 45, 1, 1});
    addFigure();
    m_group = put("eduip_group", engine::make<EquipEditUIGroup>());
    addStats();
    return true;
}

void EquipOutline::addFigure() {
    setBackground("unit_show", image_ui_forge_showbaord);
    m_figure = UnitShow::create();
    m_figure->setShowBack(false);
    m_figure->setScale(kPlateScale);
    m_figure->setClassType(DataManager::SharedManager().getHeroType());
    // The figure may have no unit; then there is nothing to enlarge here or to dress in refresh().
    if (CampUnit* unit = m_figure->getUnit()) {
        Skeleton& hero = *unit->getSkeleton();
        hero.setScale(hero.getScale() * kHeroScale);
        hero.setPosition(hero.getPosition() - engine::Point{kAside, 0});
    }
    put("unit_show", m_figure, Align::Bottom);
    m_infoButton = addButton("info_btn", image_ui_button_info, {this, &EquipOutline::showAttributes});
}

void EquipOutline::addStats() {
    setBackground("hero_info", image_ui_forge_showbaord);
    // Fills m_stats in the order of kStats, which refresh() relies on to match them by index. The
    // row "hp" uses the widgets "hp" and "hp_v".
    for (const Stat& stat : kStats) {
        addPicture(stat.widget, *stat.icon);
        m_stats.push_back(addNumber(std::string(stat.widget) + "_v", 24, Align::Left));
    }
}

void EquipOutline::refresh() {
    const UnitBattleData data = hero().getHeroBattleData();
    // The cast drops the fraction: 99.9 is shown as 99.
    for (std::size_t i = 0; i < m_stats.size(); ++i)
        m_stats[i]->setNumber(static_cast<int>(data.*kStats[i].value));
    if (CampUnit* unit = m_figure->getUnit()) unit->dress(hero().getActiveEquipsID());
}

void EquipOutline::showAttributes() {
    // Makes a new window at each tap.
    UIHelper::addNodeToCenter(this, engine::make<HeroAttrInfoLayer>(), kAttributesZ);
}
