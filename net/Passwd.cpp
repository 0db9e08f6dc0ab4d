/*
 * Fills both forms of the digest, whichever one is given.
 */
#include "net/Passwd.h"

#include "Classes/utils/BufLib.h"
#include "net/Md5.h"

Passwd Passwd::fromRaw(const std::string& text) {
    return fromBin(md5_buf(text.data(), text.size()));
}

Passwd Passwd::fromBin(std::string digest) {
    // Braces evaluate left to right, so the text is made before the move.
    return {md5_get_str(digest), std::move(digest)};
}

Passwd Passwd::fromHex(std::string hex) {
    std::string digest = YeltLib::BufLib::hex2bin(hex);
    return {std::move(hex), std::move(digest)};
}
