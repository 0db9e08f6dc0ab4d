/*
 * Deciphers a file in the buffer it was read into: checkFilter derives the file's key from its
 * name, reads the length from the first block and tests it, then shifts the plain content to the
 * front.
 */
#include "Classes/utils/MyTeaDecoder.h"

#include "Classes/utils/BufLib.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/TEA.h"
#include "engine/base/Log.h"

#include <cstring>

MyTeaDecoder MyTeaDecoder::_instance;

MyTeaDecoder::MyTeaDecoder() {
    static_assert(sizeof PACKAGE_KEY == 2 * sizeof m_baseKey + 1,
                  "package/cipher.json: the key has 32 digits");
    YeltLib::BufLib::readHex(m_baseKey.data(), m_baseKey.size(), PACKAGE_KEY);
}

bool MyTeaDecoder::checkFilter(const std::string& path, unsigned char* data, unsigned long& length) {
    const std::string extension = path.substr(path.rfind('.') + 1);
    if (extension != "png" && extension != "jpg" && extension != "spine") return false;
    if (length == 0) return true;

    const std::string name = getFileNameFromPath(path);
    std::array<unsigned char, 16> key = m_baseKey;
    // With a name of 5 characters, key byte 7 takes name[2].
    for (std::size_t i = 0; i < key.size(); ++i)
        key[i] ^= PACKAGE_MASK ^ name[i % name.size()];
    const TEA cipher(key.data(), 16);

    unsigned char block[8];
    unsigned long plainLength = 0;
    if (length % sizeof block == 0) {
        cipher.decrypt(data, block);
        plainLength = TEA::bytesToUint32(block);
    }
    // The order matters: lengths 1 to 7 fail the first test, so length - 4 cannot wrap. In 16
    // bytes the content may take up to 12. Nothing in data has changed yet.
    if (length % sizeof block != 0 || plainLength > length - 4) {
        engine::Log::line("%s: not enciphered for this package", path.c_str());
        return false;
    }

    // The length at the start goes, so everything moves 4 bytes to the front.
    std::memcpy(data, block + 4, 4);
    for (unsigned long at = sizeof block; at < length; at += sizeof block) {
        cipher.decrypt(data + at, block);
        // For the block at 8 this writes bytes 4 to 11, which are already deciphered; the block at
        // 16 is untouched.
        std::memcpy(data + at - 4, block, sizeof block);
    }
    length = plainLength;
    return true;
}
