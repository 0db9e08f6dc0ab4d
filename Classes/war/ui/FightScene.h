#pragma once

#include "Classes/war/ui/WarScene.h"

class FightInfoData;

/// One wave of a battle that the player fights. It takes the record from the board (see `FightInfoData`), and
/// leaves the rest to the controller of the record's mode.
class FightScene : public WarScene {
public:
    FightScene();
    void onEnter() override;

    /// Null when the board had none.
    [[nodiscard]] const std::shared_ptr<FightInfoData>& getFightInfoData() const { return m_fight; }

private:
    void addUnitsFromLayout();

    std::shared_ptr<FightInfoData> m_fight;
};
