#pragma once

#include "Classes/war/ui/FightController.h"

/// A test bench: any two armies fight, without the server. No screen leads here; put a record of the type
/// `kSimulator` on the board.
class SimulatorFightController : public FightController {
public:
    /// Shows how twenty fights end that nobody watches, instead of letting the player fight one.
    static inline bool simulator_start_direct = false;
    /// Whether the heroes cast their spells in those.
    static inline bool simulator_left_ai = false;
    static inline bool simulator_right_ai = false;

    void initWarData(std::shared_ptr<WarInfoData> record) override;
    void setUILayout() override;
    void hideAllUI() override;

private:
    void showBatch();
    void requestWarStart() override;
    void showWarResultDialog() override;
    void leaveBattle() override;
    /// There is no next record to fight.
    void resultQuit() { leaveBattle(); }

    CCScaleButton* m_simPlayButton = nullptr;  ///< null before the start
};
