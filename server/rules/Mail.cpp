/*
 * Keeps the player's mail in lists with the newest entry first. Rewards of letters and replays of
 * reports lie apart in player.hidden under the same id as their mail. Whatever removes such a mail
 * has to remove that part too, or it would stay behind for good.
 */
#include "server/rules/Mail.h"

#include "server/Player.h"
#include "server/rules/Neighbours.h"

namespace {

/// The client keeps no more.
constexpr std::size_t kMostMails = 20;
constexpr int kPlainLetter = 1;
constexpr int kRewardLetter = 3;

/// Returns the mail that had to go.
template <class Mail>
std::optional<Mail> prepend(std::vector<Mail>& list, Mail mail) {
    list.insert(list.begin(), std::move(mail));
    // The list grows by one at a time, so dropping one is enough: the 21st mail pushes out the
    // first.
    if (list.size() <= kMostMails) return std::nullopt;
    Mail oldest = std::move(list.back());
    list.pop_back();
    return oldest;
}

}  // namespace

void sendFriendMail(Player& player, const std::string& kind, int fromUid) {
    // Only the last word of each neighbour counts.
    std::erase_if(player.mail.social, [fromUid](const FriendMail& mail) { return mail.from.uid == fromUid; });
    // The dropped mail can be ignored, as nothing is stored beside a friend's mail.
    prepend(player.mail.social, {.kind = kind, .from = describeUser(player, fromUid), .time = player.now});
}

void sendLetter(Player& player, const std::string& title, const std::string& content, const Rewards& reward) {
    const Letter letter{.id = std::to_string(player.newId()),
                        .kind = reward.empty() ? kPlainLetter : kRewardLetter,
                        .title = title,
                        .content = content,
                        .time = player.now};
    if (!reward.empty()) player.hidden.letterRewards[letter.id] = reward;
    if (const auto oldest = prepend(player.mail.letters, letter))
        player.hidden.letterRewards.erase(oldest->id);
}

Rewards removeLetter(Player& player, const std::string& id) {
    std::erase_if(player.mail.letters, [&id](const Letter& letter) { return letter.id == id; });
    // Taking the reward out together with the letter means that a second call with the same id
    // returns nothing.
    const auto reward = player.hidden.letterRewards.extract(id);
    return reward ? reward.mapped() : Rewards();
}

void fileReport(Player& player, Side side, FightReport report, Json::Value replay) {
    report.replayId = std::to_string(player.newId());
    report.time = player.now;
    player.hidden.replays[report.replayId] = std::move(replay);
    // Attacks and defences have separate lists, so many of one kind never push out the other.
    auto& list = side == Side::Attack ? player.mail.attacks : player.mail.defences;
    if (const auto oldest = prepend(list, std::move(report))) player.hidden.replays.erase(oldest->replayId);
}
