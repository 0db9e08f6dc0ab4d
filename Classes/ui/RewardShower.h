#pragma once

#include "Classes/configs/Reward.h"

namespace engine {
class Node;
}

/// Celebrates a claim: the rewards rise side by side, and petals fall on the dialog for five seconds.
namespace RewardShower {

/// The rewards outlast a dialog that leaves. Without any there is nothing to see.
void show(engine::Node& dialog, const std::vector<Reward>& rewards);
/// For a dialog that begins to close: the petals must not shrink with it.
void stop(engine::Node& dialog);

}  // namespace RewardShower
