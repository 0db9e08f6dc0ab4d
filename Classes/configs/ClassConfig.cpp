#include "Classes/configs/ClassConfig.h"

#include "Classes/configs/ClassType.h"

namespace {

template <class Row>
const Row* rowAt(const std::vector<Row>& rows, int index) {
    return index >= 0 && static_cast<std::size_t>(index) < rows.size() ? &rows[index] : nullptr;
}

}  // namespace

Price RecruitLevelConfig::getCost() const {
    Price cost;
    cost.set(&ClassType::coin, recruitCoin);
    cost.set(&ClassType::p, population);
    cost.set(&ClassType::time, recruitTime);
    return cost;
}

const ClassLevelConfig* ClassConfig::getClassLevelConfig(int level) const {
    return rowAt(levels, level);
}

const RecruitLevelConfig* ClassConfig::getRecruitLevelConfig(int level) const {
    return rowAt(recruitLevels, level);
}
