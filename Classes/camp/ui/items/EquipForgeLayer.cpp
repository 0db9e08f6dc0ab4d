/*
 * Shows the recipes that suit the hero for one of six slots, and opens the tapped one in the
 * detail area. A row of `kSlots` has the same index as its button and hammer mark, so `choice` and
 * `findCanForge` can work with plain numbers. `init` needs its order: `findCanForge` goes through
 * the buttons, and `choice` fills the list, so both must exist before the first choice. Later,
 * `refresh` renews the marks and the rows but leaves the chosen slot and the open recipe alone.
 */
#include "Classes/camp/ui/items/EquipForgeLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/EquipForgeShow.h"
#include "Classes/camp/ui/items/ItemStand.h"
#include "Classes/camp/ui/items/WorkshopText.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "guidance/Tutorial.h"

#include <algorithm>

namespace {

struct Slot {
    HeroItemUIType* type;
    const char* widget;
    const ImageData* plain;
    const ImageData* selected;
};
constexpr Slot kSlots[] = {
    {&HeroItemUIType::el_weapon, "equip_weapon", &image_et_weapon, &image_et_weapon_sel},
    {&HeroItemUIType::el_cloth, "equip_cloth", &image_et_cloth, &image_et_cloth_sel},
    {&HeroItemUIType::el_helmet, "equip_helmet", &image_et_helmet, &image_et_helmet_sel},
    {&HeroItemUIType::el_pants, "equip_pants", &image_et_pants, &image_et_pants_sel},
    {&HeroItemUIType::el_shoe, "equip_shoe", &image_et_shoe, &image_et_shoe_sel},
    {&HeroItemUIType::el_decorate, "equip_decorate", &image_et_decorate, &image_et_decorate_sel},
};

// Without a hero type there are no recipes, which leaves the list empty and the hammers hidden.
BattleConfigs::Looks recipesFor(const Slot& slot) {
    const ClassType* hero = DataManager::SharedManager().getHeroType();
    if (!hero) return {};
    return BattleConfigs::sharedConfigs()->getHeroEquipsByItemType(hero->toUnitType(), slot.type);
}

bool isCanForge(const EquipLooksConfig* recipe) {
    return DataManager::SharedManager().getFinanceData().canForge(*recipe);
}

}  // namespace

/// One recipe of the list.
class EquipForgeBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "equip_show";

    bool init() {
        setRootLayout(kLayout);
        setBackground("board", image_ui_savelineup_board, {45, 40, 1, 1});
        m_icon = put("equip_icon", engine::make<ItemStand>(ItemStand::kSmall));
        setBackground("name_back", image_campbuilding_back, {107, 16, 1, 1});
        m_name = addLabel("equip_name", "", 20);
        m_level = addLabel("use_level", "", 20, Align::Left);
        addPicture("allow", image_ui_equip_forge_btn);
        setBackground("selection", image_ui_sel);
        return true;
    }
    // The list reuses its rows for other recipes, so whatever depends on the recipe is set here
    // each time, including the mark that may have to vanish.
    void setData(const EquipLooksConfig* recipe) {
        m_icon->show(recipe->id);
        m_name->setString(UIHelper::getItemName(recipe->id));
        WorkshopText::showLevel(*m_level, *recipe);
        widget("allow")->setVisible(isCanForge(recipe));
    }
    void setSelected(bool selected) { widget("selection")->setVisible(selected); }

private:
    ItemStand* m_icon = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_level = nullptr;
};

bool EquipForgeLayer::init() {
    MyWidgetLayer::init("equip_forge_layer");
    setBackground("equip_board", image_ui_forge_typeboard);
    addSlotButtons();
    m_list = EquipForgeList::addTo(widget("equiplist"),
                                   {.layout = EquipForgeBoard::kLayout, .pitch = 1.05f, .reused = true});
    m_list->setOnTap({this, &EquipForgeLayer::openRecipe});
    choice(findCanForge());
    return true;
}

void EquipForgeLayer::addSlotButtons() {
    for (std::size_t i = 0; i < std::size(kSlots); ++i) {
        // The index is captured by value because the button outlives the loop.
        CCScaleButton* button = addButton(kSlots[i].widget, *kSlots[i].plain, [this, i] { choice(i); });
        m_slots.push_back({button, addPicture(kSlots[i].widget, image_ui_forge_hammer, Align::RightBottom)});
    }
}

void EquipForgeLayer::refresh() {
    // The returned slot is ignored on purpose here, so that a refresh does not move the player to
    // another slot.
    findCanForge();
    m_list->refill();
}

void EquipForgeLayer::closeRecipe() {
    widget("detail")->removeAllChildren();
    m_detail = nullptr;
}

std::size_t EquipForgeLayer::findCanForge() {
    std::optional<std::size_t> first;
    for (std::size_t i = 0; i < m_slots.size(); ++i) {
        const bool canForge = std::ranges::any_of(recipesFor(kSlots[i]), isCanForge);
        m_slots[i].hammer->setVisible(canForge);
        // The table's order decides: if only helmet and shoe have something to forge, the result
        // is 2, not 4.
        if (canForge && !first) first = i;
    }
    return first.value_or(0);
}

void EquipForgeLayer::choice(std::size_t slot) {
    for (std::size_t i = 0; i < m_slots.size(); ++i)
        m_slots[i].button->setNormalImage(i == slot ? *kSlots[i].selected : *kSlots[i].plain);
    // This precedes the early return below, so tapping the slot already shown still closes its
    // recipe.
    closeRecipe();

    const BattleConfigs::Looks recipes = recipesFor(kSlots[slot]);
    // Equal recipes need no new data, and the list keeps its state.
    if (recipes == m_list->getItems()) return;
    m_list->setData(recipes);
    // Returning to a slot marks the recipe opened last. If that one belongs to another slot,
    // `find` gives the end: with five recipes the index is 5, one past the last, and not -1.
    m_list->setSelectedIndex(static_cast<int>(std::ranges::find(recipes, m_selected) - recipes.begin()));
}

void EquipForgeLayer::openRecipe(const Recipe& recipe) {
    m_selected = recipe;
    // The former recipe has to go first, or two would lie in the same place.
    closeRecipe();
    m_detail = put("detail", EquipForgeShow::create(*recipe));
    m_detail->toFadeIn();
}

void EquipForgeLayer::pointAtFirstRecipe() {
    // With reused rows, the first recipe may have no view while the list is scrolled away, so the
    // list goes there before the view is asked for.
    m_list->goToIndex(0);
    Tutorial::pointAt(m_list->viewAt(0), m_list);
}

engine::Node* EquipForgeLayer::getForgeBtn() const {
    // The reference is weak, so a recipe that has gone by itself counts as closed, as does a
    // hidden one.
    return m_detail && m_detail->isVisible() ? m_detail->getSureBtn() : nullptr;
}
