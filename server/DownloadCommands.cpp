/*
 * Hands out files of the world's package folder as raw bytes. Each handler builds a `Downloads`
 * for its one request, and the table at the end ties command numbers to handlers.
 */
#include "Classes/utils/JsonUtil.h"
#include "server/Command.h"
#include "server/Downloads.h"
#include "server/GameWorld.h"

#include <algorithm>

namespace {

constexpr int kNoSuchFile = -300;
constexpr unsigned kMaxChunk = 16384;

/// 104: the index of all resource files, or nothing when the client has the newest one.
Reply checkResources(const Request& request) {
    const Downloads downloads(request.world.getFiles());
    Reply reply{.isRaw = true};
    // A request without "v" counts as version 0 and a missing index as -1, so that pair gives a
    // raw, empty reply and no error.
    if (downloads.readVersion("index.dat") > JsonUtil::GetWithDefault(request.body, "v", 0)) {
        reply.raw = downloads.read("index.dat").value_or("");
    }
    return reply;
}

/// 105: a piece of a resource file.
Reply sendResource(const Request& request) {
    const std::string name = JsonUtil::GetWithDefault(request.body, "name", std::string());
    const std::optional<std::string> file = Downloads(request.world.getFiles()).read(name);
    const auto start = JsonUtil::GetWithDefault(request.body, "start", 0LL);
    const auto length = JsonUtil::GetWithDefault(request.body, "len", 0LL);
    // The signs are checked before the casts, which would turn a negative number into a huge one.
    // A start equal to the size passes and gives an empty piece; beyond it `substr` would throw.
    if (!file || start < 0 || length < 0 || static_cast<std::size_t>(start) > file->size()) {
        return {.result = kNoSuchFile};
    }
    // The end of the file shortens the piece further: of 20000 bytes, start 16384 with length
    // 16384 yields the last 3616.
    const std::size_t chunk = std::min<std::size_t>(static_cast<std::size_t>(length), kMaxChunk);
    return {.isRaw = true, .raw = file->substr(static_cast<std::size_t>(start), chunk)};
}

/// 304: a configuration file.
Reply sendConfiguration(const Request& request) {
    const std::string name = JsonUtil::GetWithDefault(request.body, "name", std::string());
    std::optional<std::string> file = Downloads(request.world.getFiles()).read("configs/" + name);
    if (!file) return {.result = kNoSuchFile};
    return {.isRaw = true, .raw = *std::move(file)};
}

constexpr Command kCommands[] = {
    {104, checkResources},
    {105, sendResource},
    {304, sendConfiguration},
};

}  // namespace

std::span<const Command> downloadCommands() {
    return kCommands;
}
