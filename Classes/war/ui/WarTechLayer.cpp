/*
 * Shows the technologies of two armies in two columns. init calls addSide once for each side of
 * the screen; it picks the army, has techsOf turn its levels into rows, and gives these to a list
 * of WarTechItem. Both columns follow the order of war_tech_list, so the same technology stands in
 * the same row on both sides. The levels are read once, when the layer is built.
 */
#include "Classes/war/ui/WarTechLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/data/TechLists.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/UnitArmy.h"

namespace {

constexpr engine::Color3B kYellow{255, 242, 0};

struct TechLevel {
    const ArmTechType* type;
    int level;
};

/// In percent.
int bonusOf(const TechLevel& tech) {
    // Levels count from 1 but rows from 0, so level 3 reads row 2. Level 0 has no row and gives 0
    // percent, as does any level whose row is missing.
    const TechLevelData* row =
        tech.level > 0 ? ArmTechConfig::sharedConfigs()->getLevelData(tech.type->id, tech.level - 1)
                       : nullptr;
    return row ? row->v : 0;
}

/// One technology of one army.
class WarTechItem : public MyWidgetLayer {
public:
    // Used by the item and by the list in addSide, so that both work from the same layout.
    static constexpr char kLayout[] = "war_tech_item";

    bool init(bool isOnLeft) {
        setRootLayout(kLayout);
        // The sides mirror each other: text on the left is aligned right, and text on the right is
        // aligned left.
        const Align align = isOnLeft ? Align::Right : Align::Left;
        m_name = addLabel("name", "", 20, align);
        m_level = addLabel("level", "", 20, align);
        m_value = addLabel("value", "", 20, align);
        for (MyLabel* label : {m_name, m_level, m_value})
            label->setColor(kYellow);
        return true;
    }
    // Needs init to have run, as the labels are null before it. Level 2 with a bonus of 15 reads
    // "Lv2" and "15%".
    void setData(const TechLevel& tech) {
        m_name->setStringByKey("str_" + tech.type->name);
        m_level->setString(HString::format("Lv%d", tech.level));
        m_value->setString(HString::format("%d%%", bonusOf(tech)));
    }

private:
    MyLabel* m_name = nullptr;
    MyLabel* m_level = nullptr;
    MyLabel* m_value = nullptr;
};

using WarTechList = ListOf<WarTechItem, TechLevel>;

// Goes by the common list rather than by the map: a technology the army lacks still gets a row,
// with level 0, and an id that is not in the list is dropped. With 5 and 6 in the list and levels
// {5: 2}, the rows are 5 at level 2 and 6 at level 0.
std::vector<TechLevel> techsOf(const std::map<int, int>& levels) {
    std::vector<TechLevel> techs;
    for (const ArmTechType* type : TechLists::war_tech_list()) {
        const auto found = levels.find(type->id);
        techs.push_back({type, found == levels.end() ? 0 : found->second});
    }
    return techs;
}

}  // namespace

bool WarTechLayer::init(WarController* controller) {
    MyWidgetLayer::init("war_tech");
    setBackground("war_tech", image_ui_store_soldout_mask, {25, 25, 1, 1});
    addLabel("title", LOC_STR("str_unit_tech"), 36);
    setBackground("dividing_line", image_ui_war_hpbar_own_bk);
    addSide(*controller->getBattleManager(), true);
    addSide(*controller->getBattleManager(), false);
    return true;
}

void WarTechLayer::addSide(const BattleManager& battle, bool isOnLeft) {
    // On a mirrored screen the left side shows the right army. From here on isOnLeft chooses
    // widgets and alignment, while isLeftArmy chooses the name and the levels.
    const bool isLeftArmy = isOnLeft != battle.isMirrored();
    addLabel(isOnLeft ? "left_name" : "right_name", isLeftArmy ? battle.getLeftName() : battle.getRightName(),
             28, isOnLeft ? Align::Right : Align::Left);
    WarTechList::addTo(widget(isOnLeft ? "left_grid" : "right_grid"),
                       {.layout = WarTechItem::kLayout, .pitch = 1.13f}, isOnLeft)
        ->setData(techsOf(battle.getArmy(isLeftArmy)->getArmTechs().getLevels()));
}
