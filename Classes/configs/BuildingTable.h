#pragma once

#include "Classes/configs/TechLevels.h"

/// What the tables with the levels of one building share. Rows stay valid until the file is replaced.
template <class Table>
class BuildingTable {
public:
    [[nodiscard]] static Table* sharedConfigs() {
        static Table table;
        return &table;
    }

    /// Takes over the rows; anything but a list changes nothing.
    void fromJson(const Json::Value& list) {
        if (!list.isArray()) return;
        m_levels = {};
        m_levels.append(list);
    }

protected:
    /// The row of a level, the first for levels below 0, null past the end.
    [[nodiscard]] const TechLevelData* infoAt(int lv) const { return m_levels.at(lv < 0 ? 0 : lv); }

    TechLevels m_levels;
};
