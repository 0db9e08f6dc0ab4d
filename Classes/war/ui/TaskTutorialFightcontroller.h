#pragma once

#include "Classes/war/ui/DrillFightController.h"

/// The drill of a task outside the tutorial: a guide says what the class is good for and shows its place, but
/// the player may do as he likes.
class TaskTutorialFightcontroller : public DrillFightController {
protected:
    void showPrepareUILayout() override;

private:
    /// The key of the lines for the task that is being guided; empty when it has none.
    [[nodiscard]] static std::string getGuideStringPrefix();
    void showGuide();
    void showFormationUnitGuide(engine::Object*);
};
