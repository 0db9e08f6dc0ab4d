// What comes from the network: it must fall into the same frames however it is cut into pieces, and no body
// may do harm on its way through the ciphers and the JSON reader.

#include "Classes/utils/JsonUtil.h"
#include "net/CryptStep.h"
#include "net/FrameReader.h"
#include "net/Requests.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

namespace {

struct Outcome {
    std::vector<NetFrame> frames;
    bool isBroken = false;
};

// Feeds the stream in portions of at most `piece` bytes, fewer when the reader has less room.
// `piece` must be at least 1 unless the stream is empty, or the loop would not advance.
Outcome read(std::string_view stream, std::size_t piece) {
    Outcome outcome;
    FrameReader reader;
    while (!stream.empty() && !outcome.isBroken && !reader.room().empty()) {
        const std::span<char> room = reader.room();
        const std::size_t count = std::min({piece, stream.size(), room.size()});
        std::copy_n(stream.begin(), count, room.begin());
        outcome.isBroken = !reader.received(count, outcome.frames);
        stream.remove_prefix(count);
    }
    return outcome;
}

void require(bool condition) {
    if (!condition) std::abort();
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    if (size == 0) return 0;
    const std::string_view stream(reinterpret_cast<const char*>(data) + 1, size - 1);
    const Outcome whole = read(stream, stream.size());
    // The first byte of the input picks the portion, from 1 to 256 bytes; the rest is the stream.
    const Outcome pieces = read(stream, 1 + data[0]);
    require(whole.isBroken == pieces.isBroken && whole.frames.size() == pieces.frames.size());

    CryptStep keys("sixteen byte key");
    keys.addCmdSecret(Requests::kFetchUserData);
    std::size_t position = 0;
    for (std::size_t i = 0; i < whole.frames.size(); ++i) {
        const std::string bytes = whole.frames[i].toBytes();
        // The frames, written out again one after the other, must be the beginning of the stream.
        // Bytes behind the last whole frame are not compared.
        require(bytes == pieces.frames[i].toBytes() && stream.substr(position, bytes.size()) == bytes);
        position += bytes.size();

        std::string body = whole.frames[i].body;
        keys.cryptRsp(whole.frames[i].command, body);
        // Deciphering may shorten a body but never lengthen it.
        require(body.size() <= whole.frames[i].body.size());
        // Whether the body parses does not matter, only that the reader survives it.
        Json::Value document;
        (void)JsonUtil::parse(body, document);
    }
    return 0;
}
