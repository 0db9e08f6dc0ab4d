/*
 * Answers each request frame with a reply frame and queues pushes until somebody takes them.
 * `answer` finds the sender's session, opens the body and checks the keys; `dispatch` picks the
 * handler and turns exceptions into refusals; `play` runs a session command on copies of the
 * player and of the client's view, saves, and only then touches the session. Errors travel as
 * negative numbers in the frame's subject. `changePlayer` takes a similar path of turn, save and
 * push for changes from outside.
 */
#include "server/GameWorld.h"

#include "Classes/utils/BufLib.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/FrameReader.h"
#include "net/LoginKey.h"
#include "net/NetConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/PreparedPlayers.h"
#include "server/Turn.h"

#include <algorithm>
#include <random>
#include <stdexcept>
#include <utility>

namespace {

/// What the client takes, less what the cipher may add.
constexpr std::size_t kLongestBody = FrameReader::kCapacity - NetFrame::kHeaderLength - 32;

/// Whether only somebody with the session's keys can have sent it. `body` is none when it is no JSON.
bool provesKeys(const NetFrame& request, const std::optional<Json::Value>& body, const CryptStep& keys) {
    if (!body) return false;
    if (request.command != Requests::kLogIn) return !Requests::isOfAccount(request.command);
    // A login has to carry a key that, decoded with the session's long key, names the same uid as
    // the header.
    const std::string key = YeltLib::BufLib::hex2bin(JsonUtil::GetWithDefault(*body, "key", std::string()));
    return decodeLoginKey(key, keys.getLongKey()).uid == request.subject;
}

std::optional<Json::Value> readBody(const NetFrame& request, const CryptStep& keys) {
    std::string text = request.body;
    keys.openReq(request.command, text);
    Json::Value body;
    // Null passes as well as an object. A list, a number or broken text gives none, which `answer`
    // refuses as logged out.
    if (!JsonUtil::parse(text, body) || !(body.isObject() || body.isNull())) return std::nullopt;
    return body;
}

/// Not yet enciphered. Throws when the client could not take it.
NetFrame makeFrame(int command, const Reply& reply) {
    NetFrame frame{.command = static_cast<std::uint16_t>(command), .raw = reply.bytes.has_value()};
    frame.body = reply.bytes ? *reply.bytes : reply.body.isNull() ? std::string() : toFrameText(reply.body);
    if (frame.body.size() > kLongestBody) throw std::length_error("too long for the client");
    return frame;
}

// The error goes into the unsigned subject: -300 is stored as 4294966996, and a cast to a signed
// 32-bit number brings it back.
NetFrame makeRefusal(int command, Error::Code error, Json::Value body = {}) {
    NetFrame frame = makeFrame(command, Reply(std::move(body)));
    frame.subject = static_cast<std::uint32_t>(error);
    return frame;
}

}  // namespace

GameWorld::GameWorld(const std::filesystem::path& players, std::filesystem::path files)
    : m_players(players), m_files(std::move(files)), m_dice(std::random_device()()) {
    // Devices keep their files by uid alone, so players of two servers should not share one.
    constexpr int kBlocks = 1'000'000;
    // A draw of 7 starts the uids 7000 above the least one. The largest offset, 999,999,000, still
    // fits in 32 bits.
    constexpr unsigned kBlock = 1000;
    m_players.setFirstUid(PlayerStore::kLeastUid + kBlock * static_cast<unsigned>(m_dice.below(kBlocks)));
    // A number with two handlers shows now, not in the middle of a game.
    std::ignore = findCommand(0);
}

// The constructor drew both the dice and the first uid at random, so both are set again here.
void GameWorld::setSeed(unsigned seed) {
    m_dice = Dice(seed);
    m_players.setFirstUid(PlayerStore::kLeastUid);
}

