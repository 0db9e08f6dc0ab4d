/*
 * Shows the classes of an army in a grid, beside a panel with the figure, name, level, text and
 * attributes of one of them. init() builds the empty parts; refresh() fills the grid from
 * knownClasses() and keeps the selected class or falls back to the first. A tap runs choose().
 * Both ways end in updateWarriorInfo(), which writes the details and stacks them anew, as their
 * heights depend on the class.
 */
#include "Classes/camp/ui/army/TownCenterStatLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/figures/UnitShow.h"
#include "Classes/camp/ui/army/attrLayer.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/camp/ui/army/UnitCell.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/controls/MyScrollView.h"

/// A class with its level, and how many of it there are in the camp and on guard.
class TownCenterStatCell : public UnitCell {
public:
    bool init() {
        UnitCell::init(kGridLayout);
        setBackground("count_back", image_ui_num_board);
        m_count = addNumber("count_back", 24);
        return true;
    }
    void setData(ClassType* type) {
        showUnit(type, false);
        showLevelOf(type);
        // With 30 in the camp and 12 on guard the cell shows 42.
        m_count->setNumber(OwnArmy::countInCamp(type) + OwnArmy::countOnGuard(type));
    }

private:
    MyNumber* m_count = nullptr;
};

namespace {

std::vector<ClassType*> knownClasses() {
    std::vector<ClassType*> types = OwnArmy::classes();
    // A class is dropped only when it is both closed and absent from the camp. A closed class with
    // 3 soldiers in the camp stays in the grid; with 0 it goes.
    std::erase_if(types,
                  [](ClassType* type) { return !OwnArmy::isOpen(type) && OwnArmy::countInCamp(type) <= 0; });
    return types;
}

}  // namespace

bool TownCenterStatLayer::init() {
    setRootLayout("stat_layer");
    m_guard = addLabel("popu_tips", "", 20, Align::Left);
    setBackground("leftboard", image_ui_savelineup_board);
    addPortrait();
    addDetails();
    addGrid();
    return true;
}

void TownCenterStatLayer::addPortrait() {
    m_figure = UnitShow::create();
    UIHelper::shrinkToFit(m_figure, widget("unit_show")->getContentSize());
    put("unit_show", m_figure);
    setBackground("name", image_ui_mini_titleboard);
    m_name = addLabel("name_text", "", 20);
    // The 1 is a placeholder until updateWarriorInfo() sets the level of a class.
    m_level = put("level", LevelUI::create(1));
}

void TownCenterStatLayer::addDetails() {
    setBackground("downboard", image_ui_forge_showbaord);
    m_scroll = MyScrollView::addTo(widget("details"));
    m_description = MyLabel::create("", 24, false, widget("details")->getWidth());
    m_attributes = engine::make<attrLayer>();
    m_scroll->addChild(m_description);
    m_scroll->addChild(m_attributes);
}

void TownCenterStatLayer::addGrid() {
    setBackground("rightboard", image_ui_savelineup_board);
    m_grid = WarriorList::addTo(
        widget("stat_group"), {.layout = UnitCell::kGridLayout, .pitch = 1.1f, .columns = 3, .reused = true});
    m_grid->setOnTap({this, &TownCenterStatLayer::choose});
}

void TownCenterStatLayer::refresh() {
    m_guard->setString(OwnArmy::guardText());
    m_grid->updateData(knownClasses());
    // With a selection just the texts and numbers are renewed; the figure and the scroll position
    // stay as they are. Without one the first class is selected and shown in full by choose(). If
    // the grid is empty there is still no selection, and the panel is left alone.
    if (ClassType* const* selected = m_grid->getSelected()) return updateWarriorInfo(*selected);
    m_grid->selectFirst();
    if (ClassType* const* first = m_grid->getSelected()) choose(*first);
}

void TownCenterStatLayer::choose(ClassType* const& type) {
    m_figure->setClassType(type);
    updateWarriorInfo(type);
    m_scroll->scrollToTop();
}

void TownCenterStatLayer::updateWarriorInfo(ClassType* type) {
    m_name->setString(UIHelper::getItemName(type->id));
    // Levels count from 0 but are shown from 1: a stored 2 reads 3.
    m_level->setLevel(OwnArmy::levelOf(type) + 1);
    m_description->setString(UIHelper::getItemDescription(type->id));
    m_attributes->setData(type);

    // Measured after the new content is set, or the heights would be those of the class before.
    // With attributes 300 high and a text of 80, the text is put at 300 and the container becomes
    // 380 high.
    const float below = m_attributes->getContentSize().height;
    m_description->setPosition({0, below});
    m_scroll->getContainer()->setContentSize(
        {m_scroll->getViewSize().width, below + m_description->getRealSize().height});
}
