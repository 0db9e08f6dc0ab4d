#pragma once

#include "Classes/utils/ObjectCounter.h"

#include <map>
#include <vector>

/// An army's levels in the arms technologies. Row: [900, (technology id, level)...].
class ArmTechsInfo : public ObjectCounter<ArmTechsInfo, 1000> {
public:
    [[nodiscard]] std::vector<int> getData() const;
    void initiate(const std::vector<int>& row, int version);

    [[nodiscard]] const std::map<int, int>& getLevels() const { return m_levels; }
    [[nodiscard]] std::map<int, int>& getLevels() { return m_levels; }

private:
    std::map<int, int> m_levels;
};