NetFrame GameWorld::answer(const NetFrame& request) {
    const bool needsSession = NetConfig::cmdToChanel(request.command) != 0;
    const auto entry = needsSession ? m_sessions.find(request.subject) : m_sessions.end();
    Session* session = entry == m_sessions.end() ? nullptr : &entry->second;
    // A copy: the reply is closed with the keys that opened the request, even when the handler
    // replaces the session's keys in between.
    const CryptStep keys = session ? session->keys : CryptStep();
    const std::optional<Json::Value> body = readBody(request, keys);

    // Until the session is logged in, only the login itself gets through. `provesKeys` is false
    // without a body, so both conditions below guarantee one before `*body` is read.
    const bool isProven = session && provesKeys(request, body, keys) &&
                          (session->isLoggedIn || request.command == Requests::kLogIn);
    NetFrame reply = (needsSession ? isProven : body.has_value())
                         ? dispatch(request, *body, session)
                         : makeRefusal(request.command, Error::LoggedOut);
    // A negative subject is a refusal, and refused commands do not count as served.
    if (static_cast<std::int32_t>(reply.subject) >= 0) m_served.insert(request.command);
    reply.sequence = request.sequence;
    if (!reply.body.empty()) keys.closeRsp(request.command, reply.body);
    return reply;
}

// The handlers' exceptions end here. A `Refusal` keeps its own error; any other standard exception
// is logged and reaches the client as `ServerFault`.
NetFrame GameWorld::dispatch(const NetFrame& request, const Json::Value& body, Session* session) try {
    if (const OpenCommand* command = findOpenCommand(request.command))
        return makeFrame(request.command, command->handle({*this, Body(body), request}));
    // A command of this table that comes without a session falls through and is counted as
    // unhandled.
    if (const Command* command = findCommand(request.command); command && session)
        return play(*command, request, body, *session);
    engine::Log::line("server: command %d has no handler", request.command);
    ++m_unhandled[request.command];
    return makeRefusal(request.command, Error::NoHandler);
} catch (const Refusal& refusal) {
    return makeRefusal(request.command, refusal.error);
} catch (const std::exception& error) {
    engine::Log::line("server: command %d: %s", request.command, error.what());
    return makeRefusal(request.command, Error::ServerFault);
}

// The order of steps carries the promise that a command happens whole or not at all. The frame is
// built before the save, because a reply that is too long throws and must not leave a saved change
// behind. The session gets its new view after the save, so that a failed one leaves the old view
// in place.
NetFrame GameWorld::play(const Command& command, const NetFrame& request, const Json::Value& body,
                         Session& session) {
    // All works on copies until the player is on the disk, so whatever throws leaves no trace.
    const Player& stored = found(m_players.find(request.subject), Error::LoggedOut);
    const bool isNewDay = getSeconds() >= stored.hidden.nextDay;
    Turn turn(stored, getSeconds());
    ClientView view = session.view;
    Request context{{*this, Body(body), request}, turn.getPlayer(), m_dice};
    Turn::Outcome outcome = turn.play(command, context, body);
    const Player& player = turn.getPlayer();

    if (context.isRepeated) view.forgetSections();
    if (command.number == Requests::kLogIn) {
        // After its first login a client fetches all by itself. One that comes back may have missed replies.
        view.noteUnion(player);
        view.forgetSections();
        // On the first login of a session all sections are noted as they stand now; on a later one
        // just the `base` that this reply carries.
        if (!session.isLoggedIn) view.noteSections(describeSections(player));
        view.noteSections(outcome.reply.body["userdata"] = jsonObject({{"base", player.base}}));
    } else if (command.news == News::InReply) {
        view.addNews(player, outcome.reply.body);
    } else if (command.news == News::AllData && !outcome.error) {
        Json::Value sections = describeSections(player);
        // Only sections that the reply contains may be noted. The names are a separate list, so
        // members can be removed during the loop.
        for (const std::string& name : sections.getMemberNames()) {
            if (!outcome.reply.body.isMember(name)) sections.removeMember(name);
        }
        view.noteSections(sections);
    }
    NetFrame frame = outcome.error ? makeRefusal(command.number, *outcome.error, outcome.reply.body)
                                   : makeFrame(command.number, outcome.reply);
    require(m_players.save(player), Error::ServerFault);

    session.view = std::move(view);
    // An outcome with an error, unlike a thrown refusal, has been saved by now and has updated the
    // view. It neither logs the session in nor sends the handler's pushes.
    if (outcome.error) return frame;
    session.isLoggedIn = true;
    if (command.news == News::ByPush) {
        session.view.noteCheckpoint(player.base.checkpoint);
        pushNews(player, session.view);
    }
    // A member calls for help each day. After a login the client asks for its union anyway.
    if (isNewDay && player.hidden.alliance && command.number != Requests::kLogIn) {
        // Added behind the handler's own pushes, so the client gets the news first, then those,
        // then the calls for help.
        for (const UnionHelp& call : player.hidden.alliance->helps)
            context.push(Pushes::kUnionRecruitment, toJson(call));
    }
    for (const Request::Push& each : context.pushes)
        push(player.uid(), each.number, each.body);
    return frame;
}

