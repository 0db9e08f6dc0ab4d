#include "server/rules/Unions.h"

#include "Classes/configs/ClassType.h"
#include "server/Player.h"
#include "server/rules/Neighbours.h"

PlayerUnion neighboursUnion() {
    return {.id = kNeighboursUnionId,
            .name = "Fernwatch",
            .logo = 1,
            .leader = kLeaderUid,
            .members = {kLeaderUid, kMemberUid}};
}

void enterUnion(Player& player, PlayerUnion alliance) {
    alliance.members.insert(player.base.uid);
    alliance.events.push_back(
        {.id = player.newId(), .kind = "join", .time = player.now, .from = player.base.uid});
    player.base.unionId = alliance.id;
    player.social.unionsAsked.clear();
    player.hidden.alliance = std::move(alliance);
    renewUnion(player);
}

void renewUnion(Player& player) {
    if (!player.hidden.alliance) return;
    PlayerUnion& alliance = *player.hidden.alliance;
    alliance.donations = {{.item = ClassType::mater_iron.id, .count = 3, .reputation = 10},
                          {.item = ClassType::mater_leather.id, .count = 5, .reputation = 15}};
    alliance.helps.clear();
    // The neighbours' uids come before his.
    if (const int first = *alliance.members.begin(); first != player.base.uid)
        alliance.helps.push_back({.end = player.hidden.nextDay, .from = first});
    if (alliance.leader != player.base.uid) return;
    for (const int uid : {kLonerUid, kWeakRivalUid}) {
        if (!alliance.members.contains(uid)) alliance.applicants.emplace(uid, player.now);
    }
}
