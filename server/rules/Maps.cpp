/*
 * Walks through the sets of maps in order and opens each map whose parent is done and whose level
 * the player has reached. Running it again without progress changes nothing and returns false.
 */
#include "server/rules/Maps.h"

#include "Classes/configs/MapConfigs.h"
#include "Classes/utils/Singleton.h"
#include "server/Player.h"

#include <algorithm>

namespace {

bool isDone(const MapConfig& set, const MapList& maps) {
    return std::ranges::all_of(
        set.getJoints(), [&maps](const MapJointConfig& joint) { return maps.done.contains(joint.getId()); });
}

bool openInSet(const MapConfig& set, int level, MapList& maps) {
    bool hasOpened = false;
    for (const MapJointConfig& joint : set.getJoints()) {
        const bool isReached = joint.getParentId() < 0 || maps.done.contains(joint.getParentId());
        // The insertion comes last, so only a map that may open is added. One already open is
        // skipped and not marked unseen again.
        if (!isReached || level < joint.getOpenLevel() || !maps.open.insert(joint.getId()).second) continue;
        maps.unseen.insert(joint.getId());
        hasOpened = true;
    }
    return hasOpened;
}

}  // namespace

bool openMaps(Player& player) {
    const MapConfigs& world = Singleton<MapConfigs>::sharedInstance();
    MapsSection& maps = player.maps;
    bool hasOpened = false;
    bool isEliteReached = true;
    for (unsigned i = 0; const auto set = world.getMapConfigsBySetId(i); ++i) {
        hasOpened |= openInSet(*set, player.base.level, maps.normal);
        if (!isDone(*set, maps.normal)) break;
        // Elite maps of a set need all its normal maps done, and all elite maps of the sets before
        // it.
        if (isEliteReached) hasOpened |= openInSet(*set, player.base.level, maps.elite);
        isEliteReached = isEliteReached && isDone(*set, maps.elite);
    }
    return hasOpened;
}
