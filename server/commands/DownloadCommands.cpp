/*
 * Answers a client's requests for resource and configuration files with raw bytes, read through
 * Downloads from the world's files. The handlers take an OpenRequest and use no Player, and they
 * keep no state between requests, so the client itself tracks its version and offset.
 */
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Downloads.h"
#include "server/GameWorld.h"

#include <algorithm>
#include <limits>

namespace {

constexpr int kMaxChunk = 16384;
constexpr int kAny = std::numeric_limits<int>::max();

std::string readFile(const OpenRequest& request, const std::string& name) {
    std::optional<std::string> file = Downloads(request.world.getFiles()).read(name);
    require(file.has_value(), Error::NotFound);
    return *std::move(file);
}

/// The index of all resource files, or nothing when the client has the newest one.
Reply checkResources(const OpenRequest& request) {
    const int version = Downloads(request.world.getFiles()).readVersion("index.dat");
    // A negative version never counts as newer, so the index is not read then.
    const bool isNewer = version >= 0 && version > request.body.get<int>("v");
    return Reply::ofBytes(isNewer ? readFile(request, "index.dat") : "");
}

/// A piece of a resource file.
Reply sendResource(const OpenRequest& request) {
    const std::string file = readFile(request, request.body.text("name"));
    // A start equal to the size is within bounds and yields an empty piece; substr would throw
    // beyond it.
    const int start = request.body.number("start", 0, static_cast<int>(file.size()));
    // A larger length is cut, not refused: of 20000 bytes, start 16384 and len 50000 give the last
    // 3616.
    const int length = std::min(request.body.number("len", 0, kAny), kMaxChunk);
    return Reply::ofBytes(file.substr(static_cast<std::size_t>(start), static_cast<std::size_t>(length)));
}

/// A configuration file.
Reply sendConfiguration(const OpenRequest& request) {
    return Reply::ofBytes(readFile(request, "configs/" + request.body.text("name")));
}

constexpr OpenCommand kCommands[] = {
    {Requests::kCheckResources, checkResources},
    {Requests::kFetchResource, sendResource},
    {Requests::kFetchConfiguration, sendConfiguration},
};

}  // namespace

std::span<const OpenCommand> downloadCommands() {
    return kCommands;
}
