#pragma once

#include "Classes/configs/Reward.h"
#include "engine/stage/Node.h"

/// Celebrates a claim: the rewards rise side by side under falling petals. It is gone after five seconds.
class RewardShower : public engine::Node {
public:
    /// Over a dialog that is open, in place of an earlier one. Without rewards there is nothing to see.
    static void show(engine::Node& dialog, const std::vector<Reward>& rewards);
    /// For a dialog that begins to close: the petals must not shrink with it.
    static void stop(engine::Node& dialog);

    /// Its origin is the screen's.
    bool init(const std::vector<Reward>& rewards);
};
