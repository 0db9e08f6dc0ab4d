#pragma once

#include "Classes/utils/Entity.h"

#include <memory>
#include <vector>

class BonusInfo;
class ClassType;
struct UnitBattleData;

/// A totem at work in a battle.
class Bonus : public Entity, public ObjectCounter<Bonus, 100> {
public:
    explicit Bonus(std::shared_ptr<BonusInfo> info) : m_info(std::move(info)) {}
    /// Raises the stats of a unit of that class.
    void affect(ClassType* type, UnitBattleData* data) const;
    [[nodiscard]] const std::shared_ptr<BonusInfo>& getInfo() const { return m_info; }

private:
    std::shared_ptr<BonusInfo> m_info;
};

/// The totems of one army; entries may be empty.
class BonusSet {
public:
    explicit BonusSet(bool isLeft) : m_isLeft(isLeft) {}
    void affect(ClassType* type, UnitBattleData* data) const;

    [[nodiscard]] std::vector<std::shared_ptr<Bonus>>& getBonuses() { return m_bonuses; }
    [[nodiscard]] const std::vector<std::shared_ptr<Bonus>>& getBonuses() const { return m_bonuses; }
    [[nodiscard]] bool isLeft() const { return m_isLeft; }

private:
    std::vector<std::shared_ptr<Bonus>> m_bonuses;
    bool m_isLeft;
};
