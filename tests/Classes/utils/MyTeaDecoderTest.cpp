/*
 * Checks the block cipher against known values and the decoder against files stored as the package
 * holds them. pack builds such a file: four bytes of length, the content and padding, encrypted in
 * blocks of 8 with a key that depends on the file name. read hands it to checkFilter, which
 * decodes in place and shortens the length, or refuses. The key settings come from the package
 * folder, so both sides use the same ones.
 */
#include "Classes/utils/BufLib.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "Classes/utils/TEA.h"
#include "engine/testing/Folders.h"

#include <fstream>
#include <gtest/gtest.h>
#include <iterator>

namespace {

TEST(TEA, GivesThePublishedResult) {
    std::uint32_t block[2] = {0, 0};
    // Input and output are the same array, so the block must be read completely before it is
    // written.
    TEA(nullptr).encrypt(block, block);
    EXPECT_EQ(block[0], 0x41EA3A0Au);
    EXPECT_EQ(block[1], 0x94BAA940u);
    TEA(nullptr).decrypt(block, block);
    EXPECT_EQ(block[0], 0u);
}

class MyTeaDecoderTest : public testing::Test {
protected:
    /// Stores a file as the package's tool does.
    std::string pack(const std::string& name, const std::string& plain) {
        std::string key = m_key;
        // A name shorter than the key is repeated: with the 8 letters of hero.png, byte 8 of the
        // key meets the h again.
        for (std::size_t i = 0; i < key.size(); ++i)
            key[i] ^= m_mask[0] ^ name[i % name.size()];
        std::string stored(4, '\0');
        // The true length is stored because padding can't be told from zeros in the content.
        TEA::uint32ToBytes(plain.size(), reinterpret_cast<unsigned char*>(stored.data()));
        stored += plain;
        // Rounds up to whole blocks: 5 bytes and the length make 9, stored as 16, while 4 bytes
        // fill exactly 8.
        stored.resize((stored.size() + 7) / 8 * 8);
        const TEA cipher(reinterpret_cast<const unsigned char*>(key.data()), 16);
        auto* bytes = reinterpret_cast<unsigned char*>(stored.data());
        for (std::size_t at = 0; at < stored.size(); at += 8)
            cipher.encrypt(bytes + at, bytes + at);
        return stored;
    }

    /// What the game reads; "(untouched)" when the decoder had nothing to do.
    static std::string read(const std::string& path, std::string stored) {
        unsigned long length = stored.size();
        const std::string before = stored;
        if (!MyTeaDecoder::_instance.checkFilter(path, reinterpret_cast<unsigned char*>(stored.data()),
                                                 length)) {
            // A refusal must leave both the bytes and the length alone.
            return stored == before && length == before.size() ? "(untouched)" : "(damaged)";
        }
        return stored.substr(0, length);
    }

    // Members are initialised in this order, and each of the next ones needs one above it, so they
    // can't be rearranged.
    std::ifstream m_file{engine::sourceFolder() + "/package/cipher.json"};
    Json::Value m_settings = JsonUtil::GetJsonFromString(std::string(std::istreambuf_iterator(m_file), {}));
    std::string m_key = YeltLib::BufLib::hex2bin(m_settings["key"].asString());
    std::string m_mask = YeltLib::BufLib::hex2bin(m_settings["mask"].asString());
};

TEST_F(MyTeaDecoderTest, ReadsWhatThePackageStores) {
    // With the 4 length bytes, 4 and 12 fill their blocks exactly, and 5 and 13 just begin another
    // one.
    for (const int length : {0, 1, 4, 5, 11, 12, 13, 1000}) {
        const std::string plain(length, 'x');
        EXPECT_EQ(read("image/hero.png", pack("hero.png", plain)), plain) << length;
    }
    // Only the part behind the last slash or backslash goes into the key, so a file can move
    // between folders but not be renamed.
    EXPECT_EQ(read("/other/folder/hero.png", pack("hero.png", "same name, same key")), "same name, same key");
    EXPECT_EQ(read("a\\b.spine", pack("b.spine", "{}")), "{}");
    EXPECT_NE(pack("a.jpg", "picture"), pack("b.jpg", "picture"));
    EXPECT_EQ(read("empty.jpg", ""), "");
}

TEST_F(MyTeaDecoderTest, LeavesOtherFilesAsTheyAre) {
    // The ending decides, and its case counts.
    for (const char* path : {"configs/spell.conf", "image/ui.plist", "hero.PNG", "png.mp3"}) {
        EXPECT_EQ(read(path, pack("hero.png", "text")), "(untouched)") << path;
    }
    // The PNG signature at the start marks a picture that is not encrypted.
    EXPECT_EQ(read("hero.png", "\x89PNG\r\n\x1A\n plain picture  "), "(untouched)");
    // 7 bytes are no whole block.
    EXPECT_EQ(read("hero.png", pack("hero.png", "cut off").substr(0, 7)), "(untouched)");
    // 100 bytes are stored as 104. Cut to 96, whole blocks remain, but only 92 bytes of content
    // for a stored length of 100.
    EXPECT_EQ(read("hero.png", pack("hero.png", std::string(100, 'x')).substr(0, 96)), "(untouched)");
}

}  // namespace
