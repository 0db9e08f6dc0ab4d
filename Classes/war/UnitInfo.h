#pragma once

#include "Classes/utils/ObjectCounter.h"

#include <memory>
#include <vector>

class ClassType;
class GlobalType;
struct ClassConfig;
struct ClassLevelConfig;
struct UnitConfig;

/// What is known of a unit outside a battle: its class, level and place. Heroes and walls add to it.
///
/// A record reads itself from a row of integers and writes itself to one. The first is always the class id;
/// a unit's row is [class id, level, column, row]. Column 0 borders the centre, row 0 is the lowest.
class UnitInfo : public ObjectCounter<UnitInfo, 1000> {
public:
    UnitInfo() = default;
    virtual ~UnitInfo() = default;

    static std::shared_ptr<UnitInfo> create(ClassType* type, int level, int column, int row);
    /// The row must be valid, see `ArmyInfo::check`.
    static std::shared_ptr<UnitInfo> create(const std::vector<int>& row, int version);

    [[nodiscard]] virtual std::vector<int> getData() const;
    /// Returns how many integers were read.
    virtual int initiate(const std::vector<int>& row, int version);
    /// For formations: [class id, column, row].
    [[nodiscard]] std::vector<int> getLayoutData() const;

    /// Set the level first: the class's values depend on it.
    void setClassType(ClassType* type);
    void setLevel(int level) { m_level = level; }
    /// The footprint's anchor: its column farthest from the centre and its lowest row.
    void setLeftBottom(int column, int row);

    [[nodiscard]] ClassType* getClassType() const { return m_class; }
    [[nodiscard]] GlobalType* getUnitType() const { return m_unitType; }
    /// Null when the class has no row for the level.
    [[nodiscard]] const ClassLevelConfig* getClassLevelConfig() const { return m_levelConfig; }
    [[nodiscard]] const ClassConfig* getClassConfig() const { return m_classConfig; }
    [[nodiscard]] const UnitConfig* getUnitConfig() const { return m_unitConfig; }
    [[nodiscard]] int getLevel() const { return m_level; }
    [[nodiscard]] int getColumn() const { return m_column; }
    [[nodiscard]] int getRow() const { return m_row; }
    [[nodiscard]] int getTopRow() const { return m_topRow; }
    [[nodiscard]] int getFarColumn() const { return m_farColumn; }
    /// In cells.
    [[nodiscard]] int getWidth() const { return m_width; }
    [[nodiscard]] int getHeight() const { return m_height; }

    [[nodiscard]] float getHp() const;
    [[nodiscard]] float getAttack() const;
    [[nodiscard]] float getDefence() const;

    /// A fighter or a hero, not a wall.
    [[nodiscard]] bool isUnit() const;
    [[nodiscard]] bool isHero() const;
    [[nodiscard]] bool isWall() const;

    /// The integers from `index` up to the next -1 or the end.
    static std::vector<int> FetchData(const std::vector<int>& row, std::size_t index);
    /// Appends the list and a -1 to the row.
    static void FillData(std::vector<int>& row, const std::vector<int>& list);

private:
    ClassType* m_class = nullptr;
    const ClassLevelConfig* m_levelConfig = nullptr;
    const ClassConfig* m_classConfig = nullptr;
    const UnitConfig* m_unitConfig = nullptr;
    GlobalType* m_unitType = nullptr;
    int m_level = 0;
    int m_column = 0;
    int m_row = 0;
    int m_topRow = 0;
    int m_farColumn = 0;
    int m_width = 0;
    int m_height = 0;
};
