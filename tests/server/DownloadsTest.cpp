/*
 * Checks how a GameWorld hands out its downloads and how a Fault is parsed. The fixture builds a
 * world over a temporary folder, opens a session for one player and logs him in. The tests then
 * write files below `files`, send requests through `ask` and compare the replies with the bytes on
 * disk. Configurations and the index are stored zlib-packed; the map and the secret are written as
 * plain bytes.
 */
#include "Classes/utils/JsonUtil.h"
#include "net/Requests.h"
#include "server/Fault.h"
#include "server/GameWorld.h"
#include "tests/server/exchange.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <zlib.h>

namespace {

constexpr char kKey[] = "0123456789abcdef";

/// A player who has logged in, and files to download.
class DownloadsTest : public testing::Test {
protected:
    DownloadsTest() {
        std::filesystem::create_directories(folder / "files/configs");
        uid = world.getPlayers().create("anna", "").uid();
        world.openSession(uid, CryptStep(kKey));
        ask(Requests::kLogIn, toFrameText(jsonObject({{"key", makeLoginKey(uid, kKey)}})));
    }
    ~DownloadsTest() override { std::filesystem::remove_all(folder); }

    NetFrame ask(int command, const std::string& body) {
        return exchange(world, uid, CryptStep(kKey), command, body);
    }
    void writePacked(const std::string& name, const std::string& text) const {
        // `compressBound` gives the largest size the packed text can take, and `compress` then
        // sets `length` to the size really used. Just that many bytes are written, so the spare
        // end of the buffer stays out of the file.
        uLongf length = compressBound(text.size());
        std::string packed(length, '\0');
        compress(reinterpret_cast<Bytef*>(packed.data()), &length,
                 reinterpret_cast<const Bytef*>(text.data()), text.size());
        std::ofstream(folder / "files" / name, std::ios::binary)
            .write(packed.data(), static_cast<long>(length));
    }
    std::string readFile(const std::string& name) const {
        std::ifstream file(folder / name, std::ios::binary);
        return {std::istreambuf_iterator<char>(file), {}};
    }

    // Must be declared before `world`, whose paths are built from it; members are initialised in
    // the order of declaration.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("world" + std::to_string(getpid()));
    GameWorld world{folder / "players", folder / "files"};
    unsigned uid;
};

TEST_F(DownloadsTest, OffersTheFilesThatAreNewerHere) {
    writePacked("configs/store.conf", R"({"v": 5})");
    writePacked("index.dat", R"({"v": 3, "l": []})");
    EXPECT_EQ(ask(Requests::kFetchConfiguration, R"({"name": "store.conf"})").body,
              readFile("files/configs/store.conf"));
    EXPECT_EQ(ask(Requests::kCheckResources, R"({"v": 2})").body, readFile("files/index.dat"));
    EXPECT_EQ(ask(Requests::kCheckResources, R"({"v": 3})").body, "");
    EXPECT_NE(ask(Requests::kCheckResources, R"({"v": 3})").raw, 0);
}

TEST_F(DownloadsTest, NamesTheTablesWhoseVersionDiffers) {
    writePacked("configs/store.conf", R"({"v": 5})");
    writePacked("configs/shop.conf", R"({"v": 5})");
    writePacked("configs/mine.conf", R"({"v": 5})");
    // The reply names store (4 against 5) and shop (6 against 5), so a higher number at the
    // player's side counts as different too. Equal versions and a table without a file are left
    // out.
    const NetFrame reply =
        ask(Requests::kLogIn,
            toFrameText(jsonObject(
                {{"key", makeLoginKey(uid, kKey)},
                 {"conf_vers",
                  jsonObject({{"store.conf", 4}, {"shop.conf", 6}, {"mine.conf", 5}, {"gone.conf", 1}})}})));
    EXPECT_EQ(JsonUtil::toCompactText(JsonUtil::GetJsonFromString(reply.body)["mconf"]),
              R"(["shop.conf","store.conf"])");
}

TEST_F(DownloadsTest, SendsAFileInPieces) {
    std::string content;
    for (int i = 0; i < 5000; ++i)
        content += std::to_string(i);
    std::ofstream(folder / "files/map.tmx", std::ios::binary) << content;
    std::string received;
    while (received.size() < content.size()) {
        // The content is 10 + 180 + 2700 + 16000 = 18890 characters long, more than one piece of
        // 16384, so the next request has to start where the last ended. An empty piece must stop
        // the test, or the loop would not end.
        const NetFrame piece =
            ask(Requests::kFetchResource,
                R"({"name": "map.tmx", "len": 16384, "start": )" + std::to_string(received.size()) + "}");
        ASSERT_EQ(piece.subject, 0U);
        ASSERT_FALSE(piece.body.empty());
        received += piece.body;
    }
    EXPECT_EQ(received, content);
}

TEST_F(DownloadsTest, GivesNothingFromOutsideTheDownloads) {
    std::ofstream(folder / "secret") << "secret";
    // The secret does exist, so a refusal isn't due to a missing file. The absolute path matters
    // because joining one to a folder with `/` drops the folder.
    for (const std::string& name : {std::string("../secret"), std::string("configs/../../secret"),
                                    (folder / "secret").string(), std::string("configs"), std::string()}) {
        EXPECT_NE(ask(Requests::kFetchResource, R"({"len": 9, "name": ")" + name + "\"}").subject, 0U)
            << name;
    }
}

TEST(Fault, IsReadFromItsText) {
    const auto fault = Fault::parse("error:-120:2:303");
    ASSERT_TRUE(fault);
    EXPECT_EQ(fault->kind, Fault::Kind::Error);
    EXPECT_EQ(fault->amount, -120);
    EXPECT_EQ(fault->every, 2);
    EXPECT_EQ(fault->command, Requests::kFetchUserData);
    EXPECT_EQ(Fault::parse("drop")->every, 1);
    EXPECT_FALSE(Fault::parse("explode:1"));
}

}  // namespace
