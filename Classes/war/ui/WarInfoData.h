#pragma once

#include <memory>
#include <string>

class BattleLayout;
class ReplayData;

/// What a battle screen shows. Its controller holds it for the whole battle; see `FightInfoData` for fights.
class WarInfoData {
public:
    enum FightingType {
        kNone = 0,
        kPvp = 1,
        kPvpCompare = 3,
        kTask = 4,
        kPve = 5,
        kSetLayout = 6,
        kReplay = 10,
        kSimulator = 21,
        kTutorial = 22,
        kTaskTutorial = 23,
        kNewTaskTutorial = 24,
        kWorldBoss = 30,
        kMystery = 31,
    };

    WarInfoData() = default;
    virtual ~WarInfoData() = default;

    FightingType _fightType = kNone;
    std::shared_ptr<BattleLayout> _selfLayout;  ///< null: the player places all his units himself
    std::string _leftName;
    std::string _rightName;
    int _leftLevel = 0;
    int _rightLevel = 0;
    std::string _skinName = "common";  ///< the landscape
    bool _isVip = false;               ///< set when the battle begins; opens all speeds

protected:
    WarInfoData(const WarInfoData&) = default;
};

/// A recorded fight to be watched.
class ReplayInfoData : public WarInfoData {
public:
    ReplayInfoData();

    std::shared_ptr<ReplayData> _replayData;  ///< empty at first, never null
    bool _isFlip = false;                     ///< the viewer fought on the right: all is shown mirrored
};

/// The formation that defends the camp, to be edited.
class SetLayoutInfoData : public WarInfoData {};
