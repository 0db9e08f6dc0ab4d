#pragma once

#include "Classes/configs/BetterEnum.h"

#include <json/forwards.h>
#include <memory>
#include <vector>

class BattleLayout;
class ClassType;

/// The ready-made armies of the tasks in which the player tries out a class of units.
///
/// The units of the task's class are taken out of them, since the player places as many himself; what is
/// known of them is their number and the place of the first, where the game points.
class UnitTaskFormationConfig {
public:
    using Layouts = std::vector<std::shared_ptr<BattleLayout>>;

    /// Reads {"name", "data": [{"name": the task's class, "data": army}, ...]} in place of what was there. A
    /// group named after a hero's class has that hero taken out too.
    void fromJson(const Json::Value& group);

    /// In the order of the file; empty for a class without a task.
    [[nodiscard]] const Layouts& getUnitTaskBattleLayout(ClassType* task) const;
    [[nodiscard]] int getTaskUnitsCount(ClassType* task) const { return spotOf(task).count; }
    [[nodiscard]] int getTaskUnitsLeft(ClassType* task) const { return spotOf(task).column; }
    [[nodiscard]] int getTaskUnitsBottom(ClassType* task) const { return spotOf(task).row; }

private:
    /// Units taken out, and where the first one stood.
    struct Spot {
        int count = 0;
        int column = 0;
        int row = 0;
    };
    [[nodiscard]] Spot spotOf(ClassType* task) const;

    EnumMap<ClassType, Layouts> m_layouts;
    EnumMap<ClassType, Spot> m_spots;
};
