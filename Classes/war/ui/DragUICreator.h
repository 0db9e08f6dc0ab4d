#pragma once

#include "engine/base/Geometry.h"

#include <vector>

class ClassType;
class DragUIManager;
class DragWarriorUI;
class WidgetLayout;

/// The deployment bar: a button for each class of the pool, five at a time. It begins the drags, from a
/// button or from a unit that stands on the player's grid.
class DragUICreator {
public:
    enum State { kNormal = 0, kSwitching = 1, kFaded = 2 };
    using Row = std::vector<DragWarriorUI*>;

    explicit DragUICreator(DragUIManager* manager) : m_manager(manager) {}
    /// The widget with "underLine", "drag_1" to "drag_5", which will hold the buttons, and "delete_layout",
    /// the bin: whoever is dropped there goes back to the bar.
    void initLayout(WidgetLayout* layout);

    // --- Buttons ---
    /// Whether a class of which none is left gets a button too: only then can its units be picked up.
    [[nodiscard]] bool getShowZeroDragUIEnabled() const { return m_showsZero; }
    void setShowZeroDragUIEnabled(bool enabled) { m_showsZero = enabled; }
    void createDragUIs();
    /// Makes them anew, for a pool that was filled anew.
    void updateDragUIs();
    /// The player's army has changed. The bar follows as soon as it is at rest.
    void onArmyChanged() { m_hasArmyChanged = true; }
    [[nodiscard]] Row getActiveRowWarriorUIs() const;

    // --- Rows ---
    [[nodiscard]] State getState() const { return m_state; }
    void setActiveRowIndex(std::size_t row);
    /// Turns to the next row, unless the bar is busy.
    void switchUnitUIs();
    void toFade(bool in);
    void toNormal();
    void update(float dt);

    // --- One finger, in points of the screen ---
    /// True when a drag has begun.
    bool touchBegin(engine::Point point);
    void touchMove(engine::Point point);
    void touchEnd();
    void touchCancel();
    [[nodiscard]] bool isDraging() const { return m_dragged != nullptr; }

private:
    [[nodiscard]] std::vector<ClassType*> sortClasses() const;
    void addButtons(const std::vector<ClassType*>& classes);
    void removeButtons();
    void followArmy();
    void setUIRowVisible(std::size_t row, bool visible);
    void setUIRowFade(std::size_t row, bool in);
    void pickUp(engine::Point point);
    void takeFromBar(engine::Point point);
    void showBackGrids();

    DragUIManager* m_manager;
    std::vector<WidgetLayout*> m_slots;
    WidgetLayout* m_bin = nullptr;
    std::vector<Row> m_rows{1};  ///< at least one, if empty
    std::size_t m_activeRow = 0;
    std::size_t m_previousRow = 0;  ///< while switching
    DragWarriorUI* m_dragged = nullptr;
    State m_state = kNormal;
    bool m_showsZero = false;
    bool m_hasArmyChanged = false;
};
