#pragma once

#include "Classes/war/ui/FightController.h"

/// The fight at a place of the mystery land, to which it leads back.
class MysteryFightController : public FightController {
public:
    void setUILayout() override;

protected:
    void onMsg_WarStart() override;
    Json::Value packageWarStart() override;
    Json::Value packageWarEnd() override { return packageOutcome(); }
    void showWarResultDialog() override;
    void leaveBattle() override;

private:
    void toWarResultDiag();
};