// Enciphers with the keys that the session has now, not those at the time of sending. The length
// error is caught here because `play` pushes after its save: if it got out, `dispatch` would
// refuse a command that has already taken effect.
void GameWorld::push(unsigned uid, int command, const Json::Value& body) try {
    const auto session = m_sessions.find(uid);
    if (session == m_sessions.end()) return;
    // The sequence stays 0: it is the client's to count.
    NetFrame frame = makeFrame(command, Reply(body));
    session->second.keys.closeRsp(command, frame.body);
    m_pushes.push_back({uid, std::move(frame)});
} catch (const std::length_error& error) {
    engine::Log::line("server: push %d: %s", command, error.what());
}

void GameWorld::pushNews(const Player& player, ClientView& view) {
    Json::Value news;
    view.addNews(player, news);
    if (!news.isNull()) push(player.uid(), Pushes::kUserData, news);
}

std::int64_t GameWorld::getMilliseconds() {
    const std::int64_t clock = engine::Clock::get().microseconds() / 1000;
    // Each step back of the clock is added up and put on top. If it reads 5000 and then 3000, 2000
    // is added and the result stays 5000; at 3500 it is 5500.
    m_setBack += std::max<std::int64_t>(std::exchange(m_lastClock, clock) - clock, 0);
    return clock + m_setBack + m_players.getTimeAhead() * 1000;
}

unsigned GameWorld::preparePlayer(const std::string& account, const std::string& preparation) {
    if (!isPreparation(preparation)) return 0;
    const Player* old = m_players.findByAccount(account);
    if (!old) old = &m_players.create(account, "");
    // Only the account's name and the uid are taken from the old player; the rest starts from
    // defaults before the preparation fills it.
    Player player{.account = old->account, .now = getSeconds(), .base = {.uid = old->base.uid}};
    prepare(player, preparation);
    if (!m_players.save(player)) throw std::runtime_error("server: the prepared player cannot be saved");
    // A client that is playing the old game has to log in again.
    m_sessions.erase(player.uid());
    return player.uid();
}

void GameWorld::changePlayer(unsigned uid, const std::function<void(Player&)>& change) {
    const Player* stored = m_players.find(uid);
    if (!stored) throw std::runtime_error("server: there is no player " + std::to_string(uid));
    Turn turn(*stored, getSeconds());
    turn.apply(change);
    if (!m_players.save(turn.getPlayer())) throw std::runtime_error("server: the player cannot be saved");
    const auto session = m_sessions.find(uid);
    // Before the login there is nothing to push to: the saved change is simply part of what the
    // client fetches later.
    if (session != m_sessions.end() && session->second.isLoggedIn)
        pushNews(turn.getPlayer(), session->second.view);
}
