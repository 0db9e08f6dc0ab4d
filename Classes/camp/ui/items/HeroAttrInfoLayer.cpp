/*
 * Turns a hero's battle stats into rows of icon, name and value, and lists them in a scroll view.
 * The table `kStats` drives it: an entry says which member to read, how to write it and which icon
 * goes with it, and its place in the table is its place on the screen. `listAttributes` walks the
 * table and drops a stat whose writer returns an empty text, so the writers decide what is hidden.
 * `refresh` fetches the current stats and builds the rows anew; it uses the scroll view that
 * `init` creates, so `init` has to come first.
 */
#include "Classes/camp/ui/items/HeroAttrInfoLayer.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/war/UnitBattleData.h"

#include <cmath>
#include <ranges>

namespace {

// How values are written; empty for one that is too small to tell of.

bool isNothing(float value) {
    // Sums of floats may miss 0 by a hair, so anything within 0.0001 of it counts as nothing.
    return std::abs(value) < 0.0001f;
}

// Hides exactly 0 and nothing else: 0.5 is cut to an int after the test and comes out as "0".
std::string anyAmount(float value) {
    return value == 0 ? "" : std::to_string(static_cast<int>(value));
}

// Cutting the fraction off before the test hides what is below 1: 0.5 becomes 0 and gives an empty
// text, while 12.9 gives "12".
std::string whole(float value) {
    return anyAmount(std::trunc(value));
}

// A range counts as one cell more from a fraction of about 0.29 on: 1.3 + 0.71 = 2.01 gives "2",
// but 1.2 + 0.71 = 1.91 gives "1".
std::string cells(float range) {
    return whole(range + 0.71f);
}

std::string decimal(float value) {
    return isNothing(value) ? "" : HString::format("%.2f", value);
}

std::string percent(float value) {
    return isNothing(value) ? "" : UIHelper::convertFloatToPercent(value);
}

// The sign is turned round, as a positive value here is a reduction: 0.2 is written with "-", and
// -0.2 with "+". The inner call gets the bare amount, so it adds no sign of its own.
std::string percentLess(float value) {
    return isNothing(value) ? "" : (value > 0 ? "-" : "+") + percent(std::abs(value));
}

// The writer is a template argument, not a parameter, so that `perSecond<whole>` is itself a plain
// function that fits `Stat::write`.
template <std::string (*write)(float)>
std::string perSecond(float value) {
    // The amount is written first, because its writer decides whether there is anything to tell.
    // With `whole`, 2.5 gives "+2/s", and 0.4 gives an empty text instead of a lone "+/s".
    const std::string amount = write(std::abs(value));
    return amount.empty() ? "" : HString::format("%s%s/s", value > 0 ? "+" : "-", amount);
}

struct Stat {
    const char* ability;  ///< names it; null for the range, which is none
    // A pointer to a member, so that one loop can read any of these stats from whatever
    // `UnitBattleData` it is given.
    float UnitBattleData::*value;
    std::string (*write)(float);
    const ImageData* icon;
};
// The order is what the player sees, from top to bottom. A new stat needs a float member, a writer
// that returns an empty text for "nothing", and an ability with texts, or null.
constexpr Stat kStats[] = {
    {"at", &UnitBattleData::at, whole, &image_ui_small_ap},
    {"ar", &UnitBattleData::ar, whole, &image_ui_small_dp},
    {"hp", &UnitBattleData::hp, whole, &image_ui_small_hp},
    {"mp", &UnitBattleData::mp, whole, &image_ui_small_mp},
    {"crt", &UnitBattleData::crt, percent, &image_ui_crit_icon},
    {"aspd", &UnitBattleData::aspd, decimal, &image_ui_attack_speed},
    {"mspd", &UnitBattleData::mspd, decimal, &image_arms_attack_distance},
    {nullptr, &UnitBattleData::range, cells, &image_ui_attack_distance_icon},
    {"ahp", &UnitBattleData::ahp, perSecond<whole>, &image_ui_autohp_icon},
    {"amp", &UnitBattleData::amp, perSecond<decimal>, &image_ui_automp_icon},
    {"athp", &UnitBattleData::athp, whole, &image_ui_attacktohp_icon},
    {"atmp", &UnitBattleData::atmp, whole, &image_ui_attacktomp_icon},
    {"slow", &UnitBattleData::slow, percent, &image_ui_slow_icon},
    {"fr", &UnitBattleData::fr, percent, &image_ui_frozen_icon},
    {"stun", &UnitBattleData::stun, percent, &image_ui_vertigo_icon},
    {"fire", &UnitBattleData::fire, whole, &image_ui_fire_icon},
    {"poi", &UnitBattleData::poi, anyAmount, &image_ui_poisoning_icon},
    {"cd", &UnitBattleData::cd, percentLess, &image_ui_cooldown_icon},
    {"miss", &UnitBattleData::miss, percent, &image_ui_dodgeicon},
    {"ret", &UnitBattleData::ret, percent, &image_ui_rebound_icon},
};

// An ability has a list of texts, of which the first serves as its name; with an empty list the
// row stays without one.
std::string nameOf(const Stat& stat) {
    if (!stat.ability) return LOC_STR("str_attack_distance");
    const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_ability_%s", stat.ability));
    return texts.empty() ? "" : texts.front();
}

constexpr float kRowGap = 5;

class AttrInfoItem : public MyWidgetLayer {
public:
    bool init(const HeroAttribute& attribute) {
        setRootLayout("attrinfo_item");
        addPicture("icon", *attribute.icon);
        addLabel("text", attribute.name, 24)->setColor(Colors::kCaption);
        addLabel("num", attribute.value, 24);
        return true;
    }
};

}  // namespace

