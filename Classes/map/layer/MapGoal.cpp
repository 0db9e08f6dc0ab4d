/*
 * Works out the present goal from the player's tasks and the map's progress, afresh at each call,
 * and finds the rewards that belong to it.
 */
#include "Classes/map/layer/MapGoal.h"

#include "Classes/configs/TaskConfigs.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"

namespace {

MapGoal::State stateOf(bool isReached) {
    return isReached ? MapGoal::kRewardReady : MapGoal::kInProgress;
}

}  // namespace

MapGoal MapGoal::current() {
    const DataManager& player = DataManager::SharedManager();
    const int mapId = player.getMapIdInfo().getCurMapId();
    // A negative id means no map; the defaults then give kNone.
    if (mapId < 0) return {};
    const TaskConfig* task = TaskConfigs::Instance()->getTaskByMap(mapId);
    if (const auto progress = player.getTaskData().getIdTaskByMap(mapId); task && progress)
        return {kTask, stateOf(progress->getIsDone()), task};

    const MapPvEData& map = MapPvEData::instance();
    // Creeps stay the goal until their reward is taken, not just until they are beaten.
    if (!map.getIsDone() || !map.getEndRewDone()) return {kCreeps, stateOf(map.getIsDone())};
    // With 45 stars in total, 44 are in progress and 45 make the reward ready.
    return {kStars, map.getStarRewDone() ? kNone : stateOf(map.getCurStarNum() >= map.getTotalStarNum())};
}

const std::vector<Reward>& MapGoal::getRewards() const {
    if (kind == kTask) return task->getRewards();
    return kind == kCreeps ? MapPvEData::instance().getEndRewList() : MapPvEData::instance().getStarRewList();
}
