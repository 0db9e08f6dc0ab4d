#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"

#include <algorithm>

namespace {

/// Each player has a boss of his own, of his level.
int bossLife(const Player& player) {
    return found(
               BattleConfigs::sharedConfigs()->getClassLevelConfig(&ClassType::rams_none, player.base.level))
        .hp;
}

std::vector<Json::Value> rankFighters(const Player& player) {
    std::vector<std::pair<int, int>> scores{{player.hidden.today.bossScore, player.base.uid},
                                            {bossLife(player) / 20, kWeakRivalUid},
                                            {bossLife(player) / 2, kStrongRivalUid}};
    std::ranges::sort(scores, std::greater());
    std::vector<Json::Value> ranks;
    for (const auto& [score, uid] : scores)
        ranks.push_back(jsonObject({{"user", describeUser(player, uid)}, {"score", score}}));
    return ranks;
}

/// 345: the world boss, who can be fought all day.
Reply describeBoss(Request& request) {
    constexpr int kOpen = 2;
    const Player& player = request.player;
    const BossState& boss = player.hidden.boss;
    const std::vector<Json::Value> ranks = rankFighters(player);
    const std::string champion = boss.champion.empty() ? findNeighbour(kStrongRivalUid)->name : boss.champion;
    return {{"state", kOpen},
            {"tstart", endOfDay(player.now) - kDay},
            {"tend", endOfDay(player.now)},
            {"bossid", ClassType::rams_none.id},
            {"name", "Old Ironhorn"},
            {"hp_cur", std::max(bossLife(player) - boss.wounds, 1)},
            {"hp_max", bossLife(player)},
            {"myscore", player.hidden.today.bossScore},
            {"mynum", player.hidden.today.bossFights},
            {"max_num", ParamsConfig::bosschall_count},
            {"fight_u", static_cast<int>(ranks.size())},
            {"champion", jsonObject({{"name", champion}})},
            {"ranks", ranks}};
}

constexpr Command kCommands[] = {
    {.number = 345, .handle = describeBoss, .needsHero = false},
};

}  // namespace

std::span<const Command> bossCommands() {
    return kCommands;
}
