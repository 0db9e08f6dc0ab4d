#pragma once

#include "Classes/utils/ObjectCounter.h"

#include <memory>
#include <vector>

class ClassType;

/// A totem that an army carries. Row: [totem class id].
class BonusInfo : public ObjectCounter<BonusInfo, 1000> {
public:
    static std::shared_ptr<BonusInfo> create(ClassType* type);
    static std::shared_ptr<BonusInfo> create(const std::vector<int>& row, int version);

    [[nodiscard]] std::vector<int> getData() const;
    void initiate(const std::vector<int>& row, int version);
    void setClassType(ClassType* type);

    [[nodiscard]] ClassType* getClassType() const { return m_class; }
    /// How much it gives, from the totem table.
    [[nodiscard]] int getValue() const { return m_value; }

private:
    ClassType* m_class = nullptr;
    int m_value = 0;
};
