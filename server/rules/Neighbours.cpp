/*
 * Describes the people around the player, who come from a fixed table and not from other accounts.
 * Their levels, medals and armies are worked out from the player's level on every call, so they
 * grow along with him and nothing about these is stored. describeUser is the common way to a
 * record, for the player as well as for a neighbour; wanderers have no uid and are picked by
 * number.
 */
#include "server/rules/Neighbours.h"

#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Armies.h"
#include "server/rules/Purse.h"
#include "server/rules/Texts.h"
#include "server/rules/Tutorial.h"

#include <algorithm>

namespace {

using enum Neighbour::Role;

constexpr int kServiceKind = 2;

constexpr Neighbour kNeighbours[] = {
    {kServiceUid, Service, "Commander", "Ask me anything.", 3, 0, 0, 0},
    {kLeaderUid, Companion, "Rowan", "The kettle is always on.", 3, 1, 3, 60},
    {kMemberUid, Companion, "Tansy", "First in, last out.", 5, 2, 1, 25},
    {kLonerUid, Companion, "Burdock", "Mind the ogres.", 4, 3, -1, -10},
    {kWeakRivalUid, Rival, "Nettle", "You will feel it tomorrow.", 5, 4, -2, -20},
    {kStrongRivalUid, Rival, "Blackthorn", "Your coins look heavy.", 4, 5, 2, 120},
};

struct Wanderer {
    const char* name;
    int heroType;
};

constexpr Wanderer kWanderers[] = {
    {"Sedge the Wanderer", 3}, {"Hemlock the Grim", 4}, {"Yarrow the Wise", 5},
    {"Bramble the Bold", 3},   {"Teasel the Tall", 4},  {"Sorrel the Sly", 5},
};

// A hero type that is not yet set is told as 0.
UserRecord describeSelf(const BaseSection& base) {
    return {.uid = base.uid,
            .name = base.name,
            .level = base.level,
            .heroType = base.heroType.value_or(0),
            .icon = base.icon,
            .medals = base.medals,
            .motto = base.motto,
            .isOnline = true,
            .vipEnd = base.vipEnd,
            .shieldEnd = base.shieldEnd,
            .unionId = base.unionId,
            .reputation = base.reputation,
            .unionLevel = base.unionLevel,
            .isBurning = !base.burning.empty()};
}

// Membership in the player's own alliance goes before the union that two of the neighbours
// otherwise belong to.
int unionOf(const Player& player, int uid) {
    const auto& alliance = player.hidden.alliance;
    if (alliance && alliance->members.contains(uid)) return alliance->id;
    return uid == kLeaderUid || uid == kMemberUid ? kNeighboursUnionId : 0;
}

}  // namespace

std::span<const Neighbour> neighbours() {
    return kNeighbours;
}

// The result points into the constant table, so it may be kept.
const Neighbour* findNeighbour(int uid) {
    const auto* neighbour = std::ranges::find(kNeighbours, uid, &Neighbour::uid);
    return neighbour == std::end(kNeighbours) ? nullptr : neighbour;
}

int neighbourLevel(const Player& player, const Neighbour& neighbour) {
    // A neighbour two levels behind a player of level 1 would be at -1 and is held at 0.
    return std::clamp(player.base.level + neighbour.levelsAhead, 0, lastLevel());
}

Rows neighbourArmy(const Player& player, const Neighbour& neighbour) {
    // Strength shifts by 15 percent for each level of difference: 130 for two levels ahead, 70 for
    // two behind. The uid as the seed gives each neighbour a seed of his own that stays the same
    // between calls.
    return makeArmy({.level = neighbourLevel(player, neighbour),
                     .seed = neighbour.uid,
                     .percent = 100 + 15 * neighbour.levelsAhead,
                     .heroType = neighbour.heroType});
}

UserRecord describeUser(const Player& player, int uid) {
    // The player is not in the table, so he has to be handled before the search, which refuses
    // unknown uids.
    if (uid == player.base.uid) return describeSelf(player.base);
    const Neighbour& neighbour = found(findNeighbour(uid));
    const int unionId = unionOf(player, uid);
    const int reputation = unionId == 0 ? 0 : uid == kLeaderUid ? 840 : 20 * uid;
    // At level 10, a neighbour who is 120 medals ahead has 220; at level 1, one who is 20 behind
    // has 0 and not -10. Only a companion burns, once the tutorial is over and until the player
    // has put out his fire.
    return {.uid = uid,
            .name = neighbour.name,
            .level = neighbourLevel(player, neighbour),
            .heroType = neighbour.heroType,
            .icon = neighbour.icon,
            // By the level and not by his medals, so that he can overtake them.
            .medals = std::max(10 * player.base.level + neighbour.medalsAhead, 0),
            .motto = translate(player, neighbour.motto),
            .kind = neighbour.role == Service ? kServiceKind : 0,
            .isOnline = neighbour.role != Rival,
            .unionId = unionId,
            .reputation = reputation,
            .unionLevel = unionLevelOf(reputation),
            .isBurning = neighbour.role == Companion && !isInTutorial(player) &&
                         !player.camp.firesPutOut.contains(uid)};
}

// Sorted by uid, as the set is. One unknown uid refuses the whole list.
std::vector<UserRecord> describeUsers(const Player& player, const std::set<int>& uids) {
    std::vector<UserRecord> users;
    for (const int uid : uids)
        users.push_back(describeUser(player, uid));
    return users;
}

UserRecord describeWanderer(const Player& player, int number, int level) {
    // Numbers beyond the table start over: 8 gives row 2, the same as 2 does. The number must not
    // be negative. Adding or moving rows changes whom a number stands for.
    const auto which = static_cast<int>(number % std::ssize(kWanderers));
    return {.name = translate(player, kWanderers[which].name),
            .level = level,
            .heroType = kWanderers[which].heroType,
            .icon = which};
}

std::vector<UserRecord> describeStrangers(const Player& player) {
    std::vector<UserRecord> users;
    for (const Neighbour& neighbour : kNeighbours) {
        // Leaves out friends only, so the service and the rivals can be listed as strangers too.
        if (!player.social.friends.contains(neighbour.uid))
            users.push_back(describeUser(player, neighbour.uid));
    }
    return users;
}
