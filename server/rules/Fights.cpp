/*
 * Opens the player's one fight and settles it from what the client tells of its end. openFight
 * checks both armies and stores them in player.hidden.fight; closeFight takes them out again and
 * measures the reported losses against them, so a fight must be opened first and can be closed
 * once. The resulting FightEnd then goes to rewardFight, which gives the rewards and builds the
 * reply. The remaining functions turn army rows, one for each fighter, into counts or into
 * replies.
 */
#include "server/rules/Fights.h"

#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/Prices.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleInput.h"
#include "Classes/war/ReplayData.h"
#include "server/Player.h"
#include "server/Request.h"
#include "server/rules/Camp.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Tutorial.h"

#include <algorithm>
#include <utility>

namespace {

// Below this level the fallen come back to the reserve, though they still lower the stars and
// appear in lossPercent.
constexpr int kFirstLevelWithLosses = 4;
/// So long after its start, a fight that is begun again is a new one.
constexpr Seconds kRestartTime = 60;
/// A replay goes out again in one frame, with the names added.
constexpr std::size_t kLongestReplay = 60'000;

bool isUnit(const std::vector<int>& row) {
    return found(ClassType::Get(row.at(0))).isUnit();
}

// Both armies of a fight pass through here, so later code can rely on stored rows that
// ArmyInfo::check had no complaint about.
Rows readArmy(const Body& replay, const char* key) {
    Rows army = replay.get<Rows>(key);
    require(!army.empty() && ArmyInfo::check(army).empty());
    return army;
}

/// The fallen of one side by class. Whoever was summoned during the fight is not counted.
std::map<int, int> readFallen(const Body& loss, const char* key, const Rows& army) {
    // Caps the fallen of each class at what stood there at the start. With 5 of a class in the
    // army and rows that report 3 and then 4, the second adds only 2, which makes 5. A class that
    // was not in the army has 0 standing and is left out.
    std::map<int, int> standing = countUnits(army);
    std::map<int, int> fallen;
    for (const std::vector<int>& row : loss.get<Rows>(key)) {
        // This entry is a single number, so it has to be skipped before the check for three.
        if (row == std::vector{ClassType::wall_none.id}) continue;
        require(row.size() == 3 && row[2] >= 0);
        if (const int count = std::min(row[2], standing[row[0]]); count > 0) {
            standing[row[0]] -= count;
            fallen[row[0]] += count;
        }
    }
    return fallen;
}

int weigh(const Player& player, const std::map<int, int>& units) {
    int weight = 0;
    for (const auto& [unit, count] : units) {
        // A class without a recruit row has no population to count and weighs kHeroWeight instead.
        const RecruitLevelConfig* soldier = recruitRow(unit, unitLevel(player, unit));
        weight += count * (soldier ? soldier->population : Prices::kHeroWeight);
    }
    return weight;
}

/// The hero is in no reserve, and so always comes back.
Rewards bury(Player& player, const std::map<int, int>& fallen) {
    Rewards losses;
    // Goes through the reserve and not through the fallen, so a class that is not kept there costs
    // nothing. With 5 fallen and 3 in reserve, 3 are lost and the reserve ends at 0, not below it.
    for (auto& [unit, reserve] : player.army.reserve) {
        const int count = fallen.contains(unit) ? std::min(fallen.at(unit), reserve) : 0;
        if (count > 0) losses.emplace_back(unit, count);
        reserve -= count;
    }
    return losses;
}

void takePotions(Player& player, const Rows& inputs) {
    for (const std::vector<int>& input : inputs) {
        // [kind, tick, side, 1 for life]
        if (input.at(0) != BattleInput::kUseHeroItem || input.at(2) != 1) continue;
        const int potion = input.at(3) == 1 ? ClassType::heroitem_red.id : ClassType::heroitem_blue.id;
        // Asked anew for each input, since the one before may have used up the last potion. A
        // potion that he does not have is passed over without refusing the fight.
        if (itemCount(player, potion) > 0) pay(player, {.items = {{potion, 1}}});
    }
}

}  // namespace