std::vector<HeroAttribute> listAttributes(const UnitBattleData& stats) {
    std::vector<HeroAttribute> attributes;
    for (const Stat& stat : kStats) {
        // The value is written before the name is looked up, so hidden stats cost no search for
        // texts.
        if (std::string value = stat.write(stats.*stat.value); !value.empty())
            attributes.push_back({stat.icon, nameOf(stat), std::move(value)});
    }
    return attributes;
}

bool HeroAttrInfoLayer::init() {
    MyWidgetLayer::init("hero_attrinfo_layer");
    UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board);
    addLabel("title", LOC_STR("str_hero_attributes"), 28, Align::Left);
    addButton("returnBtn", image_ui_return_btn, [this] { removeFromParent(); });
    setBackground("back", image_ui_forge_showbaord);
    m_scroll = MyScrollView::addTo(widget("list"));
    m_scroll->getContainer()->setCascadeOpacity(true);
    return true;
}

// Rows are stacked from the bottom up, hence the reversed walk: the last stat lands at y = 0 and
// the first on top. With rows 40 high the second from below is at 45, and two rows make a height
// of 90.
void HeroAttrInfoLayer::refresh() {
    engine::Node* list = m_scroll->getContainer();
    list->removeAllChildren();
    const auto attributes = listAttributes(DataManager::SharedManager().getHeroData().getHeroBattleData());
    float y = 0;
    for (const HeroAttribute& attribute : attributes | std::views::reverse) {
        auto* row = engine::make<AttrInfoItem>(attribute);
        row->setPosition({0, y});
        list->addChild(row);
        y += row->getContentSize().height + kRowGap;
    }
    // With the same total height the list keeps its scroll position, so a refresh that only
    // changes values does not throw the player back to the top.
    if (list->getContentSize().height == y) return;
    list->setContentSize({widget("list")->getWidth(), y});
    m_scroll->scrollToTop();
}

// The base class gets the touch first; what it declines is still claimed when it lies within the
// layer, so that it does not reach what is covered.
bool HeroAttrInfoLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    return MyWidgetLayer::ccTouchBegan(touch, event) || hitTest(touch->getLocation());
}
