/*
 * Lays out the buttons in rows of five that share the same slots, shows one row at rest and turns
 * touches into drags. A drag lasts as long as m_dragged is set, from touchBegin to touchEnd or
 * touchCancel, and the button it points to does the work. The bar's state steers update: at rest
 * it catches up with changes of the army, otherwise it advances the fades. initLayout must run
 * before buttons are made, since they go into the slots that it collects.
 */
#include "Classes/war/ui/DragUICreator.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/DragUIManager.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>

namespace {

constexpr std::size_t kSlots = 5;
constexpr float kBinEdge = 16;

}  // namespace

void DragUICreator::initLayout(WidgetLayout* layout) {
    if (WidgetLayout* board = layout->checkWidgetByName("underLine"))
        UIHelper::setBackground(board, image_ui_num_board);
    for (std::size_t i = 1; i <= kSlots; ++i) {
        WidgetLayout* slot = layout->checkWidgetByName("drag_" + std::to_string(i));
        // A missing slot falls back to the whole layout, so that m_slots has its five entries and
        // addButtons can index it unchecked.
        m_slots.push_back(slot ? slot : layout);
    }
    m_bin = layout->checkWidgetByName("delete_layout");
}

// --- Buttons ---

std::vector<ClassType*> DragUICreator::sortClasses() const {
    std::vector<ClassType*> classes;
    // The kinds set the order of the buttons; a class whose kind is not among them gets none.
    for (const GlobalType* kind : ConfigsManager::getUnitArrayByHeroType()) {
        for (const auto& [type, count] : m_manager->getCounts()) {
            // A button that is there stays: its units are picked up through it.
            const bool isShown = count != 0 || m_showsZero || m_manager->getDragWarriorUI(type);
            if (isShown && type->toUnitType() == kind) classes.push_back(type);
        }
    }
    return classes;
}

void DragUICreator::createDragUIs() {
    addButtons(sortClasses());
}

void DragUICreator::addButtons(const std::vector<ClassType*>& classes) {
    for (ClassType* type : classes) {
        // Seven classes give a row of 5 and one of 2. The size of the last row is also the slot of
        // the next button, so it is read before the button joins the row.
        if (m_rows.back().size() == kSlots) m_rows.emplace_back();
        auto* button = engine::make<DragWarriorUI>(type, m_manager);
        m_manager->addDragWarriorUI(button);
        m_slots[m_rows.back().size()]->addChild(button);
        m_rows.back().push_back(button);
    }
    setActiveRowIndex(0);
}

void DragUICreator::updateDragUIs() {
    // Drag and fade end first, as both refer to buttons and rows that are about to go.
    touchCancel();
    toNormal();
    removeButtons();
    createDragUIs();
}

void DragUICreator::removeButtons() {
    for (const Row& row : std::exchange(m_rows, {Row()})) {
        for (DragWarriorUI* button : row)
            button->removeFromParent();
    }
    m_manager->removeDragWarriorUIs();
}

void DragUICreator::followArmy() {
    m_manager->followOwnArmy();
    // Sorted before the buttons are removed: a class of which none is left may be in the list only
    // because its button is still there.
    const std::vector<ClassType*> classes = sortClasses();
    if (std::ranges::all_of(classes, [this](ClassType* type) { return m_manager->getDragWarriorUI(type); }))
        return;
    const std::size_t row = m_activeRow;
    removeButtons();
    addButtons(classes);
    setActiveRowIndex(row);
}

DragUICreator::Row DragUICreator::getActiveRowWarriorUIs() const {
    return m_rows[m_activeRow];
}

// --- Rows ---

void DragUICreator::setActiveRowIndex(std::size_t row) {
    // After a rebuild the row may be gone; then the last one takes its place. m_rows keeps at
    // least one row, so the subtraction cannot wrap.
    m_activeRow = std::min(row, m_rows.size() - 1);
    for (std::size_t i = 0; i < m_rows.size(); ++i)
        setUIRowVisible(i, i == m_activeRow);
}

void DragUICreator::setUIRowVisible(std::size_t row, bool visible) {
    for (DragWarriorUI* button : m_rows[row])
        button->setVisible(visible);
}

