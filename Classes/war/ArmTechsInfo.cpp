/*
 * Converts technology levels between a map and a flat row of numbers headed by the class id.
 */
#include "Classes/war/ArmTechsInfo.h"

#include "Classes/configs/ClassType.h"

std::vector<int> ArmTechsInfo::getData() const {
    std::vector<int> row{ClassType::arm_tech.id};
    for (const auto& [type, level] : m_levels) {
        if (level != 0) row.insert(row.end(), {type, level});
    }
    return row;
}

void ArmTechsInfo::initiate(const std::vector<int>& row, int /*version*/) {
    m_levels.clear();
    // Reads pairs after the class id; a last id without a level is ignored, and a repeated id
    // keeps its last level.
    for (std::size_t i = 1; i + 1 < row.size(); i += 2)
        m_levels[row[i]] = row[i + 1];
}
