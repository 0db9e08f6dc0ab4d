#pragma once

#include <map>

class ClassType;
struct UnitBattleData;

/// The arms technologies of one army at work in a battle: technology id to level.
class ArmTechs {
public:
    explicit ArmTechs(bool isLeft) : m_isLeft(isLeft) {}
    /// Raises the stats of a unit that is neither hero nor wall.
    void affect(ClassType* type, UnitBattleData* data) const;

    [[nodiscard]] std::map<int, int>& getLevels() { return m_levels; }
    [[nodiscard]] const std::map<int, int>& getLevels() const { return m_levels; }
    [[nodiscard]] bool isLeft() const { return m_isLeft; }

private:
    std::map<int, int> m_levels;
    bool m_isLeft;
};
