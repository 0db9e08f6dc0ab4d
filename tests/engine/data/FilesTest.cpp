/*
 * Reads files, packed data, XML and property lists, and checks what comes back when the input is
 * missing or broken: null, false or an empty value, depending on the call. The file tests work in
 * a folder made for each of them, set as the package path. That path, the decoder and the log sink
 * belong to the classes and not to an instance, so what a test sets would last beyond it; TearDown
 * takes the sink and the decoder away again.
 */
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/PropertyList.h"
#include "engine/data/XmlReader.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <memory>
#include <zlib.h>

namespace {

using namespace engine;

/// A package folder of its own, and what was logged.
class FilesTest : public testing::Test {
protected:
    void SetUp() override {
        std::string pattern = testing::TempDir() + "filesXXXXXX";
        m_folder = mkdtemp(pattern.data());
        Files::setPackagePath(m_folder);
        Log::setSink([this](const std::string& line) { m_log += line + "\n"; });
    }
    void TearDown() override {
        // The sink captured this fixture, so it must go before the fixture does.
        Log::setSink(nullptr);
        Files::setDecoder(nullptr);
        std::filesystem::remove_all(m_folder);
    }
    void write(const std::string& name, const std::string& content) {
        std::ofstream(m_folder + "/" + name, std::ios::binary) << content;
    }

