/*
 * Keeps the player's union, which is stored whole in his own hidden record. Entering stores it,
 * notes the event and then fills in the day's donations, call for help and applicants; the same
 * renewal can be run again at any time, as it rebuilds or completes these lists from today's
 * marks. Events and chat lines go to the end of their lists, and the oldest make room.
 */
#include "server/rules/Unions.h"

#include "Classes/configs/ClassType.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Chat.h"
#include "server/rules/Neighbours.h"

namespace {

constexpr std::size_t kMostEvents = 20;
constexpr std::size_t kMostMessages = 20;
/// The chat shares one reply with the rest of the union and with the player's data.
constexpr std::size_t kChatBytes = 12'000;
// Stays below the limit of the whole chat, so that the newest replay fits even when all older
// lines have to go.
constexpr std::size_t kLongestLine = kChatBytes - 200;

// Replays count with their stored size, other lines with the size of their frame text, which is
// not the stored one.
std::size_t bytesOf(const std::vector<UnionMessage>& messages) {
    std::size_t bytes = 0;
    for (const UnionMessage& message : messages)
        bytes +=
            message.kind == ChatLine::kReplay ? message.content.size() : toFrameText(message.content).size();
    return bytes;
}

}  // namespace

PlayerUnion neighboursUnion() {
    return {.id = kNeighboursUnionId,
            .name = "Fernwatch",
            .logo = 1,
            .leader = kLeaderUid,
            .members = {kLeaderUid, kMemberUid}};
}

// Takes its own copy, which is completed and then moved into the player. It must be stored before
// the event is noted, since that writes to the stored union.
void enterUnion(Player& player, PlayerUnion alliance) {
    alliance.members.insert(player.base.uid);
    player.base.unionId = alliance.id;
    player.social.unionsAsked.clear();
    player.hidden.alliance = std::move(alliance);
    noteUnionEvent(player, "join", player.base.uid);
    renewUnion(player);
}

void renewUnion(Player& player) {
    if (!player.hidden.alliance) return;
    PlayerUnion& alliance = *player.hidden.alliance;
    // Leaving and joining again brings nothing twice in a day.
    const TodaysMarks& today = player.hidden.today;
    alliance.donations = dailyDonations();
    // The marks belong to the player and his day, so a donation already made shows as given in a
    // new union too.
    for (UnionDonation& donation : alliance.donations)
        donation.isGiven = today.donated.contains(donation.item);
    alliance.helps.clear();
    if (const std::optional<int> fellow = firstFellow(player, alliance); fellow && !today.hasHelpedUnion)
        alliance.helps.push_back({.end = player.hidden.nextDay, .from = *fellow});
    // Only a leader has applicants to decide on.
    if (alliance.leader != player.base.uid) return;
    for (const int uid : {kLonerUid, kWeakRivalUid}) {
        // For someone who already waits, emplace changes nothing, so the time of his request
        // stays.
        if (!alliance.members.contains(uid)) alliance.applicants.emplace(uid, player.now);
    }
}

std::vector<UnionDonation> dailyDonations() {
    return {{.item = ClassType::mater_iron.id, .count = 3, .reputation = 10},
            {.item = ClassType::mater_leather.id, .count = 5, .reputation = 15}};
}

std::optional<int> firstFellow(const Player& player, const PlayerUnion& alliance) {
    for (const int uid : alliance.members) {
        if (uid != player.base.uid) return uid;
    }
    return std::nullopt;
}

void noteUnionEvent(Player& player, const std::string& kind, int fromUid, Json::Value info) {
    // `value()` throws when the player is in no union. The same holds for the chat below.
    std::vector<UnionEvent>& events = player.hidden.alliance.value().events;
    events.push_back(
        {.id = player.newId(), .kind = kind, .time = player.now, .from = fromUid, .info = std::move(info)});
    // One event was added, so dropping one is enough.
    if (events.size() > kMostEvents) events.erase(events.begin());
}

void sayInUnion(Player& player, int uid, const ChatLine& line) {
    // Checked before anything is stored, so a refused line leaves the chat as it was.
    require(line.content.size() <= kLongestLine);
    std::vector<UnionMessage>& messages = player.hidden.alliance.value().messages;
    messages.push_back(
        {.id = player.newId(), .uid = uid, .time = player.now, .kind = line.kind, .content = line.content});
    // Either limit can be the one that is passed, and one long line may push out several short
    // ones.
    while (messages.size() > kMostMessages || bytesOf(messages) > kChatBytes)
        messages.erase(messages.begin());
}
