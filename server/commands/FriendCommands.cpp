#include "Classes/configs/TipMsgType.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Chat.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Purse.h"
#include "server/rules/Texts.h"

#include <algorithm>

namespace {

/// A companion says yes at once, a rival no.
Reply askForFriendship(Request& request) {
    Player& player = request.player;
    const Neighbour& neighbour = found(findNeighbour(request.body.id("pear_uid")));
    require(!player.social.friends.contains(neighbour.uid), Error::AlreadyFriends);
    if (neighbour.role == Neighbour::Role::Rival) {
        sendFriendMail(player, "rej", neighbour.uid);
        return {};
    }
    player.social.friends.insert(neighbour.uid);
    sendFriendMail(player, "acc", neighbour.uid);
    request.pushTip(TipMsgType::friend_acc, neighbour.uid);
    return {};
}

/// Removes a neighbour's wish for friendship, and returns his uid.
int takeWish(Request& request) {
    const int uid = request.body.id("pear_uid");
    const auto isWish = [uid](const FriendMail& mail) { return mail.kind == "req" && mail.from.uid == uid; };
    require(std::erase_if(request.player.mail.social, isWish) > 0, Error::NotFound);
    return uid;
}

Reply acceptWish(Request& request) {
    const int uid = takeWish(request);
    request.player.social.friends.insert(uid);
    request.push(Pushes::kFriendState, jsonObject({{"uid", uid}, {"state", 1}}));
    return {};
}

Reply rejectWish(Request& request) {
    takeWish(request);
    return {};
}

Reply endFriendship(Request& request) {
    const int uid = request.body.id("pear_uid");
    require(uid != kServiceUid);
    require(request.player.social.friends.erase(uid) > 0, Error::NotFound);
    return {};
}

/// Who could become a friend.
Reply recommend(Request& request) {
    return {{"recom", describeStrangers(request.player)}};
}

/// A neighbour by his name.
Reply search(Request& request) {
    const std::string name = request.body.text("name");
    const auto all = neighbours();
    const auto match =
        std::ranges::find_if(all, [&name](const Neighbour& each) { return name == each.name; });
    require(match != all.end(), Error::NotFound);
    return {{"target", describeUser(request.player, match->uid)}};
}

/// A line for friends, who answer at once. The client keeps the chat.
Reply chat(Request& request) {
    const Player& player = request.player;
    const ChatLine line = readChatLine(request.body);
    const auto listeners = request.body.get<std::set<int>>("pear_uid");
    require(!listeners.empty() && std::ranges::includes(player.social.friends, listeners), Error::NotFound);
    Json::Value answers;
    for (const int uid : listeners) {
        answers.append(jsonObject({{"t", ChatLine::kText},
                                   {"content", translate(player, answerTo(line, request.dice))},
                                   {"time", player.now},
                                   {"pear_uid", uid}}));
    }
    request.push(Pushes::kChat, answers);
    return {};
}

/// Throws a letter away. The client may still have one that is gone here, and must get rid of it too.
Reply deleteLetter(Request& request) {
    removeLetter(request.player, request.body.text("id"));
    return {};
}

/// What a letter brings. It may have been claimed on another device, or the client has missed the first
/// reply.
Reply claimLetter(Request& request) {
    const std::string id = request.body.text("id");
    require(std::ranges::count(request.player.mail.letters, id, &Letter::id) > 0, Error::LetterClaimed);
    const Rewards enclosed = removeLetter(request.player, id);
    require(!enclosed.empty(), Error::NotFound);
    give(request.player, enclosed);
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kDeleteLetter, deleteLetter},   {Requests::kAskForFriendship, askForFriendship},
    {Requests::kAcceptFriendship, acceptWish}, {Requests::kRejectFriendship, rejectWish},
    {Requests::kEndFriendship, endFriendship}, {Requests::kRecommendFriends, recommend},
    {Requests::kSearchPlayer, search},         {Requests::kTellFriends, chat},
    {Requests::kClaimLetter, claimLetter},
};

}  // namespace

std::span<const Command> friendCommands() {
    return kCommands;
}
