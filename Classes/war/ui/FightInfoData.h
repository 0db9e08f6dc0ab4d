#pragma once

#include "Classes/utils/Any.h"
#include "Classes/war/ui/WarInfoData.h"

#include <json/value.h>
#include <vector>

class UserAccount;

/// A fight to be played: one enemy formation for each wave, and what its mode adds in the classes below.
///
/// Whoever starts a fight fills a record and gives it away on the board; the fight scene takes it from there:
///
///     auto fight = std::make_unique<TaskFightInfoData>();
///     fight->_fightType = WarInfoData::kTask;
///     fight->fromJson(reply);
///     SharedMapManager::sharedManager().putValue(MyProtocal::kFightData, fight.release());
///
/// Copies share the formations and accounts.
class FightInfoData : public WarInfoData {
public:
    using AnyPointer = FightInfoData;

    FightInfoData() = default;

    /// Appends the waves of "guard", and names both sides.
    virtual void fromJson(const Json::Value& value);
    /// Why this cannot be fought, or an empty text: no wave, or one that `fromJson` has found to be no army.
    [[nodiscard]] std::string check() const;

    /// Null when there is no such wave.
    [[nodiscard]] std::shared_ptr<BattleLayout> getCurrentEnemyLayout() const;
    [[nodiscard]] int getEnemyLayoutCount() const { return static_cast<int>(_enemyLayouts.size()); }
    /// Whether the current wave is the last.
    [[nodiscard]] bool isBattleAllDone() const { return _currentIndex + 1 == getEnemyLayoutCount(); }

    /// The fight alone: without names, levels, landscape and what the mode adds.
    [[nodiscard]] std::unique_ptr<FightInfoData> getCopy() const;
    /// The same fight, of the same class, one wave further and with the survivors as the player's army.
    [[nodiscard]] std::unique_ptr<FightInfoData> copyForNextWave(
        std::shared_ptr<BattleLayout> survivors) const;
    /// The same fight, of the same class, as it was before its first wave.
    [[nodiscard]] std::unique_ptr<FightInfoData> copyForRetry() const;

    std::vector<std::shared_ptr<BattleLayout>> _enemyLayouts;
    int _currentIndex = 0;  ///< the wave being fought
    Any _attach;            ///< the caller's, carried along

protected:
    FightInfoData(const FightInfoData&) = default;

private:
    /// Each mode leaves out what holds for one scene only.
    [[nodiscard]] virtual std::unique_ptr<FightInfoData> clone() const;

    std::string m_fault;
    std::shared_ptr<BattleLayout> m_firstSelfLayout;  ///< from the second wave on
};

/// Against a creep or a stranger on a map.
class PveFightInfoData : public FightInfoData {
public:
    void fromJson(const Json::Value& value) override;

    bool _isCritical = false;  ///< the map's last enemy
    std::vector<std::vector<int>>
        _selfUnits;  ///< rows of the player's units, as the map has them; not copied

private:
    [[nodiscard]] std::unique_ptr<FightInfoData> clone() const override;
};

/// Against the guard of another player.
class PlayerFightInfoData : public FightInfoData {
public:
    PlayerFightInfoData();
    void fromJson(const Json::Value& value) override;

    std::shared_ptr<UserAccount> _targetAccount;  ///< both empty at first, never null
    std::shared_ptr<BattleLayout> _targetLayout;
    Json::Value _rawData;  ///< the caller's, carried along
};

/// A robbery, a revenge or a friendly comparison.
class PvpFightInfoData : public PlayerFightInfoData {
public:
    void fromJson(const Json::Value& value) override;

    // What a win takes from the other player
    int _robCoin = 0;
    int _robItemId = 0;
    int _robItemCount = 0;
    std::string _srcId;  ///< the report of the attack that is revenged

private:
    [[nodiscard]] std::unique_ptr<FightInfoData> clone() const override;
};

/// At a place of the mystery land.
class MysteryFightInfoData : public PlayerFightInfoData {
public:
    std::string _tag;  ///< the caller's; not copied

private:
    [[nodiscard]] std::unique_ptr<FightInfoData> clone() const override;
};

/// For a task, also in the tutorial.
class TaskFightInfoData : public FightInfoData {
public:
    void fromJson(const Json::Value& value) override;

    int _taskId = 0;

private:
    [[nodiscard]] std::unique_ptr<FightInfoData> clone() const override;
};

class WorldBossFightInfoData : public FightInfoData {
public:
    void fromJson(const Json::Value& value) override;

    int _bossHp = 0;  ///< what the other players have left of it

private:
    [[nodiscard]] std::unique_ptr<FightInfoData> clone() const override;
};
