#pragma once

#include <string>

class Driver;
struct GuideGesture;

/// The drag that places one more unit, or the tap that starts the fight once all stand; none on other
/// screens.
[[nodiscard]] GuideGesture findNextDeployment();
/// The armies are on the move.
[[nodiscard]] bool isFightRunning();

// A player on the battlefield, through the real input. Each throws `StepError` when he cannot do it.

/// Drags one unit of a class, such as "pikeman_none", from the bar to a cell. Column 0 is the front, row 0
/// the lowest.
void placeUnit(Driver& driver, const std::string& className, int column, int row);
/// Places all that the bar has, as far as there is room.
void deployArmy(Driver& driver);
/// Starts the fight, and each further wave, and watches until it is over or has been paused.
void fightToEnd(Driver& driver);