    std::string m_folder;
    std::string m_log;
};

TEST_F(FilesTest, ReadsThePackageAndAbsolutePaths) {
    // The length is given because the text holds a zero byte, at which a plain literal would end.
    write("hero.txt", std::string("a\0b\r\n", 5));
    write("empty", "");
    EXPECT_EQ(Files::fullPath("hero.txt"), m_folder + "/hero.txt");
    EXPECT_EQ(Files::fullPath("nobody.txt"), "nobody.txt");
    EXPECT_EQ(Files::readText(m_folder + "/hero.txt"), std::string("a\0b\r\n", 5));

    // Starts at 9 to show that an empty file sets it to 0. The data is not null even then, and a
    // zero byte follows its end; the caller owns the array and frees it with delete[].
    unsigned long size = 9;
    std::unique_ptr<unsigned char[]> data(Files::read("empty", "r", &size));
    ASSERT_NE(data, nullptr);
    EXPECT_EQ(size, 0u);
    EXPECT_EQ(data[0], 0);
    EXPECT_EQ(Files::read("nobody.txt", "rb", &size), nullptr);
    EXPECT_EQ(Files::read(m_folder.c_str(), "rb", &size), nullptr) << "a folder is no file";
    EXPECT_FALSE(Files::exists(""));
}

TEST_F(FilesTest, DecoderMayShortenEveryFile) {
    struct : CCFileDecoderBase {
        bool checkFilter(const std::string& path, unsigned char* data, unsigned long& length) override {
            seen = path;
            // Moves the bytes one place to the front, over the first, and flips the lowest bit of
            // each: in xab, a (0x61) becomes ` and b (0x62) becomes c, and the length falls from 3
            // to 2.
            for (unsigned long i = 1; i < length; ++i)
                data[i - 1] = data[i] ^ 1;
            --length;
            return true;
        }
        std::string seen;
    } decoder;
    write("secret", "xab");
    Files::setDecoder(&decoder);
    EXPECT_EQ(Files::readText("secret"), "`c");
    EXPECT_EQ(decoder.seen, m_folder + "/secret");
}

TEST(Inflate, TakesZlibAndGzipButNothingBrokenOrHuge) {
    const std::string plain(100'000, 'x');
    const auto pack = [](const std::string& text, int windowBits) {
        // One deflate call must fit everything: 100,000 equal letters get 100,000 / 100 + 1000 =
        // 2000 bytes, which is ample for text that repeats so much.
        std::string packed(text.size() / 100 + 1000, '\0');
        z_stream stream{};
        deflateInit2(&stream, 9, Z_DEFLATED, windowBits, 9, Z_DEFAULT_STRATEGY);
        stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
        stream.avail_in = text.size();
        stream.next_out = reinterpret_cast<Bytef*>(packed.data());
        stream.avail_out = packed.size();
        EXPECT_EQ(deflate(&stream, Z_FINISH), Z_STREAM_END);
        packed.resize(stream.total_out);
        deflateEnd(&stream);
        return packed;
    };
    // In zlib, 15 is the largest window, and adding 16 asks for a gzip wrapper in place of the
    // zlib one.
    for (const int windowBits : {15, 15 + 16}) {
        const std::string packed = pack(plain, windowBits);
        EXPECT_EQ(engine::inflate(packed.data(), packed.size()), plain);
        EXPECT_EQ(engine::inflate(packed.data(), packed.size() / 2), "") << "cut off";
    }
    EXPECT_EQ(engine::inflate("no stream", 9), "");
    EXPECT_EQ(engine::inflate(nullptr, 0), "");
    // One byte more than 64 MiB of spaces: small when packed, but refused for its size when
    // unpacked.
    const std::string huge = pack(std::string((64 << 20) + 1, ' '), 15);
    EXPECT_EQ(engine::inflate(huge.data(), huge.size()), "");
}

TEST_F(FilesTest, XmlTextComesInOnePiece) {
    struct : XmlDelegate {
        void startElement(const std::string& name, const XmlAttributes& attributes) override {
            told += "<" + name + " " + attributes.get("name", "-") + ">";
        }
        void endElement(const std::string& name) override { told += "</" + name + ">"; }
        void textHandler(const std::string& text) override { told += "[" + text + "]"; }
        std::string told;
    } delegate;
    // A parser may split text at the entity, the comment and the CDATA section; the delegate must
    // still hear it in one piece.
    write("strings.xml", "<s name='甲'>a &amp; b<!-- no tag -->\nc<![CDATA[<d>]]></s>");
    EXPECT_TRUE(XmlReader::parse("strings.xml", delegate));
    EXPECT_EQ(delegate.told, "<s 甲>[a & b\nc<d>]</s>");

    write("broken.xml", "<s>\n<t></s>");
    EXPECT_FALSE(XmlReader::parse("broken.xml", delegate));
    EXPECT_FALSE(XmlReader::parse("missing.xml", delegate));
    EXPECT_EQ(m_log, "broken.xml:2: mismatched tag\nmissing.xml: cannot be read\n");
}

TEST_F(FilesTest, PropertyListReadsWhateverIsMissingAsEmpty) {
    write("atlas.plist",
          "<plist><dict><key>texture</key><string>a.png</string><key>frames</key><dict>"
          "<key>hero </key><dict><key>x</key><integer>12</integer><key>w</key><real>-1.5</real>"
          "<key>turned</key><true/><key>flat</key><false/><key>note</key><string></string></dict>"
          "</dict><key>last</key><integer>3</integer></dict></plist>");
    const PropertyList list = PropertyList::read("atlas.plist");
    EXPECT_EQ(list.getText("texture"), "a.png");
    EXPECT_EQ(list.getNumber("last"), 3);
    // The space at the end belongs to the key and is not trimmed.
    const PropertyList& hero = list.get("frames").get("hero ");
    EXPECT_EQ(hero.getNumber("x"), 12);
    EXPECT_EQ(hero.getNumber("w"), -1.5f);
    EXPECT_EQ(hero.getNumber("h", 7), 7);
    EXPECT_TRUE(hero.getFlag("turned"));
    EXPECT_FALSE(hero.getFlag("flat"));
    EXPECT_EQ(hero.getText("note"), "");
    EXPECT_EQ(list.get("frames").get("villain").getNumber("x"), 0);

    // Neither dict nor plist is closed, so even the complete entry before the break is thrown
    // away.
    write("broken.plist", "<plist><dict><key>a</key><string>b</string>");
    EXPECT_TRUE(PropertyList::read("broken.plist").getEntries().empty());
}

}  // namespace