void DragUICreator::setUIRowFade(std::size_t row, bool in) {
    for (DragWarriorUI* button : m_rows[row])
        in ? button->toFadeIn() : button->toFadeOut();
}

void DragUICreator::switchUnitUIs() {
    if (m_rows.size() < 2 || m_dragged || m_state != kNormal) return;
    m_state = kSwitching;
    // With 3 rows, row 2 is followed by row 0. The old row stays visible for its fade until
    // toNormal hides it.
    m_previousRow = std::exchange(m_activeRow, (m_activeRow + 1) % m_rows.size());
    setUIRowFade(m_previousRow, false);
    setUIRowFade(m_activeRow, true);
    setUIRowVisible(m_activeRow, true);
}

void DragUICreator::toFade(bool in) {
    m_state = kFaded;
    setUIRowFade(m_activeRow, in);
}

void DragUICreator::toNormal() {
    m_state = kNormal;
    setActiveRowIndex(m_activeRow);
    for (DragWarriorUI* button : m_rows[m_activeRow])
        button->toNormal();
}

void DragUICreator::update(float dt) {
    if (m_state == kNormal) {
        // The flag is tested last and so outlives a drag, during which a rebuild would remove the
        // button in use.
        if (!m_dragged && std::exchange(m_hasArmyChanged, false)) followArmy();
        return;
    }
    for (DragWarriorUI* button : m_rows[m_activeRow])
        button->update(dt);
    if (m_state != kSwitching) return;
    for (DragWarriorUI* button : m_rows[m_previousRow])
        button->update(dt);
    // A further row is opened only to take a button, so there is a front. It stands for its whole
    // row, whose buttons began to fade together.
    if (!m_rows[m_previousRow].front()->isFading()) toNormal();
}

// --- Touches ---

bool DragUICreator::touchBegin(engine::Point point) {
    touchCancel();
    pickUp(point);
    if (!m_dragged) takeFromBar(point);
    // Comes after the pick-up, so that the cells the unit has just left can show as free.
    if (m_dragged) showBackGrids();
    return isDraging();
}

void DragUICreator::pickUp(engine::Point point) {
    RenderUnit* view = RenderUnitHelper::findTouchUnit(point);
    if (!view || !view->isLeftLogic()) return;
    m_dragged = m_manager->getDragWarriorUI(view->getClassType());
    if (m_dragged)
        m_dragged->beginDrag(view->getUnitInfo()->getColumn(), view->getUnitInfo()->getRow(), view);
}

void DragUICreator::takeFromBar(engine::Point point) {
    for (DragWarriorUI* button : m_rows[m_activeRow]) {
        if (button->getWarriorCount() <= 0 || !button->hitTest(point)) continue;
        m_dragged = button;
        button->dragStart();
        button->dragMove(point);
        return;
    }
}

void DragUICreator::touchMove(engine::Point point) {
    if (!m_dragged) return;
    // Above the finger, where it can be seen; but on a wide screen the field lies right above the bin.
    // Whoever is held over the middle of the lowest row has the finger on the bin's upper edge.
    const bool isOverBin = m_bin && UIHelper::hitTest({point.x, point.y + kBinEdge}, m_bin);
    // The bin is tested kBinEdge above the finger, so with the finger in its top 16 units the
    // figure is still lifted by a cell.
    m_dragged->dragMove(isOverBin ? point : engine::Point(point.x, point.y + WarHelper::kGridSize));
}

void DragUICreator::touchEnd() {
    if (!m_dragged) return;
    // Cleared first, so that the bar already counts as free for whatever dragEnd sets off, and
    // showBackGrids then hides the grid.
    std::exchange(m_dragged, nullptr)->dragEnd();
    showBackGrids();
}

void DragUICreator::touchCancel() {
    if (!m_dragged) return;
    std::exchange(m_dragged, nullptr)->cancelDrag();
    showBackGrids();
}

void DragUICreator::showBackGrids() {
    m_manager->getWarController()->getDragEffect()->showBackGrids(isDraging());
}