bool openFight(Request& request, FightKind kind, int target) {
    Player& player = request.player;
    const Body replay = request.body.object("replay");
    OpenFight fight{.kind = static_cast<int>(kind),
                    .target = target,
                    .start = player.now,
                    .attackers = readArmy(replay, "la"),
                    .defenders = readArmy(replay, "ra")};
    // He may bring the hero of his own type and the classes that have an entry in unitLevels; one
    // other unit refuses the whole request.
    for (const auto& [unit, count] : countUnits(fight.attackers))
        require(unit == heroClass(player.hero.type) || player.army.unitLevels.contains(unit));

    const std::optional<OpenFight>& last = player.hidden.fight;
    request.isRepeated = last && last->kind == fight.kind && last->target == target &&
                         last->defenders == fight.defenders && player.now - last->start <= kRestartTime;
    // Keeps the first start, so that repeats do not stretch the time. A fight begun at second 0
    // and repeated at 50 is a new one at 70.
    if (request.isRepeated) fight.start = last->start;
    player.hidden.fight = std::move(fight);
    return !request.isRepeated;
}

FightEnd closeFight(Player& player, FightKind kind, const Body& end) {
    // Comes before the exchange, so a request for another kind of fight leaves the open one in
    // place.
    require(player.hidden.fight && FightKind{player.hidden.fight->kind} == kind, Error::NotNow);
    const OpenFight fight = *std::exchange(player.hidden.fight, std::nullopt);
    const Body recording = end.object("replay");
    const Rows inputs = recording.get<Rows>("input");
    // Only the seed data, version and inputs come from the client here; the armies are those that
    // were stored at the opening.
    FightEnd outcome{.target = fight.target,
                     .isWon = end.get<bool>("win"),
                     .replay = jsonObject({{"sd", recording.get<int>("sd")},
                                           {"v", recording.get<int>("v")},
                                           {"input", inputs},
                                           {"la", fight.attackers},
                                           {"ra", fight.defenders}})};
    // Stands before the soldiers and potions are taken, so a refused recording costs him neither.
    require(ReplayData::check(outcome.replay).empty() && toFrameText(outcome.replay).size() < kLongestReplay);

    const std::map<int, int> fallen = readFallen(end.object("loss"), "self", fight.attackers);
    const int brought = weigh(player, countUnits(fight.attackers));
    // Weighs by population, rounded down: 10 fallen of 30 brought give 33. An army without weight
    // counts as no loss, which also avoids a division by zero.
    outcome.lossPercent = brought > 0 ? 100 * weigh(player, fallen) / brought : 0;
    outcome.stars = outcome.isWon ? Prices::starsForLoss(outcome.lossPercent) : 0;
    if (player.base.level >= kFirstLevelWithLosses) outcome.losses = bury(player, fallen);
    for (const auto& [unit, count] : readFallen(end.object("loss"), "pear", fight.defenders))
        outcome.kills.emplace_back(unit, count);
    takePotions(player, inputs);
    if (outcome.isWon) report(player, Deed::WinFight);
    return outcome;
}

Reward expForVictory(const Player& player, int level, int times) {
    // Level 3 beaten twice gives (10 + 30) * 2 = 80, or less when spareExp leaves less room.
    return {ClassType::exp.id, std::min((10 + 10 * level) * times, spareExp(player))};
}

Rewards spoilsOf(const Player& player, int level, int times) {
    return {expForVictory(player, level, times), {ClassType::coin.id, (60 + 40 * level) * times}};
}

// Giving happens while the reply is built, so calling this twice for one fight would pay twice.
Reply rewardFight(Player& player, const FightEnd& end, const Rewards& rewards) {
    return {{"star", end.stars},
            {"rate", end.lossPercent},
            {"loss", end.losses},
            {"rew", rewards},
            {"overcoin", give(player, rewards)}};
}

Reply describeFight(const Rows& army) {
    return {{"guard", std::vector<Rows>(1, army)}};
}

Reply describeFight(const Rows& army, const UserRecord& leader) {
    Reply reply = describeFight(army);
    reply.body["target"] = jsonObject({{"base", leader}});
    return reply;
}

std::map<int, std::vector<int>> describeUnits(const Rows& army) {
    const std::map<int, int> counts = countUnits(army);
    std::map<int, std::vector<int>> units;
    for (const std::vector<int>& row : army) {
        // Later rows of a class overwrite earlier ones: the count is the same, and the level is
        // that of the last row.
        if (isUnit(row)) units[row[0]] = {row.at(1), counts.at(row[0])};
    }
    return units;
}

std::map<int, int> countUnits(const Rows& army) {
    std::map<int, int> counts;
    for (const std::vector<int>& row : army) {
        if (isUnit(row)) ++counts[row[0]];
    }
    return counts;
}
