#pragma once

#include "Classes/data/CallingUnitData.h"
#include "Classes/data/DataRecord.h"

#include <algorithm>

/// Units in recruitment as the player edits them: how many the server knows of, and by how many he has
/// changed that since.
class CallingUnitExData : public CallingUnitData, public DataRecord {
public:
    explicit CallingUnitExData(const CallingUnitData& committed) : CallingUnitData(committed) {}

    /// Whether these are the units that are worked on.
    [[nodiscard]] bool getTop() const { return m_top; }
    void setTop(bool top) { m_top = top; }
    [[nodiscard]] bool getCalling() const { return m_top && getCount() > 0; }

    [[nodiscard]] int getUnCommittedCount() const { return m_unCommittedCount; }
    /// Never takes back more than there are.
    void setUnCommittedCount(int count) { m_unCommittedCount = std::max(count, getMinUnCommittedCount()); }
    [[nodiscard]] bool cancelUnitEnabled() const { return m_unCommittedCount > getMinUnCommittedCount(); }

private:
    /// The unit that is worked on stays.
    [[nodiscard]] int getMinUnCommittedCount() const { return (getCalling() ? 1 : 0) - getCount(); }

    bool m_top = false;
    int m_unCommittedCount = 0;
};
