/*
 * Makes a totem from its class or from a stored row; both ways end in setClassType, which keeps
 * class and value in step.
 */
#include "Classes/war/BonusInfo.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"

std::shared_ptr<BonusInfo> BonusInfo::create(ClassType* type) {
    auto totem = std::make_shared<BonusInfo>();
    totem->setClassType(type);
    return totem;
}

std::shared_ptr<BonusInfo> BonusInfo::create(const std::vector<int>& row, int version) {
    auto totem = std::make_shared<BonusInfo>();
    totem->initiate(row, version);
    return totem;
}

// The value is left out because initiate looks it up again from the class id.
std::vector<int> BonusInfo::getData() const {
    return {m_class->id};
}

void BonusInfo::initiate(const std::vector<int>& row, int /*version*/) {
    setClassType(ClassType::Get(row[0]));
}

void BonusInfo::setClassType(ClassType* type) {
    const auto& values = BattleConfigs::sharedConfigs()->totemValues;
    const auto value = values.find(type->id);
    m_class = type;
    // A class without an entry gets 0, so its bonus changes no stat.
    m_value = value == values.end() ? 0 : value->second;
}
