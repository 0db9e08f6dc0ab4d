#pragma once

#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"

/// How far the player has come in the mystery land.
[[nodiscard]] inline const MysteryLandData& mysteryProgress() {
    return DataManager::SharedManager().getHeroData().getMysteryLand();
}

/// The id of the node that he has to pass next; one too many at the end of the way.
[[nodiscard]] inline int nextMysteryNode() {
    return mysteryProgress().current + 1;
}

[[nodiscard]] inline int mysteryChancesLeft() {
    return MysteryLandConfig::_instance.failMax - mysteryProgress().failed;
}

/// Counted from 1. A round is a fight and the treasure after it.
[[nodiscard]] inline int mysteryRoundOf(int nodeId) {
    return nodeId / 2 + 1;
}
