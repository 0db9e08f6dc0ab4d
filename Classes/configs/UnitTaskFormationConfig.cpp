/*
 * Reads the armies for the tasks that try out a unit class. `fromJson` stores each layout under
 * its task's class, then takes that class's units, and the group's hero, out of the army and notes
 * where they stood. The getters answer from the layouts and from these noted spots.
 */
#include "Classes/configs/UnitTaskFormationConfig.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/UnitInfo.h"

void UnitTaskFormationConfig::fromJson(const Json::Value& group) {
    const Json::Value* rows = JsonUtil::find(group, "data");
    // Without "data" the earlier armies and spots stay.
    if (!rows) return;
    m_layouts.clear();
    m_spots.clear();
    const auto classOf = [](const Json::Value& row) {
        return ClassType::Get(JsonUtil::asString(JsonUtil::member(row, SPara::kName)));
    };
    ClassType* const hero = classOf(group);
    for (const Json::Value& row : *rows) {
        ClassType* const task = classOf(row);
        if (!task) continue;
        auto layout = std::make_shared<BattleLayout>();
        layout->fromJson(JsonUtil::member(row, "data"), nullptr);
        // One class may have several rows; each adds a layout, in file order.
        m_layouts[task].push_back(layout);

        ArmyInfo& army = *layout->getArmyInfo();
        const auto units = army.getUnits();  // a copy: some are taken out on the way
        for (const auto& unit : units) {
            ClassType* const type = unit->getClassType();
            if (type != task && type != hero) continue;
            const Spot spot{.column = unit->getColumn(), .row = unit->getRow()};
            if (type == task) {
                // `emplace` does nothing when the task already has a spot, so the first unit's
                // place stays while the count rises. Three units in columns 4, 5 and 6 give count
                // 3 and column 4.
                ++m_spots.emplace(task, spot).first->second.count;
            } else {
                // For the hero just the place is noted; its count stays 0, and a later army
                // overwrites the place.
                m_spots[hero] = spot;
            }
            army.removeUnitInfo(unit.get());
        }
    }
}

const UnitTaskFormationConfig::Layouts& UnitTaskFormationConfig::getUnitTaskBattleLayout(
    ClassType* task) const {
    static const Layouts kNone;
    const auto found = m_layouts.find(task);
    return found == m_layouts.end() ? kNone : found->second;
}

UnitTaskFormationConfig::Spot UnitTaskFormationConfig::spotOf(ClassType* task) const {
    const auto found = m_spots.find(task);
    return found == m_spots.end() ? Spot{} : found->second;
}
