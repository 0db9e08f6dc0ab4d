#pragma once

#include "Classes/war/ui/FightController.h"

class PvpFightInfoData;

/// An attack on the guard of another player: a robbery, or a revenge.
class PvpFightController : public FightController {
public:
    void setUILayout() override;

protected:
    void onMsg_WarStart() override;
    void onMsg_WarQuit() override;
    Json::Value packageWarStart() override;
    Json::Value packageWarEnd() override;
    void showWarResultDialog() override { showResultThenLeave(); }
    void leaveBattle() override { quitToLastScene(); }

private:
    [[nodiscard]] const PvpFightInfoData& fight() const;
    /// What a victory would take; a tap tells what it is.
    void addRobberyBoard();
    void addLoot(const char* iconWidget, const ImageData& icon, int itemId);
};
