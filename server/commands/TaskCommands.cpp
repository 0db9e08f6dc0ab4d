#include "server/Command.h"
#include "server/rules/TaskChain.h"

namespace {

/// 901: the reward of a task that is done.
Reply claimReward(Request& request) {
    claimTask(request.player, request.body.id());
    return {};
}

constexpr Command kCommands[] = {
    {901, claimReward},
};

}  // namespace

std::span<const Command> taskCommands() {
    return kCommands;
}
