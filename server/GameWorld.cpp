#include "server/GameWorld.h"

#include "Classes/utils/JsonUtil.h"
#include "engine/base/Log.h"
#include "net/FrameReader.h"
#include "net/NetConfig.h"
#include "server/Command.h"

#include <algorithm>

namespace {

/// Sends the client back to its login screen.
constexpr int kLoggedOut = -101;
constexpr int kServerError = -300;

const Command* findCommand(int number) {
    for (const auto table : {accountCommands(), downloadCommands(), playerCommands()}) {
        const auto found = std::ranges::find(table, number, &Command::number);
        if (found != table.end()) return &*found;
    }
    return nullptr;
}

}  // namespace

GameWorld::GameWorld(const std::filesystem::path& players, std::filesystem::path files)
    : m_players(players), m_files(std::move(files)) {}

NetFrame GameWorld::answer(const NetFrame& request) {
    NetFrame reply{.command = request.command, .sequence = request.sequence};
    const bool isAccountCommand = NetConfig::cmdToChanel(request.command) == 0;
    const auto session = m_sessions.find(request.subject);
    if (!isAccountCommand && session == m_sessions.end()) {
        reply.subject = static_cast<std::uint32_t>(kLoggedOut);
        return reply;
    }
    const CryptStep keys = isAccountCommand ? CryptStep() : session->second;
    std::string text = request.body;
    keys.openReq(request.command, text);
    const Json::Value body = JsonUtil::GetJsonFromString(text);

    Reply answer;
    if (const Command* command = findCommand(request.command)) {
        Player* player = isAccountCommand ? nullptr : m_players.find(request.subject);
        try {
            answer = command->handle({*this, player, body, request});
        } catch (const std::exception& error) {
            engine::Log::line("server: command %d: %s", request.command, error.what());
            answer = {.result = kServerError};
        }
        if (player) m_players.save(*player);
    } else {
        ++m_unhandled[request.command];
    }

    reply.subject = static_cast<std::uint32_t>(answer.result);
    reply.raw = answer.isRaw;
    reply.body = answer.isRaw           ? std::move(answer.raw)
                 : answer.body.isNull() ? std::string()
                                        : JsonUtil::toCompactText(answer.body);
    keys.closeRsp(request.command, reply.body);
    if (reply.body.size() > FrameReader::kCapacity - NetFrame::kHeaderLength) {
        engine::Log::line("server: the reply to %d is too long for the client", request.command);
        reply.body.clear();
        reply.subject = static_cast<std::uint32_t>(kServerError);
    }
    return reply;
}

void GameWorld::push(unsigned uid, int command, const Json::Value& body) {
    const auto session = m_sessions.find(uid);
    if (session == m_sessions.end()) return;
    // The sequence stays 0: it is the client's to count.
    NetFrame frame{.command = static_cast<std::uint16_t>(command), .body = JsonUtil::toCompactText(body)};
    session->second.closeRsp(command, frame.body);
    m_pushes.push_back({uid, std::move(frame)});
}
