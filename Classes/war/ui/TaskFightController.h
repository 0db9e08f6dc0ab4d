/*
 * Fits the common fight to a task: it supplies the two messages, shows the result and returns to
 * the last scene.
 */
#pragma once

#include "Classes/war/ui/FightController.h"

/// The fight that a task asks for.
class TaskFightController : public FightController {
protected:
    [[nodiscard]] int getTaskId() const;

    Json::Value packageWarStart() override;
    Json::Value packageWarEnd() override { return packageOutcome(); }
    void showWarResultDialog() override { showResultThenLeave(); }
    void leaveBattle() override { quitToLastScene(); }
};
