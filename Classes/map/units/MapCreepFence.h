#pragma once

#include "Classes/map/units/MapFreeWalkItem.h"
#include "Classes/map/units/MapItemForHeroAction.h"

#include <optional>

/// A pen in which one soldier of a creep's army strolls about.
class MapCreepFence : public MapItemForHeroAction {
public:
    /// `id` names the army, `creepId` the creep whose defeat empties the pen. False when there is nobody to
    /// put in, or no room for him.
    bool init(const engine::Rect& rect, int id, int creepId);
    void update(float seconds) override;
    [[nodiscard]] float getLandY() const override;

private:
    bool addCreep(ClassType& type);

    std::optional<MapFreeWalkItem> m_stroller;
};
