#pragma once

#include "Classes/war/ui/TaskFightController.h"

class ClassType;
class DragWarriorUI;
class UnitTaskFormationConfig;

/// A task's fight in which the player tries out a class of units that is lent to him. The class lies on the
/// board under `SPara::kValue`. The fight starts without the server, which hears only of a win.
class DrillFightController : public TaskFightController {
protected:
    /// Those that say in which column the class belongs.
    [[nodiscard]] virtual const UnitTaskFormationConfig& getFormations() const;
    /// Null when the bar does not show the class.
    [[nodiscard]] DragWarriorUI* getTaskButton() const;
    /// The middle of that column, on the screen. Only for a class that has a button.
    [[nodiscard]] float getTaskColumnX() const;

    void showPrepareUILayout() override;
    void requestWarStart() override { startFight(); }
    Json::Value packageWarEnd() override;
    void requestWarEnd() override;

private:
    ClassType* m_taskClass = nullptr;
};
