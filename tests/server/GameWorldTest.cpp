#include "Classes/utils/JsonUtil.h"
#include "server/Fault.h"
#include "server/GameWorld.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <zlib.h>

namespace {

/// A player who has logged in, on a session without keys.
class GameWorldTest : public testing::Test {
protected:
    GameWorldTest() {
        std::filesystem::create_directories(folder / "files/configs");
        uid = world.getPlayers().create("anna", "").uid;
        world.openSession(uid, CryptStep());
    }
    ~GameWorldTest() override { std::filesystem::remove_all(folder); }

    NetFrame ask(int command, const std::string& body) {
        return world.answer({.command = static_cast<std::uint16_t>(command), .subject = uid, .body = body});
    }
    void writePacked(const std::string& name, const std::string& text) const {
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

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("world" + std::to_string(getpid()));
    GameWorld world{folder / "players", folder / "files"};
    unsigned uid;
};

TEST_F(GameWorldTest, OffersTheFilesThatAreNewerHere) {
    writePacked("configs/store.conf", R"({"v": 5})");
    writePacked("index.dat", R"({"v": 3, "l": []})");
    EXPECT_EQ(ask(304, R"({"name": "store.conf"})").body, readFile("files/configs/store.conf"));
    EXPECT_EQ(ask(104, R"({"v": 2})").body, readFile("files/index.dat"));
    EXPECT_EQ(ask(104, R"({"v": 3})").body, "");
    EXPECT_NE(ask(104, R"({"v": 3})").raw, 0);
}

TEST_F(GameWorldTest, SendsAFileInPieces) {
    std::string content;
    for (int i = 0; i < 5000; ++i)
        content += std::to_string(i);
    std::ofstream(folder / "files/map.tmx", std::ios::binary) << content;
    std::string received;
    while (received.size() < content.size()) {
        const NetFrame piece = ask(
            105, R"({"name": "map.tmx", "len": 16384, "start": )" + std::to_string(received.size()) + "}");
        ASSERT_EQ(piece.subject, 0U);
        ASSERT_FALSE(piece.body.empty());
        received += piece.body;
    }
    EXPECT_EQ(received, content);
}

TEST_F(GameWorldTest, GivesNothingFromOutsideTheDownloads) {
    std::ofstream(folder / "secret") << "secret";
    for (const std::string& name : {std::string("../secret"), std::string("configs/../../secret"),
                                    (folder / "secret").string(), std::string("configs"), std::string()}) {
        EXPECT_NE(ask(105, R"({"len": 9, "name": ")" + name + "\"}").subject, 0U) << name;
    }
}

TEST_F(GameWorldTest, KeepsPlayersOverARestart) {
    world.getPlayers().find(uid)->data["finance"]["coin"] = 70;
    EXPECT_EQ(ask(301, "{}").subject, 0U);
    std::ofstream(folder / "players/2000.json") << "{ broken";

    GameWorld next(folder / "players", {});
    ASSERT_NE(next.getPlayers().findByAccount("anna"), nullptr);
    EXPECT_EQ(next.getPlayers().findByAccount("anna")->data["finance"]["coin"].asInt(), 70);
    // What cannot be read is left for its owner to mend.
    EXPECT_EQ(next.getPlayers().create("berta", "").uid, 2001U);
    EXPECT_EQ(readFile("players/2000.json"), "{ broken");
}

TEST_F(GameWorldTest, AnswersWhatNobodyHandlesYetAndSaysSo) {
    EXPECT_EQ(ask(312, "{}").subject, 0U);
    EXPECT_EQ(ask(312, "no JSON").subject, 0U);
    EXPECT_EQ(world.getUnhandled(), (std::map<int, int>{{312, 2}}));
    uid = 5;
    EXPECT_EQ(static_cast<int>(ask(312, "{}").subject), -101);
}

TEST(Fault, IsReadFromItsText) {
    const auto fault = Fault::parse("error:-120:2:303");
    ASSERT_TRUE(fault);
    EXPECT_EQ(fault->kind, Fault::Kind::Error);
    EXPECT_EQ(fault->amount, -120);
    EXPECT_EQ(fault->every, 2);
    EXPECT_EQ(fault->command, 303);
    EXPECT_EQ(Fault::parse("drop")->every, 1);
    EXPECT_FALSE(Fault::parse("explode:1"));
}

}  // namespace
