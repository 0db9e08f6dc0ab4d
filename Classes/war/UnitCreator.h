#pragma once

#include <memory>

class BattleManager;
class Unit;
class UnitInfo;

/// Makes the unit of a record: a hero for a hero's, else a plain one. It is not in its army yet.
class UnitCreator {
public:
    [[nodiscard]] static std::unique_ptr<Unit> createUnit(const std::shared_ptr<UnitInfo>& info, bool isLeft,
                                                          BattleManager& battle);
    [[nodiscard]] static std::unique_ptr<Unit> createWall(int life, bool isLeft, BattleManager& battle);
};
