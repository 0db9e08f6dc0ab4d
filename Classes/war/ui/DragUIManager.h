#pragma once

#include "Classes/configs/ClassType.h"

#include <optional>

class ArmyInfo;
class DragWarriorUI;
class WarController;

/// The pool of the deployment bar: how many units of each class are still to be placed. It keeps the numbers
/// on the bar's buttons in step.
class DragUIManager {
public:
    using Counts = EnumMap<ClassType, int>;

    explicit DragUIManager(WarController* controller) : m_controller(controller) {}
    [[nodiscard]] WarController* getWarController() const { return m_controller; }

    // --- Filling it anew; `DragUICreator::updateDragUIs` shows that ---
    /// With an army, the pool also has the player's hero, and knows the army's classes.
    void initData(const ArmyInfo* army, const Counts& counts);
    /// The free units of the camp.
    void initOwnArmyData();
    /// What the lessons lend to the player.
    void initFirstTutoArmyData();
    void initUnitTaskArmyData(ClassType* type);

    /// Adds what the player has gained since `initOwnArmyData`, and takes what he has lost as far as it is
    /// not placed yet. What is lent stays as it is.
    void followOwnArmy();

    // --- Counts ---
    [[nodiscard]] const Counts& getCounts() const { return m_counts; }
    [[nodiscard]] int getCountByClassType(ClassType* type) const;
    /// That of the kind's first class.
    [[nodiscard]] int getCountByWarriorType(const GlobalType* kind) const;
    /// Whether it knows the class, though none may be left.
    [[nodiscard]] bool isClassTypeAvailable(ClassType* type) const { return m_counts.contains(type); }
    /// Both add to the count; the second shows it.
    void setWarriorCount(ClassType* type, int delta) { m_counts[type] += delta; }
    void updateWarriorCount(ClassType* type, int delta);

    // --- Buttons, which it does not hold ---
    void addDragWarriorUI(DragWarriorUI* button);
    /// Null for a class without one.
    [[nodiscard]] DragWarriorUI* getDragWarriorUI(ClassType* type) const;
    void removeDragWarriorUIs() { m_buttons.clear(); }

private:
    [[nodiscard]] bool isForGuard() const;
    /// The soldiers that this screen may place, wherever they stand now.
    [[nodiscard]] Counts countOwnSoldiers() const;

    WarController* m_controller;
    Counts m_counts;
    std::optional<Counts> m_owned;  ///< as the pool knows them; none when it is lent
    EnumMap<ClassType, DragWarriorUI*> m_buttons;
};
