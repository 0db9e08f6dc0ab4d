#pragma once

#include "Classes/war/ui/PvpFightController.h"

/// A friendly fight against a friend's guard. Nothing is won or lost, and the server hears nothing of it.
class PvpCompareController : public PvpFightController {
public:
    void setUILayout() override { FightController::setUILayout(); }

protected:
    void requestWarStart() override {
        startFight();
        restoreSwitches();
    }
    void onMsg_WarQuit() override { askToQuit("str_confirm_exit_playback"); }
};
