#pragma once

#include "Classes/configs/BetterEnum.h"
#include "Classes/data/CallingUnitData.h"
#include "Classes/data/DataRecord.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/data/UnitUpgradeData.h"

#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <vector>

class ArmTechType;
class BattleLayout;
class ClassType;
class LayoutInfo;
class TotemItem;
class UserAccount;

/// A player's units: those in the camp, on guard and in recruitment, their levels, technologies and totems.
///
/// Recruitment, improvements and studies end at their server second, before the server tells.
class ArmyData : public JsonSerializable {
public:
    using UnitCounts = EnumMap<ClassType, int>;

    /// The account of the same player, which has his level and the technologies of his camp. It must outlive
    /// the army.
    explicit ArmyData(UserAccount& account);
    ~ArmyData() override;
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    // --- Units ---

    [[nodiscard]] const UnitCounts& getAvailableUnits() const { return m_availableUnits; }
    [[nodiscard]] const UnitCounts& getGuardUnits() const { return m_guardUnits; }

    /// The level at which units of the class fight. The player's hero has the player's, the wall the level of
    /// its technology.
    [[nodiscard]] int getUnitLevel(ClassType* type);
    /// One more level for a class that the player has.
    void updateUnitLevel(ClassType* type);
    [[nodiscard]] UnitUpgradeData& getUpgradeData() { return m_upgrade; }

    // --- Room in the camp: what these units take, not how many they are ---

    [[nodiscard]] int getAvailableCampUnitsCount() { return getUnitsStockPopulation(m_availableUnits); }
    [[nodiscard]] int getDonatedCampUnitsCount() { return getUnitsStockPopulation(m_donatedUnits); }
    [[nodiscard]] int getGuardUnitsCount() { return getUnitsStockPopulation(m_guardUnits); }
    [[nodiscard]] int getRecruitingPopulation();
    [[nodiscard]] int getPopulation();
    [[nodiscard]] int getPopulationMax() const;
    /// How often the player has bought more room.
    [[nodiscard]] int getExpPopuLevel() const { return m_expPopuLevel; }

    // --- Recruitment ---

    /// The first is worked on.
    [[nodiscard]] const std::deque<CallingUnitData>& getCallingUnits() const { return m_recruiting; }
    /// When the unit that is worked on was begun; 0 for never.
    [[nodiscard]] std::int64_t getRecrTimeStart() const { return m_recrTimeStart; }
    /// When all will be there; 0 when none is to come.
    [[nodiscard]] std::int64_t getRecrTimeEnd() const;
    /// Moves the units that are ready into the camp. Returns the class of the last ones, or null.
    ClassType* updateCallingUnits();

    // --- Arms technologies ---

    [[nodiscard]] int getTechLevel(const ArmTechType* tech);
    /// Server second, 0 for none.
    [[nodiscard]] std::int64_t getTechUpgEnd();
    /// What is being studied, or null.
    [[nodiscard]] ArmTechType* curTechUpg();

    // --- The guard, which defends the camp ---

    [[nodiscard]] const std::shared_ptr<BattleLayout>& getGuardLayout() const { return m_guardLayout; }
    /// The army of the guard layout.
    [[nodiscard]] const std::shared_ptr<LayoutInfo>& getLayoutInfo() const { return m_layoutInfo; }
    /// By slot; null where none is.
    [[nodiscard]] const std::vector<std::shared_ptr<TotemItem>>& getTotems() const { return m_totems; }
    [[nodiscard]] int getTotemsCount() const;
    /// The server thinks that the guard will not stand.
    [[nodiscard]] bool getGuardTooWeak() const { return m_guardTooWeak; }
    /// Lets the guard have the player's totems, and his technologies.
    void setTotemToLayout();
    void setTechsToLayout();

private:
    /// The room that so many units of a class take; the class may be null.
    [[nodiscard]] std::int64_t getRoom(ClassType* type, int count);
    [[nodiscard]] int getUnitsStockPopulation(const UnitCounts& units);
    void readRecruitment(const Json::Value& json);
    void readTotems(const Json::Value& list);
    void readTechs(const Json::Value& json);
    void readGuard(const Json::Value& rows);
    void updateTech();

    UserAccount& m_account;

    UnitCounts m_availableUnits;
    UnitCounts m_donatedUnits;  ///< given by members of the union
    UnitCounts m_guardUnits;
    UnitCounts m_unitLevels;
    UnitUpgradeData m_upgrade;
    int m_expPopuLevel = 0;

    std::deque<CallingUnitData> m_recruiting;
    std::int64_t m_recrTimeStart = 0;

    std::map<int, int> m_techLevels;  ///< by the id of the `ArmTechType`; those above 0
    std::int64_t m_techUpgEnd = 0;
    ArmTechType* m_techUpg = nullptr;

    std::shared_ptr<LayoutInfo> m_layoutInfo;
    std::shared_ptr<BattleLayout> m_guardLayout;
    std::vector<std::shared_ptr<TotemItem>> m_totems;
    DataRecord::Period m_totemPeriod;
    bool m_guardTooWeak = false;
};
