#pragma once

#include "Classes/utils/ObjectCounter.h"
#include "Classes/war/ArmTechsInfo.h"

#include <memory>
#include <string>
#include <vector>

class BonusInfo;
class ClassType;
class HeroInfo;
class UnitInfo;

/// An army outside a battle: its units, hero, wall, totems and technologies, each a row of integers.
class ArmyInfo : public ObjectCounter<ArmyInfo, 1000> {
public:
    ArmyInfo();
    virtual ~ArmyInfo();

    /// Why these rows are no army that can fight, or an empty text. For rows that come from other players:
    /// every class, level, place, count and length is looked at, so that whoever uses them need not.
    [[nodiscard]] static std::string check(const std::vector<std::vector<int>>& rows);

    /// Replaces units and wall by those of the rows; a row whose class is unknown, that is too short or that
    /// places its unit outside the field is left out.
    virtual void initiate(const std::vector<std::vector<int>>& rows, int version);
    /// Totems, units in their order, then the technologies.
    [[nodiscard]] std::vector<std::vector<int>> getData() const;
    /// For formations: all but the wall.
    [[nodiscard]] std::vector<std::vector<int>> getLayoutData() const;

    void addUnitInfo(const std::shared_ptr<UnitInfo>& unit);
    /// Takes it out of the units; the army still knows its hero.
    void removeUnitInfo(const UnitInfo* unit);
    void addBonusInfo(const std::shared_ptr<BonusInfo>& totem);
    /// Without units and hero.
    void clearUnits();
    void clearBonuses() { m_totems.clear(); }

    [[nodiscard]] const std::vector<std::shared_ptr<UnitInfo>>& getUnits() const { return m_units; }
    /// The player's own have a null entry for each empty slot.
    [[nodiscard]] const std::vector<std::shared_ptr<BonusInfo>>& getBonuses() const { return m_totems; }
    [[nodiscard]] ArmTechsInfo& getArmTechs() { return m_techs; }
    [[nodiscard]] const ArmTechsInfo& getArmTechs() const { return m_techs; }
    /// Null without a hero, a unit of that class.
    [[nodiscard]] std::shared_ptr<HeroInfo> getHeroInfo() const { return m_hero; }
    [[nodiscard]] std::shared_ptr<UnitInfo> getUnitInfo(ClassType* type) const;
    [[nodiscard]] bool hasHero() const { return m_hero != nullptr; }
    /// The hero's; 0 without one.
    [[nodiscard]] int getLevel() const;

private:
    std::shared_ptr<HeroInfo> m_hero;
    std::vector<std::shared_ptr<UnitInfo>> m_units;
    std::vector<std::shared_ptr<BonusInfo>> m_totems;
    ArmTechsInfo m_techs;
};
