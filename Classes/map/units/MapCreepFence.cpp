/*
 * Keeps one soldier, drawn at random from an army, strolling inside a pen for as long as the pen's
 * creep is unbeaten. `init` chooses him, `addCreep` works out where he may walk and gives him two
 * states, and `update` passes the time on to him.
 */
#include "Classes/map/units/MapCreepFence.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/MapPvEData.h"
#include "skeleton/SkeletonFactory.h"

#include <cstdlib>

namespace {

// Between the pen's edges and where he may walk
constexpr float kSide = 80;
constexpr float kFront = 45;
constexpr float kBack = 100;

constexpr float kRestSeconds = 2;

}  // namespace

bool MapCreepFence::init(const engine::Rect& rect, int id, int creepId) {
    MapItemForHeroAction::init(MapItemType::creep_fence, rect, id);
    setIsEnable(MapPvEData::instance().getUnitState(creepId) == 0);
    // A pen whose creep is beaten stays empty, and that still counts as success.
    if (!getIsEnable()) return true;
    const auto info = MapPvEData::instance().getCreepInfo(id);
    if (!info || info->getUnitsInfo().empty()) return false;
    const std::vector<stUnitsInfo>& units = info->getUnitsInfo();
    return addCreep(*units[lrand48() % std::ssize(units)].type);
}

bool MapCreepFence::addCreep(ClassType& type) {
    const engine::Size size = getBoundRect().size;
    // A pen of 400 by 300 leaves an area of 240 by 155 that begins at (80, 45). One 160 wide
    // leaves nothing, and is refused.
    const engine::Rect area{kSide, kFront, size.width - 2 * kSide, size.height - kFront - kBack};
    if (area.size.width <= 0 || area.size.height <= 0) return false;
    m_stroller.emplace(*this, type, area);
    m_stroller->addState(SkeletonFactory::kStandAni, kRestSeconds, false);
    m_stroller->addState(SkeletonFactory::kWalkAni, 0, true);
    return true;
}

void MapCreepFence::update(float seconds) {
    if (m_stroller) m_stroller->updateState(seconds);
}

float MapCreepFence::getLandY() const {
    return getBoundRect().maxY() - kBack;
}
