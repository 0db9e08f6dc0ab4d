#pragma once

#include <string>

class Driver;
struct GuideGesture;

/// What the tutorial, or else a task guide, asks for at this moment.
[[nodiscard]] GuideGesture findShownGesture();

// A player who does as he is shown, and knows no screen. Both throw `StepError` when he is left without a
// clue.

/// Reads one line, or does one tap or drag, of the tutorial or else of a task guide. Waits for it as long as
/// a fight may take.
void followGuide(Driver& driver);
/// Goes on until the player has reached a checkpoint, which is given by its name or number.
void followTutorial(Driver& driver, const std::string& checkPoint);
