#pragma once

#include "Classes/configs/Price.h"
#include "Classes/data/CallingUnitExData.h"

#include <cstdint>
#include <memory>
#include <vector>

class ClassType;

/// The recruitment that the player sees and changes. His changes wait here until the screen has sent them.
///
/// Follows the army on show, see `DataManager::getArmyData`.
class CallingUnitManager {
public:
    using Units = std::vector<std::shared_ptr<CallingUnitExData>>;

    [[nodiscard]] static CallingUnitManager& getInstance();

    /// One entry for each class; the first is worked on.
    [[nodiscard]] const Units& getCallingUnits() const { return m_units; }
    /// The player wants so many more, or fewer, of a class.
    void updateCallingUnit(const ClassType* type, int delta);
    [[nodiscard]] bool hasUnCommited() const;
    /// What the changes cost, or give back.
    [[nodiscard]] Price getUnCommittedCost() const;
    void removeAllUnCommitted();
    /// Takes over the server's state and keeps the player's changes.
    void rebuldData();

    /// Whether the server has units to recruit.
    [[nodiscard]] bool calling() const;
    /// Those that are worked on, or null. Valid until the next frame.
    [[nodiscard]] const CallingUnitData* getCurrentCallingUnit() const;
    /// Seconds until the next unit is ready.
    [[nodiscard]] std::int64_t getTimeLeft1() const;
    /// Seconds until all are.
    [[nodiscard]] std::int64_t getCallingTotalTime() const;
    /// Zeus for having all now.
    [[nodiscard]] int getSpeedUpCost() const;

    /// Every frame: tells the screens and the player when units have got ready.
    void update();

private:
    Units m_units;
    DataRecord::Period m_period;
};
